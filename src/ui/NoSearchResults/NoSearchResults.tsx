/*
 * Shows a notice with a picture where a search found nothing; a given message, even an empty one,
 * replaces the translated default, because only null or undefined falls through.
 */
import { useTranslation } from "react-i18next";
import { NO_SEARCH_RESULTS_IMAGE } from "../../assets/battlePictures";

interface NoSearchResultsProps {
  message?: string;
  className?: string;
}

export function NoSearchResults({ message, className = "" }: NoSearchResultsProps) {
  const { t } = useTranslation();
  return (
    <div className={`notice ${className}`}>
      <p>{message ?? t("searchAndFilters.noSearchResults")}</p>
      <img src={NO_SEARCH_RESULTS_IMAGE} alt="No search results" width={160} height={96} />
    </div>
  );
}
