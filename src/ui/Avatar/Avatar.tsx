import { Picture } from "../Picture/Picture";
import "./Avatar.css";

interface AvatarProps {
  url?: string | null;
  /** Whose picture it is; its first letter stands in for a missing one. */
  name: string;
  /** Empty where the name stands beside the picture. */
  alt?: string;
}

export function Avatar({ url, name, alt = name }: AvatarProps) {
  const letter = (
    <span className="avatar" aria-hidden="true">
      {[...name][0]?.toUpperCase()}
    </span>
  );
  return <Picture className="avatar" src={url} alt={alt} loading="lazy" fallback={letter} />;
}
