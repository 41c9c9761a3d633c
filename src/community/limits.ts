/** Lengths in characters. */
export const BIO_MAX_LENGTH = 300;
export const REPLY_MAX_LENGTH = 65_000;
export const REPOST_MAX_LENGTH = 65_000;
export const REPORT_DESCRIPTION_MAX_LENGTH = 500;
/** The reason "Other" says nothing by itself. */
export const REPORT_OTHER_MIN_LENGTH = 50;
export const TOPIC_TITLE_MAX_LENGTH = 300;
export const TOPIC_BODY_MAX_LENGTH = 65_000;
export const MAX_TOPIC_IMAGES = 5;
