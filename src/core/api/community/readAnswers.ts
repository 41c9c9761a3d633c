/*
 * Builds posts and profiles field by field from answers of unknown shape. Small readers at the top
 * give each kind of value a fallback: empty text, 0 or an empty list. A missing id has no
 * fallback: a post then becomes null and is dropped from its list, while a profile throws. Picture
 * addresses pass through safeUrl, and a flag is true only for the literal `true`.
 */
import { safeUrl } from "../../safeUrl";
import type { CommunityPost, CommunityPostType, CommunityProfile, PostMedia } from "./types";

/** What other people wrote reaches the screens only in the shape that the types promise. */

type Fields = Record<string, unknown>;

/**
 * `satisfies` checks the names against the type, while the wider `unknown[]` lets `includes` take
 * a value of any type.
 */
const POST_TYPES: readonly unknown[] = ["ORIGINAL", "REPOST", "QUOTE"] satisfies CommunityPostType[];

function fieldsOf(value: unknown): Fields {
  // Null needs its own test because its typeof is "object" too. Anything else that is no object
  // becomes {}, whose fields then all read as undefined.
  return typeof value === "object" && value !== null ? (value as Fields) : {};
}

function text(value: unknown): string {
  // Numeric ids become text: 42 gives "42", and 0 gives "0", which is not empty and so still
  // counts as an id.
  return typeof value === "string" || typeof value === "number" ? String(value) : "";
}

function count(value: unknown): number {
  // "12" gives 12; "abc" is not a number and gives 0, as does an infinite value, and -3 is raised
  // to 0.
  const number = Number(value);
  return Number.isFinite(number) ? Math.max(0, number) : 0;
}

export function readList(answer: unknown): unknown[] {
  return Array.isArray(answer) ? answer : [];
}

/** Entries without an id are left out: nothing could be done with them. */
export function readPosts(answer: unknown): CommunityPost[] {
  // An empty array vanishes when flatMap flattens the result, whereas a null would stay in the
  // list.
  return readList(answer).flatMap((entry) => readPost(entry) ?? []);
}

export function readPost(answer: unknown): CommunityPost | null {
  const post = fieldsOf(answer);
  const id = text(post.id);
  // This also ends the recursion through `parent_post`: an absent parent reads as {}, has no id
  // and gives null.
  if (!id) return null;
  const author = fieldsOf(post.author);
  return {
    id,
    post_type: POST_TYPES.includes(post.post_type) ? (post.post_type as CommunityPostType) : "ORIGINAL",
    parent_post: readPost(post.parent_post),
    reply_to_id: text(post.reply_to_id) || null,
    title: text(post.title),
    content: text(post.content),
    media: readMedia(post.media),
    created_at: text(post.created_at),
    like_count: count(post.like_count),
    comment_count: count(post.comment_count),
    repost_count: count(post.repost_count),
    is_liked: post.is_liked === true,
    is_reposted: post.is_reposted === true,
    author: {
      user_id: text(author.user_id),
      username: text(author.username),
      avatar_url: safeUrl(author.avatar_url),
      is_following: author.is_following === true,
    },
  };
}

function readMedia(answer: unknown): PostMedia[] {
  return readList(answer).flatMap((entry, index) => {
    const picture = fieldsOf(entry);
    const media_url = safeUrl(picture.media_url);
    // The index counts the entries as they came, before any are dropped: if the first has no
    // usable address, a second one without an id is still called "1".
    return media_url ? { id: text(picture.id) || String(index), media_url } : [];
  });
}

export function readProfile(answer: unknown): CommunityProfile {
  const profile = fieldsOf(answer);
  const user_id = text(profile.user_id);
  // A single profile cannot be left out as a list entry can, so the caller gets an error instead
  // of an empty member.
  if (!user_id) throw new Error("The answer holds no member");
  return {
    user_id,
    username: text(profile.username),
    display_name: text(profile.display_name),
    first_name: text(profile.first_name),
    last_name: text(profile.last_name),
    avatar_url: safeUrl(profile.avatar_url),
    bio: text(profile.bio),
    country: text(profile.country),
    created_at: text(profile.created_at),
    post_count: count(profile.post_count),
    following_count: count(profile.following_count),
    follower_count: count(profile.follower_count),
    is_following: profile.is_following === true,
    account_id: text(profile.account_id),
  };
}
