/*
 * Types into the real editor with only the service mocked, to check the limit, the keyboard
 * shortcut and the trimming.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { communityService } from "../../core/api/community/communityService";
import "../../i18n/translator";
import { BioEditor } from "./BioEditor";

test("a bio that is already too long can only be cut to size", async () => {
  const save = vi.spyOn(communityService, "updateProfile").mockResolvedValue({ user_id: "1" } as never);
  const onSaved = vi.fn();
  render(<BioEditor bio={"x".repeat(320)} onCancel={vi.fn()} onSaved={onSaved} />);
  const field = screen.getByRole<HTMLTextAreaElement>("textbox");
  // The editor takes the focus when it mounts, so the keys below reach it without a click.
  expect(document.activeElement).toBe(field);
  expect(field.classList).toContain("over-limit");

  // One character less than 320 is still over 300: the field keeps its text, and Ctrl+Enter sends
  // nothing.
  await userEvent.keyboard("{Backspace}{Control>}{Enter}{/Control}");
  expect(field.value).toHaveLength(320);
  expect(save).not.toHaveBeenCalled();

  await userEvent.clear(field);
  await userEvent.keyboard(" Patience {Control>}{Enter}{/Control}");
  await vi.waitFor(() => expect(onSaved).toHaveBeenCalled());
  // The spaces around the word are trimmed before saving.
  expect(save).toHaveBeenCalledExactlyOnceWith({ bio: "Patience" });
});
