import type { CommunityPost } from "../../core/api/community/types";

/** The replies that answer a post or a reply itself, in their order. */
export function answersTo(id: string, replies: CommunityPost[]): CommunityPost[] {
  return replies.filter((reply) => reply.reply_to_id === id && reply.id !== id);
}

/** Everything below a reply in one row: each answer is followed at once by its own answers. */
export function descendantsOf(id: string, replies: CommunityPost[]): CommunityPost[] {
  return answersTo(id, replies).flatMap((reply) => [
    reply,
    // An answer is used up: replies that answer each other in a circle come to an end.
    ...descendantsOf(
      reply.id,
      replies.filter((one) => one.reply_to_id !== id),
    ),
  ]);
}
