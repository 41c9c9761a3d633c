/*
 * Answers the paths of the video hosts with local content: a small player page, a redirect to a
 * picture, and JSON that names a thumbnail. All of them choose the picture through cover, so a
 * video id leads to the same one everywhere.
 */
import type { FastifyInstance } from "fastify";
import { ORIGIN } from "../origin";
import { escapeHtml } from "../pages/page";

/**
 * Maps an id to a cover from 1 to 12: 70000003 leaves 7. A remainder of 0 becomes 12, and so does
 * an id that is not a number.
 */
const cover = (videoId: string) => `${ORIGIN}/media/covers/${Number(videoId) % 12 || 12}.svg`;

/** The two hosts of the videos: players for a frame, preview pictures, and what is told of a video. */
export default function videoHosts(app: FastifyInstance): void {
  for (const path of ["/website/player/video/:id", "/website/player/embed/:id"]) {
    app.get<{ Params: { id: string } }>(path, async (request, reply) =>
      reply.type("text/html; charset=utf-8").send(player(request.params.id)),
    );
  }
  app.get<{ Params: { id: string } }>("/website/thumbnails/vi/:id/:size", async (request, reply) =>
    reply.redirect(cover(request.params.id)),
  );
  // The id is taken from the last path segment of the url.
  app.get<{ Querystring: { url?: string } }>("/website/videos/api/oembed.json", async (request) => ({
    thumbnail_url: cover(request.query.url?.split("/").at(-1) ?? ""),
  }));
}

function player(videoId: string): string {
  // The id comes from the request and is escaped for the title; the style only receives a number
  // derived from it. The bar grows by 0.25 every 250 ms, so its 120 units last two minutes.
  // Clearing the timer on each click is what makes "Pause" stop it.
  return `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<title>Video ${escapeHtml(videoId)}</title>
<style>
  body { display: grid; grid-template-rows: 1fr auto; height: 100vh; margin: 0; background: #141b16 url("${cover(videoId)}") center / cover; }
  button { place-self: center; padding: 1rem 2rem; border: 0; border-radius: 99px; font: 500 1rem system-ui; cursor: pointer; }
  progress { width: 100%; height: 8px; accent-color: #a9b5ff; }
</style>
<button>Play</button>
<progress max="120" value="0"></progress>
<script>
  const [button, bar] = [document.querySelector("button"), document.querySelector("progress")];
  let clock;
  button.onclick = () => {
    clearInterval(clock);
    const plays = button.textContent === "Play";
    button.textContent = plays ? "Pause" : "Play";
    if (plays) clock = setInterval(() => { bar.value += 0.25; }, 250);
  };
</script>
</html>`;
}
