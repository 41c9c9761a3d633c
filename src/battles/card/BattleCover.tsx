/*
 * Shows a picture, and a fallback in its place once it has failed to load.
 */
import { useState } from "react";

interface BattleCoverProps {
  src: string;
  /** Shown when the picture cannot be loaded. */
  fallback: string;
  alt: string;
}

export function BattleCover({ src, fallback, alt }: BattleCoverProps) {
  // Holds the address that failed rather than a flag, so a new `src` gets its own try. Should the
  // fallback fail too, the same value is set again and nothing loops.
  const [broken, setBroken] = useState<string>();
  return (
    <img
      src={src === broken ? fallback : src}
      alt={alt}
      loading="lazy"
      decoding="async"
      onError={() => setBroken(src)}
    />
  );
}
