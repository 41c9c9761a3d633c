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

const TWITTER_PAGE = `${SHARE_PAGES.twitter}/intent/tweet`;
const facebookPage = ({ url }: Shared) => `${SHARE_PAGES.facebook}/sharer/sharer.php?${query({ u: url })}`;
const linkedInPage = ({ url }: Shared) => `${SHARE_PAGES.linkedin}/sharing/share-offsite/?${query({ url })}`;

const TARGETS = {
  TWITTER: {
    page: ({ url, text }) => `${TWITTER_PAGE}?${query({ url, text })}`,
  },
  FACEBOOK: {
    page: facebookPage,
  },
  LINKEDIN: {
    app: ({ url }) => `linkedin://shareArticle?${query({ mini: "true", url })}`,
    page: linkedInPage,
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

/** The network's web page that takes over a link. */
export function sharePage(network: ShareNetwork, url: string, text: string): string {
  return TARGETS[network].page(sharedContent(url, text));
}

/** Hands a link to one social network: to its app where there is one, else to its web page. */
export function shareToNetwork(network: ShareNetwork, url: string, text: string): void {
  const shared = sharedContent(url, text);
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

function sharedContent(url: string, text: string): Shared {
  return { url, text, message: text ? `${text} ${url}` : url };
}

const WINDOW_PAGES = {
  TWITTER: ({ message }: Shared) => `${TWITTER_PAGE}?${query({ text: message })}`,
  FACEBOOK: facebookPage,
  LINKEDIN: linkedInPage,
};

export type WindowNetwork = keyof typeof WINDOW_PAGES;

/** Opens a network's share page in a small window over the client. */
export function shareInWindow(network: WindowNetwork, url: string, text: string): void {
  const address = WINDOW_PAGES[network](sharedContent(url, text));
  const opened = window.open(address, "_blank", "width=600,height=400");
  // The page has no business in the window that it came from.
  if (opened) opened.opener = null;
}

/** Apps read "+" as it stands, so blanks go as "%20". */
function query(values: Record<string, string>): string {
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeText(value)}`)
    .join("&");
}

/** A text that was cut in the middle of an emoji would make the encoder throw. */
export function encodeText(value: string): string {
  return encodeURIComponent(value.replace(/\p{Surrogate}/gu, ""));
}
