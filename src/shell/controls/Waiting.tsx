/*
 * Shows the waiting, empty and failed states together with fixed texts. The retry does nothing,
 * since no request stands behind it.
 */
import { LoadFailure } from "../../ui/LoadFailure/LoadFailure";
import { Spinner } from "../../ui/Spinner/Spinner";
import "./ControlsPage.css";

export function Waiting() {
  return (
    <>
      <div className="controls__row">
        <Spinner label="Loading" />
      </div>
      <div className="skeleton">Loading battles</div>
      <div className="notice">
        <p>You have no upcoming battles.</p>
      </div>
      <LoadFailure message="Error loading battles" onRetry={() => {}} />
    </>
  );
}
