import { useState } from "react";

interface BattleCoverProps {
  src: string;
  /** Shown when the picture cannot be loaded. */
  fallback: string;
  alt: string;
}

export function BattleCover({ src, fallback, alt }: BattleCoverProps) {
  const [broken, setBroken] = useState<string>();
  const shown = src === broken ? fallback : src;
  return (
    <img
      src={shown}
      data-missing={shown === fallback || undefined}
      alt={alt}
      loading="lazy"
      decoding="async"
      onError={() => setBroken(src)}
    />
  );
}
