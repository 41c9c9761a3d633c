import { StorageService } from "../src/core/storage/storageService";
import { API_ORIGIN } from "../src/settings";

/*
 * Runs in a page of the client's own origin, at `/signed-in.html?email=…&path=…`: stores a session where
 * the client finds it, and opens the path. A journey is signed in by it in a fraction of the time that the
 * login page takes.
 */
const { email = "", path = "/" } = Object.fromEntries(new URLSearchParams(location.search));
const answer = await fetch(`${API_ORIGIN}/control/session`, {
  method: "POST",
  headers: { "content-type": "application/json" },
  body: JSON.stringify({ email }),
});
await StorageService.setAuthData(await answer.json());
location.replace(path);
