/*
 * Cells for the directory of point events: the description, linked where it helps, and the signed
 * amount.
 */
import { Link } from "react-router";
import type { PointsEventRow } from "../../core/api/ranking/types";
import { AppRoute } from "../../core/routes";
import { signedPoints } from "./SignedPoints";
import "./directoryCells.css";

/** Referrals lead to where one's own are. */
export function DirectoryEvent({ row, kind }: { row: PointsEventRow; kind: "reward" | "tier" }) {
  // A referral in the tier directory stays plain text; only the reward directory links it.
  if (kind === "tier" || row.eventType !== "REFERRAL") return row.description;
  return (
    <Link className="directory-link" to={`${AppRoute.ACCOUNT_SETTINGS}?tab=referral`}>
      {row.description}
    </Link>
  );
}

export function DirectoryPoints({ points }: { points: number }) {
  // Just losses are coloured, unlike in `SignedPoints`, so 25 reads "+25" in the normal colour.
  return <span className={`figure ${points < 0 ? "figure--loss" : ""}`}>{signedPoints(points)}</span>;
}
