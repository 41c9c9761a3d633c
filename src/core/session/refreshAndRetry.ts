import type { AxiosError, AxiosInstance } from "axios";
import { belongsToSession, refreshSession } from "./session";

/**
 * Repeats a refused request once with a renewed token. The failed-request routing has
 * seen the failure before; the repeated request passes all handlers again.
 */
export async function refreshAndRetry(error: AxiosError, client: AxiosInstance) {
  const { config, response } = error;
  const isRefused = response?.status === 401 || response?.status === 403;
  if (!isRefused || !config || config._retry) throw error;

  const sentToken = String(config.headers.get("Authorization") ?? "").replace("Bearer ", "");
  if (sentToken && !belongsToSession(sentToken)) throw error;

  config._retry = true;
  const token = await refreshSession();
  if (!token) throw error;
  config.headers.set("Authorization", `Bearer ${token}`);
  return client(config);
}
