/*
 * Reveals hidden rewards in a modal, either one or a whole series. A press stores the reward and
 * asks the server to reveal it; only after its answer does a timer count the steps that drive the
 * dial. The phase is derived from the stored reward and the step, and it decides in turn which
 * button is offered. In a series, "next" clears both, and the following reward comes in through
 * the props.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { useRevealReward } from "../../core/api/ranking/rankingQueries";
import type { PointsTransaction } from "../../core/api/ranking/types";
import { wantsLessMotion } from "../../core/wantsLessMotion";
import { failureText } from "../../i18n/serverMessages";
import { ActionButton } from "../../ui/ActionButton/ActionButton";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { ModalWrapper } from "../../ui/ModalWrapper/ModalWrapper";
import { COUNT_STEP_MS, COUNT_STEPS } from "./countUp";
import { eventLabel } from "./eventLabel";
import { type RevealPhase, RewardDial } from "./RewardDial";
import "./RewardRevealModal.css";

interface RewardRevealProps {
  /** One reward, or all that wait: `reward` is then always the next one. */
  mode: "single" | "sequential";
  /**
   * Undefined when nothing waits or the list is not there yet; the reveal button is then disabled.
   */
  reward: PointsTransaction | undefined;
  totalUnrevealedCount: number;
  /** The rewards that wait could not be loaded. */
  hasFailed: boolean;
  onRetry: () => Promise<unknown>;
  onDismiss: () => void;
}

interface Opened {
  reward: PointsTransaction;
  /** The server has revealed it. */
  isRevealed?: boolean;
  /**
   * What the server says is left after this reveal. Null or undefined falls back to the total in a
   * series, and to no figure at all for a single reward.
   */
  remainingCount?: number | null;
}

export default function RewardRevealModal({ isOpen, ...reveal }: RewardRevealProps & { isOpen: boolean }) {
  const { t } = useTranslation();
  return (
    <ModalWrapper
      isOpen={isOpen}
      onDismiss={reveal.onDismiss}
      title={t("pointsRewards.rewardReveal.title")}
      modalName="reward-reveal-modal"
    >
      <RewardReveal {...reveal} />
    </ModalWrapper>
  );
}

/**
 * Opens a hidden reward. It is there only while the modal is: closing ends the count, and an
 * answer that comes later finds nothing to change here.
 */
function RewardReveal({
  mode,
  reward,
  totalUnrevealedCount,
  hasFailed,
  onRetry,
  onDismiss,
}: RewardRevealProps) {
  const { t } = useTranslation();
  const { mutate, error } = useRevealReward();
  // Holds the reward on show, since the list behind moves on to the next one.
  const [opened, setOpened] = useState<Opened>();
  const [step, setStep] = useState(0);
  // Stays false while the server is still to answer, so the count cannot run ahead of a reveal
  // that may fail.
  const isCounting = Boolean(opened?.isRevealed) && step < COUNT_STEPS;

  // Depends on the flag and not on the step, so one interval serves the whole count: 30 steps of
  // 40 ms, about 1.2 seconds. At step 30 the flag turns false and the cleanup stops the timer.
  useEffect(() => {
    if (!isCounting) return;
    // The updater form is needed, as this closure would keep seeing the step from when the timer
    // began.
    const timer = setInterval(() => setStep((last) => last + 1), COUNT_STEP_MS);
    return () => clearInterval(timer);
  }, [isCounting]);

  function reveal(next: PointsTransaction) {
    // Set before the answer, which turns the phase to "revealing" at once and puts the button in
    // its pending state.
    setOpened({ reward: next });
    mutate(next.id, {
      onSuccess: ({ remainingCount }) => {
        setOpened({ reward: next, isRevealed: true, remainingCount });
        // Skips the count: with the step at its end the phase is "revealed" straight away and the
        // timer never starts.
        if (wantsLessMotion()) setStep(COUNT_STEPS);
      },
      // Back to "ready", where the error text shows and the same button can try again.
      onError: () => setOpened(undefined),
    });
  }

  function toNext() {
    setOpened(undefined);
    // If the step stayed at 30, the next reward would count as "revealed" as soon as it was
    // pressed, before the server had answered.
    setStep(0);
  }

  // "revealing" covers both the wait for the server, with the step at 0, and the count itself.
  const phase: RevealPhase = !opened ? "ready" : step < COUNT_STEPS ? "revealing" : "revealed";
  const isSequential = mode === "sequential";
  const remaining = opened?.remainingCount ?? (isSequential ? totalUnrevealedCount : undefined);
  const text = (key: "revealReward" | "revealing" | "next" | "done") =>
    t(`pointsRewards.rewardReveal.${key}`);

  // The order of the checks matters: a failed load comes first, then the two revealed cases, and
  // what is left is the reveal button, idle or pending.
  function action() {
    // A reward already opened stays on show even if the list fails to load behind it.
    if (hasFailed && !opened) {
      return <LoadFailure message={t("battleDetail.battleError")} onRetry={onRetry} />;
    }
    // A single reward always ends here, a series when nothing remains: 2 remaining offers "next",
    // 0 offers "done". The key makes React mount a new button instead of reusing the last one, so
    // that `autoFocus` takes effect.
    if (phase === "revealed" && !(isSequential && remaining)) {
      return (
        <ActionButton key="done" variant="secondary" autoFocus onPress={onDismiss}>
          {text("done")}
        </ActionButton>
      );
    }
    if (phase === "revealed") return <ActionButton onPress={toNext}>{text("next")}</ActionButton>;
    return (
      <ActionButton
        disabled={!reward && !opened}
        pending={phase === "revealing"}
        onPress={() => reward && reveal(reward)}
      >
        {text(phase === "revealing" ? "revealing" : "revealReward")}
      </ActionButton>
    );
  }

  return (
    <>
      <RewardDial phase={phase} points={opened?.reward.pointsAmount ?? 0} step={step} />
      <div className="reveal__facts">
        {opened && phase === "revealed" && (
          <p>
            {t("pointsRewards.rewardReveal.reason")}: <strong>{eventLabel(opened.reward, t)}</strong>
          </p>
        )}
        {(isSequential || phase === "revealed") && remaining !== undefined && (
          <p>
            {t("pointsRewards.rewardReveal.remainingRewards")}:{" "}
            <strong className="figure">{remaining}</strong>
          </p>
        )}
        {error && !opened && <FieldMessage>{failureText(error, t)}</FieldMessage>}
      </div>
      {action()}
    </>
  );
}
