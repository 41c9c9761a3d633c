import { useQuery } from "@tanstack/react-query";
import { useNavigate } from "react-router";
import { feedQuery } from "../core/api/community/communityQueries";
import { hashtagPath } from "./communityPaths";
import { CARD_KINDS } from "./posts/cardKinds";
import { PostCard } from "./posts/PostCard";
import { PostPage } from "./posts/PostPage";

export function CommunityHubPage() {
  const navigate = useNavigate();
  const { data } = useQuery(feedQuery("new"));
  return (
    <PostPage rules={{}}>
      <div className="feed">
        {data?.posts.map((post) => (
          <PostCard
            key={post.id}
            post={post}
            kind={CARD_KINDS.feed}
            onHashtag={(tag) => navigate(hashtagPath(tag))}
          />
        ))}
      </div>
    </PostPage>
  );
}
