// biome-ignore-all lint/a11y/noRedundantRoles: laid out as a grid, it stays a table for every screen reader.
// biome-ignore-all lint/a11y/useSemanticElements: as above.
// biome-ignore-all lint/correctness/noRestrictedElements: all other tables are made of these.

import type { ComponentProps, CSSProperties, ReactNode, Ref } from "react";
import "./Table.css";

interface TableProps extends ComponentProps<"table"> {
  /** How many there are. */
  columns: number;
  headings: ReactNode;
  /** The element whose children are the rows. */
  rowsRef?: Ref<HTMLTableSectionElement>;
}

/** A table whose rows hold what is positioned: their links and the lines under them. */
export function Table({ columns, headings, rowsRef, className = "", children, ...props }: TableProps) {
  return (
    <table
      {...props}
      role="table"
      className={`table ${className}`}
      style={{ "--columns": columns } as CSSProperties}
    >
      <thead role="rowgroup">
        <TableRow>{headings}</TableRow>
      </thead>
      <tbody role="rowgroup" ref={rowsRef}>
        {children}
      </tbody>
    </table>
  );
}

export function TableRow(props: ComponentProps<"tr">) {
  return <tr role="row" {...props} />;
}

export function TableHeading(props: ComponentProps<"th">) {
  return <th role="columnheader" {...props} />;
}

export function TableCell(props: ComponentProps<"td">) {
  return <td role="cell" {...props} />;
}
