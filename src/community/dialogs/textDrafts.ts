import { create } from "zustand";
import { onSessionEnd } from "../../core/session/sessionEnd";
import { tabStorage } from "../../core/storage/browserStorage";

const KEY = "communityDrafts";

/** Texts neither sent nor given up, by what they are written to. They outlive their dialog and a reload. */
const useDrafts = create<Record<string, string>>()(() => JSON.parse(tabStorage.get(KEY) ?? "{}"));

useDrafts.subscribe((drafts) => tabStorage.set(KEY, JSON.stringify(drafts)));
onSessionEnd(() => useDrafts.setState({}, true));

export function useDraft(name: string): string {
  return useDrafts((drafts) => drafts[name] ?? "");
}

/** An empty text leaves none. */
export function keepDraft(name: string, text: string): void {
  const { [name]: _, ...others } = useDrafts.getState();
  useDrafts.setState(text ? { ...others, [name]: text } : others, true);
}

/** A text that could not be sent stands above what was written since. */
export function putDraftBack(name: string, text: string): void {
  const since = useDrafts.getState()[name];
  keepDraft(name, since ? `${text}\n\n${since}` : text);
}
