/*
 * Creates the users that the rest of the backend looks up and keeps them in memory. `users` and
 * `crowd` are separate seeded lists, both filled through `createUser`, which completes partial
 * data with drawn or fixed values. `addUser` appends to the list that `findUser` searches, so a
 * new user is found from then on. Emails are compared in lower case, and stored ones have to be in
 * that form.
 */
import type { NotificationSettings, User as ProfileRecord } from "../src/core/api/account/types";
import type { RankingLevel } from "../src/core/api/ranking/types";
import { DAY, timeFromNow } from "./clock";
import { ORIGIN } from "./origin";
import { createRandom, type Random } from "./random";
import { seeded } from "./world";

export interface User {
  id: string;
  /**
   * `createUser` sets it to the same uuid as `id`, but given data can replace either one. The
   * crowd has its own `userId`, so the two are not interchangeable.
   */
  userId: string;
  accountId: number;
  email: string;
  password: string;
  /** null until the user has chosen one: the client then asks for it. */
  username: string | null;
  firstName: string;
  lastName: string;
  country: string;
  countryCode: string;
  avatarUrl: string | null;
  phoneNumber: string | null;
  notificationLanguage: string;
  balance: number;
  memberSince: string;
  online: boolean;
  tierPoints: number;
  rewardPoints: number;
  isVerified: boolean;
  isBlocked: boolean;
  notifications: NotificationSettings;
  referredBy: string | null;
}

/**
 * Kept apart from the list so that `tierOf` has a definite level to fall back on.
 */
const FIRST_LEVEL = { tier: 1, name: "Bronze", minPoints: 0, maxPoints: 499 };

/** The reward tiers and the points that reach them. */
export const LEVELS: (RankingLevel & { name: string })[] = [
  FIRST_LEVEL,
  { tier: 2, name: "Silver", minPoints: 500, maxPoints: 1499 },
  { tier: 3, name: "Gold", minPoints: 1500, maxPoints: 2999 },
  { tier: 4, name: "Platinum", minPoints: 3000, maxPoints: 4999 },
  { tier: 5, name: "Diamond", minPoints: 5000, maxPoints: 999999 },
];

/**
 * Searches from the top, so LEVELS must be in ascending order: 2240 points miss 5000 and 3000 and
 * stop at 1500, Gold. `maxPoints` plays no part, and points below 0 get the first level.
 */
export function tierOf(points: number) {
  return LEVELS.findLast((level) => points >= level.minPoints) ?? FIRST_LEVEL;
}

export const PASSWORD = "Arena!2026";

/** The accounts to sign in with. All have the password above. */
const ACCOUNTS: (Partial<User> & { email: string })[] = [
  {
    email: "demo@quellors.example",
    username: "marlow_kestrel",
    firstName: "Marlow",
    lastName: "Kestrel",
    country: "Netherlands",
    countryCode: "NL",
    phoneNumber: "+31612345678",
    avatarUrl: `${ORIGIN}/media/avatars/marlow.svg`,
    balance: 1284.5,
    tierPoints: 2240,
    rewardPoints: 1830,
  },
  // A second player, for what needs two: invitations, chats, disputes.
  { email: "rival@quellors.example", username: "ines_volta", firstName: "Inês", lastName: "Volta" },
  // Signed in for the first time: nothing joined, no money, no username yet.
  {
    email: "new@quellors.example",
    username: null,
    firstName: "",
    lastName: "",
    balance: 0,
    tierPoints: 0,
    rewardPoints: 0,
  },
  { email: "unverified@quellors.example", username: null, isVerified: false },
  { email: "blocked@quellors.example", username: "sid_locked", isBlocked: true },
];

/**
 * Must match the email of an entry in ACCOUNTS: the seeded missions and practices look their owner
 * up by it and stay empty if nobody is found.
 */
export const DEMO_EMAIL = "demo@quellors.example";

const PEOPLE = `
Aiko Tanabe aiko.trades|Bram Oosterhuis bram_o|Camila Restrepo camilar|Dmitri Halvorsen dhalv|Esi Owusu esi_gold
Farah Nadir farah_n|Giulia Sarto giulias|Henrik Lund lundbear|Imani Okafor imani_fx|Jonas Weidlich jweid
Kavya Raman kavyar|Leo Marchetti leom|Mateus Prado mprado|Noor Haddad noor_h|Oskar Nyberg oskarn
Priya Venkat priyav|Quentin Babin qbabin|Rosa Delgado rosad|Sanna Virtanen sannav|Tomasz Zielinski tziel
Uma Krishnan umak|Viktor Braun vbraun|Wren Castellan wren_c|Ximena Ibarra ximena|Yusuf Demir yusufd
Zofia Kowal zofiak|Anselm Featherstonehaugh-Cholmondeley anselm_f_ch_14|Bea Lindqvist bea|Caius Ferro caius|Dara Quill dara_q
`
  .trim()
  .split(/[|\n]/)
  .map((line) => {
    // A single space separates first name, last name and username, so none of them may contain
    // one. Dots in the username become underscores, and the result also forms the email in
    // `users`.
    const parts = line.split(" ");
    return {
      firstName: parts[0] ?? "",
      lastName: parts[1] ?? "",
      username: (parts[2] ?? "").replaceAll(".", "_"),
    };
  });

const COUNTRIES: [name: string, code: string][] = [
  ["Netherlands", "NL"],
  ["Japan", "JP"],
  ["Brazil", "BR"],
  ["Germany", "DE"],
  ["India", "IN"],
  ["Sweden", "SE"],
  ["Nigeria", "NG"],
  ["Portugal", "PT"],
  ["Poland", "PL"],
  ["Turkey", "TR"],
  ["Bosnia and Herzegovina", "BA"],
  ["United States of America", "US"],
];

/**
 * The accounts come first and take the numbers from 1, the people follow on. All share one source
 * of random values, so an account added in front changes what is drawn for everybody after it.
 */
export const users = seeded("users", (random) => [
  ...ACCOUNTS.map((account, index) => createUser(random, index + 1, account)),
  ...PEOPLE.map((person, index) =>
    createUser(random, ACCOUNTS.length + index + 1, { ...person, email: `${person.username}@mail.example` }),
  ),
]);

/** Traders who only fill a large battle: nobody signs in as one of them or meets them elsewhere. */
export const crowd = seeded("crowd", (random) =>
  Array.from({ length: 480 }, (_, index) => {
    // The index at the end keeps the names distinct even when the same person is picked twice.
    const username = `${random.pick(PEOPLE).username}_${index + 20}`;
    return createUser(random, 1000 + index, {
      userId: `crowd-${index}`,
      email: `${username}@mail.example`,
      username,
    });
  }),
);

/**
 * `given` is spread last and wins over each default, even with null. The random values are drawn
 * in any case, so overriding a field does not shift the values of the next user. 1000 is added to
 * the number: the first account is 1001, while the crowd begins at 2000.
 */
function createUser(random: Random, accountId: number, given: Partial<User> & { email: string }): User {
  const userId = random.uuid();
  const [country, countryCode] = random.pick(COUNTRIES);
  return {
    id: userId,
    userId,
    accountId: 1000 + accountId,
    password: PASSWORD,
    username: null,
    firstName: "Sam",
    lastName: "Arden",
    country,
    countryCode,
    avatarUrl: random.chance(0.8) ? `${ORIGIN}/media/avatars/${accountId}.svg` : null,
    phoneNumber: null,
    notificationLanguage: "en",
    balance: random.whole(0, 5000),
    memberSince: timeFromNow(-random.whole(3, 700) * DAY),
    online: random.chance(0.4),
    tierPoints: random.pick([240, 420, 980, 1310, 2050, 2790, 3600, 4510, 7200, 9800]) + random.whole(0, 70),
    rewardPoints: random.whole(50, 4000),
    isVerified: true,
    isBlocked: false,
    notifications: {
      inAppNotification: true,
      emailNotification: true,
      pushNotification: false,
      telegramNotificationsEnabled: false,
    },
    referredBy: null,
    ...given,
  };
}

/** Somebody new, with nothing but what is given. */
export function addUser(given: Partial<User> & { email: string }): User {
  // Counting the list gives the next free number as long as users are only appended. It is part of
  // the seed too, so the same email added at another count gets another id.
  const accountId = users().length + 1;
  // The order decides: the empty values give way to what is given, and the email comes last so
  // that its trimmed, lower case form replaces the raw one.
  const user = createUser(createRandom(`${given.email}:${accountId}`), accountId, {
    firstName: "",
    lastName: "",
    avatarUrl: null,
    balance: 0,
    tierPoints: 0,
    rewardPoints: 0,
    memberSince: timeFromNow(0),
    ...given,
    email: given.email.trim().toLowerCase(),
  });
  users().push(user);
  return user;
}

/**
 * Brings the input into the form in which `addUser` stores emails, so capitals and outer spaces
 * make no difference.
 */
export function findUser(email: string): User | undefined {
  return users().find((user) => user.email === email.trim().toLowerCase());
}

/** At least 8 characters, with an upper and a lower case letter, a digit and a symbol. */
export function isAcceptablePassword(password: string): boolean {
  // Whitespace is no symbol, but it counts towards the length: "Abcdef1!" is accepted, "Abcdef1"
  // followed by a space is not. A letter outside A to Z, such as é, counts as a symbol.
  return (
    password.length >= 8 && [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z0-9\s]/].every((kind) => kind.test(password))
  );
}

/** The user as GET profiles tells it, to the user alone. */
export function ownProfile({
  password,
  isVerified,
  isBlocked,
  notifications,
  referredBy,
  online,
  ...profile
}: User): ProfileRecord {
  // Holds everything not named in the parameter list, so a field added to User reaches the client
  // unless it is listed there.
  return profile;
}
