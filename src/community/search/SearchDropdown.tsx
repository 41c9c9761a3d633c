/*
 * Looks up a settled search text and lists the first members and posts as links, with a button
 * that leads to the full results. The states are tested in a fixed order: waiting, then failure,
 * then nothing found, then the lists. Each test relies on the ones before it, so that `data` is
 * certain to exist by the time it is taken apart. The lists are cut only when drawn, which lets
 * the button tell whether there are more.
 */
import { keepPreviousData, useQuery } from "@tanstack/react-query";
import { Search } from "lucide-react";
import { useTranslation } from "react-i18next";
import { Link } from "react-router";
import { searchQuery } from "../../core/api/community/communityQueries";
import { Avatar } from "../../ui/Avatar/Avatar";
import { Button } from "../../ui/Button/Button";
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Spinner } from "../../ui/Spinner/Spinner";
import { memberPath, topicPath } from "../communityPaths";
import { truncateWithEllipsis } from "../truncateWithEllipsis";
import "./SearchRow.css";

const SEARCH_MAX_USERS = 3;
const SEARCH_MAX_POSTS = 4;
/**
 * The length limit handed to `truncateWithEllipsis` for the text under a post's title.
 */
const SHOWN_CONTENT = 80;

interface SearchDropdownProps {
  /** Empty until the first text that is long enough has settled. */
  query: string;
  /** A member or a post was chosen, and opens. */
  onChoose: () => void;
  onOpenFullResults: () => void;
}

/** The first members and posts that a search finds. */
export function SearchDropdown({ query, onChoose, onOpenFullResults }: SearchDropdownProps) {
  const { t } = useTranslation();
  const { data, isError, isFetching, refetch } = useQuery({
    ...searchQuery(query),
    enabled: query !== "",
    placeholderData: keepPreviousData,
  });

  // Fetching comes first, so the spinner also replaces finds that are being renewed. The second
  // half covers an empty query: it is switched off and has neither data nor an error, and without
  // this test it would show as a failure.
  if (isFetching || (!data && !isError))
    return (
      <div className="popover search-results search-results--waiting">
        <Spinner label={t("common.loading")} />
      </div>
    );
  // Only an error without data gets here. If a renewal fails while earlier finds are held, those
  // are shown.
  if (!data)
    return (
      <div className="popover search-results">
        <LoadFailure message={t("common.unknownError")} onRetry={refetch} />
      </div>
    );

  const { users, posts } = data;
  if (users.length + posts.length === 0)
    return <p className="popover search-results">{t("community.community.searchNoResults")}</p>;
  // Exactly three members and four posts do not count as more; a fourth member or a fifth post
  // does.
  const hasMore = users.length > SEARCH_MAX_USERS || posts.length > SEARCH_MAX_POSTS;
  return (
    <div className="popover search-results">
      {users.length > 0 && <h3>{t("community.community.searchUsers")}</h3>}
      {users.slice(0, SEARCH_MAX_USERS).map(({ user_id, username, avatar_url }) => (
        <Link key={user_id} className="menu__item" to={memberPath(user_id)} onClick={onChoose}>
          <Avatar url={avatar_url} name={username} alt="" />
          <bdi>{username}</bdi>
        </Link>
      ))}
      {posts.length > 0 && <h3>{t("community.community.searchPosts")}</h3>}
      {posts.slice(0, SEARCH_MAX_POSTS).map(({ id, title, content, author }) => (
        <Link key={id} className="menu__item" to={topicPath(id)} onClick={onChoose}>
          <span className="search-results__post">
            {title}
            {content && <span>{truncateWithEllipsis(content, SHOWN_CONTENT)}</span>}
            <span>
              <bdi>@{author.username}</bdi>
            </span>
          </span>
        </Link>
      ))}
      <Button variant="tertiary" icon={<Search className="icon" />} onPress={onOpenFullResults}>
        {hasMore ? "View all results for" : "View results for"} "{query}"
      </Button>
    </div>
  );
}
