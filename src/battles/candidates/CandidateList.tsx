import type { CSSProperties, RefObject } from "react";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import type { InviteCandidate } from "../../core/api/battles/types";
import { Avatar } from "../../ui/Avatar/Avatar";
import { maskEmail } from "../maskEmail";
import "./CandidateList.css";

interface CandidateListProps {
  /** The field under which the list opens. */
  field: RefObject<HTMLElement | null>;
  isSearching: boolean;
}

/** What a combo box for users offers. */
export function CandidateList({ field, isSearching }: CandidateListProps) {
  const { t } = useTranslation();
  return (
    <Popover
      className="popover candidate-list"
      triggerRef={field}
      placement="bottom start"
      // As wide as that field: the combo box would hand over the width of its text input.
      style={{ "--trigger-width": undefined } as CSSProperties}
    >
      <ListBox
        renderEmptyState={() => (
          <p className="candidate-list__empty">
            {isSearching ? `${t("common.search")}...` : t("common.notFound")}
          </p>
        )}
      >
        {({ user_id, username, email, avatar_url }: InviteCandidate) => (
          <ListBoxItem
            id={user_id}
            textValue={username || maskEmail(email)}
            className="menu__item candidate-list__item"
          >
            <Avatar url={avatar_url} name={username || email} alt="" />
            <span>
              <bdi>{username}</bdi>
              <small>{maskEmail(email)}</small>
            </span>
          </ListBoxItem>
        )}
      </ListBox>
    </Popover>
  );
}
