/*
 * Renders an array of referrals that is already loaded, as a table or, on mobile, as cards.
 * ReferralTable answers the empty case and picks the layout; Table and Cards each give their own
 * list element and the referral ids to the gliding hook. As they are separate components, a change
 * of layout mounts the other one with a fresh ref and fresh hook state. Both draw the member, the
 * ids and the row delay from the same helpers.
 */
import { type CSSProperties, type ReactNode, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import type { Referral } from "../../../core/api/account/types";
import { traderPath } from "../../../core/routes";
import { useIsMobile } from "../../../core/useIsMobile";
import { useDateFormat } from "../../../i18n/useDateFormat";
import { Avatar } from "../../../ui/Avatar/Avatar";
import { CountryFlag } from "../../../ui/CountryFlag/CountryFlag";
import { useGlidingRows } from "../../../ui/useGlidingRows";
import { joiningDay, seniorityText } from "./referralTexts";
import "../../../ui/Avatar/onlineMark.css";
import "./ReferralTable.css";

/** Later rows come in together: nobody waits for the end of a long list. */
const LAST_DELAYED_ROW = 20;

/**
 * Takes an empty array to mean that there are no referrals, so a caller has to deal with waiting
 * and failure before rendering this.
 */
export function ReferralTable({ referrals }: { referrals: readonly Referral[] }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  if (referrals.length === 0) return <p className="notice">{t("accountSettings.referral.noReferrals")}</p>;
  return isMobile ? <Cards referrals={referrals} /> : <Table referrals={referrals} />;
}

/**
 * Translation keys for the headings between the member and the country column. Table writes its
 * cells by hand in this same order, so a key that is moved or added here needs the same change
 * there. The const assertion keeps the keys as literal types instead of plain strings.
 */
const COLUMNS = [
  "closedPnl",
  "memberSince",
  "seniority",
  "battlesPlayed",
  "winBattles",
  "totalProfit",
  "yourReward",
] as const;

function Table({ referrals }: { referrals: readonly Referral[] }) {
  const { t } = useTranslation();
  const format = useDateFormat();
  // Sits on the tbody and not on the table, so that its children are exactly the referral rows, in
  // the order of the ids given to the hook.
  const rows = useRef<HTMLTableSectionElement>(null);
  useGlidingRows(rows, idsOf(referrals));
  // In the cells below, a dollar sign before a brace is plain JSX text: a closedPnl of 120 reads
  // $120. Missing battle counts and rewards fall back to 0.
  return (
    <div className="referrals">
      <table className="table referrals__table">
        <thead>
          <tr>
            <td />
            {COLUMNS.map((column) => (
              <th key={column} className="table__number">
                {t(`accountSettings.referral.${column}`)}
              </th>
            ))}
            <td />
          </tr>
        </thead>
        <tbody ref={rows}>
          {referrals.map((referral, index) => (
            <tr key={referral.userId} className="referrals__row" style={delayOf(index)}>
              <td>
                <Member referral={referral}>{referral.rank}</Member>
              </td>
              <td className="figure table__number">${referral.closedPnl}</td>
              <td className="table__number">{joiningDay(referral.memberSince, format)}</td>
              <td className="table__number">{seniorityText(referral.seniority, t)}</td>
              <td className="figure table__number">{referral.battlesPlayed ?? 0}</td>
              <td className="figure table__number">{referral.battlesWon ?? 0}</td>
              <td className="figure table__number">${referral.totalProfit}</td>
              <td className="figure table__number referrals__reward">${referral.reward ?? 0}</td>
              <td>
                <CountryFlag countryName={referral.country} />
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * Differs from the table in more than layout: missing counts and rewards stay blank instead of
 * reading 0, the reward has no dollar sign, and the flag stands next to the rank.
 */
function Cards({ referrals }: { referrals: readonly Referral[] }) {
  const { t } = useTranslation();
  const format = useDateFormat();
  const cards = useRef<HTMLUListElement>(null);
  useGlidingRows(cards, idsOf(referrals));
  return (
    <ul ref={cards} className="referrals__cards">
      {referrals.map((referral, index) => (
        <li key={referral.userId} className="referrals__row referrals__card" style={delayOf(index)}>
          <div className="referrals__head">
            <Member referral={referral}>
              {referral.rank}
              <CountryFlag countryName={referral.country} />
            </Member>
            <span className="figure referrals__reward">{referral.reward}</span>
          </div>
          <dl className="referrals__figures">
            <Fact name={t("accountSettings.referral.closedPnl")}>${referral.closedPnl}</Fact>
            <Fact name={t("accountSettings.referral.winBattles")}>{referral.battlesWon}</Fact>
            <Fact name={t("accountSettings.referral.totalProfit")}>${referral.totalProfit}</Fact>
          </dl>
          <dl className="referrals__details">
            <Fact name={t("accountSettings.referral.invitationDate")}>
              {joiningDay(referral.memberSince, format)}
            </Fact>
            <Fact name={t("accountSettings.referral.seniority")}>{seniorityText(referral.seniority, t)}</Fact>
            <Fact name={t("accountSettings.referral.battlesPlayed")}>{referral.battlesPlayed}</Fact>
          </dl>
        </li>
      ))}
    </ul>
  );
}

/**
 * Adds the colon itself, so names come without one. It has to be rendered inside a dl, where HTML
 * allows a div to group a term with its description.
 */
function Fact({ name, children }: { name: string; children: ReactNode }) {
  return (
    <div>
      <dt>{name}:</dt>
      <dd>{children}</dd>
    </div>
  );
}

/** Who was referred. All of the row leads to the member. */
function Member({ referral, children }: { referral: Referral; children: ReactNode }) {
  // For an offline member, undefined leaves the data-online attribute out altogether, whereas
  // false would be written out as text. The empty alt keeps screen readers from hearing the name
  // twice, as the link already says it.
  const { accountId, avatarUrl, isOnline, username } = referral;
  return (
    <div className="referrals__member" data-online={isOnline || undefined}>
      <span className="referrals__picture">
        <Avatar url={avatarUrl} name={username} alt="" />
        {isOnline && <span className="online-mark" />}
      </span>
      <div>
        <Link className="row-link referrals__name" to={traderPath(accountId)}>
          <bdi>{username}</bdi>
        </Link>
        <div className="referrals__rank">{children}</div>
      </div>
    </div>
  );
}

/**
 * Uses the same field as the React keys of the rows, in the same order, so ids and rendered
 * elements correspond one to one.
 */
const idsOf = (referrals: readonly Referral[]) => referrals.map(({ userId }) => String(userId));

/**
 * Index 3 gives 3, and 20 or more gives 20. The cast is needed because CSSProperties doesn't know
 * custom properties. Both helpers may stand below the components that use them, as they are called
 * only during rendering, when the module has already been evaluated.
 */
const delayOf = (index: number) => ({ "--place": Math.min(index, LAST_DELAYED_ROW) }) as CSSProperties;
