import type { PluginListenerHandle } from "@capacitor/core";

/**
 * Native listeners register asynchronously. Releasing them also removes those whose
 * registration ends only afterwards.
 */
export function holdListeners(...registrations: Promise<PluginListenerHandle>[]): () => void {
  return () => {
    for (const registration of registrations) {
      registration.then((listener) => listener.remove()).catch(() => {});
    }
  };
}
