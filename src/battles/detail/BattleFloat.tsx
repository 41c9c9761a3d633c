import type { ReactNode } from "react";
import { createPortal } from "react-dom";
import "../../ui/actionBar.css";
import "./BattleDetailPage.css";

/** What stays in reach while the page scrolls. It stands outside the page, which would hold it. */
export function BattleFloat({ children }: { children: ReactNode }) {
  return createPortal(<div className="battle-float action-bar">{children}</div>, document.body);
}
