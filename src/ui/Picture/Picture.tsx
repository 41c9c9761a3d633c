import { type ComponentProps, type ReactNode, useState } from "react";

interface PictureProps extends Omit<ComponentProps<"img">, "src" | "onError"> {
  src?: string | null;
  alt: string;
  /** Stands in for a picture that is missing or cannot be loaded. */
  fallback?: ReactNode;
}

/** A picture from elsewhere, which may be gone: it leaves no empty frame. */
export function Picture({ src, alt, fallback = null, ...rest }: PictureProps) {
  const [brokenSrc, setBrokenSrc] = useState("");
  if (!src || src === brokenSrc) return fallback;
  return <img {...rest} src={src} alt={alt} onError={() => setBrokenSrc(src)} />;
}
