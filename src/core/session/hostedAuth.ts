/*
 * Creates the hosted sign-in's client on first use and gives the same one to later callers.
 */
import type { AuthClient as HostedAuthClient } from "@supabase/auth-js";
import { HOSTED_AUTH_KEY, HOSTED_AUTH_URL } from "../../settings";
import { orReload } from "../orReload";
import { StorageService } from "../storage/storageService";

/**
 * The import above is for types alone, so naming the class here does not load the library.
 */
type Client = InstanceType<typeof HostedAuthClient>;

/**
 * Holds the promise, not the finished client, so calls made during loading share one client.
 */
let client: Promise<Client> | undefined;

/** The hosted sign-in's client, loaded when first needed; its session lies in our secure storage. */
export function hostedAuth(): Promise<Client> {
  client ??= orReload(() => import("@supabase/auth-js")).then(
    ({ AuthClient }) =>
      new AuthClient({
        url: `${HOSTED_AUTH_URL}/auth/v1`,
        headers: { apikey: HOSTED_AUTH_KEY },
        storageKey: "sb-quellors-auth",
        storage: {
          getItem: StorageService.get,
          setItem: StorageService.set,
          removeItem: StorageService.remove,
        },
        flowType: "pkce",
        detectSessionInUrl: false,
        autoRefreshToken: false,
      }),
  );
  // A failed load is forgotten, so the next call tries again; the present caller still gets the
  // rejection.
  client.catch(() => {
    client = undefined;
  });
  return client;
}
