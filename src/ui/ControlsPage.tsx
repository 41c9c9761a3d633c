/*
 * Renders one long page of sections, each filled by a function without props. State stays inside
 * the function that uses it, in `useState` or in a form whose `control` is handed to the fields,
 * so trying a control in one section does not change the values in another. The theme switch is
 * different: it acts on the root element of the document and so on the whole page. Option lists
 * and the filter configuration are built once, when the module loads, and shared from there.
 */
import { Bell, Clock, Plus } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useForm } from "react-hook-form";
import { ActionButton } from "./ActionButton/ActionButton";
import { Avatar } from "./Avatar/Avatar";
import { Button, type ButtonSize, type ButtonVariant } from "./Button/Button";
import { Checkbox } from "./Checkbox/Checkbox";
import "./ControlsPage.css";
import { CountdownTimer } from "./CountdownTimer/CountdownTimer";
import { CountryFlag } from "./CountryFlag/CountryFlag";
import { DateRangePicker } from "./DateRangePicker/DateRangePicker";
import { DateTimeField } from "./DateTimeField/DateTimeField";
import { FilterSidebar } from "./FilterSidebar/FilterSidebar";
import type { FilterConfig, FilterValues } from "./FilterSidebar/filterConfig";
import { FormCheckbox } from "./FormCheckbox/FormCheckbox";
import { FormInput } from "./FormInput/FormInput";
import { FormSelect } from "./FormSelect/FormSelect";
import { IconButton } from "./IconButton/IconButton";
import { InfoTooltip } from "./InfoTooltip/InfoTooltip";
import { ModalWrapper } from "./ModalWrapper/ModalWrapper";
import { Pager } from "./Pager/Pager";
import { PhoneInput } from "./PhoneInput/PhoneInput";
import { Pill } from "./Pill/Pill";
import { RangeField } from "./RangeField/RangeField";
import { SearchInput } from "./SearchInput/SearchInput";
import { Spinner } from "./Spinner/Spinner";
import { StackCarousel } from "./StackCarousel/StackCarousel";
import { Switch } from "./Switch/Switch";
import { TierIcon } from "./TierIcon/TierIcon";

/** Every shared control in its states, for those who build with them. */
export function ControlsPage() {
  return (
    <main className="controls">
      <header>
        <h1>Controls</h1>
        <Button variant="quiet" size="md" onPress={switchTheme}>
          Switch theme
        </Button>
      </header>
      <Section title="Buttons">
        <Buttons />
      </Section>
      <Section title="Action buttons">
        <ActionButtons />
      </Section>
      <Section title="Fields">
        <Fields />
      </Section>
      <Section title="Dates, search and ranges">
        <Pickers />
      </Section>
      <Section title="Choices">
        <Choices />
      </Section>
      <Section title="Modals and panels">
        <Overlays />
      </Section>
      <Section title="Figures and status">
        <Figures />
      </Section>
      <Section title="Lists">
        <Lists />
      </Section>
      <Section title="Waiting, empty, failed">
        <Waiting />
      </Section>
    </main>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="controls__section">
      <h2>{title}</h2>
      {children}
    </section>
  );
}

function Row({ children }: { children: ReactNode }) {
  return <div className="controls__row">{children}</div>;
}

/**
 * Swaps the theme class on the root element. The root must already carry `dark` or `light`:
 * `classList.replace` adds nothing when the class to be replaced is absent. The choice is not
 * stored here.
 */
function switchTheme() {
  const { classList } = document.documentElement;
  const isDark = classList.contains("dark");
  classList.replace(isDark ? "dark" : "light", isDark ? "light" : "dark");
}

/**
 * The type makes a misspelled variant a compile error, but a variant newly added to
 * `ButtonVariant` appears on the page only once it is listed here too.
 */
const VARIANTS: ButtonVariant[] = ["primary", "secondary", "transparent", "tertiary", "quiet"];
/**
 * Shown without a `variant`, so the sizes appear in the button's default look.
 */
const SIZES: ButtonSize[] = ["sm", "md", "lg"];

/**
 * Draws a row per variant with the same four states: plain, with icon, pending and disabled. Five
 * variants make 20 buttons, and the last row adds the three sizes and the icon buttons.
 * `aria-expanded` is a fixed prop on the icon button labelled "Open", so it shows that state
 * without anything being opened.
 */
function Buttons() {
  return (
    <>
      {VARIANTS.map((variant) => (
        <Row key={variant}>
          <Button variant={variant} size="md">
            {variant}
          </Button>
          <Button variant={variant} size="md" icon={<Plus className="icon" />}>
            with icon
          </Button>
          <Button variant={variant} size="md" pending>
            pending
          </Button>
          <Button variant={variant} size="md" disabled>
            disabled
          </Button>
        </Row>
      ))}
      <Row>
        {SIZES.map((size) => (
          <Button key={size} size={size}>
            {size}
          </Button>
        ))}
        <IconButton label="Notifications">
          <Bell className="icon" />
          <span className="icon-button__count count">3</span>
        </IconButton>
        <IconButton label="Open" aria-expanded>
          <Bell className="icon" />
        </IconButton>
        <IconButton label="Disabled" disabled>
          <Bell className="icon" />
        </IconButton>
      </Row>
    </>
  );
}

/**
 * The first button passes no `variant`, so its text "primary" holds only as long as that is the
 * default of `ActionButton`. None of them has a press handler.
 */
function ActionButtons() {
  return (
    <>
      <ActionButton>primary</ActionButton>
      <ActionButton variant="secondary">secondary</ActionButton>
      <ActionButton variant="transparent">transparent</ActionButton>
      <ActionButton variant="social" icon={<Plus className="icon" />}>
        social
      </ActionButton>
      <ActionButton pending>pending</ActionButton>
      <ActionButton disabled>disabled</ActionButton>
    </>
  );
}

/**
 * The label doubles as the value, so a preset such as "Crypto" in a field must be spelled exactly
 * as here. Labels must also stay distinct, because the carousel in `Lists` uses the value as its
 * key. `FILTERS` spreads this list while the module loads, so the list has to be declared above
 * it.
 */
const MARKETS = ["Currencies", "Commodities", "Indices", "Crypto", "Shares"].map((label) => ({
  value: label,
  label,
}));

/**
 * Shows the form controls in one form that is never submitted. The select labelled "Type" stands
 * outside the form: it gets a fixed `value` and no `control`.
 */
function Fields() {
  // The field names used below are keys of these defaults, and the shape of a default must suit
  // its control: an array for the select with `multiple`, a boolean for the checkbox, strings for
  // the others.
  const { control } = useForm({
    defaultValues: {
      name: "",
      fee: "5",
      about: "",
      time: "",
      market: "",
      markets: ["Crypto", "Shares"],
      start: "",
      rules: false,
    },
  });
  // The errors are fixed props and not the outcome of validation, so they stay whatever is
  // entered. The fee starts at "5" to agree with its message, since 5 lies below 10.
  return (
    <>
      <FormInput
        control={control}
        name="name"
        label="Battle name"
        placeholder="At least 3 characters"
        required
      />
      <FormInput
        control={control}
        name="fee"
        label="Entry fee"
        type="decimal"
        error={{ message: "Must be between 10 and 10000" }}
      />
      <FormInput control={control} name="about" label="Description" type="textarea" rows={2} autoGrow />
      <FormInput
        control={control}
        name="time"
        label="Time"
        type="time"
        use24HourFormat
        showTimePicker
        iconEnd={<Clock className="icon" />}
      />
      <FormSelect control={control} name="market" label="Market" placeholder="Select" options={MARKETS} />
      <FormSelect control={control} name="markets" label="Markets" options={MARKETS} multiple />
      <FormSelect label="Type" value="Public" options={[{ value: "Public", label: "Public" }]} disabled />
      <DateTimeField control={control} name="start" label="Starts" required timeLimit />
      <FormCheckbox
        control={control}
        name="rules"
        text="I accept the"
        linkText="rules"
        link="/"
        error={{ message: "Accept the rules first" }}
      />
    </>
  );
}

/**
 * Shows controls that work without a form: the value comes from state here and goes back through
 * the change handler. The second phone input has a fixed value and an empty handler, so its error
 * state stays in view.
 */
function Pickers() {
  const [search, setSearch] = useState("");
  const [phone, setPhone] = useState("");
  // First day at index 0, last day at index 1. The picker may report a first day alone, which
  // gives ["2024-01-05", undefined]; when it reports no days, both places become undefined.
  const [days, setDays] = useState<(string | undefined)[]>([]);
  // Lower end first, then upper end, starting at the `min` and `max` given to the field below. The
  // handler receives both ends and replaces the pair as a whole.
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

/**
 * One boolean drives the checkbox, the switch and both pills, so a change in one shows in all of
 * them. The disabled examples are not tied to it.
 */
function Choices() {
  // The second pill reads and writes the opposite value. Turning "Crypto" on calls `setOn(false)`,
  // which turns off "Currencies", the checkbox and the switch; turning it off turns them on again.
  const [isOn, setOn] = useState(true);
  return (
    <>
      <Checkbox isSelected={isOn} onChange={setOn}>
        Late join
      </Checkbox>
      <Checkbox isSelected disabled>
        Disabled
      </Checkbox>
      <Switch isSelected={isOn} onChange={setOn}>
        Push notification
      </Switch>
      <Switch disabled>Disabled</Switch>
      <Row>
        <Pill isSelected={isOn} onChange={setOn}>
          Currencies
        </Pill>
        <Pill isSelected={!isOn} onChange={(isSelected) => setOn(!isSelected)}>
          Crypto
        </Pill>
      </Row>
    </>
  );
}

/**
 * Holds one section of each kind used here: checkbox grid, date range, number range and single
 * checkbox. "all" is put before the shared markets, which makes six options. `feeFrom` and `feeTo`
 * repeat the `min` and `max` of the fee range, so a change to the range has to be made in both
 * places.
 */
const FILTERS: FilterConfig = {
  sections: [
    {
      id: "markets",
      title: "marketType",
      type: "checkbox-grid",
      options: [{ value: "all", label: "All" }, ...MARKETS],
    },
    { id: "start", title: "startingDate", type: "date-range" },
    { id: "fee", title: "entryFee", type: "range", range: { min: 10, max: 10000, step: 50, unit: "$" } },
    {
      id: "other",
      title: "other",
      type: "single-checkbox",
      singleCheckbox: { key: "late", label: "Late join" },
    },
  ],
  defaultValues: { feeFrom: 10, feeTo: 10000 },
};

/**
 * Names the overlay that is open. A single name is held at a time, so opening one overlay closes
 * any other.
 */
type OverlayName = "modal" | "compact" | "dark" | "filters";

/**
 * The row of buttons sets the name, and each overlay compares it with its own to decide whether it
 * is open.
 */
function Overlays() {
  // Undefined means that no overlay is open, which is also how the page starts.
  const [open, setOpen] = useState<OverlayName>();
  // Kept here and not in the sidebar, so the values outlast its closing. `onFiltersChange` is what
  // stores them and updates the printed JSON; `onApplyFilters` merely closes, and `onClearFilters`
  // goes back to an empty object.
  const [filters, setFilters] = useState<FilterValues>({});
  // Shared by all the overlays. In the compact modal, which has `canDismiss` set to false, both
  // "No" and "Yes" call it, and neither saves anything.
  const close = () => setOpen(undefined);
  // `as const` keeps the names in the list as literal types. Without it they would widen to
  // `string`, which `setOpen` does not accept.
  return (
    <>
      <Row>
        {(["modal", "compact", "dark", "filters"] as const).map((name) => (
          <Button key={name} variant="quiet" size="md" onPress={() => setOpen(name)}>
            Open {name}
          </Button>
        ))}
      </Row>
      <p>Applied filters: {JSON.stringify(filters)}</p>
      <ModalWrapper isOpen={open === "modal"} onDismiss={close} title="Battle rules">
        <p>Fills the screen on a phone.</p>
        <FormSelect label="Market" value="Crypto" options={MARKETS} />
      </ModalWrapper>
      <ModalWrapper
        isOpen={open === "compact"}
        onDismiss={close}
        title="Unsaved changes"
        modalName="compact"
        canDismiss={false}
      >
        <p>You have unsaved changes on this page. Do you want to save them before leaving?</p>
        <div className="modal__actions">
          <Button variant="quiet" size="md" onPress={close}>
            No
          </Button>
          <Button size="md" onPress={close}>
            Yes
          </Button>
        </div>
      </ModalWrapper>
      <ModalWrapper isOpen={open === "dark"} onDismiss={close} title="Always dark" forceTheme="dark">
        <FormSelect label="Market" value="Crypto" options={MARKETS} forceTheme="dark" />
      </ModalWrapper>
      <FilterSidebar
        isOpen={open === "filters"}
        onClose={close}
        filters={filters}
        onFiltersChange={setFilters}
        onApplyFilters={close}
        onClearFilters={() => setFilters({})}
        config={FILTERS}
      />
    </>
  );
}

/**
 * Midnight local time on 1 January of the coming year, as month 0 is January: loaded in 2024, it
 * gives 1 January 2025. It is worked out once, so renders hand the countdown the same moment.
 */
const NEXT_YEAR = new Date(new Date().getFullYear() + 1, 0, 1);

/**
 * Much of this is plain markup whose look comes from class names alone, such as the figures,
 * statuses, medals and tags. The time rails are drawn by hand too: `--left` is the share of time
 * left, fixed at 0.4 so that the rail stands still at 40 percent. The cast is needed because
 * `CSSProperties` has no custom properties.
 */
function Figures() {
  return (
    <>
      <Row>
        <span className="figure figure--profit">+$1,234.50</span>
        <span className="figure figure--loss">-$86.20</span>
        <span className="figure">$0.00</span>
      </Row>
      <Row>
        <span className="status">Upcoming</span>
        <span className="status status--live">Live</span>
        <span className="status status--past">Ended</span>
      </Row>
      <Row>
        {[1, 2, 3, 4].map((place) => (
          <span key={place} className={`medal medal--${place}`}>
            {place}
          </span>
        ))}
        <span className="count">99+</span>
        <span className="tag">Public</span>
        <span className="tag tag--free">FREE</span>
      </Row>
      <Row>
        <Avatar name="Marlow" />
        <CountryFlag countryName="Netherlands" />
        <TierIcon tier={3} />
        Prize pool <InfoTooltip tooltipText="The final prize pool depends on the number of participants." />
      </Row>
      <CountdownTimer until={NEXT_YEAR} />
      <div className="time-rail" style={{ "--left": 0.4 } as React.CSSProperties} />
      <div className="time-rail time-rail--upcoming" />
    </>
  );
}

/**
 * The carousel finds its keys through `keyExtractor`, here the market's value.
 */
function Lists() {
  // Page 4 of 10 leaves pages on both sides, so the pager can be tried in either direction from
  // the start.
  const [page, setPage] = useState(4);
  return (
    <>
      <StackCarousel
        title="Markets"
        items={MARKETS}
        keyExtractor={({ value }) => value}
        renderItem={({ label }) => (
          <div className="notice">
            <Button size="md">{label}</Button>
          </div>
        )}
      />
      <Pager page={page} totalPages={10} onChange={setPage} />
    </>
  );
}

/**
 * Fixed samples of the waiting, empty and failed states. Nothing is loaded, and "Try again" has no
 * handler.
 */
function Waiting() {
  return (
    <>
      <Row>
        <Spinner label="Loading" />
      </Row>
      <div className="skeleton">Loading battles</div>
      <div className="notice">
        <p>You have no upcoming battles.</p>
      </div>
      <div className="notice notice--error">
        <p>Error loading battles</p>
        <Button variant="quiet" size="md">
          Try again
        </Button>
      </div>
    </>
  );
}
