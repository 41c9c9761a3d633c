/*
 * Checks which page states useVisitState keeps once more visits were opened than it holds.
 */
import { renderHook } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { expect, test } from "vitest";
import { useVisitState } from "./visitState";

const open = (key: string) =>
  renderHook(() => useVisitState("page", () => ({})), {
    wrapper: ({ children }) => (
      <MemoryRouter initialEntries={[{ pathname: "/", key }]}>{children}</MemoryRouter>
    ),
  }).result.current;

test("a page that the reader comes back to is not forgotten over those opened meanwhile", () => {
  const feed = open("feed");
  const firstTopic = open("topic 0");
  // Opening the feed each round moves it behind the topics. With 30 places, topic 29 pushes out
  // topic 0, and at the end the feed and topics 21 to 49 remain.
  for (let number = 1; number < 50; number++) {
    open(`topic ${number}`);
    expect(open("feed")).toBe(feed);
  }
  expect(open("topic 0")).not.toBe(firstTopic);
});
