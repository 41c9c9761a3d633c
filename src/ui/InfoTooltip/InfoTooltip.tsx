import { Info } from "lucide-react";
import { Button } from "react-aria-components/Button";
import { OverlayArrow, Tooltip, TooltipTrigger } from "react-aria-components/Tooltip";
import "./InfoTooltip.css";

/** An info icon that explains the figure beside it. */
export function InfoTooltip({ tooltipText }: { tooltipText: string }) {
  return (
    <TooltipTrigger delay={0} closeDelay={0}>
      <Button className="info-tooltip" aria-label={tooltipText}>
        <Info className="icon" />
      </Button>
      <Tooltip className="tooltip" offset={8}>
        <OverlayArrow className="info-tooltip__arrow" />
        {tooltipText}
      </Tooltip>
    </TooltipTrigger>
  );
}
