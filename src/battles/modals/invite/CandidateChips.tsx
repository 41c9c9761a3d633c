/*
 * Shows the chosen candidates as removable tags but holds no list of its own. A removal hands
 * onChange a new array without the removed ids, and the chips change once the caller passes that
 * array back. While disabled, both the remove handler and the remove buttons are left out.
 */
import { X } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { Tag, TagGroup, TagList } from "react-aria-components/TagGroup";
import { useTranslation } from "react-i18next";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { maskEmail } from "../../maskEmail";
import "./InviteUsersMultiSelect.css";

interface CandidateChipsProps {
  candidates: InviteCandidate[];
  onChange: (candidates: InviteCandidate[]) => void;
  disabled: boolean;
}

export function CandidateChips({ candidates, onChange, disabled }: CandidateChipsProps) {
  const { t } = useTranslation();
  if (candidates.length === 0) return null;
  return (
    <TagGroup
      className="invite-select__chips"
      aria-label={t("common.invite")}
      onRemove={
        disabled ? undefined : (keys) => onChange(candidates.filter(({ user_id }) => !keys.has(user_id)))
      }
    >
      <TagList className="invite-select__chips" items={candidates}>
        {(candidate) => {
          // An empty username counts as missing too, so the masked address stands in. The same
          // text serves as the tag's textValue, which has to be a plain string.
          const name = candidate.username || maskEmail(candidate.email);
          return (
            <Tag id={candidate.user_id} textValue={name} className="invite-select__chip">
              <bdi>{name}</bdi>
              {!disabled && (
                <Button slot="remove">
                  <X className="icon" />
                </Button>
              )}
            </Tag>
          );
        }}
      </TagList>
    </TagGroup>
  );
}
