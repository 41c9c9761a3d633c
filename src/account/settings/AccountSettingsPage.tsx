import { Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { useLocation } from "react-router";
import { lazyPart } from "../../core/lazyPart";
import { useAddressTab } from "../../core/useAddressTab";
import { useOpenTabInView } from "../../core/useOpenTabInView";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { WaitingPage } from "../../ui/WaitingPage/WaitingPage";
import { ChangeCredentialForm } from "./ChangeCredentialForm";
import { NotificationSettingsTab } from "./NotificationSettingsTab";
import { SecurityTab } from "./SecurityTab";
import "./AccountSettingsPage.css";

const ReferralTab = lazyPart(() => import("./referrals/ReferralTab"));

const ACCOUNT_SETTINGS_TABS = ["security", "notifications", "referral"] as const;

const LABELS = {
  security: "accountSettings.security",
  notifications: "accountSettings.notifications",
  referral: "accountSettings.referral.title",
} as const;

export function AccountSettingsPage() {
  const { t } = useTranslation();
  const { key: visit } = useLocation();
  const [tab, openTab] = useAddressTab(ACCOUNT_SETTINGS_TABS, "account-settings-active-tab");
  // A link to one of the tabs leads out of the password change.
  const [passwordVisit, setPasswordVisit] = useState<string>();
  const isChangingPassword = passwordVisit === visit;

  const tabs = useOpenTabInView(tab);

  function content() {
    if (tab === "security") {
      return (
        <SecurityTab
          onChangePassword={() => setPasswordVisit(visit)}
          onNotSaved={() => setPasswordVisit(undefined)}
        />
      );
    }
    return tab === "notifications" ? <NotificationSettingsTab /> : <ReferralTab />;
  }

  return (
    <>
      {isChangingPassword && <ChangeCredentialForm onClose={() => setPasswordVisit(undefined)} />}
      {/* Hidden, it keeps a phone number that is being changed, and lets nobody leave it unasked. */}
      <div hidden={isChangingPassword}>
        <Tabs
          selectedKey={tab}
          onSelectionChange={openTab}
          // Unsaved changes are asked about: not for every tab that the arrow keys pass.
          keyboardActivation="manual"
        >
          <TabList ref={tabs} aria-label={t("header.settingsPage")}>
            {ACCOUNT_SETTINGS_TABS.map((id) => (
              <Tab key={id} id={id}>
                {t(LABELS[id])}
              </Tab>
            ))}
          </TabList>
          {/* Changes that the user let go of at the way out are gone, also on a way back to the same tab. */}
          <TabPanel key={visit} id={tab}>
            <Suspense fallback={<WaitingPage />}>{content()}</Suspense>
          </TabPanel>
        </Tabs>
      </div>
    </>
  );
}
