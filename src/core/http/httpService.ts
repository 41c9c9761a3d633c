/*
 * Sends requests through the given client, by default the shared one, and gives back the body of
 * the answer alone. The verb methods all run into one private request, which puts the address, the
 * headers and the default for staysOnPage together; its answer then passes a check that turns an
 * error status into a rejection. The variant with a token wraps the plain one and reads the stored
 * token before each call, so a renewed token counts from the next call on.
 */
import type { AxiosInstance, AxiosRequestConfig, AxiosResponse } from "axios";
import { API_BASE } from "../../settings";
import { StorageKey, StorageService } from "../storage/storageService";
import { apiClient } from "./apiClient";

type Method = "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
export type RequestConfig = Omit<AxiosRequestConfig, "url" | "method" | "data" | "baseURL">;

/** The path with the given parameters as its query; absent ones are left out. */
export function createQueryLink(path: string, parameters: object): string {
  // Only undefined is dropped: { page: 2, q: "a b", sort: undefined } gives "page=2&q=a%20b",
  // while null, 0 and false are written out as text.
  const query = Object.entries(parameters)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join("&");
  return query ? `${path}?${query}` : path;
}

/** JSON calls under the API's base address; each resolves with the answer's body. */
export class HttpService {
  constructor(
    private readonly client: Pick<AxiosInstance, "request"> = apiClient,
    private readonly base = API_BASE,
  ) {}

  get<Answer>(path: string, config?: RequestConfig) {
    return this.request<Answer>("GET", path, undefined, config);
  }

  post<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.request<Answer>("POST", path, body, config);
  }

  put<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.request<Answer>("PUT", path, body, config);
  }

  patch<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.request<Answer>("PATCH", path, body, config);
  }

  delete<Answer>(path: string, config?: RequestConfig) {
    return this.request<Answer>("DELETE", path, undefined, config);
  }

  createQueryLink = createQueryLink;

  private async request<Answer>(
    method: Method,
    path: string,
    body: unknown,
    config: RequestConfig = {},
  ): Promise<Answer> {
    // A multipart body gets its content type, with the boundary, from the browser.
    const contentType = body instanceof FormData ? {} : { "Content-Type": "application/json" };
    // The order of the spreads decides who wins: a call's config may replace staysOnPage, but not
    // the method, address or body set after it. Among the headers, the JSON content type replaces
    // one given by the caller.
    const response: AxiosResponse<Answer> | undefined = await this.client.request({
      // What was typed is worth more than the error page, whoever forgets to say so.
      staysOnPage: method === "GET" ? "unlessAwaited" : true,
      ...config,
      method,
      url: `${this.base}/${path}`,
      headers: { ...config.headers, ...contentType },
      data: body,
    });
    return checkedAnswer(response);
  }
}

function checkedAnswer<Answer>(response: AxiosResponse<Answer> | undefined): Answer {
  if (!response) throw answerError({ status: 0, data: null, message: "Empty response from fetchingService" });
  const { status, data } = response;
  // Matters where the client resolves in spite of an error status; a rejection of the client's own
  // never gets here.
  if (status >= 400 && status <= 599) throw answerError({ status, data });
  return data;
}

/**
 * The status and body travel as JSON text in the error's message, not as a response property.
 */
function answerError(response: object): Error {
  return new Error(JSON.stringify({ response }));
}

/** The same calls with the stored bearer token. */
export class AuthHttpService {
  constructor(private readonly http: HttpService) {}

  async get<Answer>(path: string, config?: RequestConfig) {
    return this.http.get<Answer>(path, await withToken(config));
  }

  async post<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.http.post<Answer>(path, body, await withToken(config));
  }

  async put<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.http.put<Answer>(path, body, await withToken(config));
  }

  async patch<Answer>(path: string, body?: unknown, config?: RequestConfig) {
    return this.http.patch<Answer>(path, body, await withToken(config));
  }

  async delete<Answer>(path: string, config?: RequestConfig) {
    return this.http.delete<Answer>(path, await withToken(config));
  }

  createQueryLink = createQueryLink;
}

async function withToken(config: RequestConfig = {}): Promise<RequestConfig> {
  const token = await StorageService.get(StorageKey.ACCESS_TOKEN);
  // Without a stored token the request still goes out, just with no Authorization header added.
  // With one, a copy of the config is made, so the caller's object stays as it was.
  if (!token) return config;
  return { ...config, headers: { ...config.headers, Authorization: `Bearer ${token}` } };
}

export const HttpServiceFactory = {
  createHttpService: () => new HttpService(),
  createAuthHttpService: () => new AuthHttpService(new HttpService()),
};
