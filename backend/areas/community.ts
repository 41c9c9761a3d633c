/*
 * Serves the community's topics, replies, profiles, follows, blocks and pictures. Posts and
 * relations live in the shared community store, bios and uploaded files in seeded maps of their
 * own. Reading posts starts from the list visible to the reader, which is filtered and turned into
 * records. Topics, replies, reposts and quotes are all posts, told apart by type, replyToId and
 * parentId, and they enter the store here through add.
 */
import type { FastifyInstance } from "fastify";
import { z } from "zod";
import type { CommunityProfile, FeedPage } from "../../src/core/api/community/types";
import { MINUTE, now } from "../clock";
import { community, type Post, pair, postRecord, repliesUnder, visiblePosts } from "../community/posts";
import { BIOS, CREATORS, REPLIES } from "../community/texts";
import { command } from "../control";
import { endpoint, openEndpoint, type Upload, upload, wholeNumber } from "../endpoint";
import { fail, found } from "../errors";
import { ORIGIN } from "../origin";
import type { Random } from "../random";
import { type User, users } from "../users";
import { isLively, seeded } from "../world";

const draw = seeded("new posts", (random: Random) => random);
/**
 * Users take the prepared bios by position, and those beyond the end of the list get a random one
 * or an empty one. Somebody who joins after the map is built has no entry until they save a bio,
 * and their profile shows null.
 */
const bios = seeded(
  "bios",
  (random) => new Map(users().map((user, index) => [user.userId, BIOS[index] ?? random.pick([...BIOS, ""])])),
);
const stored = seeded("community media", () => new Map<string, Upload>());

/**
 * Used for the address handed out after an upload and for the route that serves the file, so the
 * two cannot drift apart.
 */
const MEDIA_PATH = "/storage/v1/object/public/community-media/";
const IMAGE_TYPES = ["image/jpeg", "image/png", "image/webp", "image/svg+xml"];

const paging = z.strictObject({ cursor: z.string().optional(), limit: wholeNumber.optional() });

/** Members, topics and replies. */
export default function communityArea(app: FastifyInstance): void {
  addPosts(app);
  addMembers(app);
  addMedia(app);

  command(
    app,
    "community/post",
    "{ content, title? }: somebody writes a topic now",
    z.strictObject({ content: z.string(), title: z.string().optional() }),
    (fields) => add({ ...fields, authorId: somebody().userId }),
  );
  command(
    app,
    "community/crowd",
    "{ count }: as many topics at once, and feeds that bring them all",
    z.strictObject({ count: z.number() }),
    ({ count }) => {
      // The length varies with the number so that the feed gets short and long topics: number 8
      // repeats its text nine times, number 9 starts again with one.
      for (let number = 1; number <= count; number++)
        add({ content: `Trade ${number}`.repeat((number % 9) + 1), authorId: somebody().userId });
    },
  );
}

function addPosts(app: FastifyInstance): void {
  // Leaves out replies only. Reposts and quotes carry a parentId but no replyToId, so they appear
  // among the topics.
  endpoint(app, "GET community/feed/global", { query: paging }, ({ user, query }) =>
    feed(
      user,
      visiblePosts(user).filter((post) => !post.replyToId),
      query,
    ),
  );
  endpoint(app, "GET community/explore", { query: paging }, ({ user, query }) => {
    const topics = visiblePosts(user).filter((post) => !post.replyToId && post.type === "ORIGINAL");
    // A reply weighs as much as two likes: 3 likes and 2 replies make 3 + 2 * 2 = 7.
    const interest = (post: Post) =>
      post.likedBy.length + 2 * repliesUnder(post.id, visiblePosts(user)).length;
    // Sorting happens in place, which is harmless because the filter above made a new array.
    // Topics of equal interest keep their earlier order.
    return feed(
      user,
      topics.sort((a, b) => interest(b) - interest(a)),
      query,
    );
  });
  endpoint(app, "GET community/hashtags/:tag", { query: paging }, ({ user, params, query }) => {
    // Every character of the tag that is not a letter, digit or underscore is escaped, so it is
    // matched literally and cannot act as a pattern. The tag has to stand at the start or after
    // white space, and the lookahead keeps #gold from matching #goldrush.
    const tag = new RegExp(`(^|\\s)#${params.tag?.replace(/\W/g, "\\$&")}(?!\\w)`, "i");
    return feed(
      user,
      visiblePosts(user).filter((post) => tag.test(post.content ?? "")),
      query,
    );
  });
  endpoint(
    app,
    "GET community/search",
    {
      query: z.strictObject({
        q: z.string().min(1),
        limit: wholeNumber.default(10),
        offset: wholeNumber.default(0),
      }),
    },
    ({ user, query: { q, limit, offset } }) => {
      // Gives undefined for a missing text, which counts as no match, so posts without a title
      // need no check of their own.
      const has = (text?: string | null) => text?.toLowerCase().includes(q.trim().toLowerCase());
      const posts = visiblePosts(user);
      // Members and posts are cut separately with the same offset and limit: offset 10 skips ten
      // of each, and one list can run out before the other.
      const page = <T>(items: T[]) => items.slice(offset, offset + limit);
      return {
        users: page(users().filter((one) => has(one.username))).map((one) => ({
          user_id: one.userId,
          username: one.username,
          email: "",
          avatar_url: one.avatarUrl,
        })),
        posts: page(posts.filter((post) => !post.replyToId && (has(post.title) || has(post.content)))).map(
          (post) => postRecord(post, posts, user),
        ),
      };
    },
  );

  endpoint(
    app,
    "POST community/posts",
    {
      body: z.strictObject({
        title: z.string().trim().min(1).max(300).optional(),
        content: z.string().trim().min(1).max(65_000),
        post_type: z.literal("ORIGINAL"),
        reply_to_id: z.string().optional(),
        media: z
          .array(
            z.strictObject({
              media_url: z.string(),
              media_type: z.string(),
              width: z.number(),
              height: z.number(),
            }),
          )
          .min(1)
          .max(5)
          .optional(),
      }),
    },
    ({ user, body: { title, content, reply_to_id, media = [] } }) => {
      // Called for its check alone, and before anything is stored, so that no reply is added under
      // a post the user cannot see.
      if (reply_to_id) find(reply_to_id, user);
      const post = add({
        authorId: user.userId,
        title,
        content,
        replyToId: reply_to_id,
        media: media.map(({ media_url }) => ({ id: draw().uuid(), media_url })),
      });
      // In a lively world another member replies at once, but the reply is dated 0.3 to 2 minutes
      // ahead. It is added before the record below is made, from a freshly read list.
      if (isLively())
        add({
          authorId: somebody(user).userId,
          replyToId: post.id,
          content: draw().pick(REPLIES),
          createdAt: now() + draw().number(0.3, 2) * MINUTE,
        });
      return postRecord(post, visiblePosts(user), user);
    },
  );
  endpoint(app, "GET community/posts/:id", {}, ({ user, params }) =>
    postRecord(find(params.id, user), visiblePosts(user), user),
  );
  // Without a reader, both the search and the record work on what visiblePosts shows to nobody in
  // particular.
  openEndpoint(app, "GET public/community/posts/:id", {}, ({ params }) =>
    postRecord(find(params.id), visiblePosts()),
  );
  endpoint(app, "DELETE community/posts/:id", {}, ({ user, params }) => {
    const post = find(params.id, user);
    if (post.authorId !== user.userId) return fail(403, "This is somebody else's post");
    // The replies are searched in all posts, not in the visible ones, so those hidden from the
    // author go too and none is left without its topic. The set compares by reference, so find and
    // repliesUnder have to return the stored objects, not copies.
    const { posts } = community();
    const gone = new Set([post, ...repliesUnder(post.id, posts)]);
    community().posts = posts.filter((one) => !gone.has(one));
  });
  endpoint(
    app,
    "GET community/posts/:id/replies",
    { query: z.strictObject({ limit: wholeNumber, offset: wholeNumber }) },
    ({ user, params, query: { limit, offset } }) => {
      const posts = visiblePosts(user);
      const post = find(params.id, user);
      // Under a reply everything comes in one list, however deep.
      const replies = repliesUnder(post.id, posts).filter(
        (reply) => post.replyToId || reply.replyToId === post.id,
      );
      return replies.slice(offset, offset + limit).map((reply) => postRecord(reply, posts, user));
    },
  );

  endpoint(app, "POST community/posts/:id/like", {}, ({ user, params }) => {
    const post = find(params.id, user);
    // One entry for each member, so a repeated like does not count twice. The change reaches the
    // store only because find returns the stored post.
    if (!post.likedBy.includes(user.userId)) post.likedBy.push(user.userId);
  });
  endpoint(app, "DELETE community/posts/:id/like", {}, ({ user, params }) => {
    const post = find(params.id, user);
    post.likedBy = post.likedBy.filter((id) => id !== user.userId);
  });
  endpoint(
    app,
    "POST community/posts/:id/repost",
    { body: z.strictObject({ content: z.string().trim().min(1).max(65_000).optional() }) },
    ({ user, params, body: { content } }) => {
      const parentId = find(params.id, user).id;
      // The text alone decides: with it the new post is a quote, without it a plain repost.
      add({ authorId: user.userId, type: content ? "QUOTE" : "REPOST", parentId, content });
    },
  );
  endpoint(app, "DELETE community/posts/:id/repost", {}, ({ user, params }) => {
    // Removes reposts and quotes alike, and however many of them this user made. The original is
    // not looked up, so this works even when it is gone or hidden, and does nothing when there is
    // no repost.
    community().posts = community().posts.filter(
      (post) => !(post.parentId === params.id && post.authorId === user.userId),
    );
  });
}

function addMembers(app: FastifyInstance): void {
  endpoint(app, "GET community/profile", {}, ({ user }) => profileOf(user, user));
  endpoint(
    app,
    "PUT community/profile",
    { body: z.strictObject({ bio: z.string().max(300) }) },
    ({ user, body }) => {
      bios().set(user.userId, body.bio);
      return profileOf(user, user);
    },
  );
  endpoint(app, "GET community/users/:id/profile", {}, ({ user, params }) =>
    profileOf(member(params.id), user),
  );
  endpoint(app, "GET community/users/:id/posts", { query: paging }, ({ user, params, query }) =>
    feed(
      user,
      visiblePosts(user).filter((post) => post.authorId === params.id && !post.replyToId),
      query,
    ),
  );
  endpoint(app, "GET community/users/:id/commented-posts", { query: paging }, ({ user, params, query }) => {
    const posts = visiblePosts(user);
    // Looks through the whole thread, so a member who only answered another reply still counts as
    // having commented on the topic.
    const hasReplied = (post: Post) => repliesUnder(post.id, posts).some((one) => one.authorId === params.id);
    return feed(
      user,
      posts.filter((post) => !post.replyToId && hasReplied(post)),
      query,
    );
  });
  endpoint(app, "GET community/users/:id/replies-on-post/:postId", {}, ({ user, params }) => {
    const posts = visiblePosts(user);
    return repliesUnder(find(params.postId, user).id, posts)
      .filter((reply) => reply.authorId === params.id)
      .map((reply) => postRecord(reply, posts, user));
  });

  // The relation names a set of the store, and "as const" keeps the names exact enough to index
  // it.
  for (const [action, relation] of [
    ["follow", "follows"],
    ["block", "blocks"],
  ] as const) {
    endpoint(app, `POST community/users/:id/${action}`, {}, ({ user, params }) => {
      const other = member(params.id);
      if (other === user) return fail(400, `You cannot ${action} yourself`);
      // The acting user comes first in the pair; profileOf relies on that order. As the relation
      // is a set, following twice leaves one entry.
      community()[relation].add(pair(user.userId, other.userId));
    });
    endpoint(app, `DELETE community/users/:id/${action}`, {}, ({ user, params }) => {
      community()[relation].delete(pair(user.userId, member(params.id).userId));
    });
  }

  const report = {
    reason: z.enum([
      "SPAM",
      "HARASSMENT",
      "SCAM",
      "PUMP_AND_DUMP",
      "HATE_SPEECH",
      "MISINFORMATION",
      "IMPERSONATION",
      "NSFW",
      "OTHER",
    ]),
    description: z.string().trim().min(1).max(500).optional(),
  };
  // Both variants are strict, so a report has to name either a post or a member; one that names
  // both is refused.
  endpoint(
    app,
    "POST community/reports",
    {
      body: z.union([
        z.strictObject({ reported_post_id: z.string(), ...report }),
        z.strictObject({ reported_user_id: z.string(), ...report }),
      ]),
    },
    ({ user, body }) => {
      if ("reported_post_id" in body) find(body.reported_post_id, user);
      else member(body.reported_user_id);
    },
  );

  // The display order differs from the order of the list: the first seven get 0, 3, 6, 2, 5, 1, 4.
  // Index 5 has no thumbnail, so clients have to cope with null.
  endpoint(app, "GET community/influencer-videos", {}, () =>
    CREATORS.map(([name, description], index) => ({
      id: `video-${index + 1}`,
      influencer_name: name,
      description,
      video_url: `${ORIGIN}/website/videos/${index + 1}`,
      thumbnail_url: index === 5 ? null : `${ORIGIN}/media/covers/${index + 3}.svg`,
      display_order: (index * 3) % 7,
    })),
  );
}

function addMedia(app: FastifyInstance): void {
  endpoint(
    app,
    "POST community/media/upload",
    { multipart: true, body: z.strictObject({ topicId: z.string().min(1), file: upload }) },
    ({ body: { topicId, file } }) => {
      if (!IMAGE_TYPES.includes(file.type)) return fail(400, "Unsupported file type");
      // A fresh id keeps two uploads of the same name apart. Just the last extension is kept:
      // "chart.final.png" gives ".png", and a name without one gives nothing.
      const path = `${topicId}/${draw().uuid()}${file.name.match(/\.\w+$/)?.[0] ?? ""}`;
      stored().set(path, file);
      return { media_url: `${ORIGIN}${MEDIA_PATH}${path}`, media_type: "IMAGE", width: 0, height: 0 };
    },
  );
  endpoint(app, "DELETE community/media/*", {}, ({ params }) => {
    // The wildcard has to be the path below MEDIA_PATH, topic id included, since that is the key
    // of the map. Deleting tells whether the key existed, so a second attempt gets 404.
    if (!stored().delete(params["*"] ?? "")) return fail(404, "Media not found");
  });
  app.get(`${MEDIA_PATH}*`, async (request, reply) => {
    const { "*": path } = request.params as { "*": string };
    const file = stored().get(path);
    return file ? reply.type(file.type).send(file.bytes) : reply.code(404).send();
  });
}

/**
 * The given fields come last and override the defaults, even when they are undefined. Callers
 * therefore have to leave out type, media or createdAt to get the default, not pass them empty.
 */
function add(fields: Partial<Post> & { authorId: string }): Post {
  const post: Post = {
    id: draw().uuid(),
    type: "ORIGINAL",
    media: [],
    createdAt: now(),
    likedBy: [],
    ...fields,
  };
  community().posts.push(post);
  return post;
}

/**
 * Searches only what the reader may see, so a hidden post and an unknown id end the same way.
 */
function find(id: string | undefined, reader?: User): Post {
  return found(
    visiblePosts(reader).find((post) => post.id === id),
    "Post",
  );
}

function member(id: string | undefined): User {
  return found(
    users().find((user) => user.userId === id),
    "Member",
  );
}

/**
 * Picks only among users whose e-mail has the ending checked here; the exception is compared by
 * reference.
 */
function somebody(except?: User): User {
  return draw().pick(users().filter((user) => user !== except && user.email.endsWith("@mail.example")));
}

/** One page of the posts; the cursor is the last post of the page before. */
function feed(reader: User, posts: Post[], { cursor, limit = 500 }: z.infer<typeof paging>): FeedPage {
  const visible = visiblePosts(reader);
  // A missing or unknown cursor gives -1 + 1 = 0, the first page. A cursor found at index 4 starts
  // the page at 5.
  const start = posts.findIndex((post) => post.id === cursor) + 1;
  const page = posts.slice(start, start + limit);
  // With 12 posts, a start of 5 and a limit of 5, 12 > 10 holds, and the post at index 9 becomes
  // the next cursor.
  const hasMore = posts.length > start + limit;
  return {
    data: page.map((post) => postRecord(post, visible, reader)),
    next_cursor: hasMore ? (page.at(-1)?.id ?? null) : null,
    has_more: hasMore,
  };
}

/**
 * The profile depends on who reads it: the post count covers only topics visible to the reader.
 * Follow counts rely on pairs that begin with the follower's id and end with the followed one's,
 * so no user id may be the beginning or end of another.
 */
function profileOf(user: User, reader: User): CommunityProfile {
  const follows = [...community().follows];
  return {
    user_id: user.userId,
    username: user.username ?? "",
    first_name: user.firstName,
    last_name: user.lastName,
    avatar_url: user.avatarUrl,
    bio: bios().get(user.userId) ?? null,
    country: user.country,
    created_at: user.memberSince,
    post_count: visiblePosts(reader).filter((post) => post.authorId === user.userId && !post.replyToId)
      .length,
    following_count: follows.filter((one) => one.startsWith(user.userId)).length,
    follower_count: follows.filter((one) => one.endsWith(user.userId)).length,
    is_following: community().follows.has(pair(reader.userId, user.userId)),
    account_id: user.accountId,
  };
}
