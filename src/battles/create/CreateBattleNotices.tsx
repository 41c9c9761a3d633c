/*
 * Renders the notices that are switched on, and nothing when none is. The parent holds the flags
 * and clears one when its close button reports the name.
 */
import { Info, X } from "lucide-react";
import { useTranslation } from "react-i18next";
import { IconButton } from "../../ui/IconButton/IconButton";
import "./CreateBattleNotices.css";

/**
 * Sets the order on screen. Each name is also part of a class and of two translation keys: accept
 * reads acceptHeader and acceptContent under createBattle.modal.
 */
const NOTICES = ["accept", "creation"] as const;
type CreateBattleNotice = (typeof NOTICES)[number];

interface CreateBattleNoticesProps {
  notices: Record<CreateBattleNotice, boolean>;
  onClose: (notice: CreateBattleNotice) => void;
}

/** What the creator should know before going on. */
export function CreateBattleNotices({ notices, onClose }: CreateBattleNoticesProps) {
  const { t } = useTranslation();
  return NOTICES.filter((notice) => notices[notice]).map((notice) => (
    <aside key={notice} className={`create-notice create-notice--${notice}`} role="status">
      <Info className="icon" />
      <div>
        <h2>{t(`createBattle.modal.${notice}Header`)}</h2>
        <p>{t(`createBattle.modal.${notice}Content`)}</p>
      </div>
      <IconButton label={t("common.close")} onPress={() => onClose(notice)}>
        <X className="icon" />
      </IconButton>
    </aside>
  ));
}
