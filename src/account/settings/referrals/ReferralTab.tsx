import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useFilteredReferrals } from "../../../core/api/account/accountQueries";
import type { ReferralFilters } from "../../../core/api/account/types";
import { FilterButton } from "../../../ui/FilterSidebar/FilterButton";
import { FilterSidebar } from "../../../ui/FilterSidebar/FilterSidebar";
import type { FilterValues } from "../../../ui/FilterSidebar/filterConfig";
import { LoadFailure } from "../../../ui/LoadFailure/LoadFailure";
import { SearchInput } from "../../../ui/SearchInput/SearchInput";
import { ReferralLink } from "./ReferralLink";
import { ReferralTable } from "./ReferralTable";
import { referralFilterConfig } from "./referralFilterConfig";
import "./ReferralTab.css";

export default function ReferralTab() {
  const { t } = useTranslation();
  const [searchQuery, setSearchQuery] = useState("");
  const [filters, setFilters] = useState<FilterValues>({});
  const [isFilterOpen, setFilterOpen] = useState(false);
  const { data, isError, isFetching, refetch } = useFilteredReferrals({
    searchQuery,
    ...(filters as ReferralFilters),
  });

  function list() {
    if (data) return <ReferralTable referrals={data} />;
    if (isError)
      return <LoadFailure message={t("common.unknownError")} onRetry={refetch} isRetrying={isFetching} />;
    return <Loading />;
  }

  return (
    <div className="referral">
      <ReferralLink />
      <section className="referral__list">
        <h2>{t("accountSettings.referral.yourReferrals")}</h2>
        <div className="referral__search">
          <SearchInput
            value={searchQuery}
            onChange={setSearchQuery}
            placeholder={t("accountSettings.referral.search")}
          />
          <FilterButton onPress={() => setFilterOpen(true)} />
        </div>
        {list()}
      </section>
      <FilterSidebar
        isOpen={isFilterOpen}
        onClose={() => setFilterOpen(false)}
        filters={filters}
        onFiltersChange={setFilters}
        onApplyFilters={() => setFilterOpen(false)}
        onClearFilters={() => {
          setFilters({});
          setFilterOpen(false);
        }}
        config={referralFilterConfig(t)}
      />
    </div>
  );
}

/** Rows to come. */
function Loading() {
  const { t } = useTranslation();
  return (
    <div role="status" className="referral__loading">
      <span className="visually-hidden">{t("common.loading")}</span>
      {[1, 2, 3, 4].map((row) => (
        <div key={row} className="skeleton" />
      ))}
    </div>
  );
}
