import { type Check, listOf, recordOf } from "./answer";

/** One page of a list. Pages count from 0. */
export interface PageResponse<Item> {
  content: Item[];
  totalPages: number;
  totalElements: number;
}

export interface PageQuery {
  page?: number;
  size?: number;
  /** Each a field and a direction, such as "startDate,asc". */
  sort?: string[];
}

export function pageOf<Item>(item: Check<Item>): Check<PageResponse<Item>> {
  const page = recordOf<PageResponse<unknown>>({ content: listOf(item), totalPages: 0, totalElements: 0 });
  return page as Check<PageResponse<Item>>;
}
