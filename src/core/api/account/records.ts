import { figure, listOf, optional, recordOf, required, text } from "../answer";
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
export const userNews = recordOf<Partial<User>>({});

export const profileSummary = recordOf<ProfileSummary>({
  won_battles: 0,
  total_battles: 0,
  win_rate: 0,
  tier: optional(figure),
  rewards_points: optional(figure),
});

export const settingsProfile = recordOf<SettingsProfile>({ email: required });

export const referral = recordOf<Referral>({
  userId: required,
  accountId: required,
  username: "",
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
  return typeof value === "string" && value ? value : avatarRecord(value);
}

export const geoLocation = recordOf<GeoLocation>({ countryCode: required });

export const usernameAvailability = recordOf<UsernameAvailability>({
  available: false,
  suggestions: listOf(text),
});
