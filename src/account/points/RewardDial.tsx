/*
 * Draws the dial of the reward reveal purely from its props: the caller owns the phase and the
 * step and advances them. The ticks and the number both follow the step through the same curve, so
 * they move together. Most of the motion is left to the stylesheet, which receives its values as
 * custom properties.
 */
import { Bitcoin, Star } from "lucide-react";
import { type CSSProperties, useState } from "react";
import { useTranslation } from "react-i18next";
import { countedPoints, countedShare } from "./countUp";
import { signedPoints } from "./SignedPoints";
import "./RewardDial.css";

/**
 * "ready" hides the amount behind a question mark, "revealing" shows the running count, and
 * "revealed" adds the caption and the confetti.
 */
export type RevealPhase = "ready" | "revealing" | "revealed";

/** The first is drawn, since many fonts lack it. */
const REVEAL_SYMBOLS = ["₿", "Ξ", "$", "€", "¥", "◈", "₮", "Ð"];

/**
 * Each name becomes a reference to a theme colour, "accent" to "var(--accent)", so the confetti
 * follows the theme.
 */
const CONFETTI_COLORS = ["accent", "warning", "profit", "live", "silver", "loss"].map(
  (name) => `var(--${name})`,
);

interface RewardDialProps {
  phase: RevealPhase;
  points: number;
  /**
   * From 0 to COUNT_STEPS, which is 30. At 15 the share is 1 - 0.5³ = 0.875, so 100 points read
   * "+88".
   */
  step: number;
}

/** Winds up while the points are counted; then the medal fills and the confetti flies. */
export function RewardDial({ phase, points, step }: RewardDialProps) {
  const { t } = useTranslation();
  return (
    <div className="reveal-dial" data-phase={phase}>
      <span className="reveal-dial__burst" />
      <span className="reveal-dial__ticks" style={{ "--turn": countedShare(step) } as CSSProperties} />
      {REVEAL_SYMBOLS.map((symbol, index) => (
        <span
          key={symbol}
          className="reveal-dial__symbol"
          style={{ "--i": index } as CSSProperties}
          aria-hidden
        >
          {symbol === "₿" ? <Bitcoin className="icon" /> : symbol}
        </span>
      ))}
      <div className="reveal-dial__medal" role="status" aria-busy={phase === "revealing"}>
        {phase === "ready" ? (
          <span className="reveal-dial__question">
            <Star className="icon" />?
          </span>
        ) : (
          <span className="reveal-dial__points figure">{signedPoints(countedPoints(points, step))}</span>
        )}
        {phase === "revealed" && <span>{t("pointsRewards.rewardPoints")}</span>}
      </div>
      {phase === "revealed" && <Confetti />}
    </div>
  );
}

function Confetti() {
  // The initialiser runs once per mount. Without it, a new render would draw new random numbers
  // and make the pieces jump in mid-flight.
  const [particles] = useState(() => Array.from({ length: 20 }, (_, index) => particle(index)));
  return particles.map((style, index) => <i key={index} className="reveal-dial__confetti" style={style} />);
}

function particle(index: number): CSSProperties {
  // Each of the 20 pieces has its own sector of 18 degrees, together a full circle, and lands at
  // random inside it: piece 5 flies between 90 and 108 degrees. This keeps the burst even.
  const direction = ((index + Math.random()) * 18 * Math.PI) / 180;
  const distance = 80 + Math.random() * 120;
  return {
    "--x": `${Math.cos(direction) * distance}px`,
    "--y": `${Math.sin(direction) * distance}px`,
    "--size": `${4 + Math.random() * 6}px`,
    "--spin": `${Math.random() * 720}deg`,
    "--delay": `${Math.random() * 0.3}s`,
    "--colour": CONFETTI_COLORS[Math.floor(Math.random() * CONFETTI_COLORS.length)],
  } as CSSProperties;
}
