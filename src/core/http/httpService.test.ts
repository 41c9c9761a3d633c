/*
 * Checks the staysOnPage that a request is sent with, using a fake client that records its calls:
 * "unlessAwaited" for reads, true for writes, and otherwise what the call's own config says.
 */
import { expect, test, vi } from "vitest";
import { HttpService } from "./httpService";

test("only a failed read leaves the page, unless its call says otherwise", async () => {
  const request = vi.fn(async () => ({ status: 200, data: null }));
  const http = new HttpService({ request } as never);
  await http.get("profiles");
  await http.get("missions/progress", { staysOnPage: true });
  await http.put("settings", { name: "Ann" });
  await http.post("battles", {}, { staysOnPage: false });
  expect(request.mock.calls).toMatchObject(
    ["unlessAwaited", true, true, false].map((staysOnPage) => [{ staysOnPage }]),
  );
});
