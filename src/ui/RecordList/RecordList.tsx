import type { CSSProperties, ReactNode, Ref, RefObject } from "react";
import { useTranslation } from "react-i18next";
import { useIsMobile } from "../../core/useIsMobile";
import { Answer, type Question } from "../Answer/Answer";
import { SortableHeader } from "../SortableHeader/SortableHeader";
import type { Sort } from "../SortableHeader/sort";
import "./RecordList.css";

export interface Column<Item, Field extends string = never> {
  heading?: ReactNode;
  /** Where a card names it differently. */
  cardHeading?: ReactNode;
  cell: (item: Item) => ReactNode;
  /** Where a card words it differently. */
  cardCell?: (item: Item) => ReactNode;
  /** The server's name of the column, where it can be sorted by it. */
  sortField?: Field;
  /** Figures are compared at their ends. */
  isNumber?: boolean;
  className?: string;
  isHidden?: boolean;
}

/** Where the columns stand on a card, by their names. */
interface Card<Name> {
  /** What it is about, at the top. */
  lead: Name[];
  /** What it comes to, across from it. */
  end?: Name[];
  /** The rest, each under its heading. */
  facts: Name[];
}

interface RowProps {
  className?: string;
  style?: CSSProperties;
  "data-selected"?: boolean;
}

interface RecordListProps<Item, Name extends string, Field extends string> {
  of: Question<readonly Item[]>;
  label: string;
  /** In the table's order. */
  columns: Record<Name, Column<Item, NoInfer<Field>>>;
  card: Card<NoInfer<Name>>;
  /** Up to this width of the window there are cards. */
  cardsUpTo?: number;
  keyOf: (item: Item) => string | number;
  sort?: Sort<Field>;
  onSort?: (sort: Sort<Field>) => void;
  rowProps?: (item: Item) => RowProps;
  className?: string;
  /** The element whose children are the rows or cards. */
  listRef?: RefObject<HTMLElement | null>;
  failure?: string;
  empty?: ReactNode;
}

const WAITING = [1, 2, 3, 4, 5, 6];

/** Records that people compare: a table, and on a phone a card for each. */
export function RecordList<Item, Name extends string, Field extends string>(
  props: RecordListProps<Item, Name, Field>,
) {
  const isMobile = useIsMobile(props.cardsUpTo);
  return (
    <>
      {isMobile ? <Cards {...props} /> : <Table {...props} />}
      <Answer of={props.of} failure={props.failure} empty={props.empty}>
        {() => null}
      </Answer>
    </>
  );
}

function Table<Item, Name extends string, Field extends string>({
  of: { data, isError },
  label,
  columns,
  keyOf,
  sort,
  onSort,
  rowProps,
  listRef,
  className = "",
}: RecordListProps<Item, Name, Field>) {
  const { t } = useTranslation();
  const isWaiting = !data && !isError;
  const named = Object.entries<Column<Item, Field>>(columns).filter(([, { isHidden }]) => !isHidden);
  return (
    <div className="record-table">
      <table className={`table ${className}`} aria-label={label} aria-busy={isWaiting}>
        <thead>
          <tr>
            {named.map(([name, column]) => {
              const { heading, sortField } = column;
              if (!heading) return <td key={name} />;
              const className = cellClass(column);
              return sort && onSort && sortField ? (
                <SortableHeader
                  key={name}
                  className={className}
                  field={sortField}
                  sort={sort}
                  onSort={onSort}
                >
                  {heading}
                </SortableHeader>
              ) : (
                <th key={name} className={className}>
                  {heading}
                </th>
              );
            })}
          </tr>
        </thead>
        <tbody ref={listRef as Ref<HTMLTableSectionElement>}>
          {data?.map((item) => {
            const attributes = rowProps?.(item);
            return (
              <tr key={keyOf(item)} {...attributes} className={`record ${attributes?.className ?? ""}`}>
                {named.map(([name, column]) => (
                  <td key={name} className={cellClass(column)}>
                    {column.cell(item)}
                  </td>
                ))}
              </tr>
            );
          })}
          {isWaiting &&
            WAITING.map((row) => (
              <tr key={row}>
                <td colSpan={named.length}>
                  <div className="skeleton">{t("common.loading")}</div>
                </td>
              </tr>
            ))}
        </tbody>
      </table>
    </div>
  );
}

function cellClass({ isNumber, className = "" }: Pick<Column<never>, "isNumber" | "className">): string {
  return isNumber ? `table__number ${className}` : className;
}

function Cards<Item, Name extends string, Field extends string>({
  of: { data, isError },
  label,
  columns,
  card,
  keyOf,
  rowProps,
  listRef,
}: RecordListProps<Item, Name, Field>) {
  const { t } = useTranslation();
  const isWaiting = !data && !isError;
  const cellOf = (name: Name, item: Item) => (columns[name].cardCell ?? columns[name].cell)(item);
  return (
    <ul
      ref={listRef as Ref<HTMLUListElement>}
      className="record-cards"
      aria-label={label}
      aria-busy={isWaiting}
    >
      {data?.map((item) => {
        const attributes = rowProps?.(item);
        return (
          <li
            key={keyOf(item)}
            {...attributes}
            className={`record record-card ${attributes?.className ?? ""}`}
          >
            <div className="record-card__lead">
              {card.lead.map((name) => (
                <div key={name}>{cellOf(name, item)}</div>
              ))}
            </div>
            <div className="record-card__end">
              {card.end?.map((name) => (
                <div key={name}>{cellOf(name, item)}</div>
              ))}
            </div>
            <dl>
              {card.facts.map((name) => (
                <div key={name} className={columns[name].className}>
                  <dt>{columns[name].cardHeading ?? columns[name].heading}</dt>
                  <dd>{cellOf(name, item)}</dd>
                </div>
              ))}
            </dl>
          </li>
        );
      })}
      {isWaiting &&
        WAITING.map((row) => (
          <li key={row} className="record-card skeleton">
            {t("common.loading")}
          </li>
        ))}
    </ul>
  );
}
