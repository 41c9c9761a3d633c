import type { AxiosError, AxiosInstance } from "axios";
import { currentSession, refreshSession } from "./sessionSlot";

const unrepeated = new WeakSet<object>();

/** Whether a request failed only for want of a valid token, such as while another one renewed it. */
export function lackedToken(error: unknown): boolean {
  return error instanceof Error && unrepeated.has(error);
}

/**
 * Repeats a refused request once with a renewed token. The failed-request routing has
 * seen the failure before; the repeated request passes all handlers again.
 */
export async function refreshAndRetry(error: AxiosError, client: AxiosInstance) {
  const { config, response } = error;
  const isRefused = response?.status === 401 || response?.status === 403;
  if (!isRefused || !config || config._retry || config._session !== currentSession()) throw error;

  config._retry = true;
  const refusedToken = String(config.headers.get("Authorization") ?? "").replace("Bearer ", "");
  const token = await refreshSession(refusedToken);
  if (!token) {
    unrepeated.add(error);
    throw error;
  }
  config.headers.set("Authorization", `Bearer ${token}`);
  return client(config);
}
