import { Button } from "../../ui/Button/Button";
import { Spinner } from "../../ui/Spinner/Spinner";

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
      <div className="notice notice--error">
        <p>Error loading battles</p>
        <Button variant="quiet" size="md">
          Try again
        </Button>
      </div>
    </>
  );
}
