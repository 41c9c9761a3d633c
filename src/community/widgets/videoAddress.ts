import type { InfluencerVideo } from "../../core/api/community/types";
import { YOUTUBE_THUMBNAIL_ORIGIN } from "../../settings";

/** After the last of these stands the video's id. */
const MARKER = /^.*(?:youtu\.be\/|v\/|u\/\w\/|embed\/|watch\?v=|&v=|shorts\/)([^#&?]*)/;
const ID_LENGTH = 11;

export function parseYoutubeVideoId(address: string): string | null {
  const id = address.match(MARKER)?.[1];
  return id?.length === ID_LENGTH ? id : null;
}

function youtubeThumbnailFromUrl(address: string): string | null {
  const id = parseYoutubeVideoId(address);
  return id && `${YOUTUBE_THUMBNAIL_ORIGIN}/vi/${id}/mqdefault.jpg`;
}

/** Empty when the video has no picture. */
export function influencerVideoThumbnail({ thumbnail_url, video_url }: InfluencerVideo): string {
  return thumbnail_url || youtubeThumbnailFromUrl(video_url) || "";
}
