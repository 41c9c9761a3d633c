import "./Flag.css";

// Addresses only: each flag is a small file that the browser fetches when it comes into view.
const FLAG_URLS = import.meta.glob<string>("/node_modules/country-flag-icons/3x2/*.svg", {
  eager: true,
  query: "?no-inline",
  import: "default",
});

interface FlagProps {
  /** ISO code of the country. */
  code: string;
  alt?: string;
  className?: string;
}

/** A country's flag, or a grey box for a code without one. */
export function Flag({ code, alt = "", className = "" }: FlagProps) {
  const url = flagUrl(code);
  const classes = `flag ${className}`;
  return url ? <img className={classes} src={url} alt={alt} loading="lazy" /> : <span className={classes} />;
}

export function flagUrl(code: string): string | undefined {
  return FLAG_URLS[`/node_modules/country-flag-icons/3x2/${code}.svg`];
}
