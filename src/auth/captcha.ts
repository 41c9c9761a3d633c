import { CAPTCHA_SCRIPT_URL } from "../settings";

interface CaptchaOptions {
  sitekey: string;
  theme: "light" | "dark";
  callback: (token: string) => void;
  "expired-callback": () => void;
  "error-callback": () => void;
}

/** What the captcha service's script puts on the page. */
export interface Captcha {
  render: (element: HTMLElement, options: CaptchaOptions) => string;
  reset: (widgetId: string) => void;
}

declare global {
  interface Window {
    captcha?: Captcha;
  }
}

let loading: Promise<Captcha> | undefined;

/** Loads the service's script when a form first needs it; after a failure the next call tries again. */
export function loadCaptcha(): Promise<Captcha> {
  loading ??= new Promise<Captcha>((resolve, reject) => {
    const script = document.createElement("script");
    const fail = () => {
      script.remove();
      loading = undefined;
      reject(new Error("The captcha script did not load"));
    };
    script.src = CAPTCHA_SCRIPT_URL;
    script.onload = () => (window.captcha ? resolve(window.captcha) : fail());
    script.onerror = fail;
    document.head.append(script);
  });
  return loading;
}
