import { Check, ChevronDown, Globe } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { ListBox, ListBoxItem } from "react-aria-components/ListBox";
import { Popover } from "react-aria-components/Popover";
import { Select, SelectValue } from "react-aria-components/Select";
import { useTranslation } from "react-i18next";
import { useLanguage } from "../../i18n/language";
import { LANGUAGE_NAMES } from "../../i18n/languageNames";

interface LanguageMenuProps {
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
}

/** Switches the language of the client; every language stands under its own name. */
export function LanguageMenu({ isOpen, onOpenChange }: LanguageMenuProps) {
  const { t } = useTranslation();
  const { language, changeLanguage, availableLanguages } = useLanguage();
  return (
    <Select
      aria-label={t("accountSettings.language")}
      value={language}
      onChange={(code) => void changeLanguage(String(code))}
      isOpen={isOpen}
      onOpenChange={onOpenChange}
    >
      <Button className="side-menu__item">
        <Globe className="icon" aria-hidden />
        <SelectValue className="side-menu__label">{LANGUAGE_NAMES[language]}</SelectValue>
        <ChevronDown className="icon side-menu__end side-menu__chevron" aria-hidden />
      </Button>
      <Popover className="popover side-menu__languages" placement="top start">
        <ListBox className="side-menu__language-list">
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
    </Select>
  );
}
