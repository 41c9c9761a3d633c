/*
 * Frames a part of the page with a heading and, when there is somewhere to go, an arrow button.
 */
import { ArrowRight } from "lucide-react";
import { type ReactNode, useId } from "react";
import { IconButton } from "../../ui/IconButton/IconButton";
import "./WelcomePage.css";

interface WelcomeSectionProps {
  title: string;
  /**
   * Without it the header has no button.
   */
  onViewAll?: () => void;
  /** Shows what is running now. */
  isActive?: boolean;
  children: ReactNode;
}

export function WelcomeSection({ title, onViewAll, isActive = false, children }: WelcomeSectionProps) {
  // Ties the section to its heading for screen readers. A generated id keeps several sections on
  // one page apart.
  const titleId = useId();
  return (
    <section className="welcome-section" aria-labelledby={titleId}>
      <header className="welcome-section__header">
        <h2 id={titleId} className={isActive ? "status status--live" : undefined}>
          {title}
        </h2>
        {onViewAll && (
          <IconButton label={title} onPress={onViewAll}>
            <ArrowRight className="icon icon--directional" />
          </IconButton>
        )}
      </header>
      {children}
    </section>
  );
}
