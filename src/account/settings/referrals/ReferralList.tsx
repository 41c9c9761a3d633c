/*
 * Turns a query of referrals into a RecordList, whose column definitions serve both a table and
 * cards: cell is the general form, with cardCell or cardHeading where a card differs. The ids of
 * the loaded referrals go to the gliding hook with a ref that RecordList receives as listRef, and
 * each row's index becomes a CSS variable. A loaded but empty list is answered here, while waiting
 * and failure are left to RecordList.
 */
import { type CSSProperties, type ReactNode, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import type { Referral } from "../../../core/api/account/types";
import { traderPath } from "../../../core/routes";
import { useDateFormat } from "../../../i18n/useDateFormat";
import type { Question } from "../../../ui/Answer/Answer";
import { Avatar } from "../../../ui/Avatar/Avatar";
import { CountryFlag } from "../../../ui/CountryFlag/CountryFlag";
import { type Column, RecordList } from "../../../ui/RecordList/RecordList";
import { useGlidingRows } from "../../../ui/useGlidingRows";
import { joiningDay, seniorityText } from "./referralTexts";
import "../../../ui/Avatar/onlineMark.css";
import "./ReferralList.css";

/** Later rows come in together: nobody waits for the end of a long list. */
const LAST_DELAYED_ROW = 20;

/**
 * One shared array for the time without data, instead of a new one on each render.
 */
const NONE: Referral[] = [];

export function ReferralList({ of: referrals }: { of: Question<Referral[]> }) {
  const { t } = useTranslation();
  const format = useDateFormat();
  const { data = NONE } = referrals;
  const ids = data.map(({ userId }) => String(userId));
  const rows = useRef<HTMLElement>(null);
  // Has to stay above the early return, since React needs the same hooks in the same order on each
  // render. Without data it simply gets no ids.
  useGlidingRows(rows, ids);
  const text = (name: "closedPnl" | "memberSince" | "seniority" | "battlesPlayed" | "winBattles") =>
    t(`accountSettings.referral.${name}`);
  const empty = <p className="notice">{t("accountSettings.referral.noReferrals")}</p>;
  // Only a loaded, empty list ends here. Data that is still undefined goes on to RecordList, so
  // that waiting or failing isn't mistaken for having no referrals.
  if (referrals.data?.length === 0) return empty;

  // Builds a number column whose card heading is the heading with a colon. The given column is
  // spread last and so can override these defaults, as memberSince does with a card heading of its
  // own.
  const figure = (heading: string, column: Omit<Column<Referral>, "heading">): Column<Referral> => ({
    heading,
    cardHeading: `${heading}:`,
    isNumber: true,
    ...column,
  });
  // The --place variable set on the rows below counts from 0 and stops at the limit: the row with
  // index 5 gets 5, the one with index 35 gets 20.
  return (
    <RecordList
      of={referrals}
      label={t("accountSettings.referral.yourReferrals")}
      className="referrals"
      listRef={rows}
      keyOf={({ userId }) => userId}
      rowProps={(_, index) => ({
        className: "referral-row",
        style: { "--place": Math.min(index, LAST_DELAYED_ROW) } as CSSProperties,
      })}
      columns={{
        member: {
          cell: (referral) => <Member referral={referral}>{referral.rank}</Member>,
          // The table has a separate country column, but the card's layout below doesn't list it,
          // so the flag joins the rank here.
          cardCell: (referral) => (
            <Member referral={referral}>
              {referral.rank}
              <CountryFlag countryName={referral.country} />
            </Member>
          ),
        },
        closedPnl: figure(text("closedPnl"), { cell: ({ closedPnl }) => `$${closedPnl}` }),
        memberSince: figure(text("memberSince"), {
          cardHeading: `${t("accountSettings.referral.invitationDate")}:`,
          cell: ({ memberSince }) => joiningDay(memberSince, format),
        }),
        seniority: figure(text("seniority"), { cell: ({ seniority }) => seniorityText(seniority, t) }),
        battlesPlayed: figure(text("battlesPlayed"), {
          // A missing count reads as 0 in the table. On a card it stays blank, as React renders
          // nothing for null or undefined.
          cell: ({ battlesPlayed }) => battlesPlayed ?? 0,
          cardCell: ({ battlesPlayed }) => battlesPlayed,
        }),
        battlesWon: figure(text("winBattles"), {
          cell: ({ battlesWon }) => battlesWon ?? 0,
          cardCell: ({ battlesWon }) => battlesWon,
        }),
        totalProfit: figure(t("accountSettings.referral.totalProfit"), {
          cell: ({ totalProfit }) => `$${totalProfit}`,
        }),
        reward: figure(t("accountSettings.referral.yourReward"), {
          // The dollar sign is plain JSX text in front of an expression: a reward of 12 reads $12
          // and a missing one $0. The card shows the bare value.
          cell: ({ reward }) => <strong>${reward ?? 0}</strong>,
          cardCell: ({ reward }) => <strong>{reward}</strong>,
        }),
        country: { cell: ({ country }) => <CountryFlag countryName={country} /> },
      }}
      card={{
        lead: ["member"],
        end: ["reward"],
        facts: ["closedPnl", "battlesWon", "totalProfit", "memberSince", "seniority", "battlesPlayed"],
      }}
      failure={t("common.unknownError")}
      empty={empty}
    />
  );
}

/** Who was referred. All of the row leads to the member. */
function Member({ referral, children }: { referral: Referral; children: ReactNode }) {
  // An offline member gets no data-online attribute at all; a plain false would be written out as
  // text and still match a selector for the attribute. The picture has an empty alt because the
  // name stands beside it, and bdi keeps a right-to-left name from reordering the text around it.
  const { accountId, avatarUrl, isOnline, username } = referral;
  return (
    <div className="referral-member" data-online={isOnline || undefined}>
      <span className="referral-member__picture">
        <Avatar url={avatarUrl} name={username} alt="" />
        {isOnline && <span className="online-mark" />}
      </span>
      <div>
        <Link className="row-link referral-member__name" to={traderPath(accountId)}>
          <bdi>{username}</bdi>
        </Link>
        <div className="referral-member__rank">{children}</div>
      </div>
    </div>
  );
}
