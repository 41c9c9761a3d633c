import type { ReportReason } from "../../core/api/community/types";

/** In the order of the list to choose from. */
export const REPORT_REASONS = [
  ["SPAM", "community.report.reasons.spam"],
  ["HARASSMENT", "community.report.reasons.harassment"],
  ["SCAM", "community.report.reasons.scam"],
  ["PUMP_AND_DUMP", "community.report.reasons.pumpAndDump"],
  ["HATE_SPEECH", "community.report.reasons.hateSpeech"],
  ["MISINFORMATION", "community.report.reasons.misinformation"],
  ["IMPERSONATION", "community.report.reasons.impersonation"],
  ["NSFW", "community.report.reasons.nsfw"],
  ["OTHER", "community.report.reasons.other"],
] as const satisfies [ReportReason, string][];
