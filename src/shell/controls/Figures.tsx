/*
 * Shows amounts, statuses, medals, tags and time displays with fixed sample values. Only the
 * timers depend on the date, through two bounds worked out when the module loads.
 */
import { Avatar } from "../../ui/Avatar/Avatar";
import { CountdownTimer } from "../../ui/CountdownTimer/CountdownTimer";
import { TimeRail } from "../../ui/CountdownTimer/TimeRail";
import { CountryFlag } from "../../ui/CountryFlag/CountryFlag";
import { InfoTooltip } from "../../ui/InfoTooltip/InfoTooltip";
import { TierIcon } from "../../ui/TierIcon/TierIcon";
import "./ControlsPage.css";

/**
 * Midnight on 1 January of last year, local time; month 0 is January.
 */
const LAST_YEAR = new Date(new Date().getFullYear() - 1, 0, 1);
/**
 * Together the bounds always enclose the moment of loading. Loaded in July 2030 they are 1 January
 * 2029 and 1 January 2031, with about three quarters of the span gone.
 */
const NEXT_YEAR = new Date(new Date().getFullYear() + 1, 0, 1);

/**
 * The countdown therefore has time left and the first rail is under way. The second rail starts
 * and ends at the same future moment, which shows a span of no length that has not begun.
 */
export function Figures() {
  return (
    <>
      <div className="controls__row">
        <span className="figure figure--profit">+$1,234.50</span>
        <span className="figure figure--loss">-$86.20</span>
        <span className="figure">$0.00</span>
      </div>
      <div className="controls__row">
        <span className="status">Upcoming</span>
        <span className="status status--live">Live</span>
        <span className="status status--past">Ended</span>
      </div>
      <div className="controls__row">
        {[1, 2, 3, 4].map((place) => (
          <span key={place} className={`medal medal--${place}`}>
            {place}
          </span>
        ))}
        <span className="count">99+</span>
        <span className="tag">Public</span>
        <span className="tag tag--free">FREE</span>
      </div>
      <div className="controls__row">
        <Avatar name="Marlow" />
        <CountryFlag countryName="Netherlands" />
        <TierIcon tier={3} />
        Prize pool <InfoTooltip tooltipText="The final prize pool depends on the number of participants." />
      </div>
      <CountdownTimer until={NEXT_YEAR} />
      <TimeRail start={LAST_YEAR} end={NEXT_YEAR} />
      <TimeRail start={NEXT_YEAR} end={NEXT_YEAR} />
    </>
  );
}
