/*
 * Draws the writing line and its send button without keeping any state: the caller owns the text
 * and works out `surplus` and `canSend`. It returns a fragment, so the submit button acts on the
 * form that the caller puts around it.
 */
import { SendHorizontal } from "lucide-react";
import type { Ref } from "react";
import { useTranslation } from "react-i18next";
import { IconButton } from "../IconButton/IconButton";
import "./MessageField.css";

interface MessageFieldProps {
  ref?: Ref<HTMLInputElement>;
  placeholder: string;
  text: string;
  onChange: (text: string) => void;
  /** How many characters there are too many. */
  surplus?: number;
  /**
   * A surplus does not disable the button by itself; the caller has to include it here.
   */
  canSend: boolean;
}

/** The inside of a conversation's form: the line being written, and the button that submits it. */
export function MessageField({ ref, placeholder, text, onChange, surplus = 0, canSend }: MessageFieldProps) {
  const { t } = useTranslation();
  // A surplus of 3 marks the line as invalid and shows "-3"; at 0 neither happens.
  return (
    <>
      <input
        ref={ref}
        className="message-field"
        aria-label={placeholder}
        aria-invalid={surplus > 0}
        placeholder={placeholder}
        autoComplete="off"
        enterKeyHint="send"
        value={text}
        onChange={({ target }) => onChange(target.value)}
      />
      {surplus > 0 && <span className="figure figure--loss">-{surplus}</span>}
      <IconButton type="submit" label={t("trainingCamp.experts.send")} disabled={!canSend}>
        <SendHorizontal className="icon icon--directional" />
      </IconButton>
    </>
  );
}
