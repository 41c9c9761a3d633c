import { renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { useHideLiveChatWidget } from "./useHideLiveChatWidget";

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

test("a support widget that loads late or shows itself again is hidden, at rest, until the page is left", async () => {
  const { unmount } = renderHook(() => useHideLiveChatWidget());
  const widget = document.createElement("div");
  widget.id = "livechat-widget";
  document.body.append(widget);
  await settle();
  expect(widget.style.display).toBe("none");

  widget.style.cssText = "display: block; color: red";
  await settle();
  expect(widget.style.display).toBe("none");

  const write = vi.spyOn(widget.style, "setProperty");
  widget.className = "moved";
  await settle();
  expect(write).not.toHaveBeenCalled();

  unmount();
  expect(widget.style.cssText).toBe("color: red;");
  widget.remove();
});
