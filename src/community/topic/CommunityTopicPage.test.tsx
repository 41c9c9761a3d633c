import { render, screen } from "@testing-library/react";
import { createMemoryRouter, RouterProvider } from "react-router";
import { expect, test, vi } from "vitest";
import { communityService } from "../../core/api/community/communityService";
import { Queries } from "../../core/Queries";
import { useSessionStore } from "../../core/session/sessionStore";
import "../../i18n/translator";
import { CommunityTopicPage } from "./CommunityTopicPage";

test("without an account a topic can be read and shared, no more", async () => {
  useSessionStore.setState({ accessToken: null });
  const getReplies = vi.spyOn(communityService, "getReplies");
  vi.spyOn(communityService, "getPostByIdPublic").mockResolvedValue({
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
  });
  const router = createMemoryRouter([{ path: "/community/topic/:id", Component: CommunityTopicPage }], {
    initialEntries: ["/community/topic/gold"],
  });
  render(
    <Queries>
      <RouterProvider router={router} />
    </Queries>,
  );
  expect(await screen.findByRole("heading", { name: "Gold" })).toBeTruthy();
  expect(screen.getByRole("img", { name: "4 likes" })).toBeTruthy();
  expect(screen.getAllByRole("button").map((button) => button.textContent || button.ariaLabel)).toEqual([
    "Topic",
    "Share post",
  ]);
  expect(screen.getByRole("link", { name: /^Sign in/ }).getAttribute("href")).toBe("/login");
  expect(getReplies).not.toHaveBeenCalled();
});
