import { useState } from "react";
import "./Avatar.css";

interface AvatarProps {
  url?: string | null;
  /** Whose picture it is; its first letter stands in for a missing one. */
  name: string;
  /** Empty where the name stands beside the picture. */
  alt?: string;
}

export function Avatar({ url, name, alt = name }: AvatarProps) {
  const [brokenUrl, setBrokenUrl] = useState("");
  if (url && url !== brokenUrl) {
    return <img className="avatar" src={url} alt={alt} onError={() => setBrokenUrl(url)} />;
  }
  return (
    <span className="avatar" aria-hidden="true">
      {[...name][0]?.toUpperCase()}
    </span>
  );
}
