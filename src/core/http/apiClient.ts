import axios, { CanceledError, type InternalAxiosRequestConfig } from "axios";
import { describeError } from "../describeError";
import { StorageKey, StorageService } from "../storage/storageService";
import { useLanguageStore } from "../stores/languageStore";
import { handleResponseError } from "./failedRequests";
import { refreshAndRetry } from "./refreshAndRetry";
import { currentSession } from "./sessionSlot";

declare module "axios" {
  interface AxiosRequestConfig {
    /** Set on a request that must not be repeated after a refresh. */
    _retry?: boolean;
    /** The session that the request was sent for: it is not repeated for another. */
    _session?: number;
    /**
     * A failure of this request never leads away from the page, and its asker hears the server's answer.
     * For whatever runs in the background, loads a part of a page or carries something typed.
     * "unlessAwaited", as every read has it, leads away while a query on screen has nothing else to show.
     */
    staysOnPage?: boolean | "unlessAwaited";
    /** Set by the query that hears of the failure. One that nobody hears of leads nowhere. */
    _isAwaited?: () => boolean;
  }
}

/** Every call to the back end goes through this client and its handlers. */
export const apiClient = axios.create({ withCredentials: false });

apiClient.interceptors.request.use(stampRequest, (error) => {
  console.error("❌ Request Error:", describeError(error));
  return Promise.reject(error);
});
apiClient.interceptors.response.use(
  (response) => {
    dropLateAnswer(response.config);
    return response;
  },
  (error) => {
    dropLateAnswer(error.config);
    throw error;
  },
);
apiClient.interceptors.response.use(undefined, handleResponseError);
apiClient.interceptors.response.use(undefined, (error) => refreshAndRetry(error, apiClient));

/** Whatever an earlier user has asked for touches nothing of the next one's. */
function dropLateAnswer(config: InternalAxiosRequestConfig | undefined): void {
  if (config && config._session !== currentSession()) throw new CanceledError(undefined, config);
}

async function stampRequest(config: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  config._session = currentSession();
  const { language } = useLanguageStore.getState();
  if (language) config.headers.set("Accept-Language", language);
  // The services' calls and repeated ones bring theirs along.
  if (config.headers.has("Authorization")) return config;
  const token = await StorageService.get(StorageKey.ACCESS_TOKEN);
  if (token) config.headers.set("Authorization", `Bearer ${token}`);
  return config;
}
