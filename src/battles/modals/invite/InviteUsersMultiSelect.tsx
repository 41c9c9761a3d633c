import { useRef, useState } from "react";
import { ComboBox } from "react-aria-components/ComboBox";
import { Group } from "react-aria-components/Group";
import { Input } from "react-aria-components/Input";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { useBattleUserSearch } from "../../../core/api/battles/battleQueries";
import type { BattleParticipant, InviteCandidate } from "../../../core/api/battles/types";
import { useDebouncedValue } from "../../../core/useDebouncedValue";
import { Avatar } from "../../../ui/Avatar/Avatar";
import { FieldMessage } from "../../../ui/Field/FieldMessage";
import { maskEmail } from "../../maskEmail";
import { CandidateChips } from "./CandidateChips";
import "./InviteUsersMultiSelect.css";

interface InviteUsersMultiSelectProps {
  value?: InviteCandidate[];
  onChange: (value: InviteCandidate[]) => void;
  disabled?: boolean;
  /** They are in the battle already, so nobody can invite them. */
  battleParticipants?: BattleParticipant[];
  error?: string;
}

const SEARCH_DELAY_MS = 500;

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
  const query = text.trim();
  const settledQuery = useDebouncedValue(query, SEARCH_DELAY_MS);
  const { data: found = [], loading } = useBattleUserSearch(settledQuery);
  const isSearching = loading || query !== settledQuery;

  const unavailable = new Set([
    ...value.map(({ user_id }) => user_id),
    ...battleParticipants.map(({ userId }) => userId),
  ]);
  const offered = isSearching ? [] : found.filter(({ user_id }) => !unavailable.has(user_id));

  function choose(userId: unknown) {
    const candidate = offered.find(({ user_id }) => user_id === userId);
    if (!candidate) return;
    onChange([...value, candidate]);
    setText("");
  }

  return (
    <div className="invite-select" data-invalid={error ? true : undefined}>
      <Group
        ref={field}
        className="field__frame invite-select__field"
        isDisabled={disabled}
        onClick={() => input.current?.focus()}
      >
        <CandidateChips candidates={value} onChange={onChange} disabled={disabled} />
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
          <Popover className="popover invite-select__popover" triggerRef={field} placement="bottom start">
            <ListBox
              renderEmptyState={() => (
                <p className="invite-select__empty">
                  {isSearching ? `${t("common.search")}...` : t("common.notFound")}
                </p>
              )}
            >
              {(candidate: InviteCandidate) => <CandidateOption candidate={candidate} />}
            </ListBox>
          </Popover>
        </ComboBox>
      </Group>
      {error && <FieldMessage>{error}</FieldMessage>}
    </div>
  );
}

function CandidateOption({
  candidate: { user_id, username, email, avatar_url },
}: {
  candidate: InviteCandidate;
}) {
  const name = username || email;
  return (
    <ListBoxItem id={user_id} textValue={name} className="menu__item invite-select__candidate">
      <Avatar url={avatar_url} name={name} alt="" />
      <span>
        <bdi>{username}</bdi>
        <small>{maskEmail(email)}</small>
      </span>
    </ListBoxItem>
  );
}
