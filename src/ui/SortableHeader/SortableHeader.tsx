/*
 * Renders a column heading as a button that reports the next sort order. It keeps no state: a
 * click passes the result of `nextSort` to `onSort`, and the heading changes once the caller hands
 * back a new `sort`.
 */
import { ArrowDown } from "lucide-react";
import type { ReactNode } from "react";
import { TableHeading } from "../Table/Table";
import { nextSort, type Sort } from "./sort";
import "./SortableHeader.css";

interface SortableHeaderProps<Field extends string> {
  field: Field;
  sort: Sort<Field>;
  onSort: (sort: Sort<Field>) => void;
  className?: string;
  children: ReactNode;
}

/** The heading of a column by which its table can be sorted. */
export function SortableHeader<Field extends string>({
  field,
  sort,
  onSort,
  className,
  children,
}: SortableHeaderProps<Field>) {
  // Only the sorted column carries `aria-sort`; `undefined` drops the attribute from the others.
  const direction = sort.order === "asc" ? "ascending" : "descending";
  return (
    <TableHeading className={className} aria-sort={sort.field === field ? direction : undefined}>
      <button type="button" className="sortable-header" onClick={() => onSort(nextSort(sort, field))}>
        {children}
        <ArrowDown className="icon" />
      </button>
    </TableHeading>
  );
}
