import { onSessionEnd } from "../../core/session/sessionEnd";
import { tabStorage } from "../../core/storage/browserStorage";

const KEY = "communityDrafts";

type Drafts = Record<string, string>;

onSessionEnd(() => tabStorage.remove(KEY));

/** Texts of dialogs that the browser's Back button has closed, by what they were written to. */
export function readDraft(name: string): string {
  return drafts()[name] ?? "";
}

/** An empty text leaves none. */
export function keepDraft(name: string, text: string): void {
  const { [name]: _, ...others } = drafts();
  tabStorage.set(KEY, JSON.stringify(text ? { ...others, [name]: text } : others));
}

function drafts(): Drafts {
  return JSON.parse(tabStorage.get(KEY) ?? "{}");
}
