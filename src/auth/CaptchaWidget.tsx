/*
 * Mounts a captcha challenge and keeps the token it issues until a form asks for it through the
 * ref. An effect loads the service, draws the challenge into a fresh element and tears both down
 * when the site key, the theme or the attempt changes. If loading or the challenge fails, a button
 * appears that starts a new attempt.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "../ui/Button/Button";
import { type Captcha, loadCaptcha } from "./captcha";
import "./signIn.css";

export interface CaptchaHandle {
  getToken: () => string | null;
  /** Drops the token and asks anew. */
  reset: () => void;
  retry: () => void;
}

interface CaptchaWidgetProps {
  ref: Ref<CaptchaHandle>;
  siteKey: string;
  theme?: "light" | "dark";
  onTokenChange?: (token: string) => void;
}

export function CaptchaWidget({ ref, siteKey, theme = "light", onTokenChange }: CaptchaWidgetProps) {
  const { t } = useTranslation();
  const box = useRef<HTMLDivElement>(null);
  // A ref, not state: the token is read at submit time, and a new one needs no render.
  const token = useRef<string | null>(null);
  const widget = useRef<{ captcha: Captcha; id: string } | null>(null);
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);

  function retry() {
    setHasFailed(false);
    // The number itself means nothing; its change reruns the effect, which builds a new challenge.
    setAttempt(attempt + 1);
  }

  useImperativeHandle(ref, () => ({
    getToken: () => token.current,
    reset() {
      token.current = null;
      // Before the challenge is drawn there is no widget, and just the token is cleared.
      widget.current?.captcha.reset(widget.current.id);
    },
    retry,
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt mounts the challenge again, a new callback does not.
  useEffect(() => {
    // The service draws into an element of its own, which goes with this effect.
    const element = document.createElement("div");
    box.current?.append(element);
    let isMounted = true;
    const fail = () => isMounted && setHasFailed(true);
    const drop = () => {
      token.current = null;
    };
    loadCaptcha().then((captcha) => {
      // The component may have gone, or the effect run again, while the script was loading;
      // drawing now would fill a detached element and overwrite the newer widget.
      if (!isMounted) return;
      const id = captcha.render(element, {
        sitekey: siteKey,
        theme,
        callback(issued) {
          token.current = issued;
          onTokenChange?.(issued);
        },
        "expired-callback": drop,
        "error-callback": fail,
      });
      widget.current = { captcha, id };
    }, fail);
    return () => {
      // Cleared first, so that a late load or error no longer touches the state. The token goes
      // too, as it belonged to the challenge being removed.
      isMounted = false;
      widget.current = null;
      drop();
      element.remove();
    };
  }, [siteKey, theme, attempt]);

  return (
    <div className="sign-in__captcha" ref={box}>
      {hasFailed && (
        <Button variant="quiet" size="md" onPress={retry}>
          {t("auth.tryAgain")}
        </Button>
      )}
    </div>
  );
}
