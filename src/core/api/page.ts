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
