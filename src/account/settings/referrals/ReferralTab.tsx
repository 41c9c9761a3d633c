import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useFilteredReferrals } from "../../../core/api/account/accountQueries";
import type { ReferralFilters } from "../../../core/api/account/types";
import type { FilterValues } from "../../../ui/FilterSidebar/filterConfig";
import { ListFilters } from "../../../ui/FilterSidebar/ListFilters";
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
          <ListFilters filters={filters} onFiltersChange={setFilters} config={referralFilterConfig(t)} />
        </div>
        {list()}
      </section>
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
