import { figure, listOf, maybeText, optional, recordOf, required, text, textOrFigure } from "../answer";
import type {
  DefaultAvatar,
  GeoLocation,
  ProfileSummary,
  Referral,
  SettingsProfile,
  User,
  UsernameAvailability,
} from "./types";

/** What an answer says of the user. Nothing stands in for the rest: more may be known already. */
export const userNews = recordOf<Partial<User>>({
  // Null turns into undefined here, which recordOf leaves out, so a known email is not
  // overwritten. The other fields keep null.
  email: (value) => maybeText<string>(value) ?? undefined,
  username: maybeText,
  firstName: maybeText,
  lastName: maybeText,
  avatar: maybeText,
  country: maybeText,
});

export const profileSummary = recordOf<ProfileSummary>({
  won_battles: 0,
  total_battles: 0,
  win_rate: 0,
  tier: optional(figure),
  rewards_points: optional(figure),
});

export const settingsProfile = recordOf<SettingsProfile>({
  email: required,
  username: maybeText,
  firstName: maybeText,
  lastName: maybeText,
  country: maybeText,
  notificationLanguage: maybeText,
  phoneNumber: maybeText,
  avatarUrl: maybeText,
});

export const referral = recordOf<Referral>({
  userId: textOrFigure,
  accountId: textOrFigure,
  username: "",
  avatarUrl: maybeText,
  isOnline: false,
  rank: "",
  country: "",
  closedPnl: 0,
  memberSince: "",
  seniority: "",
  totalProfit: 0,
});

const avatarRecord = recordOf<{ url: string }>({ url: required });

/** The address of a picture, which may come inside a record. */
export function defaultAvatar(value: unknown): DefaultAvatar {
  // An empty text falls through to the record check and throws, whereupon listOf drops that entry
  // from the choice.
  return typeof value === "string" && value ? value : avatarRecord(value);
}

export const geoLocation = recordOf<GeoLocation>({ countryCode: required, source: maybeText });

export const usernameAvailability = recordOf<UsernameAvailability>({
  available: false,
  suggestions: listOf(text),
});
