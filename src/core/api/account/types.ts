/** The signed-in user as GET `profiles` returns it. Further fields travel along unchanged. */
export interface User {
  id: number | string;
  userId: number | string;
  accountId?: number | string;
  email: string;
  username: string | null;
  firstName: string | null;
  lastName: string | null;
  balance: number;
  avatar?: string | null;
  country?: string | null;
}

export interface NotificationSettings {
  inAppNotification: boolean;
  emailNotification: boolean;
  pushNotification: boolean;
  telegramNotificationsEnabled: boolean;
}

export interface SettingsProfile extends Partial<NotificationSettings> {
  username: string | null;
  firstName: string | null;
  lastName: string | null;
  /** The English name of the country. */
  country: string | null;
  notificationLanguage: string | null;
  phoneNumber: string | null;
  email: string;
  avatarUrl: string | null;
}

/** The fields to change, sent with the profile form. */
export type ProfileChanges = Partial<
  Pick<
    SettingsProfile,
    "username" | "firstName" | "lastName" | "country" | "notificationLanguage" | "phoneNumber"
  >
>;

export interface ProfileSummary {
  won_battles: number;
  total_battles: number;
  win_rate: number;
  tier?: number | null;
  rewards_points?: number | null;
}

export interface Referral {
  userId: number | string;
  accountId: number | string;
  username: string;
  avatarUrl?: string | null;
  isOnline: boolean;
  rank: string;
  country: string;
  closedPnl: number;
  memberSince: string;
  seniority: number | string;
  battlesPlayed?: number | null;
  battlesWon?: number | null;
  totalProfit: number;
  reward?: number | null;
}

export interface ReferralFilters {
  searchQuery?: string;
  quellorLevel?: string[];
  depositStatus?: ("deposited" | "not_deposited")[];
  memberSinceFrom?: string;
  memberSinceTo?: string;
  totalEarningsFrom?: number;
  totalEarningsTo?: number;
  winningRateFrom?: number;
  winningRateTo?: number;
}

/** A picture that the service offers, by its address. */
export type DefaultAvatar = string | { url: string };

export interface GeoLocation {
  countryCode: string;
  source?: string | null;
}

export interface UsernameAvailability {
  available: boolean;
  suggestions?: string[];
}

/** Whose username is asked for or set, and with which token. */
export interface UsernameOwner {
  email: string;
  accessToken: string;
}
