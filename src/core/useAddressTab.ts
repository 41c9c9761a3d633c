import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { deviceStorage } from "./storage/browserStorage";

/**
 * The open tab of a page. The address names it, without a history entry for each choice; where it
 * names none, the tab stays or, on a new visit, is the one that the device remembers.
 */
export function useAddressTab<Tab extends string>(tabs: readonly [Tab, ...Tab[]], storageKey: string) {
  const navigate = useNavigate();
  const { search, hash, state } = useLocation();
  const parameters = new URLSearchParams(search);
  const named = (name: string | null) => tabs.find((tab) => tab === name);
  const asked = named(parameters.get("tab"));
  const [tab, setTab] = useState(() => asked ?? named(deviceStorage.get(storageKey)) ?? tabs[0]);
  if (asked && asked !== tab) setTab(asked);

  useEffect(() => {
    if (asked) deviceStorage.set(storageKey, asked);
  }, [asked, storageKey]);

  function openTab(next: Tab): void {
    if (next === tab) return;
    parameters.set("tab", next);
    void navigate({ search: `?${parameters}`, hash }, { replace: true, state, preventScrollReset: true });
  }

  return [tab, openTab] as const;
}
