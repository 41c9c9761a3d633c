/*
 * Follows submitTopic from a press to the state in which it leaves the draft, with uploading,
 * creating and deleting replaced by spies. The tests build a draft whose pictures are ready, make
 * calls fail where needed and check what was sent or taken back. Several press twice on the same
 * draft, because what the first try leaves in it decides what the second one does.
 */
import { AxiosError, type AxiosResponse } from "axios";
import { afterEach, beforeEach, describe, expect, type MockInstance, test, vi } from "vitest";
import { communityKeys } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import { useCommunityToasts } from "../communityToastStore";
import { findProblem, submitTopic } from "./submitTopic";
import { createTopicDraft, type TopicImageItem } from "./topicDraft";

/**
 * Contains the path at which deleteUploadedMedia splits an address; what follows it, the topic's
 * id and the file name, is what deleteMedia receives.
 */
const STORE = "https://files.example/storage/v1/object/public/community-media/";

/**
 * Ready to be sent unless `fields` says otherwise: the blob is there, nothing is processing and no
 * upload was tried.
 */
function image(name: string, fields: Partial<TopicImageItem> = {}): TopicImageItem {
  const file = new File([name], name);
  return {
    id: name,
    file,
    blob: file,
    preview: "",
    processing: false,
    uploadStatus: "pending",
    uploadProgress: 0,
    ...fields,
  };
}

/**
 * The spaces around the texts let the tests see that they are trimmed before sending.
 */
function draftWith(...names: string[]) {
  const draft = createTopicDraft();
  draft.setState({ title: " Gold ", body: " Up ", items: names.map((name) => image(name)) });
  return draft;
}

let upload: MockInstance<typeof communityService.uploadMedia>;
let create: MockInstance<typeof communityService.createPost>;
let remove: MockInstance<typeof communityService.deleteMedia>;
/**
 * In the order of the calls, failed uploads included.
 */
const uploaded = () => upload.mock.calls.map(([, , name]) => name);

/**
 * Gives no `media_type`, so the `IMAGE` expected below is the default that submitTopic fills in.
 */
async function store(id: string, _file: Blob, name: string) {
  return { media_url: `${STORE}${id}/${name}`, width: 0, height: 0 };
}

beforeEach(() => {
  // The clock stands still as well, so a topic dated zero minutes from now has exactly the time of
  // the try.
  vi.useFakeTimers();
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Without a token submitTopic returns before it does anything.
  useSessionStore.setState({ accessToken: "token" });
  upload = vi.spyOn(communityService, "uploadMedia").mockImplementation(store);
  create = vi.spyOn(communityService, "createPost").mockResolvedValue(null);
  remove = vi.spyOn(communityService, "deleteMedia").mockResolvedValue(null);
});

afterEach(() => {
  // Lets the toasts run out while their timers are still the fake ones; their store is shared by
  // the tests.
  vi.runAllTimers();
  vi.useRealTimers();
});

test("another press sends only the picture that failed, and then the topic", async () => {
  const draft = draftWith("a", "b", "c");
  // The two answers are used up by `a` and `b`; `c` gets the default from beforeEach again.
  upload.mockImplementationOnce(store).mockRejectedValueOnce(new Error("Lost"));
  await submitTopic(draft);
  expect(draft.getState().items.map(({ uploadStatus }) => uploadStatus)).toEqual([
    "uploaded",
    "failed",
    "uploaded",
  ]);
  expect(create).not.toHaveBeenCalled();

  await submitTopic(draft);
  expect(uploaded()).toEqual(["a", "b", "c", "b"]);
  const { id, state } = draft.getState();
  expect(state).toBe("success");
  // Pictures stored by the earlier press come first, so `b` moves behind `c`.
  expect(create).toHaveBeenCalledExactlyOnceWith({
    title: "Gold",
    content: "Up",
    post_type: "ORIGINAL",
    media: ["a", "c", "b"].map((name) => ({
      media_url: `${STORE}${id}/${name}`,
      media_type: "IMAGE",
      width: 0,
      height: 0,
    })),
  });
});

test("a refused topic takes its pictures back and sends them again", async () => {
  const draft = draftWith("a");
  // Has a response and is no AxiosError, so it counts as answered: the topic does not exist and
  // its pictures can be deleted.
  create.mockRejectedValueOnce({ response: { data: { errors: [{ message: "Too many topics" }] } } });
  await submitTopic(draft);
  const { id } = draft.getState();
  expect(draft.getState()).toMatchObject({ state: "error", error: "Too many topics" });
  expect(remove.mock.calls).toEqual([[`${id}/a`]]);
  await submitTopic(draft);
  expect(uploaded()).toEqual(["a", "a"]);
  expect(draft.getState()).toMatchObject({ id, state: "success", error: "" });
});

describe("a topic to which no answer came", () => {
  const topic = (minutes: number, fields: Partial<CommunityPost> = {}) =>
    ({
      id: "gold",
      title: "Gold",
      content: "Up",
      created_at: new Date(Date.now() + minutes * 60_000).toISOString(),
      ...fields,
    }) as CommunityPost;

  // An answer, but one from the gateway: submitTopic treats 504 as if none had come.
  const gatewayTimeout = { status: 504 } as AxiosResponse;

  // The number says how often the topic is created over both presses, and the picture is uploaded
  // just as often. A topic five minutes old is beyond the one minute allowed between the clocks,
  // so it is not taken for the lost one.
  test.each([
    ["stands: it keeps its pictures and is not sent again", () => [topic(0)], 1],
    ["stands behind a gateway that gave up", () => [topic(0)], 1, gatewayTimeout],
    ["has another body", () => [topic(0, { content: "Down" })], 2],
    ["is like one of long ago", () => [topic(-5)], 2],
    ["cannot be looked for", () => Promise.reject(new Error("offline")), 2],
  ])("%s", async (_, ownTopics, sent, answer?: AxiosResponse) => {
    // Put in the cache so that the search for the topic needs no request for the profile.
    queryClient.setQueryData(communityKeys.myProfile, { user_id: "me" });
    const look = vi
      .spyOn(communityService, "getUserPosts")
      .mockImplementation(async () => ({ data: await ownTopics(), next_cursor: null, has_more: false }));
    const draft = draftWith("a");
    create.mockRejectedValueOnce(new AxiosError("", "", undefined, null, answer));
    await submitTopic(draft);
    expect(draft.getState().state).toBe("error");
    expect(remove).not.toHaveBeenCalled();
    // The first press has no unanswered try behind it, so there is nothing to look for yet.
    expect(look).not.toHaveBeenCalled();

    await submitTopic(draft);
    expect(look.mock.calls[0]?.[0]).toBe("me");
    expect(create).toHaveBeenCalledTimes(sent);
    expect(uploaded()).toHaveLength(sent);
    expect(draft.getState().state).toBe("success");
  });
});

test("what is missing is asked for at every press, also after a failure", async () => {
  const draft = draftWith();
  // A draft in `error` can be pressed again; only `submitting` and `success` stop it before the
  // check.
  draft.setState({ title: "  ", state: "error" });
  await submitTopic(draft);
  expect(create).not.toHaveBeenCalled();
  expect(useCommunityToasts.getState().toasts.at(-1)?.message).toBe("Please add a title");
});

// Each case spoils one thing in a draft that could be sent; the last spoils nothing and shows that
// pictures are not required.
test.each([
  [{ title: "" }, "errorTitleRequired"],
  [{ body: "\n" }, "errorBodyRequired"],
  [{ items: [image("a", { processing: true })] }, "errorStillProcessing"],
  [{ items: [image("a", { error: "Failed to load image: a" })] }, "errorImageFailed"],
  [{}, undefined],
])("%j: %s", (fields, problem) => {
  expect(findProblem({ title: "Gold", body: "Up", items: [], ...fields })).toBe(problem);
});
