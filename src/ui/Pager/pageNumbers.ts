const NEIGHBOURS = 2;

/** The pages a pager offers: both ends and those around the current one, "..." where some are left out. */
export function pageNumbers(current: number, total: number): (number | "...")[] {
  const from = Math.max(2, current - NEIGHBOURS);
  const to = Math.min(total - 1, current + NEIGHBOURS);
  const pages: (number | "...")[] = [1];
  if (from > 2) pages.push("...");
  for (let page = from; page <= to; page++) pages.push(page);
  if (to < total - 1) pages.push("...");
  if (total > 1) pages.push(total);
  return pages;
}
