/*
 * Lists the feeds in the order in which both rows of tabs draw them, each as its kind, the key of
 * its label and its icon.
 */
import { Flame, type LucideIcon, MessagesSquare, Sparkles } from "lucide-react";

/**
 * The literal types let chooseKind accept the kinds.
 */
export const FEED_KINDS = [
  ["new", "community.community.new", Sparkles],
  ["hot", "community.community.hot", Flame],
  ["myTopics", "community.community.myTopics", MessagesSquare],
] as const satisfies [string, string, LucideIcon][];
