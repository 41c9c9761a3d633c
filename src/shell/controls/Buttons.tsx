/*
 * Lays out the plain button as a grid, one row for each variant with its icon, pending and
 * disabled states, followed by a row of sizes and icon buttons. The samples carry no handlers.
 */
import { Bell, Plus } from "lucide-react";
import { Button, type ButtonSize, type ButtonVariant } from "../../ui/Button/Button";
import { IconButton } from "../../ui/IconButton/IconButton";
import "../../ui/IconButton/IconButton.css";
import "./ControlsPage.css";

/**
 * The type checks that these names exist, not that the list is complete: a new variant shows up
 * only once it is added here.
 */
const VARIANTS: ButtonVariant[] = ["primary", "secondary", "transparent", "tertiary", "quiet"];
/**
 * These samples pass no variant, so they appear in the button's default one.
 */
const SIZES: ButtonSize[] = ["sm", "md", "lg"];

export function Buttons() {
  return (
    <>
      {VARIANTS.map((variant) => (
        <div className="controls__row" key={variant}>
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
        </div>
      ))}
      <div className="controls__row">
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
      </div>
    </>
  );
}
