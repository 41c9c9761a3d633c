const HEADERS = [
  "battleDetail.places.1.header",
  "battleDetail.places.2.header",
  "battleDetail.places.3.header",
] as const;
const TEXTS = [
  "battleDetail.places.1.text",
  "battleDetail.places.2.text",
  "battleDetail.places.3.text",
] as const;

/** The step on which a place stands, and what is said there. All places after the third share one. */
export function podiumPlace(place: number) {
  const step = place >= 1 && place <= 3 ? place : 4;
  return {
    step,
    header: HEADERS[step - 1] ?? "battleDetail.places.other.header",
    text: TEXTS[step - 1] ?? "battleDetail.places.other.text",
  } as const;
}
