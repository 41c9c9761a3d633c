/** Whether the user has asked the system for less movement. Style sheets ask by themselves. */
export function wantsLessMotion(): boolean {
  return matchMedia("(prefers-reduced-motion: reduce)").matches;
}
