import { isAxiosError } from "axios";
import { findPost } from "../../core/api/community/changePosts";
import { myCommunityProfileQuery } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { MediaUploadResult } from "../../core/api/community/types";
import { describeError } from "../../core/describeError";
import { parseMoment } from "../../core/format/date";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import { failureText } from "../../i18n/serverMessages";
import { translator } from "../../i18n/translator";
import { showCommunityToast } from "../communityToastStore";
import { TOPIC_BODY_MAX_LENGTH, TOPIC_TITLE_MAX_LENGTH } from "../limits";
import { changeImage, type TopicDraft, type TopicDraftStore } from "./topicDraft";

/** Sends the pictures, then the topic. After a failure another press sends what is still missing. */
export async function submitTopic(draft: TopicDraftStore): Promise<void> {
  const { state, title, body } = draft.getState();
  if (!useSessionStore.getState().accessToken || state === "submitting" || state === "success") return;
  const problem = findProblem(draft.getState());
  if (problem) return showCommunityToast(translator.t(`community.createTopic.${problem}`), "warning");

  draft.setState({ state: "submitting", error: "" });
  showCommunityToast(translator.t("community.createTopic.toastSubmitting"));
  if (await wasCreated(draft.getState())) return tellSuccess(draft);
  const media = await uploadImages(draft);
  if (!media) {
    draft.setState({ state: "error" });
    // The pictures of a draft that was left are gone: nothing is there to press again.
    const isLeft = draft.getState().items.length === 0;
    const message = isLeft ? "errorSubmitFailed" : "errorImageUploadFailed";
    return showCommunityToast(translator.t(`community.createTopic.${message}`), "danger");
  }

  const sentAt = Date.now();
  try {
    await communityService.createPost({
      title: title.trim(),
      content: body.trim(),
      post_type: "ORIGINAL",
      media: media.length > 0 ? media : undefined,
    });
  } catch (error) {
    console.error("Failed to create topic:", describeError(error));
    draft.setState({ state: "error", error: failureText(error, translator.t, "Failed to create topic") });
    showCommunityToast(translator.t("community.createTopic.errorSubmitFailed"), "danger");
    for (const { id } of draft.getState().items)
      changeImage(draft, id, { uploadStatus: "pending", uploadProgress: 0, uploadResponse: undefined });
    // Without an answer the topic may stand all the same, and its pictures must not vanish from it.
    if (isUnanswered(error)) draft.setState(({ unansweredSince = sentAt }) => ({ unansweredSince }));
    else void deleteUploadedMedia(media, "Cleanup failed:");
    return;
  }
  tellSuccess(draft);
}

/** A gateway that heard nothing from the server says 502 or 504. */
function isUnanswered(error: unknown): boolean {
  return isAxiosError(error) && (!error.response || [502, 504].includes(error.response.status));
}

function tellSuccess(draft: TopicDraftStore): void {
  draft.setState({ state: "success" });
  showCommunityToast(translator.t("community.createTopic.successMessage"));
}

/** How far the server's clock may be behind this one. */
const CLOCKS_DIFFER_MS = 60_000;

/** Whether an earlier try has created the topic and only its answer was lost. */
async function wasCreated({ title, body, unansweredSince }: TopicDraft): Promise<boolean> {
  if (!unansweredSince) return false;
  try {
    const me = await queryClient.ensureQueryData({
      ...myCommunityProfileQuery,
      queryFn: () => communityService.getMyProfile({ staysOnPage: true }),
    });
    const own = await communityService.getUserPosts(me.user_id, null, undefined, { staysOnPage: true });
    return own.data.some(
      (post) =>
        post.title?.trim() === title.trim() &&
        post.content?.trim() === body.trim() &&
        Number(parseMoment(post.created_at)) >= unansweredSince - CLOCKS_DIFFER_MS &&
        // One that the reader has seen in a list was there before.
        !findPost(post.id),
    );
  } catch (error) {
    console.error("Failed to look for the topic:", describeError(error));
    return false;
  }
}

/** The text that says what is still to be done, if anything. */
export function findProblem({ title, body, items }: Pick<TopicDraft, "title" | "body" | "items">) {
  if (!title.trim()) return "errorTitleRequired";
  if (!body.trim()) return "errorBodyRequired";
  if (title.length > TOPIC_TITLE_MAX_LENGTH) return "errorTitleTooLong";
  if (body.length > TOPIC_BODY_MAX_LENGTH) return "errorBodyTooLong";
  if (items.some(({ processing }) => processing)) return "errorStillProcessing";
  if (items.some(({ error }) => error)) return "errorImageFailed";
}

/** All stored pictures, those of earlier attempts first; nothing when one is missing. */
async function uploadImages(draft: TopicDraftStore): Promise<MediaUploadResult[] | undefined> {
  const { id: topicId, items } = draft.getState();
  const media = items.flatMap(({ uploadResponse }) => uploadResponse ?? []);
  for (const { id, file, blob, uploadResponse } of items) {
    if (uploadResponse || !blob) continue;
    changeImage(draft, id, { uploadStatus: "uploading", uploadProgress: 0 });
    try {
      const answer = await communityService.uploadMedia(topicId, blob, file.name, (uploadProgress) =>
        changeImage(draft, id, { uploadProgress }),
      );
      const { media_url, media_type, width, height } = answer;
      const stored = { media_url, media_type: media_type || "IMAGE", width, height };
      media.push(stored);
      changeImage(draft, id, { uploadStatus: "uploaded", uploadProgress: 100, uploadResponse: stored });
    } catch (error) {
      console.error("Image upload failed:", describeError(error));
      changeImage(draft, id, { uploadStatus: "failed", uploadProgress: 0 });
    }
  }
  return media.length === items.length ? media : undefined;
}

const STORAGE_PREFIX = "/storage/v1/object/public/community-media/";

/** Pictures of a topic that was not created. One that cannot be deleted stays behind. */
export async function deleteUploadedMedia(media: MediaUploadResult[], failure: string): Promise<void> {
  const paths = media.flatMap(({ media_url }) => media_url.split(STORAGE_PREFIX)[1] ?? []);
  try {
    await Promise.all(paths.map((path) => communityService.deleteMedia(path)));
  } catch (error) {
    console.error(failure, describeError(error));
  }
}
