import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { deviceStorage } from "../core/storage/browserStorage";

/**
 * The open tab of a page. The address names it; for one that names none, the device remembers the
 * last. Opening another is a navigation, so that unsaved changes hold it like any other.
 */
export function useTabInAddress<Tab extends string>(tabs: readonly [Tab, ...Tab[]], storageKey: string) {
  const navigate = useNavigate();
  const { search, hash, state } = useLocation();
  const asTab = (value: string | null) => tabs.find((tab) => tab === value);
  const named = asTab(new URLSearchParams(search).get("tab"));
  const [lastTab, setLastTab] = useState(() => asTab(deviceStorage.get(storageKey)) ?? tabs[0]);
  if (named && named !== lastTab) setLastTab(named);

  useEffect(() => {
    if (named) deviceStorage.set(storageKey, named);
  }, [named, storageKey]);

  function openTab(tab: Tab) {
    if (tab === lastTab) return;
    const query = new URLSearchParams(search);
    query.set("tab", tab);
    void navigate({ search: `?${query}`, hash }, { replace: true, state, preventScrollReset: true });
  }

  return [lastTab, openTab] as const;
}
