/*
 * Shows the search, phone, date and range inputs, and keeps the value of each in state that its
 * change handler updates. The second phone input is the exception: its value is fixed and its
 * handler does nothing, so its error stays.
 */
import { useState } from "react";
import { DateRangePicker } from "../../ui/DateRangePicker/DateRangePicker";
import { PhoneInput } from "../../ui/PhoneInput/PhoneInput";
import { RangeField } from "../../ui/RangeField/RangeField";
import { SearchInput } from "../../ui/SearchInput/SearchInput";

export function Pickers() {
  const [search, setSearch] = useState("");
  const [phone, setPhone] = useState("");
  // Start and end by position; the empty array leaves both undefined at first.
  const [days, setDays] = useState<(string | undefined)[]>([]);
  const [fee, setFee] = useState<(number | undefined)[]>([10, 10000]);
  return (
    <>
      <SearchInput value={search} onChange={setSearch} placeholder="Search" />
      <PhoneInput value={phone} onChange={setPhone} defaultCountryCode="NL" />
      <PhoneInput value="+1415" onChange={() => {}} error="Not a phone number" />
      <DateRangePicker
        startDate={days[0]}
        endDate={days[1]}
        onDateRangeChange={(start, end) => setDays([start, end])}
      />
      <RangeField
        label="Entry fee"
        range={{ min: 10, max: 10000, step: 50, unit: "$" }}
        from={fee[0]}
        to={fee[1]}
        onChange={(from, to) => setFee([from, to])}
      />
    </>
  );
}
