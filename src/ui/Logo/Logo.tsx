/*
 * Shows the logo for the current theme and swaps it when the store's theme changes; the fixed size
 * reserves its space before loading.
 */
import logoForDark from "../../assets/logo-dark.svg";
import logoForLight from "../../assets/logo-light.svg";
import { useTheme } from "../../core/stores/themeStore";

export function Logo({ className }: { className?: string }) {
  const theme = useTheme((state) => state.theme);
  return (
    <img
      className={className}
      src={theme === "dark" ? logoForDark : logoForLight}
      alt="Quellors"
      width={148}
      height={32}
    />
  );
}
