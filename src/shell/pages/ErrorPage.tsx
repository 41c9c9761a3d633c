/*
 * Reads an error code from the query and shows its title and text with a button to the battles.
 * The code picks one of two layouts: the user's has an icon, the server's has a picture and a
 * second way out through a new login. A code without a layout leaves the page blank.
 */
import { CircleAlert } from "lucide-react";
import { useTranslation } from "react-i18next";
import { useSearchParams } from "react-router";
import ERROR_FIGURE from "../../assets/error-figure.svg";
import { type BattleErrorType, toBattleErrorType } from "../../core/api/enums";
import { AppRoute } from "../../core/routes";
import { logout } from "../../core/session/session";
import { Button } from "../../ui/Button/Button";
import { getBattleErrorText, getBattleErrorTitle } from "../battleErrorTexts";
import "../../ui/textLink.css";
import "./ErrorPages.css";

/** Codes that have a page of their own; the others show in a modal only. */
const LAYOUTS: Partial<Record<BattleErrorType, "server" | "user">> = {
  SYSTEM_ERROR: "server",
  UNKNOWN_ERROR: "server",
  INVALID_BATTLE_LINK: "user",
  ACCESS_DENIED: "user",
};

/** Its ways out load the client afresh: whatever has failed starts anew. */
export function ErrorPage() {
  const { t } = useTranslation();
  const [parameters] = useSearchParams();
  const code = toBattleErrorType(parameters.get("error"));
  const layout = LAYOUTS[code];
  // The hooks stand above this return, because React needs the same ones in each render.
  if (!layout) return <main className="error-page" />;

  // The logout is awaited before the login page loads: that page's guard sends a user who is still
  // signed in on to the battles.
  async function logInAgain() {
    await logout();
    window.location.assign(AppRoute.LOGIN);
  }

  // The icon and the picture add nothing to the heading, so screen readers skip both: one is
  // hidden, the other has an empty alt text.
  return (
    <main className="error-page">
      {layout === "user" ? (
        <CircleAlert className="icon error-page__icon" aria-hidden />
      ) : (
        <img className="error-page__picture" src={ERROR_FIGURE} alt="" width={320} height={200} />
      )}
      <h1>{getBattleErrorTitle(t, code)}</h1>
      <p>{getBattleErrorText(t, code)}</p>
      <Button size="lg" onPress={() => window.location.assign(AppRoute.BATTLES)}>
        {t("common.goToMainPage")}
      </Button>
      {layout === "server" && (
        <p>
          {t("common.havingIssues")}{" "}
          <button type="button" className="text-link" onClick={logInAgain}>
            {t("common.tryLoggingAgain")}
          </button>
        </p>
      )}
    </main>
  );
}
