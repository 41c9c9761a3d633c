/*
 * Shows the page of one member from two separate queries, one for the profile and one for the
 * posts. Without a profile there is only a skeleton while the request runs, or a failure with a
 * retry; the posts are not looked at yet. With a profile, the posts query is handed on whole to
 * the list, which stands in the tabs beside the member's details. The chosen tab lives in a store
 * that the tabs write to and this component reads back.
 */
import { useQuery } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import { createStore, useStore } from "zustand";
import {
  communityKeys,
  memberPostsQuery,
  memberProfileQuery,
  useMyCommunityProfile,
} from "../../core/api/community/communityQueries";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { BackButton } from "../BackButton";
import { MemberAbout } from "../member/MemberAbout";
import { MemberPosts, type MemberPostsTab } from "../member/MemberPosts";
import { MyProfileHeader } from "../member/MyProfileHeader";
import { memberName } from "../member/memberName";
import { CARD_KINDS } from "../posts/cardKinds";
import { LoadedPosts } from "../posts/LoadedPosts";
import { PostListSkeleton } from "../posts/PostList";
import { PendingUpdatesStore, usePendingUpdates } from "../posts/pendingUpdates";
import { useVisitState } from "../visitState";
import { MemberActions } from "./MemberActions";
import "../member/MemberAbout.css";
import "../../ui/Avatar/Avatar.css";
import "./Member.css";

export function Member({ userId }: { userId: string }) {
  const { t } = useTranslation();
  // Undefined until the reader's own profile has loaded. Until then the comparison of ids below
  // fails, and even the reader's own page shows the column meant for other members.
  const { data: me } = useMyCommunityProfile();
  const { data: profile, isFetching, refetch } = useQuery(memberProfileQuery(userId));
  const posts = useQuery(memberPostsQuery(userId));
  usePendingUpdates(PendingUpdatesStore, communityKeys.memberPosts(userId));
  const visit = useVisitState("member", () => createStore(() => ({ tab: "posts" as MemberPostsTab })));
  const tab = useStore(visit, (state) => state.tab);

  const back = <BackButton>{t("common.back")}</BackButton>;

  // Asks for the data, not for an error: when a later refetch fails, the profile loaded before
  // stays on the page. A retry sets `isFetching` again and so brings the skeleton back. The hooks
  // stand above this early return, since each render must call the same ones.
  if (!profile)
    return (
      <div className="member">
        <div className="member__side">
          {back}
          {isFetching && <AboutSkeleton />}
        </div>
        {isFetching ? (
          <PostListSkeleton label={t("community.profile.loading")} />
        ) : (
          <LoadFailure message={t("community.profile.error")} onRetry={refetch} />
        )}
      </div>
    );

  return (
    <div className="member">
      <div className="member__side">
        {back}
        {me?.user_id === userId ? (
          <MyProfileHeader profile={profile} onProfileUpdate={() => void refetch()} />
        ) : (
          <MemberAbout profile={profile} bio={profile.bio && <p className="member__bio">{profile.bio}</p>}>
            <MemberActions userId={userId} profile={profile} />
          </MemberAbout>
        )}
      </div>
      <MemberPosts
        label={memberName(profile)}
        tab={tab}
        onTab={(next) => visit.setState({ tab: next })}
        posts={
          <LoadedPosts
            name="posts"
            list={posts}
            kind={CARD_KINDS.memberPost}
            emptyText={t("community.profile.noPosts")}
          />
        }
        userId={userId}
        kind={CARD_KINDS.memberComment}
      />
    </div>
  );
}

/** Holds the room of the member who is on the way. */
function AboutSkeleton() {
  // Sixteen figure spaces give the name its width; ordinary spaces would collapse to nothing.
  return (
    <div className="member__about" aria-hidden="true">
      <div className="member__name">
        <span className="avatar" />
        <span className="skeleton">{"\u2007".repeat(16)}</span>
      </div>
      <span className="skeleton member__about-text" />
    </div>
  );
}
