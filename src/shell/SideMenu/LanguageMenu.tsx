/*
 * Shows the current language on a button of the side menu and, while open, the list to choose
 * another from. The parent holds the open state; this component reports presses and closings to
 * it, and hands its button to the list as the place to stand at.
 */
import { ChevronDown, Globe } from "lucide-react";
import { Suspense, useRef } from "react";
import { Button } from "react-aria-components/Button";
import { useTranslation } from "react-i18next";
import { lazyPart } from "../../core/lazyPart";
import { useLanguage } from "../../i18n/language";
import { LANGUAGE_NAMES } from "../../i18n/languageNames";
import "./SideMenu.css";

/**
 * The same import serves hovering and rendering. Hovering starts the download, and the list then
 * uses that module; without a hover, as on touch, it loads on the press.
 */
const loadList = () => import("./LanguageList");
const LanguageList = lazyPart(loadList);

interface LanguageMenuProps {
  /**
   * Held by the side menu, which must stay expanded while the list is open.
   */
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
}

/** Shows the language of the client; the list to choose from loads when it is wanted. */
export function LanguageMenu({ isOpen, onOpenChange }: LanguageMenuProps) {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const button = useRef<HTMLButtonElement>(null);
  return (
    <>
      <Button
        ref={button}
        className="side-menu__item"
        aria-haspopup="listbox"
        aria-expanded={isOpen}
        aria-label={`${LANGUAGE_NAMES[language]}, ${t("accountSettings.language")}`}
        onHoverStart={() => void loadList().catch(() => {})}
        onPress={() => onOpenChange(true)}
      >
        <Globe className="icon" aria-hidden />
        <span className="side-menu__label">{LANGUAGE_NAMES[language]}</span>
        <ChevronDown className="icon side-menu__end side-menu__chevron" aria-hidden />
      </Button>
      <Suspense>{isOpen && <LanguageList button={button} onClose={() => onOpenChange(false)} />}</Suspense>
    </>
  );
}
