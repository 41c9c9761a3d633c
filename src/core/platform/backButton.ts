import { useEffect, useEffectEvent } from "react";

const steps: (() => void)[] = [];

/** While the component stands, the phone's back button does this instead of leaving the page. */
export function useBackButton(goBack: () => void): void {
  const goBackLatest = useEffectEvent(goBack);
  useEffect(() => {
    const step = () => goBackLatest();
    steps.push(step);
    return () => void steps.splice(steps.indexOf(step), 1);
  }, []);
}

/** What the back button does inside the page, if anything. */
export function backInPage(): (() => void) | undefined {
  return steps.at(-1);
}
