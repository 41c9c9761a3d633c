import type { User } from "../account/types";

/** The stored session, as the sign-in, verification and refresh answers carry it. */
export interface AuthData {
  access_token: string;
  refresh_token?: string | null;
  expires_at?: string | number | null;
  expires_in?: string | number | null;
  session_id?: string | number | null;
  user?: Partial<User> | null;
  /** The session came from the hosted sign-in, which then also refreshes it. */
  isSocialAuth?: boolean;
  rememberMe?: boolean;
  remember_me?: boolean;
}

export interface LoginRequest {
  email: string;
  password: string;
  rememberMe: boolean;
  captchaToken: string;
}

export interface SignUpRequest {
  email: string;
  password: string;
  confirmPassword: string;
  country: string;
}
