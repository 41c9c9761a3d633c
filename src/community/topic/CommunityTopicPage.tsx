import { useNavigate, useParams } from "react-router";
import { createStore } from "zustand";
import { AppRoute } from "../../core/routes";
import { topicPath } from "../communityPaths";
import { PostPage } from "../posts/PostPage";
import { useVisitState } from "../visitState";
import { showReply } from "./showReply";
import { Topic } from "./Topic";

/** One topic with all that was said about it. */
export function CommunityTopicPage() {
  const { id = "" } = useParams();
  const navigate = useNavigate();
  const visit = useVisitState("topic", () => createStore(() => ({ hasReplies: true })));
  const leave = () => {
    // The reader may have gone on meanwhile. There is nothing here to come back to.
    if (window.location.pathname === topicPath(id)) void navigate(AppRoute.COMMUNITY, { replace: true });
  };
  return (
    <PostPage
      rules={{
        showReply: (targetId) => {
          if (targetId === id) visit.setState({ hasReplies: true });
          return showReply(id, targetId);
        },
        afterDelete: leave,
        afterBlock: leave,
      }}
    >
      <Topic key={id} id={id} visit={visit} />
    </PostPage>
  );
}
