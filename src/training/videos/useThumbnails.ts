/*
 * Finds preview pictures for a list of videos and hands back a lookup function, which answers at
 * once and gives more after the Vimeo query is done.
 */
import { useQuery } from "@tanstack/react-query";
import type { TrainingVideo } from "../../core/api/training/types";
import { findVimeoThumbnail, youtubeThumbnailUrl } from "./videoAddresses";

/** Gives a video's preview picture, where there is one. */
export function useThumbnails(videos: TrainingVideo[] = []) {
  const unknown = videos
    .filter((video) => video.video_provider === "vimeo" && !video.thumbnail_url)
    .map(({ video_id }) => video_id);
  // The ids are part of the key, so another list of videos gets its own answer.
  const { data: found } = useQuery({
    queryKey: ["vimeo-thumbnails", unknown],
    // One failed lookup gives undefined for its id and does not fail the others.
    queryFn: async () =>
      new Map(await Promise.all(unknown.map(async (id) => [id, await findVimeoThumbnail(id)] as const))),
    enabled: unknown.length > 0,
  });
  return ({ thumbnail_url, video_provider, video_id }: TrainingVideo): string | undefined => {
    // A picture that came with the video wins over a derived or fetched one.
    if (thumbnail_url) return thumbnail_url;
    return video_provider === "youtube" ? youtubeThumbnailUrl(video_id) : found?.get(video_id);
  };
}
