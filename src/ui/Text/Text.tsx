/*
 * Renders a paragraph whose type is set by props as inline styles, with defaults for size, weight
 * and letter spacing.
 */
import type { CSSProperties, ReactNode } from "react";

interface TextProps {
  size?: CSSProperties["fontSize"];
  weight?: CSSProperties["fontWeight"];
  lineHeight?: CSSProperties["lineHeight"];
  letterSpacing?: CSSProperties["letterSpacing"];
  align?: CSSProperties["textAlign"];
  className?: string;
  style?: CSSProperties;
  children?: ReactNode;
}

/** A paragraph in the app's type, for texts whose size is not a style sheet's business. */
export function Text({
  size = "15px",
  weight = 400,
  lineHeight,
  letterSpacing = "0",
  align,
  className = "",
  style,
  children,
}: TextProps) {
  // `style` is spread last and so wins over the props and the zero margin and padding. An omitted
  // `lineHeight` or `align` sets nothing and leaves the inherited value.
  return (
    <p
      className={className}
      style={{
        fontFamily: "var(--font)",
        fontWeight: weight,
        fontSize: size,
        letterSpacing,
        lineHeight,
        textAlign: align,
        margin: 0,
        padding: 0,
        ...style,
      }}
    >
      {children}
    </p>
  );
}
