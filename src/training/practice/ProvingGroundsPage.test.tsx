/*
 * Checks that the practice page follows the current user: a history request of the first user that
 * fails after the second has taken over must not bring up the tabs. Spies stand in for the
 * service, so the test itself decides when that request fails.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, render, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { trainingService } from "../../core/api/training/trainingService";
import type { ScenarioAttempt, ScenarioProgression } from "../../core/api/training/types";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import "../../i18n/translator";
import { ProvingGroundsPage } from "./ProvingGroundsPage";

test("after a change of user an earlier load counts for nothing, not even its failure", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(trainingService, "listScenarios").mockResolvedValue([]);
  vi.spyOn(trainingService, "getProgression").mockResolvedValue({} as ScenarioProgression);
  vi.spyOn(trainingService, "getActiveAttempt").mockResolvedValue(null);
  vi.spyOn(trainingService, "getActiveSession").mockResolvedValue(null);
  vi.spyOn(trainingService, "getLevelAccessStatus").mockResolvedValue({} as never);
  const history = vi.spyOn(trainingService, "getScenarioAttemptHistory");
  // Replaced as soon as the promise below is created, because a promise runs its executor at once.
  let failFirst = (_error: Error) => {};
  history.mockReturnValueOnce(
    new Promise((_resolve, reject) => {
      failFirst = reject;
    }),
  );
  // Given up attempts alone open no tabs.
  history.mockResolvedValueOnce([{ id: 1, status: "ABANDONED" } as ScenarioAttempt]);

  useSessionStore.setState({ user: { userId: "first" } });
  render(
    <QueryClientProvider client={queryClient}>
      <ProvingGroundsPage />
    </QueryClientProvider>,
  );
  // The text for an empty scenario list shows that the page is up before the user changes.
  await screen.findByText("No training scenarios available at this time.");
  await act(async () => useSessionStore.setState({ user: { userId: "second" } }));
  // Were this late error taken for the second user's, isError would show the tabs.
  await act(async () => failFirst(new Error("late")));
  expect(history).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(screen.queryByRole("tab")).toBeNull());
});
