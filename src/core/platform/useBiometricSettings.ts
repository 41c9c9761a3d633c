/*
 * Holds the state of the biometric login switch: refresh reads it from BiometricService, and
 * toggle changes the stored setting first and the shown state after it.
 */
import { useEffect, useState } from "react";
import { BiometricService, enableBiometrics } from "./biometricService";

/** Biometric login as a setting that the user can switch. */
export function useBiometricSettings() {
  const [state, setState] = useState({
    isAvailable: false,
    isEnabled: false,
    biometricType: "",
    isLoading: true,
  });

  async function refresh() {
    const [isAvailable, isEnabled, biometricType] = await Promise.all([
      BiometricService.isAvailable(),
      BiometricService.isEnabled(),
      BiometricService.getBiometricType(),
    ]);
    setState({ isAvailable, isEnabled, biometricType, isLoading: false });
  }

  async function toggle(isWanted: boolean): Promise<boolean> {
    // When enabling doesn't succeed, false is returned and the shown state stays as it was.
    if (isWanted && !(await enableBiometrics())) return false;
    if (!isWanted) await BiometricService.setEnabled(false);
    // Updates from the current state, since a refresh may have finished during the awaits above.
    setState((current) => ({ ...current, isEnabled: isWanted }));
    return true;
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: read once, when the setting is first shown.
  useEffect(() => void refresh(), []);

  return { ...state, toggle, refresh };
}
