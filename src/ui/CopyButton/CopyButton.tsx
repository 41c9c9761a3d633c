/*
 * Writes the text to the clipboard and keeps the time of the last success in `copiedAt`, where 0
 * stands for none to show. That value picks label and icon until an effect resets it.
 */
import { Check, Copy } from "lucide-react";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { describeError } from "../../core/describeError";
import { IconButton } from "../IconButton/IconButton";

const COPIED_MS = 2000;

interface CopyButtonProps {
  text: string;
  onCopied?: () => void;
  onRefused?: () => void;
}

/** Copies a text and confirms it with a tick for a moment. */
export function CopyButton({ text, onCopied, onRefused }: CopyButtonProps) {
  const { t } = useTranslation();
  const [copiedAt, setCopiedAt] = useState(0);
  // A second copy changes the time, so the cleanup drops the old timer and the two seconds start
  // afresh.
  useEffect(() => {
    if (!copiedAt) return;
    const timer = setTimeout(() => setCopiedAt(0), COPIED_MS);
    return () => clearTimeout(timer);
  }, [copiedAt]);

  // A refused write leaves the tick unset.
  async function copy() {
    try {
      await navigator.clipboard.writeText(text);
      setCopiedAt(Date.now());
      onCopied?.();
    } catch (error) {
      console.error("Failed to copy:", describeError(error));
      onRefused?.();
    }
  }

  return (
    <IconButton label={t(copiedAt ? "common.copied" : "common.copy")} disabled={!text} onPress={copy}>
      {copiedAt ? <Check className="icon" /> : <Copy className="icon" />}
    </IconButton>
  );
}
