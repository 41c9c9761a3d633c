/*
 * Gives typed access to the native Google and Apple sign-in plugins. Both answer with an identity
 * token inside optional fields, so a call that succeeds may still bring none and the caller has to
 * check.
 */
import { registerPlugin } from "@capacitor/core";

interface GoogleSignInPlugin {
  initialize(options: { clientId: string; scopes: string[]; grantOfflineAccess: boolean }): Promise<void>;
  signIn(options: {
    scopes: string[];
    serverClientId: string;
    nonce?: string;
  }): Promise<{ authentication?: { idToken?: string } }>;
}

interface AppleSignInPlugin {
  authorize(options: {
    clientId: string;
    redirectURI: string;
    scopes: string;
    nonce: string;
  }): Promise<{ response?: { identityToken?: string } }>;
}

/** The phone's own sign-in sheets. */
export const GoogleSignIn = registerPlugin<GoogleSignInPlugin>("GoogleAuth");
export const AppleSignIn = registerPlugin<AppleSignInPlugin>("SignInWithApple");
