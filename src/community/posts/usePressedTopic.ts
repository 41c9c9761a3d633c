import type { MouseEvent } from "react";
import { useNavigate } from "react-router";
import { topicPath } from "../communityPaths";

/**
 * Opens the topic of the post that was pressed, found by its `data-topic`: a post inside a post
 * opens its own. Presses on controls, and those that end a selection of text, open nothing.
 */
export function usePressedTopic() {
  const navigate = useNavigate();
  return ({ target }: MouseEvent) => {
    if (!(target instanceof Element) || target.closest("a, button, .post__menu, .thread")) return;
    if (window.getSelection()?.isCollapsed === false) return;
    const topic = target.closest<HTMLElement>("[data-topic]")?.dataset.topic;
    if (topic) void navigate(topicPath(topic));
  };
}
