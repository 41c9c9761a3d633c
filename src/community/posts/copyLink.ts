import { describeError } from "../../core/describeError";
import { translator } from "../../i18n/translator";
import { showCommunityToast } from "../communityToastStore";

export async function copyLink(link: string): Promise<void> {
  if (navigator.clipboard && window.isSecureContext) {
    try {
      await navigator.clipboard.writeText(link);
      return showCopied();
    } catch (error) {
      console.error("Failed to copy link:", describeError(error));
    }
  }
  copyLinkFallback(link);
}

/** For pages without a secure address and browsers that refuse the clipboard. */
function copyLinkFallback(link: string): void {
  const field = document.createElement("textarea");
  field.value = link;
  field.style.cssText = "position: fixed; left: -9999px";
  try {
    // Inside an open dialog, which would take the focus back from anything outside it.
    (document.querySelector("[role=dialog]") ?? document.body).append(field);
    field.focus();
    field.select();
    if (document.execCommand("copy")) showCopied();
    else showNotCopied();
  } catch (error) {
    console.error("Fallback copy failed:", describeError(error));
    showNotCopied();
  } finally {
    field.remove();
  }
}

function showCopied(): void {
  showCommunityToast(translator.t("community.community.linkCopied"));
}

function showNotCopied(): void {
  showCommunityToast("Failed to copy link", "danger");
}
