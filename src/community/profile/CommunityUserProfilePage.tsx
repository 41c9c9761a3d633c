import { useNavigate, useParams } from "react-router";
import { AppRoute } from "../../core/routes";
import { memberPath } from "../communityPaths";
import { PostPage } from "../posts/PostPage";
import { Member } from "./Member";

/** One member: who they are, what they write and where they join in. */
export function CommunityUserProfilePage() {
  const { id = "" } = useParams();
  const navigate = useNavigate();
  const afterBlock = () => {
    // The reader may have gone on meanwhile.
    if (window.location.pathname === memberPath(id)) void navigate(AppRoute.COMMUNITY);
  };
  return (
    <PostPage rules={{ threadsOf: id, afterBlock }}>
      <Member key={id} userId={id} />
    </PostPage>
  );
}
