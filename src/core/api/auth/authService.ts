/*
 * Sends the sign-in requests and hands back their answers, over the auth http service with
 * relative paths except for login, which posts through apiClient to a full address. Where an
 * answer carries a session, authData reads it into an AuthData. Both login and setSession wait for
 * savePreviousSessionId before they post.
 */
import type { AxiosError } from "axios";
import { API_BASE } from "../../../settings";
import { apiClient } from "../../http/apiClient";
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";
import { clearSessionId, savePreviousSessionId } from "../../session/previousSession";
import { StorageKey, StorageService } from "../../storage/storageService";
import { optional } from "../answer";
import { authData } from "./records";
import type { AuthData, LoginRequest, SignUpRequest } from "./types";

const http = HttpServiceFactory.createAuthHttpService();

interface VerifyEmailRequest {
  email: string;
  token: string;
  referralCode?: string;
  tracking_data?: object;
}

/** The back end's own sign-in endpoints. */
export const authService = {
  async checkEmail(email: string): Promise<{ exists: boolean; reason: "no-error" | "email-not-found" }> {
    const path = createQueryLink("auth/email_exists", { email });
    const answer = await http.get(path, { staysOnPage: true }).catch((error) => {
      // A 404 is how an unknown address is reported and becomes false, so the caller gets exists:
      // false. Any other failure is thrown on and is not mistaken for an unused address.
      if ((error as AxiosError).response?.status === 404) return false;
      throw error;
    });
    // Only a literal true counts: an empty body or an object gives "email-not-found".
    const exists = answer === true;
    return { exists, reason: exists ? "no-error" : "email-not-found" };
  },

  async login(request: LoginRequest): Promise<AuthData> {
    await savePreviousSessionId();
    const { data } = await apiClient.post(`${API_BASE}/auth/login`, request);
    return authData(data);
  },

  signup: (body: SignUpRequest) => http.post<unknown>("auth/new/signup", body),

  verifyEmail: (body: VerifyEmailRequest) => http.post("auth/verify-email", body).then(authData),

  resendOtp: (body: { email: string }) => http.post<unknown>("auth/resend-code", body),

  async forgotPassword(body: { email: string }): Promise<{ message: string }> {
    await http.post("auth/forgot-password", body);
    return { message: "The email was sent successfully" };
  },

  /** `captchaToken` carries the access token of the hosted sign-in's recovery session. */
  resetPassword: (body: { captchaToken: string; password: string }) =>
    http.put<unknown>("auth/reset-password", body),

  /** Its own 401 means that the session is over: it is never refreshed and repeated. */
  refreshToken: () => http.post("auth/refresh", {}, { _retry: true }).then(authData),

  validateEmail: (email: string) =>
    http.post<{ verdict?: string }>(createQueryLink("validate-email", { email })),

  async setCountryAndEmail(country: string, email: string): Promise<void> {
    await http.patch(createQueryLink("profiles/country", { country, email }));
  },

  async setSession(body: { access_token: string; refresh_token: string; remember_me: true }): Promise<void> {
    await savePreviousSessionId();
    // Comes after the save above, and a new id is stored only once the post has succeeded, so a
    // failed post writes none here.
    await clearSessionId();
    const answer = await http.post("auth/set-session", body).then(optional(authData));
    // The loose comparison skips null and undefined but lets 0 through; an id of 42 is stored as
    // "42".
    if (answer?.session_id != null) {
      await StorageService.set(StorageKey.SESSION_ID, String(answer.session_id));
    }
  },
};
