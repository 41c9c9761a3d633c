/*
 * Splits customer support into two tabs, the request history and the frequent questions. The
 * selected tab comes from useAddressTab and is passed back to it on a change, so Tabs is
 * controlled and keeps no selection of its own.
 */
import { useTranslation } from "react-i18next";
import { useAddressTab } from "../../core/useAddressTab";
import { Tab, TabList, TabPanel, Tabs } from "../../ui/Tabs/Tabs";
import { SupportFaq } from "./faq/SupportFaq";
import { SupportRequestHistory } from "./requests/SupportRequestHistory";

/**
 * Each id has to be the same in the list given to useAddressTab, on its Tab and on its TabPanel,
 * or the tab opens nothing.
 */
type SupportTab = "request-history" | "faq";

/** The user's requests with their answers, and the questions that others have asked before. */
export function CustomerSupportPage() {
  const { t } = useTranslation();
  const [tab, openTab] = useAddressTab<SupportTab>(["request-history", "faq"], "customer-support-active-tab");
  return (
    <Tabs selectedKey={tab} onSelectionChange={openTab}>
      <TabList aria-label={t("header.supportPage")}>
        <Tab id="request-history">{t("customerSupport.requestHistory")}</Tab>
        <Tab id="faq">{t("customerSupport.faq")}</Tab>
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
