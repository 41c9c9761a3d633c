/*
 * Generates the community from a seeded random source and turns its posts into records for a
 * reader. Topics, replies, reposts and quotes share one list and refer to each other by id.
 * `visiblePosts` picks what a reader may see by now, and `postRecord` counts replies and reposts
 * within the list it is given, so passing it the visible posts keeps hidden ones out of the
 * numbers.
 */
import type { CommunityPost, CommunityPostType } from "../../src/core/api/community/types";
import { HOUR, MINUTE, now } from "../clock";
import { ORIGIN } from "../origin";
import type { Random } from "../random";
import { DEMO_EMAIL, type User, users } from "../users";
import { isLively, seeded } from "../world";
import { EARLIER_TOPICS } from "./earlierTopics";
import { COMING, QUOTES, REPLIES, TOPICS } from "./texts";

export interface Post {
  id: string;
  authorId: string;
  type: CommunityPostType;
  /** What a repost or a quote carries. */
  parentId?: string;
  /** What a reply answers. */
  replyToId?: string;
  title?: string;
  content?: string;
  media: { id: string; media_url: string }[];
  /** In the future for what its author is still writing. */
  createdAt: number;
  likedBy: string[];
}

interface Community {
  posts: Post[];
  /** Who follows and who blocks whom, as "<user id> <user id>". */
  follows: Set<string>;
  blocks: Set<string>;
}

export const community = seeded("community", (random): Community => {
  const members = users().filter((user) => user.username && !user.isBlocked);
  const demo = members.find((user) => user.email === DEMO_EMAIL);
  const others = members.filter((user) => user !== demo);
  // `fields` is spread last and wins over the defaults. The defaults draw their random numbers
  // even when overridden, so adding or removing a draw changes everything generated after it.
  const write = (fields: Partial<Post>): Post => ({
    id: random.uuid(),
    authorId: random.pick(others).userId,
    type: "ORIGINAL",
    media: [],
    createdAt: now(),
    likedBy: others.filter(() => random.chance(0.22)).map((user) => user.userId),
    ...fields,
  });

  // The gaps grow with age: topic 0 is 0.3 hours (18 minutes) old, topic 10 about 84 hours.
  // Without a demo account, an `own` topic keeps its random author.
  const topics = [...TOPICS, ...EARLIER_TOPICS].map(({ title, content, images = 0, own }, index) =>
    write({
      title,
      content,
      media: Array.from({ length: images }, (_, number) => ({
        id: random.uuid(),
        media_url: `${ORIGIN}/media/covers/${index + number + 1}.svg`,
      })),
      createdAt: now() - (index ** 1.6 * 2.1 + 0.3) * HOUR,
      ...(own && demo && { authorId: demo.userId }),
    }),
  );
  const posts = topics.flatMap((topic) => [topic, ...discussion(random, topic, write)]);

  // The demo account takes part, too.
  if (demo) {
    // Nine minutes is less than the age of the newest topic, 18 minutes, so these replies come
    // after what they answer.
    for (const topic of [topics[0], topics[3], topics[8]])
      posts.push(
        write({
          authorId: demo.userId,
          replyToId: topic?.id,
          content: random.pick(REPLIES),
          createdAt: now() - 9 * MINUTE,
        }),
      );
  }
  const carry = (fields: Partial<Post>, hours: number) =>
    posts.push(write({ createdAt: now() - hours * HOUR, ...fields }));
  carry({ type: "REPOST", parentId: topics[3]?.id }, 1.1);
  carry({ type: "QUOTE", parentId: topics[12]?.id, content: QUOTES[0] }, 5);
  carry({ type: "QUOTE", parentId: topics[4]?.id, content: QUOTES[1] }, 26);
  // No post has this id, so `postRecord` gives the repost a null parent.
  carry({ type: "REPOST", parentId: "deleted" }, 31);
  // `index` restarts at 0 after the slice: topic 20 is reposted 40 hours ago, topic 25 at 40 + 5 *
  // 9 = 85 hours.
  for (const [index, topic] of topics.slice(20).entries())
    if (index % 5 === 0) carry({ type: "REPOST", parentId: topic.id }, 40 + index * 9);

  // Somebody is always writing the next one.
  if (isLively()) {
    // Due in 3, 10, 17 minutes and so on; `visiblePosts` holds each back until the clock gets
    // there.
    for (const [index, topic] of COMING.entries())
      posts.push(write({ ...topic, likedBy: [], createdAt: now() + (index * 7 + 3) * MINUTE }));
  }

  // Holds both orders of every two members, so following one way says nothing about the other.
  const pairs = members.flatMap((user) => members.map((other) => [user, other] as const));
  const follows = pairs.filter(([user, other]) => user !== other && random.chance(0.3));
  return {
    posts,
    follows: new Set(follows.map(([user, other]) => pair(user.userId, other.userId))),
    blocks: new Set(),
  };
});

function discussion(random: Random, topic: Post, write: (fields: Partial<Post>) => Post): Post[] {
  const replies: Post[] = [];
  for (const content of random.shuffle(REPLIES).slice(0, random.whole(0, 9))) {
    // The length check keeps `pick` away from an empty list; the first reply always answers the
    // topic.
    const answered = replies.length && random.chance(0.35) ? random.pick(replies) : topic;
    // A factor below 1 makes a reply younger than what it answers: under a post 10 hours old, 0.5
    // gives 5 hours ago.
    const age = (now() - answered.createdAt) * random.number(0.2, 0.95);
    replies.push(write({ replyToId: answered.id, content, createdAt: now() - age }));
  }
  return replies;
}

/**
 * The order counts: the first id is the one who follows or blocks.
 */
export function pair(userId: string, otherId: string): string {
  return `${userId} ${otherId}`;
}

/** What this reader can see by now, latest first. */
export function visiblePosts(reader?: User): Post[] {
  // `filter` makes a new array, so sorting leaves the stored order alone.
  const { posts, blocks } = community();
  return posts
    .filter((post) => post.createdAt <= now() && !(reader && blocks.has(pair(reader.userId, post.authorId))))
    .sort((a, b) => b.createdAt - a.createdAt);
}

/** All replies under a post, whatever their depth, oldest first. */
export function repliesUnder(id: string, posts: Post[]): Post[] {
  // Goes down through `posts` only, so answers to a reply missing from that list are not found
  // either. The outer sort merges all depths by time.
  const direct = posts.filter((post) => post.replyToId === id);
  return [...direct, ...direct.flatMap((reply) => repliesUnder(reply.id, posts))].sort(
    (a, b) => a.createdAt - b.createdAt,
  );
}

export function postRecord(post: Post, posts: Post[], reader?: User): CommunityPost {
  const author = users().find((user) => user.userId === post.authorId);
  const parent = posts.find((one) => one.id === post.parentId);
  // Matches on the parent alone, so quotes count as reposts too.
  const reposts = posts.filter((one) => one.parentId === post.id);
  return {
    id: post.id,
    post_type: post.type,
    parent_post: parent ? postRecord(parent, posts, reader) : null,
    reply_to_id: post.replyToId ?? null,
    title: post.title ?? null,
    content: post.content ?? null,
    media: post.media,
    created_at: new Date(post.createdAt).toISOString(),
    like_count: post.likedBy.length,
    comment_count: repliesUnder(post.id, posts).length,
    repost_count: reposts.length,
    is_liked: Boolean(reader && post.likedBy.includes(reader.userId)),
    is_reposted: Boolean(reader && reposts.some((one) => one.authorId === reader.userId)),
    author: {
      user_id: post.authorId,
      username: author?.username ?? "former_member",
      avatar_url: author?.avatarUrl,
      is_following: Boolean(reader && community().follows.has(pair(reader.userId, post.authorId))),
    },
  };
}
