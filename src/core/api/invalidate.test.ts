/*
 * Puts both functions through the same race: a first answer is still on its way when the change is
 * made, and must not win over the newer one.
 */
import { QueryObserver } from "@tanstack/react-query";
import { expect, test, vi } from "vitest";
import { queryClient } from "../queryClient";
import { invalidate, renewOnTheirWay } from "./invalidate";

test.each([
  ["invalidate", invalidate],
  ["renewOnTheirWay", renewOnTheirWay],
])("%s drops a first answer that is older than the change", async (_, change) => {
  let answerLate = (_: string) => {};
  const older = new Promise<string>((resolve) => {
    answerLate = resolve;
  });
  // The first call waits for the old answer; later calls get "after" at once.
  const queryFn = vi.fn().mockReturnValueOnce(older).mockResolvedValue("after");
  const profile = new QueryObserver(queryClient, { queryKey: ["profile"], queryFn });
  // Subscribing makes the query active, without which it would not be fetched again.
  const stop = profile.subscribe(() => {});
  change(["profile"]);
  await vi.waitFor(() => expect(profile.getCurrentResult().data).toBe("after"));
  // The old answer arrives last and must change nothing.
  answerLate("before");
  await older;
  expect(profile.getCurrentResult()).toMatchObject({ data: "after", fetchStatus: "idle" });
  stop();
  queryClient.clear();
});
