import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { AppRoute } from "../core/routes";
import { finishSocialSignIn } from "./finishSocialSignIn";
import "./signIn.css";

/** Where a social sign-in returns to. Being signed in leads away from it; only a failure has to. */
export function SocialCallbackPage() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const hasBegun = useRef(false);

  useEffect(() => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    void finishSocialSignIn(new URLSearchParams(window.location.search)).then((isSignedIn) => {
      const isStillHere = window.location.pathname === AppRoute.SOCIAL_CALLBACK;
      if (!isSignedIn && isStillHere) void navigate(AppRoute.LOGIN, { replace: true });
    });
  }, [navigate]);

  return <p className="sign-in__loading">{t("common.loading")}</p>;
}
