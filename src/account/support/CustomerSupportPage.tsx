import { Tab, TabList, TabPanel, Tabs } from "react-aria-components/Tabs";
import { useTranslation } from "react-i18next";
import { useAddressTab } from "../../core/useAddressTab";
import { SupportFaq } from "./faq/SupportFaq";
import { SupportRequestHistory } from "./requests/SupportRequestHistory";

type SupportTab = "request-history" | "faq";

/** The user's requests with their answers, and the questions that others have asked before. */
export function CustomerSupportPage() {
  const { t } = useTranslation();
  const [tab, openTab] = useAddressTab<SupportTab>(["request-history", "faq"], "customer-support-active-tab");
  return (
    <Tabs selectedKey={tab} onSelectionChange={(next) => openTab(next as SupportTab)}>
      <TabList className="tabs" aria-label={t("header.supportPage")}>
        <Tab id="request-history" className="tabs__tab">
          {t("customerSupport.requestHistory")}
        </Tab>
        <Tab id="faq" className="tabs__tab">
          {t("customerSupport.faq")}
        </Tab>
      </TabList>
      <TabPanel id="request-history">
        <SupportRequestHistory />
      </TabPanel>
      <TabPanel id="faq">
        <SupportFaq />
      </TabPanel>
    </Tabs>
  );
}
