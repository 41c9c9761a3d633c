/*
 * Pins down what the support service sends. The table covers the simple calls: empty FAQ terms
 * vanish from the query, spaces are escaped, and a message goes out as PATCH. The second test
 * opens the form that a support request becomes and checks its parts.
 */
import { expect, test } from "vitest";
import { requestsOf, sentRequests } from "../../../testing/sentRequests";
import { SupportService } from "./supportService";

test.each<[string, (service: SupportService) => Promise<unknown>]>([
  ["GET /support/faq", (s) => s.getFaq()],
  ["GET /support/faq?language=pt", (s) => s.getFaq("", "pt")],
  ["GET /support/faq?question=pay%20out&language=en", (s) => s.getFaq("pay out", "en")],
  ['POST /support/tickets {"sortOrder":"asc"}', (s) => s.getTickets({ sortOrder: "asc" })],
  ["GET /support/ticket/12", (s) => s.getTicketDetails(12)],
  ["GET /support/T-12/messages", (s) => s.getSupportMessages("T-12")],
  [
    'PATCH /support/T-12/messages {"text":"Thanks"}',
    (s) => s.sendSupportMessage({ ticketId: "T-12", text: "Thanks" }),
  ],
])("%s", async (expected, call) => {
  expect(await requestsOf((http) => call(new SupportService(http)))).toEqual([expected]);
});

test.each([0, 1])("a request travels as a JSON document beside its %i attachments", async (count) => {
  const { http, sent } = sentRequests();
  const request = {
    quelorName: "ann",
    emailAddress: "ann@mail.example",
    requestCategory: "GENERAL_INQUIRES" as const,
    description: "How do I change my name?",
  };
  // The count cuts the list: slice(0, 0) leaves files[0] undefined, so no file part is expected,
  // while slice(0, 1) keeps the one file.
  const files = [new File(["x"], "proof.png", { type: "image/png" })].slice(0, count);
  await new SupportService(http).submitSupportRequest({ ...request, attachment: files[0] });

  const form = sent[0]?.data as FormData;
  const document = form.get("form") as File;
  expect(document.type).toBe("application/json");
  // The attachment must not appear in the JSON, whereas fileUrl must, as the null that the service
  // adds.
  expect(JSON.parse(await document.text())).toEqual({ ...request, fileUrl: null });
  expect(form.getAll("files")).toEqual(files);
});
