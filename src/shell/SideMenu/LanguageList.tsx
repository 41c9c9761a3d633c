/*
 * Lists the available languages in a popover placed at the button that opened it, with a tick at
 * the one in use. A choice closes the list first and then changes the language. Being open is the
 * same as being mounted, so the parent must stop rendering it when onClose is called.
 */
import { Check } from "lucide-react";
import type { RefObject } from "react";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { useTranslation } from "react-i18next";
import { useLanguage } from "../../i18n/language";
import { LANGUAGE_NAMES } from "../../i18n/languageNames";
import type { Language } from "../../i18n/languages";
import "./SideMenu.css";

interface LanguageListProps {
  /** What opened the list, which stands above it. */
  button: RefObject<HTMLButtonElement | null>;
  /**
   * Called for a choice as well as for a dismissal, so it says nothing about whether the language
   * changes.
   */
  onClose: () => void;
}

/** Every language under its own name. */
export default function LanguageList({ button, onClose }: LanguageListProps) {
  const { t } = useTranslation();
  // The selection has no state of its own here: selectedKeys follows the language, and the tick
  // moves when that has changed.
  const { language, changeLanguage, availableLanguages } = useLanguage();

  /** Nothing is chosen where the language in use was pressed. */
  function choose(code: Language | undefined) {
    // Pressing the selected item again clears a single selection. The set is then empty, its first
    // element undefined, and the list just closes.
    onClose();
    if (code) void changeLanguage(code);
  }

  return (
    <Popover
      isOpen
      triggerRef={button}
      trigger="Select"
      className="popover side-menu__languages"
      aria-label={t("accountSettings.language")}
      placement="top start"
      onOpenChange={onClose}
    >
      <ListBox
        className="side-menu__language-list"
        aria-label={t("accountSettings.language")}
        // The cursor starts on the language in use.
        autoFocus
        selectionMode="single"
        selectedKeys={[language]}
        onSelectionChange={(codes) => choose([...codes][0] as Language | undefined)}
      >
        {availableLanguages.map((code) => (
          <ListBoxItem key={code} id={code} textValue={LANGUAGE_NAMES[code]} className="menu__item">
            {({ isSelected }) => (
              <>
                <span lang={code}>{LANGUAGE_NAMES[code]}</span>
                {isSelected && <Check className="icon menu__check" aria-hidden />}
              </>
            )}
          </ListBoxItem>
        ))}
      </ListBox>
    </Popover>
  );
}
