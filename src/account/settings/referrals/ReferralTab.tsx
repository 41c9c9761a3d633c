/*
 * Puts the referral link above a list of referrals that can be searched and filtered. The search
 * text and the filters live here and feed one query, whose whole result object goes down to
 * ReferralList, so that the list can tell waiting, failure and emptiness apart.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useFilteredReferrals } from "../../../core/api/account/accountQueries";
import type { ReferralFilters } from "../../../core/api/account/types";
import type { FilterValues } from "../../../ui/FilterSidebar/filterConfig";
import { ListFilters } from "../../../ui/FilterSidebar/ListFilters";
import { SearchInput } from "../../../ui/SearchInput/SearchInput";
import { ReferralLink } from "./ReferralLink";
import { ReferralList } from "./ReferralList";
import { referralFilterConfig } from "./referralFilterConfig";
import "./ReferralTab.css";

export default function ReferralTab() {
  const { t } = useTranslation();
  const [searchQuery, setSearchQuery] = useState("");
  // Starts without any filter; the default values of the filter config reach ListFilters but not
  // this state.
  const [filters, setFilters] = useState<FilterValues>({});
  // The cast isn't checked at run time: the keys that the filter sidebar writes have to be those
  // of ReferralFilters. Being spread last, a filter named searchQuery would replace the search
  // text.
  const referrals = useFilteredReferrals({
    searchQuery,
    ...(filters as ReferralFilters),
  });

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
        <ReferralList of={referrals} />
      </section>
    </div>
  );
}
