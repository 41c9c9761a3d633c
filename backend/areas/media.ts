import type { FastifyInstance } from "fastify";
import { createRandom } from "../random";

/** Pictures of people, drawn from their number. */
export default function media(app: FastifyInstance): void {
  app.get("/media/avatars/:name", async (request, reply) => {
    const { name } = request.params as { name: string };
    return reply.type("image/svg+xml").header("Cache-Control", "max-age=86400").send(drawAvatar(name));
  });
}

function drawAvatar(name: string): string {
  const random = createRandom(name);
  const hue = random.whole(0, 359);
  const skin = random.pick(["#f2d3bd", "#dba98a", "#b67c57", "#8a5a3c", "#5d3b28"]);
  const hair = random.pick(["#1f1a17", "#3c2a20", "#7a4e2b", "#c79a55", "#8d8d93"]);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96">
<rect width="96" height="96" fill="hsl(${hue} 45% 62%)"/>
<path d="M14 96c2-22 17-30 34-30s32 8 34 30z" fill="hsl(${(hue + 150) % 360} 35% 38%)"/>
<path d="M40 56h16v14a8 8 0 0 1-16 0z" fill="${skin}"/>
<ellipse cx="48" cy="42" rx="17" ry="20" fill="${skin}"/>
<path d="M29 42c-3-${random.whole(20, 30)} 41-${random.whole(20, 30)} 38 0-4-10-10-13-19-13s-16 4-19 13z" fill="${hair}"/>
</svg>`;
}
