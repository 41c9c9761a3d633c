import { userNews } from "../account/records";
import { maybeText, optional, recordOf } from "../answer";
import type { AuthData } from "./types";

/** A session. One without a token is for the session's owner to refuse. */
export const authData = recordOf<AuthData>({
  access_token: "",
  refresh_token: maybeText,
  user: optional(userNews),
});
