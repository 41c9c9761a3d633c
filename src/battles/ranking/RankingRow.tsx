/*
 * Draws one row of the ranking: place, avatar, name, tier, country and the figures that fit the
 * look. A past battle gets the final figures and a button for the closed deals, the modal gets no
 * figures, and any other look gets the running ones. The row keeps no state of its own: whether it
 * is open comes from the list, and a press reports back which row should be open. Its values
 * arrive spread out as separate props, because the memo compares them one by one.
 */
import { ChevronDown, Hammer, Star } from "lucide-react";
import { type CSSProperties, memo, type ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { formatCurrency } from "../../core/format/money";
import { formatOrdinal } from "../../core/format/ordinal";
import { AppRoute, traderPath } from "../../core/routes";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { Avatar } from "../../ui/Avatar/Avatar";
import { CountryFlag } from "../../ui/CountryFlag/CountryFlag";
import { COUNTRY_CODE_BY_NAME } from "../../ui/PhoneInput/countries";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import { tierName } from "../../ui/TierIcon/tierName";
import { SignedFigure } from "../SignedFigure";
import type { RankingEntry } from "./rankParticipants";
import "../../ui/IconButton/IconButton.css";
import "../../ui/Button/BaseButton.css";
import "./QuellorsList.css";
import "../../ui/Avatar/onlineMark.css";

interface RankingRowProps extends RankingEntry {
  /**
   * Counted from 1. It also picks the medal class.
   */
  place: number;
  look: string;
  isMine: boolean;
  isCreator: boolean;
  isOpen: boolean;
  /**
   * Takes the id of the row to open, or null to close it. It must stay the same function between
   * renders, or the memo would let every row render again.
   */
  onToggleDeals: (userId: string | null) => void;
  /** The closed deals, while they are open. */
  children?: ReactNode;
}

/** One participant. The memo is measured: without it a refresh of 500 rows holds up the page. */
export const RankingRow = memo(function RankingRow({
  place,
  look,
  isMine,
  isCreator,
  isOpen,
  onToggleDeals,
  children,
  ...entry
}: RankingRowProps) {
  const { t } = useTranslation();
  // Without a rank the trader is shown in tier 1, in the name under the username as well as in the
  // icon of the final figures.
  const tier = entry.rank ?? 1;
  // Without its sign, so a gain and a loss of 300 are equally far. The list sets --widest to the
  // largest of these distances, which gives the measure to compare with.
  const style = { "--distance": Math.abs(entry.gain) } as CSSProperties;
  // The hidden text beside the place is the ordinal with its digits cut off: place 1 is followed
  // by "st", so it is read as "1st". The button for the deals needs an account above 0, since the
  // table is asked for by account.
  return (
    <li className={`ranking__row ${isMine ? "ranking__row--mine" : ""}`} style={style}>
      <span className={`ranking__place medal medal--${place}`}>
        {place}
        <span className="visually-hidden">{formatOrdinal(place).slice(String(place).length)}</span>
      </span>
      <span className="ranking__avatar">
        <Avatar url={entry.avatarUrl} name={entry.username ?? ""} alt="" />
        {entry.online && <span className="online-mark" role="img" aria-label="Online" />}
      </span>
      <div className="ranking__trader">
        <div className="ranking__name">
          <ProfileLink accountId={entry.accountId} isMine={isMine}>
            <bdi>{entry.username || "-"}</bdi>
          </ProfileLink>
          {isCreator && <Hammer className="icon" aria-label={t("battleItem.creator")} />}
        </div>
        <div className="ranking__tier">{tierName(tier, t)}</div>
      </div>
      <Country name={entry.country} />
      {look === "past" ? <FinalFigures {...entry} tier={tier} /> : look !== "modal" && <Figures {...entry} />}
      {look === "past" && entry.accountId > 0 && (
        <button
          type="button"
          className="icon-button ranking__unfold"
          aria-expanded={isOpen}
          aria-label={t("battleDetail.closedDeals")}
          title={t("battleDetail.closedDeals")}
          onClick={() => onToggleDeals(isOpen ? null : entry.userId)}
        >
          <ChevronDown className="icon" aria-hidden />
        </button>
      )}
      {children && (
        <div className="ranking__deals">
          <div>{children}</div>
        </div>
      )}
    </li>
  );
});

/** Makes the whole row lead to the trader; without a trading account there is nowhere to go. */
function ProfileLink({
  accountId,
  isMine,
  children,
}: Pick<RankingRowProps, "accountId" | "isMine" | "children">) {
  // Read before the early return below, since hooks must run in the same order on each render.
  const closeModal = useBattleModalStore((modals) => modals.closeBattleParticipantsModal);
  // An account id of 0 means none, and the name then stays plain text. The user's own row is
  // excepted, because the profile page needs no account id in its path.
  if (!isMine && !accountId) return children;
  const path = isMine ? AppRoute.PROFILE : traderPath(accountId);
  return (
    <Link className="row-link" to={path} onClick={closeModal}>
      {children}
    </Link>
  );
}

function Country({ name }: { name?: string | null }) {
  const { t } = useTranslation();
  // The lookup goes by the country's name. A name that is not in the table has no code and is
  // shown as it came; no name at all gives "-".
  const code = COUNTRY_CODE_BY_NAME.get(name ?? "");
  return (
    <div className="ranking__country">
      <CountryFlag countryName={name} />
      <span>{(code && t(`countries.${code}` as "countries.NL", name ?? "")) || name || "-"}</span>
    </div>
  );
}

/**
 * The figures of a battle that is not over. Each carries its own small label beside the value.
 */
function Figures({
  closedPnl,
  openPnl,
  equity,
  gain,
}: Pick<RankingEntry, "closedPnl" | "openPnl" | "equity" | "gain">) {
  const { t } = useTranslation();
  return (
    <>
      <div className="ranking__value">
        <small>{t("battleDetail.closedPnl")}</small> <SignedFigure value={closedPnl} />
      </div>
      <div className="ranking__value">
        <small>{t("battleDetail.openPnl")}</small> <SignedFigure value={openPnl} />
      </div>
      <Equity equity={equity} gain={gain} />
    </>
  );
}

/**
 * The figures of an ended battle: the reward, both kinds of points, and the equity last, in the
 * order of the PAST headings of the list.
 */
function FinalFigures({
  battleReward,
  rewPoints,
  expPoints,
  equity,
  gain,
  tier,
}: Pick<RankingEntry, "battleReward" | "rewPoints" | "expPoints" | "equity" | "gain"> & { tier: number }) {
  // The reward and the reward points hand over a ready text, while the number still goes along as
  // the value. Experience gets its sign here: 5 becomes "+5", 0 becomes "+0", and -5 brings its
  // own minus.
  return (
    <>
      <div className="ranking__value">
        <SignedFigure value={battleReward} text={formatCurrency({ value: battleReward, digits: 0 })} />
      </div>
      <div className="ranking__value ranking__points">
        <TierIcon tier={tier} />
        <SignedFigure value={rewPoints} text={String(rewPoints)} />
      </div>
      <div className="ranking__value ranking__points">
        <Star className="icon" aria-hidden />
        <span className="figure">{(expPoints >= 0 ? "+" : "") + expPoints}</span>
      </div>
      <Equity equity={equity} gain={gain} />
    </>
  );
}

/** It has no sign: the line under the row shows on which side of the start it stands. */
function Equity({ equity, gain }: Pick<RankingEntry, "equity" | "gain">) {
  const { t } = useTranslation();
  // The colour follows the gain, not the equity itself. A gain of exactly 0 counts as profit,
  // which includes everybody who has no figures yet.
  return (
    <div className="ranking__value ranking__equity">
      <small>{t("battleDetail.equity")}</small>{" "}
      <span className={`figure figure--${gain >= 0 ? "profit" : "loss"}`}>
        {formatCurrency({ value: equity })}
      </span>
    </div>
  );
}
