import { ArrowLeft } from "lucide-react";
import { type ReactNode, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "../../ui/Button/Button";
import "../../ui/actionBar.css";
import "./StepFrame.css";

interface StepFrameProps {
  title: string;
  /** None on the first step. */
  onPrevious?: () => void;
  /** What the button says that submits the form. */
  next: string;
  children: ReactNode;
}

/** A step that leads to another one. */
export function StepFrame({ title, onPrevious, next, children }: StepFrameProps) {
  const { t } = useTranslation();
  return (
    <section className="create-step">
      <StepTitle>{title}</StepTitle>
      {children}
      <footer className="create-step__actions action-bar">
        {onPrevious && (
          <Button
            variant="tertiary"
            size="lg"
            icon={<ArrowLeft className="icon icon--directional" />}
            onPress={onPrevious}
          >
            {t("common.previous")}
          </Button>
        )}
        <Button type="submit" size="lg" className="create-step__next">
          {next}
        </Button>
      </footer>
    </section>
  );
}

export function StepTitle({ children }: { children: ReactNode }) {
  const title = useRef<HTMLHeadingElement>(null);
  // The button that led here has gone, and the focus with it: the new step is read from its title on.
  useEffect(() => {
    if (document.activeElement === document.body) title.current?.focus();
  }, []);
  return (
    <h1 ref={title} tabIndex={-1} className="create-step__title">
      {children}
    </h1>
  );
}
