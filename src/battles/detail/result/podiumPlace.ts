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

/** What a place is told. All places after the third share one text. */
export function podiumPlace(place: number) {
  return {
    header: HEADERS[place - 1] ?? "battleDetail.places.other.header",
    text: TEXTS[place - 1] ?? "battleDetail.places.other.text",
  } as const;
}
