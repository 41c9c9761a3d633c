export interface Sort<Field extends string> {
  field: Field;
  order: "asc" | "desc";
}

/** A new column starts with its highest values; the same one turns round. */
export function nextSort<Field extends string>(sort: Sort<Field>, field: Field): Sort<Field> {
  return { field, order: field === sort.field && sort.order === "desc" ? "asc" : "desc" };
}
