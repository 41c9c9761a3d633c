import { SHARE_PAGES } from "../../settings";

interface Shared {
  url: string;
  text: string;
  /** The text and the link as one message. */
  message: string;
}

interface Target {
  /** Opens the network's own app. */
  app?: (shared: Shared) => string;
  page: (shared: Shared) => string;
}

const TARGETS = {
  TWITTER: {
    page: ({ url, text }) => `${SHARE_PAGES.twitter}/intent/tweet?${query({ url, text })}`,
  },
  FACEBOOK: {
    page: ({ url }) => `${SHARE_PAGES.facebook}/sharer/sharer.php?${query({ u: url })}`,
  },
  LINKEDIN: {
    app: ({ url }) => `linkedin://shareArticle?${query({ mini: "true", url })}`,
    page: ({ url }) => `${SHARE_PAGES.linkedin}/sharing/share-offsite/?${query({ url })}`,
  },
  WHATSAPP: {
    app: ({ message }) => `whatsapp://send?${query({ text: message })}`,
    page: ({ message }) => `${SHARE_PAGES.whatsapp}/?${query({ text: message })}`,
  },
  TELEGRAM: {
    app: ({ url, text }) => `tg://share?${query({ url, text })}`,
    page: ({ url, text }) => `${SHARE_PAGES.telegram}/share/url?${query({ url, text })}`,
  },
  VIBER: {
    app: ({ message }) => `viber://forward?${query({ text: message })}`,
    page: ({ message }) => `${SHARE_PAGES.viber}/?${query({ url: message })}`,
  },
} satisfies Record<string, Target>;

export type ShareNetwork = keyof typeof TARGETS;

/** How long the network's app may take to come up before its web page opens. */
const APP_WAIT_MS = 300;
/** An app that comes up late still reads its address. */
const FRAME_LIFE_MS = 3000;

/** Hands a link to one social network: to its app where there is one, else to its web page. */
export function shareToNetwork(network: ShareNetwork, url: string, text: string): void {
  const shared = { url, text, message: text ? `${text} ${url}` : url };
  const { app, page }: Target = TARGETS[network];
  const openPage = () => window.open(page(shared), "_blank", "noopener,noreferrer");
  if (!app) {
    openPage();
    return;
  }

  const timer = setTimeout(openPage, APP_WAIT_MS);
  const frame = document.createElement("iframe");
  frame.hidden = true;
  frame.src = app(shared);
  document.body.append(frame);
  // The page loses the focus to the app.
  const keepPageClosed = () => clearTimeout(timer);
  window.addEventListener("blur", keepPageClosed, { once: true });
  setTimeout(() => {
    window.removeEventListener("blur", keepPageClosed);
    frame.remove();
  }, FRAME_LIFE_MS);
}

/** Apps read "+" as it stands, so blanks go as "%20". */
function query(values: Record<string, string>): string {
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join("&");
}
