import type { ReactNode } from "react";
import { Logo } from "../ui/Logo/Logo";
import "./signIn.css";

interface AuthContainerProps {
  title?: string;
  description?: string;
  /** Without the card around it: the login and sign-up screens. */
  plain?: boolean;
  children?: ReactNode;
}

/** The column in which every signed-out screen stands, inside the clock face. */
export function AuthContainer({ title, description, plain = false, children }: AuthContainerProps) {
  return (
    <main className="sign-in">
      <div className={plain ? "sign-in__column" : "sign-in__column sign-in__card"}>
        <Logo className="sign-in__logo" />
        {title && (
          <h1 id="sign-in-title" className="sign-in__title">
            <Lines text={title} />
          </h1>
        )}
        {description && (
          <div className="sign-in__description">
            <Lines text={description} />
          </div>
        )}
        {children}
      </div>
    </main>
  );
}

function Lines({ text }: { text: string }) {
  return text.split("\n").map((line) => (
    <span key={line} className="sign-in__line">
      {line}
    </span>
  ));
}
