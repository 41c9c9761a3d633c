import { Capacitor } from "@capacitor/core";

/**
 * Every build-time setting, read once from the environment. The defaults fit the
 * back end that `npm start` runs on this machine; `.env.example` lists them all.
 */
const env = import.meta.env;

function text(value: string | undefined, fallback: string): string {
  return value || fallback;
}

function origin(value: string | undefined, fallback: string): string {
  return text(value, fallback).replace(/\/+$/, "");
}

function list(value: string | undefined, fallback: string): string[] {
  return text(value, fallback)
    .split(",")
    .map((entry) => entry.trim());
}

export const API_ORIGIN = origin(env.QUELLORS_API_ORIGIN, "http://localhost:4100");
export const API_BASE = `${API_ORIGIN}/api`;
export const WS_ORIGIN = API_ORIGIN.replace(/^http/, "ws");
export const WEB_APP_ORIGIN = origin(env.QUELLORS_WEB_APP_ORIGIN, window.location.origin);
export const DASHBOARD_BASE_URL = origin(env.QUELLORS_DASHBOARD_BASE_URL, window.location.origin);
/** The trading platform: where the arena opens, and where a battle's page takes its preview from. */
export const ARENA_BASE_URL = origin(env.QUELLORS_ARENA_BASE_URL, `${API_ORIGIN}/trade`);
export const TRADE_BASE_URL = origin(env.QUELLORS_TRADE_BASE_URL, `${API_ORIGIN}/trade`);

/** The service's public website and its addresses, as they stand in texts. */
export const SERVICE_DOMAIN = text(env.QUELLORS_SERVICE_DOMAIN, "quellors.example");
export const SUPPORT_EMAIL = text(env.QUELLORS_SUPPORT_EMAIL, `support@${SERVICE_DOMAIN}`);
export const MARKETING_EMAIL = text(env.QUELLORS_MARKETING_EMAIL, `marketing@${SERVICE_DOMAIN}`);
export const SERVICE_WEBSITE = origin(env.QUELLORS_SERVICE_WEBSITE, `${API_ORIGIN}/website`);
export const JOIN_BATTLES_URL = text(env.QUELLORS_JOIN_BATTLES_URL, `${SERVICE_WEBSITE}/battles`);
export const MISSIONS_SITE_URL = text(env.QUELLORS_MISSIONS_SITE_URL, `${SERVICE_WEBSITE}/missions`);
export const LANGUAGE_COOKIE_DOMAIN = text(env.QUELLORS_LANGUAGE_COOKIE_DOMAIN, `.${SERVICE_DOMAIN}`);

export const PRACTICE_BATTLE_ID = text(env.QUELLORS_PRACTICE_BATTLE_ID, "practice-battle");

/** Hosted sign-in: social accounts and password recovery. */
export const HOSTED_AUTH_URL = origin(env.QUELLORS_HOSTED_AUTH_URL, `${API_ORIGIN}/hosted-auth`);
export const HOSTED_AUTH_KEY = text(env.QUELLORS_HOSTED_AUTH_KEY, "stand-in.public.key");
export const GOOGLE_CLIENT_ID = text(env.QUELLORS_GOOGLE_CLIENT_ID, "google-client");
export const APPLE_SERVICE_ID = text(env.QUELLORS_APPLE_SERVICE_ID, "apple-service");
export const APP_URL_SCHEME = text(env.QUELLORS_APP_URL_SCHEME, "quellors");
export const ANDROID_RETURN_PAGE = text(
  env.QUELLORS_ANDROID_RETURN_PAGE,
  `${SERVICE_WEBSITE}/mobile-callback`,
);

export const CAPTCHA_SCRIPT_URL = text(env.QUELLORS_CAPTCHA_SCRIPT_URL, `${API_ORIGIN}/captcha/api.js`);
export const CAPTCHA_SITE_KEY = text(env.QUELLORS_CAPTCHA_SITE_KEY, "stand-in-site-key");
export const GEOLOCATION_URL = text(env.QUELLORS_GEOLOCATION_URL, `${API_ORIGIN}/geolocation/json`);
export const REFUSED_EMAIL_DOMAINS = list(
  env.QUELLORS_REFUSED_EMAIL_DOMAINS,
  "refused-1.example,refused-2.example,refused-3.example,refused-4.example",
).filter(Boolean);

/** The video host's player, and the page guides' videos in the order of `PAGE_GUIDES`: blank for none. */
export const VIMEO_PLAYER_ORIGIN = origin(env.QUELLORS_VIMEO_PLAYER_ORIGIN, `${SERVICE_WEBSITE}/player`);
export const VIMEO_PLAYER_APP_ID = text(env.QUELLORS_VIMEO_PLAYER_APP_ID, "quellors-client");
export const PAGE_GUIDE_VIDEO_IDS = list(env.QUELLORS_PAGE_GUIDE_VIDEO_IDS, "1,2,3,4,5,6,7,8");

/** The social networks' pages that take a shared link. */
export const SHARE_PAGES = {
  whatsapp: origin(env.QUELLORS_SHARE_WHATSAPP, `${SERVICE_WEBSITE}/share/whatsapp`),
  twitter: origin(env.QUELLORS_SHARE_TWITTER, `${SERVICE_WEBSITE}/share/twitter`),
  linkedin: origin(env.QUELLORS_SHARE_LINKEDIN, `${SERVICE_WEBSITE}/share/linkedin`),
  facebook: origin(env.QUELLORS_SHARE_FACEBOOK, `${SERVICE_WEBSITE}/share/facebook`),
  telegram: origin(env.QUELLORS_SHARE_TELEGRAM, `${SERVICE_WEBSITE}/share/telegram`),
  viber: origin(env.QUELLORS_SHARE_VIBER, `${SERVICE_WEBSITE}/share/viber`),
};

/** The service's own pages on the networks. */
export const SOCIAL_LINKS = {
  discord: text(env.QUELLORS_SOCIAL_DISCORD, `${SERVICE_WEBSITE}/social/discord`),
  tiktok: text(env.QUELLORS_SOCIAL_TIKTOK, `${SERVICE_WEBSITE}/social/tiktok`),
  instagram: text(env.QUELLORS_SOCIAL_INSTAGRAM, `${SERVICE_WEBSITE}/social/instagram`),
  x: text(env.QUELLORS_SOCIAL_X, `${SERVICE_WEBSITE}/social/x`),
  facebook: text(env.QUELLORS_SOCIAL_FACEBOOK, `${SERVICE_WEBSITE}/social/facebook`),
  youtube: text(env.QUELLORS_SOCIAL_YOUTUBE, `${SERVICE_WEBSITE}/social/youtube`),
};

/** The video hosts' other addresses: a player, preview pictures, and the pages that describe a video. */
export const YOUTUBE_EMBED_ORIGIN = origin(env.QUELLORS_YOUTUBE_EMBED_ORIGIN, `${SERVICE_WEBSITE}/player`);
export const VIMEO_SITE_ORIGIN = origin(env.QUELLORS_VIMEO_SITE_ORIGIN, `${SERVICE_WEBSITE}/videos`);
export const YOUTUBE_THUMBNAIL_ORIGIN = origin(
  env.QUELLORS_YOUTUBE_THUMBNAIL_ORIGIN,
  `${SERVICE_WEBSITE}/thumbnails`,
);

export const BIOMETRIC_SERVER_ID = text(env.QUELLORS_BIOMETRIC_SERVER_ID, "quellors-client");
export const BIOMETRIC_RELOCK_MS = Number(text(env.QUELLORS_BIOMETRIC_RELOCK_MS, "300000"));

/**
 * The two flags are independent: the phone app's set of pages and entries, and the
 * native shell around the web view.
 */
export const IS_PHONE_APP = env.QUELLORS_PHONE_APP === "true";
export const IS_NATIVE_PLATFORM = Capacitor.isNativePlatform();
export const IS_IOS = Capacitor.getPlatform() === "ios";
export const IS_ANDROID = Capacitor.getPlatform() === "android";
