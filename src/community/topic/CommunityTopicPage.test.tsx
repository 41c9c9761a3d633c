/*
 * Opens the topic page on an in-memory router at the address of one post, with the service calls
 * replaced by spies, and reads the outcome from the screen. Both tests go through open(), which
 * renders with the shared query client and session store. So each sets the token, the cached lists
 * and the spies first, since the page starts its queries as soon as it is rendered.
 */
import { render, screen } from "@testing-library/react";
import { AxiosError, type AxiosResponse } from "axios";
import { createMemoryRouter, RouterProvider } from "react-router";
import { expect, test, vi } from "vitest";
import { communityKeys } from "../../core/api/community/communityQueries";
import { communityService } from "../../core/api/community/communityService";
import type { CommunityPost } from "../../core/api/community/types";
import { Queries } from "../../core/Queries";
import { queryClient } from "../../core/queryClient";
import { useSessionStore } from "../../core/session/sessionStore";
import "../../i18n/translator";
import { CommunityTopicPage } from "./CommunityTopicPage";

const GOLD: CommunityPost = {
  id: "gold",
  post_type: "ORIGINAL",
  title: "Gold",
  created_at: "2025-03-05T10:00:00Z",
  like_count: 4,
  comment_count: 2,
  repost_count: 0,
  is_liked: false,
  is_reposted: false,
  author: { user_id: "ann", username: "ann", is_following: false },
};

function open() {
  const router = createMemoryRouter([{ path: "/community/topic/:id", Component: CommunityTopicPage }], {
    initialEntries: ["/community/topic/gold"],
  });
  render(
    <Queries>
      <RouterProvider router={router} />
    </Queries>,
  );
}

test("a deleted topic says so also to those who still hold it", async () => {
  useSessionStore.setState({ accessToken: "token" });
  // The feed holds the post, so the page has a copy to fall back on; the 404 has to win over it.
  queryClient.setQueryData(communityKeys.feed("new"), { posts: [GOLD] });
  queryClient.setQueryData(communityKeys.replies("gold"), { posts: [] });
  queryClient.setQueryData(communityKeys.myProfile, { user_id: "me" });
  vi.spyOn(communityService, "getReplies").mockResolvedValue([]);
  // The status is what Topic looks at. With any other error, a held post and loaded replies would
  // stay on screen.
  const answer = { status: 404 } as AxiosResponse;
  vi.spyOn(communityService, "getPostById").mockRejectedValue(
    new AxiosError("", "", undefined, null, answer),
  );
  open();
  expect(await screen.findByText("Unable to load this topic. Please try again.")).toBeTruthy();
  expect(screen.queryByRole("heading", { name: "Gold" })).toBeNull();
});

test("without an account a topic can be read and shared, no more", async () => {
  useSessionStore.setState({ accessToken: null });
  // Watched only to count its calls.
  const getReplies = vi.spyOn(communityService, "getReplies");
  vi.spyOn(communityService, "getPostByIdPublic").mockResolvedValue(GOLD);
  open();
  expect(await screen.findByRole("heading", { name: "Gold" })).toBeTruthy();
  expect(screen.getByRole("img", { name: "4 likes" })).toBeTruthy();
  // The share button shows only an icon, so its label stands in for the missing text. Comparing
  // the whole list makes one more button, such as one for liking, fail the test.
  expect(screen.getAllByRole("button").map((button) => button.textContent || button.ariaLabel)).toEqual([
    "Topic",
    "Share post",
  ]);
  expect(screen.getByRole("link", { name: /^Sign in/ }).getAttribute("href")).toBe("/login");
  expect(getReplies).not.toHaveBeenCalled();
});
