/*
 * Offers the actions that fit a battle behind one icon button, in a bottom sheet on mobile and in
 * a popover elsewhere. Both show the same menu and share one open state. Choosing an item runs
 * act, which shares the battle or opens the dispute modal and then closes the menu. User data is
 * read from its store at that moment, so the menu does not render again when it changes.
 */
import { Ellipsis, MessageSquareWarning, Pencil, Share2, Star, X } from "lucide-react";
import { useRef, useState } from "react";
import { Heading } from "react-aria-components/Dialog";
import { Menu, MenuItem } from "react-aria-components/Menu";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import type { Battle } from "../../../core/api/battles/types";
import { shareContent } from "../../../core/platform/share";
import { battleShareUrl } from "../../../core/shareLinks";
import { useBattleModalStore } from "../../../core/stores/battleModalStore";
import { useUserStore } from "../../../core/stores/userStore";
import { useIsMobile } from "../../../core/useIsMobile";
import { DASHBOARD_BASE_URL } from "../../../settings";
import { BottomSheet } from "../../../ui/BottomSheet/BottomSheet";
import { IconButton } from "../../../ui/IconButton/IconButton";
import { codeOf } from "../../codeOf";
import type { BattleFlags } from "../battleFlags";
import "../../../ui/ModalWrapper/ModalWrapper.css";
import "./BattleActionsMenu.css";

/**
 * The keys also serve as the Action type, as the ids of the menu items and as the last part of
 * their translation keys, so a new action needs its text and its branch in act as well.
 */
const ICONS = { share: Share2, review: Star, dispute: MessageSquareWarning, edit: Pencil };

type Action = keyof typeof ICONS;

/**
 * Whether the battle is over is asked first, so creators get no "edit" for their past battles. The
 * order here is the order in the menu.
 */
function actionsFor({ isPast, isMyBattle }: BattleFlags): Action[] {
  if (isPast) return ["share", "review", "dispute"];
  return isMyBattle ? ["edit", "share"] : ["share"];
}

export function BattleActionsMenu({ battle, flags }: { battle: Battle; flags: BattleFlags }) {
  const { t } = useTranslation();
  const isMobile = useIsMobile();
  // The popover is placed by this button, so the ref has to reach it through IconButton.
  const trigger = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);

  async function act(action: Action) {
    // Battles can be neither reviewed nor edited here yet.
    if (action === "share") await shareBattle(battle, flags, t("battleDetail.action.share"), shareText());
    if (action === "dispute") openDispute(battle);
    // Comes after the wait for sharing, so the menu stays open until shareBattle is done.
    setOpen(false);
  }

  // Declared below act, which is fine because act runs only on a press, after the render has set
  // this. Without a user or a username the text gets an empty name.
  const shareText = () =>
    t("createBattle.shareText", { username: useUserStore.getState().user?.username ?? "" });

  // Built once and placed in whichever of the two containers is rendered. The cast in onAction
  // holds because each item takes its id from actionsFor.
  const menu = (
    <Menu
      className="battle-actions__list"
      aria-label={t("battleDetail.action.more")}
      autoFocus="first"
      onAction={(action) => void act(action as Action)}
    >
      {actionsFor(flags).map((action) => {
        const Icon = ICONS[action];
        return (
          <MenuItem key={action} id={action} className="menu__item">
            <Icon className="icon" aria-hidden />
            {t(`battleDetail.action.${action}`)}
          </MenuItem>
        );
      })}
    </Menu>
  );

  return (
    <>
      <IconButton
        ref={trigger}
        label={t("battleDetail.action.more")}
        aria-expanded={isOpen}
        aria-haspopup="menu"
        onPress={() => setOpen(!isOpen)}
      >
        <Ellipsis className="icon" aria-hidden />
      </IconButton>
      {isMobile ? (
        <BottomSheet isOpen={isOpen} onClose={() => setOpen(false)}>
          <header className="modal__header">
            <Heading slot="title" level={2}>
              {t("battleDetail.action.more")}
            </Heading>
            <IconButton label={t("common.close")} onPress={() => setOpen(false)}>
              <X className="icon" aria-hidden />
            </IconButton>
          </header>
          {menu}
        </BottomSheet>
      ) : (
        <Popover
          className="popover battle-actions"
          aria-label={t("battleDetail.action.more")}
          triggerRef={trigger}
          isOpen={isOpen}
          onOpenChange={setOpen}
          placement="bottom end"
        >
          {menu}
        </Popover>
      )}
    </>
  );
}

/** By the system's own means, else by the client's. */
async function shareBattle(battle: Battle, flags: BattleFlags, dialogTitle: string, text: string) {
  const { isPast, isActive, isLateJoin } = flags;
  const isShared = await shareContent({ text, url: battleShareUrl(codeOf(battle)), dialogTitle });
  // The invite modal is only for when shareContent reports that nothing was shared.
  if (isShared) return;
  // Tells the invite modal whether the battle can still be joined. A running battle counts as
  // closed unless it has late join, a past one does in any case, and so does one of type "DUAL"
  // even before its start.
  const isClosed = battle.type === "DUAL" || isPast || (isActive && !isLateJoin);
  useBattleModalStore.getState().openInviteModal(codeOf(battle), isClosed);
}

function openDispute(battle: Battle) {
  // The modal opens without a user too, with the user's fields undefined. An empty battle_code and
  // a null username are also passed on as undefined.
  const { user } = useUserStore.getState();
  useBattleModalStore.getState().openDisputeModal({
    battleId: battle.id,
    battleCode: battle.battle_code || undefined,
    battleLink: `${DASHBOARD_BASE_URL}/battles/${codeOf(battle)}`,
    userId: user?.userId,
    quellorName: user?.username ?? undefined,
    userEmail: user?.email,
  });
}
