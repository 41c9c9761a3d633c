/** The badge of a reward tier, 1 to 5: as many chevrons. Any other number shows the first. */
export function TierIcon({ tier, className = "" }: { tier: number; className?: string }) {
  const count = TIERS.includes(tier) ? tier : 1;
  const gap = count > 3 ? 3.75 : 5.5;
  const rise = count > 3 ? 3.5 : 5;
  const lowest = 12 + ((count - 1) * gap + rise) / 2;
  return (
    <svg className={`icon ${className}`} viewBox="0 0 24 24" aria-hidden="true">
      {TIERS.slice(0, count).map((step) => (
        <path key={step} d={`M5 ${lowest - (step - 1) * gap}l7-${rise} 7 ${rise}`} />
      ))}
    </svg>
  );
}

const TIERS = [1, 2, 3, 4, 5];
