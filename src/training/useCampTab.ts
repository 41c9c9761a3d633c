import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { deviceStorage } from "../core/storage/browserStorage";

const TRAINING_CAMP_TABS = ["videos", "news", "analysis", "skills"] as const;

export type TrainingCampTab = (typeof TRAINING_CAMP_TABS)[number];

const TRAINING_CAMP_TAB_KEY = "training-camp-active-tab";

/** The tab in view. The device remembers it, and the address names it without a history entry of its own. */
export function useCampTab() {
  const location = useLocation();
  const [tab, setTab] = useState<TrainingCampTab>(() => {
    const asked = new URLSearchParams(location.search).get("tab");
    const stored = deviceStorage.get(TRAINING_CAMP_TAB_KEY);
    return [asked, stored].find(isTrainingCampTab) ?? "videos";
  });

  useEffect(() => {
    deviceStorage.set(TRAINING_CAMP_TAB_KEY, tab);
    const address = new URL(window.location.href);
    // The next page's address can stand there already, while that page still loads.
    if (address.pathname !== location.pathname || address.searchParams.get("tab") === tab) return;
    address.searchParams.set("tab", tab);
    // The router keeps its own notes in the entry's state.
    window.history.replaceState(window.history.state, "", address);
  }, [tab, location]);

  return [tab, setTab] as const;
}

function isTrainingCampTab(value: string | null): value is TrainingCampTab {
  return TRAINING_CAMP_TABS.some((tab) => tab === value);
}
