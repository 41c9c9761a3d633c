/*
 * Checks which requests CommunityService sends and how it reports an upload's progress. The table
 * runs one method a row against a recording client and compares the whole list of sent requests,
 * so an extra request fails as surely as a wrong path. The two later tests pass further
 * constructor arguments, to tell the client for public reads and the upload client apart from the
 * signed-in one.
 */
import { expect, test, vi } from "vitest";
import { requestsOf, sentRequests } from "../../../testing/sentRequests";
import { StorageKey, StorageService } from "../../storage/storageService";
import { CommunityService } from "./communityService";

// A row names method, path, query and JSON body, if there is one. Several rows hold edge cases:
// the cursor "c=1" must arrive as c%3D1, an offset of 0 is left out, and an empty repost comment
// sends no body.
test.each<[string, (service: CommunityService) => Promise<unknown>]>([
  ["GET /community/feed/global?cursor=c%3D1&limit=1", (s) => s.getGlobalFeed("c=1", 1)],
  ["GET /community/users/u1/commented-posts", (s) => s.getUserCommentedPosts("u1")],
  ["GET /community/users/u1/replies-on-post/p1", (s) => s.getUserRepliesOnPost("u1", "p1")],
  ["GET /community/hashtags/c%2B%2B", (s) => s.getHashtagPosts("c++")],
  ["GET /community/search?q=gold%20%26%20oil&limit=10", (s) => s.unifiedSearch("gold & oil", 10, 0)],
  [
    'POST /community/posts {"content":"Agreed","reply_to_id":"p1","post_type":"ORIGINAL"}',
    (s) => s.replyToPost("p1", "Agreed"),
  ],
  ["POST /community/posts/p1/repost", (s) => s.repostPost("p1", "")],
  ['POST /community/posts/p1/repost {"content":"Look"}', (s) => s.repostPost("p1", "Look")],
  ["DELETE /community/posts/p1/like", (s) => s.unlikePost("p1")],
  ["DELETE /community/media/topics/1/a b.png", (s) => s.deleteMedia("topics/1/a b.png")],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new CommunityService(http)))).toEqual([expected]);
});

test("a shared topic is read without an account", async () => {
  // The token is stored first, since a missing header would prove nothing if there were no token
  // to send.
  await StorageService.set(StorageKey.ACCESS_TOKEN, "secret");
  const { http, plainHttp, sent } = sentRequests();
  // Reading the answer may fail here, which is swallowed because only the request matters.
  await new CommunityService(http, plainHttp).getPostByIdPublic("p1").catch(() => "no such topic");
  expect(sent[0]?.call).toBe("GET /public/community/posts/p1");
  expect(sent[0]?.headers).not.toHaveProperty("Authorization");
});

test("an upload names its topic and tells how far it is", async () => {
  const { http, plainHttp } = sentRequests();
  const post = vi.fn(async (_url: string, _form: FormData, { onUploadProgress }: Progress) => {
    // An event without a total gives no percentage, so three events lead to two calls: 333 of 1000
    // is rounded to 33, and 1000 of 1000 gives 100.
    onUploadProgress({ loaded: 100 });
    onUploadProgress({ loaded: 333, total: 1000 });
    onUploadProgress({ loaded: 1000, total: 1000 });
    return { data: { media_url: "https://media.example/a.png" } };
  });
  const onProgress = vi.fn();
  const service = new CommunityService(http, plainHttp, { post } as never);

  const answer = await service.uploadMedia("t1", new Blob(["x"]), "chart.png", onProgress);

  expect(answer).toMatchObject({ media_url: "https://media.example/a.png" });
  expect(onProgress.mock.calls).toEqual([[33], [100]]);
  const [url, form] = post.mock.calls[0] as [string, FormData, Progress];
  expect(url).toMatch(/\/api\/community\/media\/upload$/);
  expect(form.get("topicId")).toBe("t1");
  expect((form.get("file") as File).name).toBe("chart.png");
});

interface Progress {
  onUploadProgress: (event: { loaded: number; total?: number }) => void;
}
