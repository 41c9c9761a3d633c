import { useState } from "react";
import { CommunityToasts } from "../CommunityToasts";
import { deleteUploadedMedia } from "./submitTopic";
import { TopicForm } from "./TopicForm";
import { createTopicDraft } from "./topicDraft";

/** Starts empty at every visit, and again when the topic is given up. */
export function CreateTopicPage() {
  const [draft, setDraft] = useState(createTopicDraft);

  function startAnew() {
    const { state, items } = draft.getState();
    // Those of a topic that was created belong to it.
    if (state !== "success") {
      const media = items.flatMap(({ uploadResponse }) => uploadResponse ?? []);
      void deleteUploadedMedia(media, "Cleanup on cancel failed:");
    }
    setDraft(createTopicDraft());
  }

  return (
    <>
      <TopicForm key={draft.getState().id} draft={draft} onCancel={startAnew} />
      <CommunityToasts />
    </>
  );
}
