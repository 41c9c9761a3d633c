/*
 * Turns the words and percentages of coach feedback into icons and CSS class names, by pure
 * functions in which an unknown word gets a fallback instead of an error.
 */
import { type LucideIcon, MoveRight, TrendingDown, TrendingUp } from "lucide-react";

export function trendIcon(trend: string): LucideIcon {
  if (trend === "improving") return TrendingUp;
  return trend === "declining" ? TrendingDown : MoveRight;
}

export function trendClassName(trend: string): string {
  if (trend === "improving") return "ai-coach-feedback__trend--up";
  return `ai-coach-feedback__trend--${trend === "declining" ? "down" : "stable"}`;
}

const RATINGS = ["expert", "proficient", "competent", "developing"];

/**
 * Case does not matter: "Expert" gives skill-rating--expert, while a word outside RATINGS gives
 * skill-rating--novice.
 */
export function skillRatingClassName(rating: string): string {
  const word = rating.toLowerCase();
  return `skill-rating--${RATINGS.includes(word) ? word : "novice"}`;
}

/**
 * Both 50 and 69.9 fall in the middle band, which gets no class; 70 is already a success and 49.9
 * a warning.
 */
export function passRateClassName(percent: number): string {
  if (percent >= 70) return "stat__value--success";
  return percent < 50 ? "stat__value--warning" : "";
}
