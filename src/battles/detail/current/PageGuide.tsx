/*
 * Looks up a guide by the current path and, where one is found, shows a button that opens its
 * video in a modal.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useLocation } from "react-router";
import { Button } from "../../../ui/Button/Button";
import { PageGuideVideoModal } from "../../guide/PageGuideVideoModal";
import { findPageGuide } from "../../guide/pageGuides";

/** Offers the video that explains this page, where there is one. */
export function PageGuide() {
  const { t } = useTranslation();
  const { pathname } = useLocation();
  const [isOpen, setOpen] = useState(false);
  const guide = findPageGuide(pathname);
  // Has to stay below the hooks, so that the same ones run in every render, with or without a
  // guide.
  if (!guide) return null;
  return (
    <>
      <Button size="md" variant="tertiary" onPress={() => setOpen(true)}>
        {t("header.discoverPageGuide")}
      </Button>
      <PageGuideVideoModal
        isOpen={isOpen}
        onDismiss={() => setOpen(false)}
        title={t(guide.titleKey)}
        videoId={guide.videoId}
      />
    </>
  );
}
