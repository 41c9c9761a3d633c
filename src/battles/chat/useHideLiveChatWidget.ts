import { useEffect } from "react";

const HIDDEN = { display: "none", visibility: "hidden", opacity: "0", "pointer-events": "none" };

function widgets(): HTMLElement[] {
  const found = ["#chat-widget-minimized", "[data-lc-widget]", "#livechat-widget"].map((one) =>
    document.querySelector<HTMLElement>(one),
  );
  return found.filter((widget) => widget !== null);
}

function hideWidgets(): void {
  for (const { style } of widgets()) {
    for (const [property, value] of Object.entries(HIDDEN)) {
      // A write wakes the observer, even one that changes nothing.
      if (style.getPropertyValue(property) !== value) style.setProperty(property, value);
    }
  }
}

/** Keeps the support chat that the web page hosts off the screen, also when it loads or moves later. */
export function useHideLiveChatWidget(isHidden = true): void {
  useEffect(() => {
    if (!isHidden) return;
    hideWidgets();
    const observer = new MutationObserver(hideWidgets);
    observer.observe(document.body, {
      childList: true,
      subtree: true,
      attributes: true,
      attributeFilter: ["style", "class"],
    });
    return () => {
      observer.disconnect();
      for (const { style } of widgets()) {
        for (const property of Object.keys(HIDDEN)) style.removeProperty(property);
      }
    };
  }, [isHidden]);
}
