/**
 * Gives types to the build's settings and to the three query forms under which the English
 * catalogue is imported. `SettingName` lists the settings without their prefix, and
 * `ImportMetaEnv` adds it and makes each one an optional string, so code that reads a setting has
 * to allow for undefined. The template members unfold into single names, such as `SHARE_VIBER`. A
 * top-level import or export would make this a module, and `ImportMetaEnv` would no longer merge
 * with the global interface.
 */
type SettingName =
  | "API_ORIGIN"
  | "WEB_APP_ORIGIN"
  | "DASHBOARD_BASE_URL"
  | "ARENA_BASE_URL"
  | "TRADE_BASE_URL"
  | "SERVICE_DOMAIN"
  | "SUPPORT_EMAIL"
  | "MARKETING_EMAIL"
  | "SERVICE_WEBSITE"
  | "JOIN_BATTLES_URL"
  | "MISSIONS_SITE_URL"
  | "LANGUAGE_COOKIE_DOMAIN"
  | "PRACTICE_BATTLE_ID"
  | "HOSTED_AUTH_URL"
  | "HOSTED_AUTH_KEY"
  | "GOOGLE_CLIENT_ID"
  | "APPLE_SERVICE_ID"
  | "APP_URL_SCHEME"
  | "ANDROID_RETURN_PAGE"
  | "CAPTCHA_SCRIPT_URL"
  | "CAPTCHA_SITE_KEY"
  | "GEOLOCATION_URL"
  | "REFUSED_EMAIL_DOMAINS"
  | "VIMEO_PLAYER_ORIGIN"
  | "VIMEO_PLAYER_APP_ID"
  | "PAGE_GUIDE_VIDEO_IDS"
  | `SHARE_${"WHATSAPP" | "TWITTER" | "LINKEDIN" | "FACEBOOK" | "TELEGRAM" | "VIBER"}`
  | `SOCIAL_${"DISCORD" | "TIKTOK" | "INSTAGRAM" | "X" | "FACEBOOK" | "YOUTUBE"}`
  | "YOUTUBE_EMBED_ORIGIN"
  | "YOUTUBE_THUMBNAIL_ORIGIN"
  | "VIMEO_SITE_ORIGIN"
  | "BIOMETRIC_SERVER_ID"
  | "BIOMETRIC_RELOCK_MS"
  | "PHONE_APP"
  | "CONTROLS_PAGE";

/** Parts of the English catalogue, split at build time. */
declare module "*/en.json?first" {
  const texts: Record<string, object>;
  export default texts;
}
declare module "*/en.json?lobby" {
  const texts: Record<string, object>;
  export default texts;
}
declare module "*/en.json?rest" {
  const texts: Record<string, object>;
  export default texts;
}

interface ImportMetaEnv extends Partial<Record<`QUELLORS_${SettingName}`, string>> {}
