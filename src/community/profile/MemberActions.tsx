/*
 * Offers the reader the follow, block and report actions for a member, and a link to a trader
 * account. A follow changes the cached profile in two steps: `showFollow` is handed to
 * `toggleFollow` to write the new state, and the follower count moves only after that call has
 * resolved to a true value. Both steps write to the same cache entry. Blocking and reporting just
 * open a dialog through the page's store.
 */
import { Ban, Flag, Plus } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { communityKeys } from "../../core/api/community/communityQueries";
import type { CommunityProfile } from "../../core/api/community/types";
import { queryClient } from "../../core/queryClient";
import { AppRoute, traderPath } from "../../core/routes";
import { Button } from "../../ui/Button/Button";
import { toggleFollow } from "../posts/postActions";
import { openDialog, usePostPage, usePostPageStore } from "../posts/postPageStore";
import "../../ui/Button/Button.css";
import "../../ui/Button/BaseButton.css";
import "./Member.css";

interface MemberActionsProps {
  userId: string;
  profile: CommunityProfile;
}

/** What the reader can do about another member. */
export function MemberActions({ userId, profile }: MemberActionsProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  // Selects a boolean, not the set: `mark` makes a new set for each change, and this way a follow
  // of someone else does not draw these buttons again.
  const isFollowPending = usePostPage(({ pendingFollows }) => pendingFollows.has(userId));
  const { username, is_following, account_id } = profile;
  return (
    <div className="member__actions">
      <Button
        variant={is_following ? "quiet" : "primary"}
        size="md"
        className={is_following ? "following" : ""}
        disabled={isFollowPending}
        icon={!is_following && <Plus className="icon" />}
        onPress={async () => {
          // `is_following` keeps the value it had when the button was pressed, even after the
          // wait. A member who was followed therefore counts -1, another one +1, whatever the
          // cache says by now.
          if (await toggleFollow(page, { user_id: userId, is_following }, showFollow))
            countFollower(userId, is_following ? -1 : 1);
        }}
      >
        {t(is_following ? "community.community.unfollow" : "community.community.follow")}
      </Button>
      <Link className="button button--quiet" to={account_id ? traderPath(account_id) : AppRoute.PROFILE}>
        {t("community.profile.goToTraderAccount")}
      </Link>
      <div className="member__against">
        <Button
          variant="tertiary"
          size="md"
          icon={<Ban className="icon" />}
          onPress={() => openDialog(page, { kind: "block", userId, username })}
        >
          {t("community.community.blockUser", { username })}
        </Button>
        <Button
          variant="tertiary"
          size="md"
          icon={<Flag className="icon" />}
          onPress={() => openDialog(page, { kind: "reportUser", id: userId, username })}
        >
          {t("community.community.reportUser", { username })}
        </Button>
      </div>
    </div>
  );
}

function showFollow(userId: string, is_following: boolean): void {
  // A profile that is on its way may still tell the old state.
  void queryClient.cancelQueries({ queryKey: communityKeys.profile(userId) });
  changeProfile(userId, () => ({ is_following }));
}

/** Only once the server has agreed. */
function countFollower(userId: string, change: number): void {
  // Counts from the cached number and stops at zero: 0 with a change of -1 stays 0.
  changeProfile(userId, ({ follower_count }) => ({ follower_count: Math.max(0, follower_count + change) }));
}

/**
 * Lays the changed fields over a copy of the cached profile. With no profile in the cache the
 * updater returns undefined, and the query client then writes nothing.
 */
function changeProfile(userId: string, change: (profile: CommunityProfile) => Partial<CommunityProfile>) {
  queryClient.setQueryData<CommunityProfile>(
    communityKeys.profile(userId),
    (profile) => profile && { ...profile, ...change(profile) },
  );
}
