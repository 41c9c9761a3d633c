/*
 * Lets three pictures fail one after another and checks the arrangement, the numbering and the
 * empty end. The load errors are fired by hand on the `img` with the matching address.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { PostImages } from "./PostImages";

test("pictures that cannot be loaded leave no room; the others keep their number", () => {
  const media = ["gone", "here", "late"].map((id) => ({ id, media_url: `/${id}.png` }));
  const onImageClick = vi.fn();
  const { container } = render(<PostImages media={media} onImageClick={onImageClick} />);
  const fail = (name: string) =>
    fireEvent.error(container.querySelector(`[src="/${name}.png"]`) as HTMLElement);
  fail("gone");
  expect(container.querySelector(".post-images--two")).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: "Image 2" }));
  // "here" is now the first one shown, but keeps index 1 from `media`, and so the label "Image 2".
  expect(onImageClick).toHaveBeenCalledExactlyOnceWith(1);
  fail("here");
  fail("late");
  expect(container.childElementCount).toBe(0);
});
