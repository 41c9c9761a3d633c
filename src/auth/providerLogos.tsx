/*
 * Draws the three providers' logos as inline SVG on the same 24-unit grid, with the shared class
 * left to style them. They are hidden from screen readers, as the buttons that use them carry
 * their own text.
 */
import "./signIn.css";
/**
 * `currentColor` makes this logo follow the colour of the surrounding text; the other two have
 * fixed colours.
 */
export function AppleLogo() {
  return (
    <svg className="provider-logo" viewBox="0 0 24 24" aria-hidden="true">
      <path
        fill="currentColor"
        d="M16.6 12.6c0-2.3 1.9-3.4 2-3.5-1.1-1.6-2.8-1.8-3.4-1.8-1.4-.2-2.8.8-3.5.8s-1.8-.8-3-.8c-1.5 0-3 .9-3.8 2.3-1.6 2.8-.4 7 1.2 9.3.8 1.1 1.7 2.4 2.9 2.3 1.2 0 1.6-.7 3-.7s1.8.7 3 .7 2-1.1 2.8-2.200c.9-1.3 1.2-2.5 1.3-2.6-.1 0-2.5-1-2.5-3.800zM14.3 5.800c.6-.8 1.1-1.9 1-3-.9 0-2.1.6-2.7 1.4-.6.7-1.1 1.8-1 2.9 1.1.1 2.1-.5 2.7-1.300z"
      />
    </svg>
  );
}

/**
 * One path for each colour. Neighbouring pieces meet at shared points, such as 6.4 13.9 for green
 * and yellow, so moving one alone opens a gap.
 */
export function GoogleLogo() {
  return (
    <svg className="provider-logo" viewBox="0 0 24 24" aria-hidden="true">
      <path
        fill="#4285f4"
        d="M21.6 12.200c0-.7-.1-1.4-.2-2H12v3.900h5.400a4.6 4.6 0 0 1-2 3v2.500h3.200c1.9-1.7 3-4.3 3-7.400z"
      />
      <path
        fill="#34a853"
        d="M12 22c2.7 0 5-.9 6.6-2.400l-3.2-2.500a6 6 0 0 1-9-3.200H3.100v2.600A10 10 0 0 0 12 22z"
      />
      <path fill="#fbbc05" d="M6.4 13.900a6 6 0 0 1 0-3.800V7.500H3.100a10 10 0 0 0 0 9z" />
      <path
        fill="#ea4335"
        d="M12 6c1.5 0 2.8.5 3.8 1.500l2.9-2.900A10 10 0 0 0 3.1 7.500l3.3 2.600A6 6 0 0 1 12 6z"
      />
    </svg>
  );
}

/**
 * The path runs around the letter, which stays unfilled and shows the background.
 */
export function FacebookLogo() {
  return (
    <svg className="provider-logo" viewBox="0 0 24 24" aria-hidden="true">
      <path
        fill="#1877f2"
        d="M22 12a10 10 0 1 0-11.6 9.900v-7H7.900V12h2.500V9.800c0-2.5 1.5-3.9 3.8-3.9 1.1 0 2.2.2 2.2.2v2.500h-1.200c-1.3 0-1.7.8-1.7 1.600V12h2.800l-.5 2.900h-2.300v7A10 10 0 0 0 22 12z"
      />
    </svg>
  );
}
