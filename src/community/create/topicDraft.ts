import { createStore, type StoreApi } from "zustand";
import type { MediaUploadResult } from "../../core/api/community/types";
import { translator } from "../../i18n/translator";
import { showCommunityToast } from "../communityToastStore";
import { MAX_TOPIC_IMAGES } from "../limits";
import { isAllowedImageType, isDrawing, isOverSizeLimit } from "./imageRules";
import { prepareImage } from "./prepareImage";

type ImageUploadStatus = "pending" | "uploading" | "uploaded" | "failed";

export interface TopicImageItem {
  id: string;
  file: File;
  /** The address of the picture for the page itself; empty while there is none. */
  preview: string;
  processing: boolean;
  /** What is sent, once the picture has been prepared. */
  blob?: Blob;
  /** Why the picture cannot be sent. */
  error?: string;
  uploadStatus: ImageUploadStatus;
  /** In per cent. */
  uploadProgress: number;
  uploadResponse?: MediaUploadResult;
}

type TopicSubmitState = "idle" | "submitting" | "success" | "error";

/** A topic being written. Whatever still runs for a draft that was left ends in that draft. */
export interface TopicDraft {
  /** The server keeps the pictures under it until there is a topic. */
  id: string;
  title: string;
  body: string;
  items: TopicImageItem[];
  state: TopicSubmitState;
  error: string;
  /** When it was first sent without an answer, in milliseconds: it may stand all the same. */
  unansweredSince?: number;
}

export type TopicDraftStore = StoreApi<TopicDraft>;

export function createTopicDraft(): TopicDraftStore {
  return createStore<TopicDraft>()(() => ({
    id: newId(),
    title: "",
    body: "",
    items: [],
    state: "idle",
    error: "",
  }));
}

/** Shows the files at once and prepares one after the other. Those beyond the free places are left out. */
export async function addImages(draft: TopicDraftStore, files: File[]): Promise<void> {
  const items = files
    .slice(0, MAX_TOPIC_IMAGES - draft.getState().items.length)
    .filter(isAccepted)
    .map(
      (file): TopicImageItem => ({
        id: newId(),
        file,
        preview: isDrawing(file) ? "" : URL.createObjectURL(file),
        processing: true,
        uploadStatus: "pending",
        uploadProgress: 0,
      }),
    );
  draft.setState((state) => ({ items: [...state.items, ...items] }));
  for (const { id, file } of items) {
    if (!hasImage(draft, id)) continue;
    try {
      if (isDrawing(file)) changeImage(draft, id, { preview: await safeDrawing(file) });
      changeImage(draft, id, { blob: await prepareImage(file), processing: false });
    } catch (reason) {
      if (!hasImage(draft, id)) continue;
      const error = (reason instanceof Error && reason.message) || "Unknown error";
      showCommunityToast(`Failed to process "${file.name}": ${error}`, "danger");
      changeImage(draft, id, { error, processing: false });
    }
  }
}

function isAccepted(file: File): boolean {
  const { name } = file;
  if (!isAllowedImageType(file))
    showCommunityToast(translator.t("community.createTopic.errorInvalidType", { name }), "danger");
  else if (isOverSizeLimit(file))
    showCommunityToast(translator.t("community.createTopic.errorFileTooLarge", { name }), "danger");
  else return true;
  return false;
}

/**
 * A drawing can hold scripts. An image element runs none, but opened in a tab of its own an object
 * address would run them as part of this client; a data address belongs to nobody.
 */
function safeDrawing(file: File): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

export function changeImage(draft: TopicDraftStore, id: string, changes: Partial<TopicImageItem>): void {
  draft.setState(({ items }) => ({
    items: items.map((item) => (item.id === id ? { ...item, ...changes } : item)),
  }));
}

export function removeImages(draft: TopicDraftStore, isGone: (item: TopicImageItem) => boolean): void {
  const { items } = draft.getState();
  for (const { preview } of items.filter(isGone)) URL.revokeObjectURL(preview);
  draft.setState({ items: items.filter((item) => !isGone(item)) });
}

function hasImage(draft: TopicDraftStore, id: string): boolean {
  return draft.getState().items.some((item) => item.id === id);
}

function newId(): string {
  return `${Date.now()}-${Math.random().toString(36).slice(2, 11)}`;
}
