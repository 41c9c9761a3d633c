import { Info } from "lucide-react";
import { useState } from "react";
import { Button } from "react-aria-components/Button";
import { OverlayArrow, Tooltip, TooltipTrigger } from "react-aria-components/Tooltip";
import "./InfoTooltip.css";

/** An info icon that explains the figure beside it. */
export function InfoTooltip({ tooltipText }: { tooltipText: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <TooltipTrigger delay={0} closeDelay={0} isOpen={isOpen} onOpenChange={setOpen}>
      <Button
        className="info-tooltip"
        aria-label={tooltipText}
        // A finger cannot hover. The next tap elsewhere takes the focus, which closes the tooltip.
        onPress={({ pointerType }) => pointerType === "touch" && setOpen(true)}
      >
        <Info className="icon" />
      </Button>
      <Tooltip className="tooltip" offset={8}>
        <OverlayArrow className="info-tooltip__arrow" />
        {tooltipText}
      </Tooltip>
    </TooltipTrigger>
  );
}
