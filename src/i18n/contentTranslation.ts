import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { battleService } from "../core/api/battles/battleService";
import type { Language } from "./languages";

/** Languages that the translation service calls differently. */
const TARGET_CODES: Partial<Record<Language, string>> = {
  en: "EN-US",
  "zh-hans": "ZH",
  pt: "PT-PT",
  no: "NB",
};

export function translationTargetCode(language: Language): string {
  return TARGET_CODES[language] ?? language.toUpperCase();
}

/**
 * Translates what a user wrote into the reader's language, on demand. Whoever shows the same
 * message, in the same scope if there is one, shares the translation.
 */
export function useTranslateMessage(messageId: string, text: string, language: Language, scope?: string) {
  const target = translationTargetCode(language);
  const {
    data: translation,
    isFetching: isTranslating,
    isError,
    refetch,
  } = useQuery({
    queryKey: ["translation", scope, messageId, target],
    queryFn: async () => {
      const { translatedText } = await battleService.translateMessage(text, target);
      return decodeHtmlEntities(translatedText);
    },
    enabled: false,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  });

  const [isWanted, setIsWanted] = useState(false);
  const [lastLanguage, setLastLanguage] = useState(language);
  if (language !== lastLanguage) {
    setLastLanguage(language);
    setIsWanted(false);
  }

  const canTranslate = text.trim() !== "";
  const toggleTranslation = () => setIsWanted(!isWanted);
  return {
    canTranslate,
    isTranslating,
    hasError: isWanted && isError && !isTranslating,
    showTranslation: isWanted && translation !== undefined,
    translatedText: isWanted ? translation : undefined,
    toggleTranslation,
    translate: () => {
      if (!canTranslate) return;
      if (translation !== undefined) {
        toggleTranslation();
      } else {
        setIsWanted(true);
        void refetch();
      }
    },
  };
}

/** "&amp;" becomes "&". The text is read as a text area's content, so markup in it stays text. */
function decodeHtmlEntities(text: string | null | undefined): string {
  const area = document.createElement("textarea");
  area.innerHTML = text ?? "";
  return area.value;
}
