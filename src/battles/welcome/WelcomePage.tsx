/*
 * Builds the signed-in start page: a leading battle, lists of upcoming and active battles, and the
 * user's standing at the side. Four battle queries feed the left column, and chooseBattles picks
 * from their answers what each place shows. All battle parts share one set of handlers. Each query
 * has its own loading and error state, so one list can fail while the other still works.
 */
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate, useSearchParams } from "react-router";
import { useBattles, useTopBattlesByPrize } from "../../core/api/battles/battleQueries";
import { refreshBattles } from "../../core/api/battles/battleRefresh";
import { toBattleErrorType } from "../../core/api/enums";
import { AppRoute } from "../../core/routes";
import { useBattleModalStore } from "../../core/stores/battleModalStore";
import { useBattleViewStore } from "../../core/stores/battleViewStore";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { BattleList } from "./BattleList";
import { activeBattles, heroBattle, upcomingBattles } from "./chooseBattles";
import { LeadersBoardWidget } from "./LeadersBoardWidget";
import { PerformanceWidget } from "./PerformanceWidget";
import { UpcomingBattleHero } from "./UpcomingBattleHero";
import { useWelcomeHandlers } from "./useWelcomeHandlers";
import { WalletWidget } from "./WalletWidget";
import { WelcomeSection } from "./WelcomeSection";
import "./UpcomingBattleHero.css";
import "./WelcomePage.css";

/**
 * The ascending start date is more than display order: heroBattle keeps the first of equal prizes,
 * which makes it the earliest one.
 */
const SOONEST = { upcoming: true, size: 3, sort: ["startDate,asc"] };
/**
 * The two upcoming queries differ just in joined, so no battle should be in both answers.
 */
const OPEN_UPCOMING = { ...SOONEST, joined: false };
const MY_UPCOMING = { ...SOONEST, joined: true };
/**
 * Asks for more battles than the list shows, because the ids are also used to tell which top
 * battles the user is already in.
 */
const MY_ACTIVE = { active: true, joined: true, size: 10 };

/** A first screen to come back to: what starts next, what runs, and where one stands. */
export function WelcomePage() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const handlers = useWelcomeHandlers();
  // Called for its effect alone; it returns nothing.
  useErrorParam();

  const open = useBattles(OPEN_UPCOMING);
  const mine = useBattles(MY_UPCOMING);
  const running = useBattles(MY_ACTIVE);
  const top = useTopBattlesByPrize();

  // A query without data counts as an empty list, so the choices below can run during every
  // render, whatever has arrived.
  const openBattles = open.data?.content ?? [];
  const myBattles = mine.data?.content ?? [];
  const myRunning = running.data?.content ?? [];
  // The user's own battles are considered just when there are no open ones.
  const hero = heroBattle(openBattles, myBattles);
  // A top battle is closed when it takes no late joiners and the user is not in it. With a, b and
  // c on top, a running for the user and c open to late joiners, the result is b alone.
  const closedIds = top.data
    .filter(({ id, late_join }) => !late_join && !myRunning.some((battle) => battle.id === id))
    .map(({ id }) => id);

  // The tab is set before navigating, so the battles page finds it already chosen. Both section
  // headers use this, the active one included.
  function showBattles() {
    useBattleViewStore.getState().setBattleTab("upcoming");
    void navigate(AppRoute.BATTLES);
  }

  // An error with earlier data still at hand does not count: the old battles stay on screen
  // instead of a failure notice.
  const isHeroMissing = open.error !== null && !open.data;
  // The hero's states are tested in order: waiting, failed, found, none. The user's own battles
  // are waited for just while no hero is known, since an open battle would win over them anyway. A
  // failed open query shows the failure even if an own battle could lead. The lists are stricter
  // and wait for both of their queries. The active list fails on any error of the top battles, but
  // on a running error just when no data is left.
  return (
    <div className="welcome">
      <div className="welcome__battles">
        {open.loading || (mine.loading && !hero) ? (
          <div className="welcome-hero welcome-hero--waiting skeleton" role="status">
            {t("common.loading")}
          </div>
        ) : isHeroMissing ? (
          <LoadFailure message={t("welcome.errors.loadingUpcoming")} onRetry={refreshBattles} />
        ) : hero ? (
          <UpcomingBattleHero battle={hero} description={t("welcome.joinDescription")} {...handlers} />
        ) : (
          <p className="notice">{t("welcome.noUpcomingBattles")}</p>
        )}

        <WelcomeSection title={t("welcome.upcomingBattles")} onViewAll={showBattles}>
          <BattleList
            battles={upcomingBattles(myBattles, openBattles, hero)}
            isLoading={open.loading || mine.loading}
            failure={isHeroMissing || (mine.error && !mine.data) ? t("welcome.errors.loadingUpcoming") : null}
            {...handlers}
          />
        </WelcomeSection>
        <WelcomeSection title={t("welcome.activeBattles")} onViewAll={showBattles} isActive>
          <BattleList
            battles={activeBattles(myRunning, top.data)}
            isLoading={running.loading || top.isLoading}
            failure={(running.error && !running.data) || top.error ? t("welcome.errors.loadingActive") : null}
            isActive
            closedIds={closedIds}
            {...handlers}
          />
        </WelcomeSection>
      </div>

      <div className="welcome__standing">
        <WelcomeSection title={t("welcome.leadersBoard")}>
          <LeadersBoardWidget />
        </WelcomeSection>
        <WelcomeSection
          title={t("battlesHistory.overallTab")}
          onViewAll={() => void navigate(AppRoute.BATTLES_HISTORY)}
        >
          <PerformanceWidget />
        </WelcomeSection>
        <WelcomeSection title={t("welcome.myWallet")} onViewAll={() => void navigate(AppRoute.WALLET)}>
          <WalletWidget />
        </WelcomeSection>
      </div>
    </div>
  );
}

/** Tells why a link led here and not to its battle. */
function useErrorParam() {
  // The first element of the pair holds the search parameters; get gives null when there is no
  // error in the address.
  const error = useSearchParams()[0].get("error");
  // Opening the modal changes a store, so it has to wait until after rendering. With the error as
  // its dependency, closing the modal does not open it again on the next render.
  useEffect(() => {
    if (!error) return;
    useBattleModalStore.getState().openBattleErrorModal(toBattleErrorType(error));
  }, [error]);
}
