/*
 * Builds the addresses for playing a video and for its preview picture, by provider.
 */
import type { TrainingVideo } from "../../core/api/training/types";
import { vimeoPlayerUrl } from "../../core/vimeoPlayerUrl";
import { VIMEO_SITE_ORIGIN, YOUTUBE_EMBED_ORIGIN, YOUTUBE_THUMBNAIL_ORIGIN } from "../../settings";

/**
 * Any provider other than "youtube" is played through Vimeo.
 */
export function videoEmbedUrl({ video_provider, video_id }: TrainingVideo): string {
  return video_provider === "youtube"
    ? `${YOUTUBE_EMBED_ORIGIN}/embed/${encodeURIComponent(video_id)}?rel=0&modestbranding=1`
    : vimeoPlayerUrl(video_id);
}

export function youtubeThumbnailUrl(videoId: string): string {
  return `${YOUTUBE_THUMBNAIL_ORIGIN}/vi/${encodeURIComponent(videoId)}/hqdefault.jpg`;
}

/** Vimeo's preview pictures have no address that could be told from the video's; its site is asked. */
export async function findVimeoThumbnail(videoId: string): Promise<string | undefined> {
  // Covers a failed request, an answer that is not JSON, and a JSON null, which cannot be
  // destructured. A missing preview thus never rejects.
  try {
    const answer = await fetch(`${VIMEO_SITE_ORIGIN}/api/oembed.json?url=${VIMEO_SITE_ORIGIN}/${videoId}`);
    const { thumbnail_url: address } = await answer.json();
    // "1_295x166" becomes "1_640x360", a larger picture; an address without such a part stays
    // unchanged.
    return typeof address === "string" ? address.replace(/_\d+x\d+/, "_640x360") : undefined;
  } catch {
    return undefined;
  }
}
