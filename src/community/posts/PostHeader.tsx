/*
 * Draws the line with a post's author, time and follow button, and the menu below it. The page's
 * store holds a single `openMenuId`, so opening one post's menu closes another's. An entry of the
 * menu first closes it, which puts the focus back on the menu button, and then acts: it copies a
 * link, navigates, or puts a dialog into the store.
 */
import { Ellipsis, Plus } from "lucide-react";
import { useRef } from "react";
import { Button as MenuItem } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { useNavigate } from "react-router";
import { useMyCommunityProfile } from "../../core/api/community/communityQueries";
import type { CommunityPost } from "../../core/api/community/types";
import { communityTopicUrl } from "../../core/shareLinks";
import { useEscape } from "../../core/useEscape";
import { wantsLessMotion } from "../../core/wantsLessMotion";
import { Button } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import { memberPath } from "../communityPaths";
import { copyLink } from "./copyLink";
import { PostAuthor } from "./PostAuthor";
import { toggleFollow } from "./postActions";
import { openDialog, toggleMenu, usePostPage, usePostPageStore } from "./postPageStore";
import { RelativeTime } from "./RelativeTime";
import "./PostCard.css";

interface PostHeaderProps {
  post: CommunityPost;
  hasFollow: boolean;
  hasFullMenu: boolean;
}

/** Who wrote the post, and what else can be done with it. */
export function PostHeader({ post, hasFollow, hasFullMenu }: PostHeaderProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const { data: me } = useMyCommunityProfile();
  // The comparison is made inside the selector, so a card gets a boolean about its own menu and
  // not the id, which changes with other posts' menus too.
  const isMenuOpen = usePostPage(({ openMenuId }) => openMenuId === post.id);
  // Lives here and not in `PostMenu`, because the button outlasts the menu and has to take the
  // focus when that goes.
  const menuButton = useRef<HTMLButtonElement>(null);
  // `me` is undefined until the profile has loaded, so this can turn true after the first render.
  // The follow button then goes, and a full menu swaps reporting and blocking for deleting.
  const isMine = post.author.user_id === me?.user_id;
  return (
    <>
      <header className="post__header">
        <PostAuthor author={post.author}>
          <RelativeTime timestamp={post.created_at} />
        </PostAuthor>
        {hasFollow && !isMine && <FollowButton author={post.author} />}
        <IconButton
          ref={menuButton}
          label={t("menu.more")}
          aria-expanded={isMenuOpen}
          onPress={() => toggleMenu(page, post.id)}
        >
          <Ellipsis className="icon" />
        </IconButton>
      </header>
      {isMenuOpen && (
        <PostMenu
          post={post}
          isMine={isMine}
          isFull={hasFullMenu}
          // A dialog gives the focus back to where it was, and the entry will be gone.
          onClose={() => menuButton.current?.focus({ preventScroll: true })}
        />
      )}
    </>
  );
}

function FollowButton({ author }: { author: CommunityPost["author"] }) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  // Kept by author and not by post, so while a follow is under way the button is disabled on other
  // cards by the same author on this page too.
  const isPending = usePostPage(({ pendingFollows }) => pendingFollows.has(author.user_id));
  return (
    <Button
      variant="tertiary"
      className={author.is_following ? "following" : ""}
      disabled={isPending}
      icon={!author.is_following && <Plus className="icon" />}
      onPress={() => void toggleFollow(page, author)}
    >
      {t(author.is_following ? "community.community.following" : "community.community.follow")}
    </Button>
  );
}

interface PostMenuProps {
  post: CommunityPost;
  isMine: boolean;
  /**
   * Without it the menu has two entries, the link and the profile. With it, `isMine` chooses
   * between deleting the post and the three entries for reporting and blocking.
   */
  isFull: boolean;
  onClose: () => void;
}

/** It may open below the window's edge, or behind the phone's tab bar. */
const showWhole = (menu: HTMLElement | null) =>
  menu?.scrollIntoView({ block: "nearest", behavior: wantsLessMotion() ? "auto" : "smooth" });

/** Stays open until an entry, its button or Escape is pressed, or another post's menu opens. */
function PostMenu({ post, isMine, isFull, onClose }: PostMenuProps) {
  const { t } = useTranslation();
  const page = usePostPageStore();
  const navigate = useNavigate();
  const { user_id: userId, username } = post.author;

  // The focus moves first, while the pressed entry is still there. Clearing the id unmounts the
  // menu, and an entry removed with the focus on it would lose it to the document.
  function close() {
    onClose();
    page.setState({ openMenuId: null });
  }
  // Can be constantly true, since `PostHeader` mounts this component only while the menu is open.
  useEscape(true, close);

  // Closing comes before `act`, so that a dialog opened by it finds the focus on the menu button
  // and can return it there. `act` may give back anything, a promise included, and the result is
  // dropped.
  const entry = (text: string, act: () => unknown, isDanger = false) => (
    <MenuItem
      className={`menu__item ${isDanger ? "menu__item--danger" : ""}`}
      onPress={() => {
        close();
        void act();
      }}
    >
      {text}
    </MenuItem>
  );

  // `showWhole` is defined outside the component so that the ref stays the same function between
  // renders. An inline one would be called again on each render and scroll the page back to the
  // menu.
  return (
    <div ref={showWhole} className="popover post__menu">
      {entry(t("community.community.copyLink"), () => copyLink(communityTopicUrl(post.id)))}
      {entry(t("community.community.goToProfile"), () => navigate(memberPath(userId)))}
      {isFull && !isMine && (
        <>
          {entry(t("community.community.reportTopic"), () =>
            openDialog(page, { kind: "reportPost", id: post.id }),
          )}
          {entry(t("community.community.reportUser", { username }), () =>
            openDialog(page, { kind: "reportUser", id: userId, username }),
          )}
          {entry(
            t("community.community.blockUser", { username }),
            () => openDialog(page, { kind: "block", userId, username }),
            true,
          )}
        </>
      )}
      {isFull &&
        isMine &&
        entry(
          t("community.community.deletePost"),
          () => openDialog(page, { kind: "deletePost", id: post.id }),
          true,
        )}
    </div>
  );
}
