/*
 * Joins a search box for users with the chips of those already chosen. The typed text drives the
 * search, the results lose whoever is chosen or takes part already, and picking one appends them
 * to the list and empties the text. The list belongs to the caller and only the text lives here,
 * so a change goes out through onChange and shows once it comes back as value.
 */
import { useRef, useState } from "react";
import { ComboBox } from "react-aria-components/ComboBox";
import { Group } from "react-aria-components/Group";
import { Input } from "react-aria-components/Input";
import { useTranslation } from "react-i18next";
import type { BattleParticipant, InviteCandidate } from "../../../core/api/battles/types";
import { FieldMessage } from "../../../ui/Field/FieldMessage";
import { CandidateList } from "../../candidates/CandidateList";
import { useCandidateSearch } from "../../candidates/useCandidateSearch";
import { CandidateChips } from "./CandidateChips";
import "../../../ui/Field/Field.css";
import "./InviteUsersMultiSelect.css";

interface InviteUsersMultiSelectProps {
  value?: InviteCandidate[];
  onChange: (value: InviteCandidate[]) => void;
  disabled?: boolean;
  /** They are in the battle already, so nobody can invite them. */
  battleParticipants?: BattleParticipant[];
  /**
   * Without a text the field is not marked as invalid and no message is shown.
   */
  error?: string;
}

/** Finds users by name or e-mail address and gathers the chosen ones. */
export function InviteUsersMultiSelect({
  value = [],
  onChange,
  disabled = false,
  battleParticipants = [],
  error = "",
}: InviteUsersMultiSelectProps) {
  const { t } = useTranslation();
  const field = useRef<HTMLDivElement>(null);
  const input = useRef<HTMLInputElement>(null);
  const [text, setText] = useState("");
  // Trimmed, so that blanks alone count as no query. The menu settings below look at this and not
  // at the raw text, so an empty list of results may open only after something was really typed.
  const query = text.trim();
  const { found, isSearching } = useCandidateSearch(query);

  // Both sources go into one set, though they name the id differently: user_id for candidates,
  // userId for participants. With A chosen and B in the battle, the results A, B and C leave only
  // C on offer.
  const unavailable = new Set([
    ...value.map(({ user_id }) => user_id),
    ...battleParticipants.map(({ userId }) => userId),
  ]);
  const offered = found.filter(({ user_id }) => !unavailable.has(user_id));

  // The box has its value fixed at null, so it keeps no selection and a pick arrives here as an
  // id. An id that is not on offer, null for one, changes nothing and leaves the text as it is.
  function choose(userId: unknown) {
    const candidate = offered.find(({ user_id }) => user_id === userId);
    if (!candidate) return;
    onChange([...value, candidate]);
    setText("");
  }

  // The focus moves before onChange, while the focused chip is still in the page; afterwards it
  // could no longer be told that the focus was there.
  function keep(candidates: InviteCandidate[]) {
    // With the last one gone, the keyboard would start over at the top of the page.
    if (candidates.length === 0 && document.activeElement?.matches(":focus-visible")) input.current?.focus();
    onChange(candidates);
  }

  return (
    <div className="invite-select" data-invalid={error ? true : undefined}>
      <Group
        ref={field}
        className="field__frame invite-select__field"
        isDisabled={disabled}
        onClick={() => input.current?.focus()}
      >
        <CandidateChips candidates={value} onChange={keep} disabled={disabled} />
        <ComboBox
          className="invite-select__search"
          aria-label={t("createBattle.invitePlaceholder")}
          value={null}
          onChange={choose}
          items={offered}
          inputValue={text}
          onInputChange={setText}
          isDisabled={disabled}
          allowsCustomValue
          menuTrigger={query ? "focus" : "input"}
          allowsEmptyCollection={query !== ""}
        >
          <Input
            ref={input}
            className="field__input"
            placeholder={value.length === 0 ? t("createBattle.invitePlaceholder") : ""}
          />
          <CandidateList field={field} isSearching={isSearching} />
        </ComboBox>
      </Group>
      {error && <FieldMessage>{error}</FieldMessage>}
    </div>
  );
}
