/*
 * Serves SVG pictures that are computed on request instead of being stored. One route per kind
 * passes the name from the URL, without its .svg ending, to the matching draw function. The name
 * alone decides the picture, which is why clients may cache it for a day.
 */
import type { FastifyInstance } from "fastify";
import { createRandom } from "../random";

/** Pictures, drawn from their names: people, battle covers, instruments. */
export default function media(app: FastifyInstance): void {
  const pictures = { avatars: drawAvatar, covers: drawCover, instruments: drawInstrument };
  // The keys of the pictures object become the path segment, so a new kind needs just a new entry
  // there.
  for (const [kind, draw] of Object.entries(pictures)) {
    app.get(`/media/${kind}/:name`, async (request, reply) => {
      const { name } = request.params as { name: string };
      const picture = draw(name.replace(/\.svg$/, ""));
      return reply.type("image/svg+xml").header("Cache-Control", "max-age=86400").send(picture);
    });
  }
}

const COVER_COLOURS: [ground: string, figure: string][] = [
  ["#2a3fd0", "#dce1fa"],
  ["#0b6e47", "#d3ebdd"],
  ["#1b2160", "#ffc08f"],
  ["#e8b54a", "#33290f"],
];

const COVER_FIGURES = [
  `<circle cx="160" cy="160" r="104" stroke-width="44" stroke-dasharray="6 10.34"/><path stroke-width="14" d="M160 160V84M160 160l52 30"/>`,
  `<path stroke-width="22" d="M0 262h64v-54h64v30h64V130h64V66h64"/><path stroke-width="4" d="M0 292h320"/>`,
  `<circle cx="160" cy="190" r="62" stroke-width="62"/><path stroke-width="8" d="M0 270h320M24 290h272"/>`,
  `<path stroke-width="6" d="M64 60v200M128 30v170M192 90v190M256 50v150"/><path stroke-width="34" d="M64 110v100M128 70v70M192 140v100M256 90v60"/>`,
];

function drawCover(name: string): string {
  // A name that is not a number, or is 0, falls back to cover 1.
  const number = Number(name) || 1;
  const figure = COVER_FIGURES[number % 4];
  // Twelve covers: each figure in three of the colours.
  const [ground, colour] = COVER_COLOURS[(number + Math.floor(number / 4)) % 4] ?? ["#2a3fd0", "#dce1fa"];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 320"><path fill="${ground}" d="M0 0h320v320H0z"/><g fill="none" stroke="${colour}">${figure}</g></svg>`;
}

function drawInstrument(name: string): string {
  const hue = createRandom(name).whole(0, 359);
  // Two characters are cut off first and then filtered, so "EURUSD" gives "EU", while a lower-case
  // name gives an empty label. The filter also keeps markup characters out of the SVG.
  const letters = name.slice(0, 2).replace(/[^A-Z0-9]/g, "");
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><circle cx="16" cy="16" r="16" fill="hsl(${hue} 55% 38%)"/><text x="16" y="21" text-anchor="middle" font-family="sans-serif" font-size="13" font-weight="600" fill="#fff">${letters}</text></svg>`;
}

function drawAvatar(name: string): string {
  // The values are drawn in a fixed order: hue, skin, hair, then two heights for the hair line.
  // Moving or adding a draw changes the faces of existing names.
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
