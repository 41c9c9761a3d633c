import { useEffect } from "react";
import { startPush } from "../../core/push/pushMessages";
import { useBiometricLock } from "../../core/session/biometricLock";
import { useSessionStore } from "../../core/session/sessionStore";
import { BiometricLockScreen } from "./BiometricLockScreen";
import { EnableBiometrics } from "./EnableBiometrics";
import { setUpPhone } from "./setUpPhone";

/** What only the native shell needs, loaded there alone. */
export default function PhoneApp() {
  const accessToken = useSessionStore((state) => state.accessToken);
  const { isLocked, offeredType } = useBiometricLock();
  const canStartPush = accessToken !== null && !isLocked && offeredType === null;

  useEffect(setUpPhone, []);
  // Each new token registers the device again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new token is a new run.
  useEffect(() => (canStartPush ? startPush() : undefined), [canStartPush, accessToken]);

  return (
    <>
      {offeredType !== null && <EnableBiometrics biometricType={offeredType} />}
      {isLocked && <BiometricLockScreen />}
    </>
  );
}
