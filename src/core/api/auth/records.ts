import { userNews } from "../account/records";
import { optional, recordOf } from "../answer";
import type { AuthData } from "./types";

/** A session. One without a token is for the session's owner to refuse. */
export const authData = recordOf<AuthData>({ access_token: "", user: optional(userNews) });
