import { createStore, type StoreApi, useStore } from "zustand";
import type { FeedKind } from "../../core/api/community/communityQueries";
import { useVisitState } from "../visitState";

export interface HubState {
  kind: Exclude<FeedKind, "top">;
  myTopicsTab: "posts" | "comments";
  searchText: string;
  /** What was found stands in place of the feed until the search is cleared. */
  results: HubResults | null;
  resultsTab: "users" | "topics";
  /** On a phone one of the three shows at a time. */
  panel: "discover" | "foryou" | "top";
}

/** The found text, or a hashtag without its "#". */
export type HubResults = { mode: "search"; text: string } | { mode: "hashtag"; tag: string };

export type HubStore = StoreApi<HubState>;

const START: HubState = {
  kind: "new",
  myTopicsTab: "posts",
  searchText: "",
  results: null,
  resultsTab: "topics",
  panel: "discover",
};

/** The hub as this visit left it. A tag in the page's address opens with its results. */
export function useHubStore(tag?: string): HubStore {
  return useVisitState("hub", () => {
    const hub = createStore<HubState>()(() => START);
    if (tag) openHashtag(hub, tag);
    return hub;
  });
}

export function useHub<Slice>(hub: HubStore, select: (state: HubState) => Slice): Slice {
  return useStore(hub, select);
}

export function chooseKind(hub: HubStore, kind: HubState["kind"]): void {
  hub.setState({ kind, searchText: "", results: null, resultsTab: "topics" });
}

/** An emptied field leads from the results back to the feed. */
export function typeSearch(hub: HubStore, searchText: string): void {
  hub.setState(({ results }) => ({ searchText, results: searchText ? results : null }));
}

export function openHashtag(hub: HubStore, tag: string): void {
  const name = tag.replace(/^#/, "");
  hub.setState({
    searchText: `#${name}`,
    results: { mode: "hashtag", tag: name },
    resultsTab: "topics",
    panel: "discover",
  });
}

export function openResults(hub: HubStore, text: string): void {
  hub.setState({ results: { mode: "search", text }, resultsTab: "topics" });
}

/** Enter in the search field. */
export function submitSearch(hub: HubStore, text: string): void {
  if (/^#\w+$/.test(text)) openHashtag(hub, text.toLowerCase());
  else openResults(hub, text);
}
