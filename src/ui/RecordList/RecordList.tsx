/*
 * Draws records as a table or as cards from one set of column definitions. `RecordList` picks the
 * layout from the window's width and from a measurement of the table's frame, and passes the
 * rendered records as children to `RecordTable` or `Cards`. `Row` goes through the columns in
 * their order, while `RecordCard` looks them up by the names in `card`. A table that turns out too
 * wide stays mounted along with the cards, since its frame is what gets measured.
 */
import { type CSSProperties, memo, type ReactNode, type Ref, type RefObject, useRef } from "react";
import { useTranslation } from "react-i18next";
import { useIsMobile } from "../../core/useIsMobile";
import { Answer, type Question } from "../Answer/Answer";
import { SortableHeader } from "../SortableHeader/SortableHeader";
import type { Sort } from "../SortableHeader/sort";
import { Table, TableCell, TableHeading, TableRow } from "../Table/Table";
import { useSteps } from "../useSteps";
import { useTooWide } from "./useTooWide";
import "./RecordList.css";

export interface Column<Item, Field extends string = never> {
  heading?: ReactNode;
  /** Where a card names it differently, or not at all. */
  cardHeading?: ReactNode;
  cell: (item: Item, isSelected: boolean) => ReactNode;
  /** Where a card words it differently. */
  cardCell?: (item: Item, isSelected: boolean) => ReactNode;
  /** The server's name of the column, where it can be sorted by it. */
  sortField?: Field;
  /** Figures are compared at their ends. */
  isNumber?: boolean;
  /**
   * Goes on the table's heading and cells, and on the column's wrapper in a card.
   */
  className?: string;
  /**
   * Takes the column out of the table, heading and cells alike. A card goes by the names in `card`
   * and doesn't look at this.
   */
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
  "data-loss"?: boolean;
}

interface Records<Item, Name extends string, Field extends string> {
  /** In the table's order. */
  columns: Record<Name, Column<Item, NoInfer<Field>>>;
  /**
   * `NoInfer` leaves `columns` as the only source of the names, so a name here that no column has
   * is a type error.
   */
  card: Card<NoInfer<Name>>;
  /**
   * The class is added to the row's own, the other attributes are passed on as they are. Called
   * for rows and cards alike, with the index in the whole list.
   */
  rowProps?: (item: Item, index: number) => RowProps;
}

interface RecordListProps<Item, Name extends string, Field extends string>
  extends Records<Item, Name, Field> {
  of: Question<readonly Item[]>;
  label: string;
  keyOf: (item: Item) => string | number;
  /**
   * Compared with `===` to what `keyOf` returns, so 1 doesn't select a record whose key is "1".
   */
  selectedKey?: string | number;
  /**
   * A heading becomes a sort button only if `sort`, `onSort` and the column's `sortField` are all
   * given.
   */
  sort?: Sort<Field>;
  onSort?: (sort: Sort<Field>) => void;
  className?: string;
  /** Up to this width of the window there are cards, above it where the table doesn't fit. */
  cardsUpTo?: number;
  aboveCards?: ReactNode;
  /** The element whose children are the rows or cards. */
  listRef?: RefObject<HTMLElement | null>;
  failure?: string;
  empty?: ReactNode;
}

/**
 * One placeholder for each entry; the numbers serve only as keys.
 */
const WAITING = [1, 2, 3, 4, 5, 6];

/** Records that people compare: a table, and a card for each where that has too little room. */
export function RecordList<Item, Name extends string, Field extends string>(
  props: RecordListProps<Item, Name, Field>,
) {
  const {
    of: question,
    keyOf,
    selectedKey,
    columns,
    card,
    rowProps,
    cardsUpTo,
    aboveCards,
    listRef,
    failure,
    empty,
  } = props;
  const isMobile = useIsMobile(cardsUpTo);
  const { data, isError } = question;
  // Only the first `drawn` records are rendered, so the list may be shorter than `data` for a
  // while.
  const drawn = useSteps(data?.length ?? 0);
  const frame = useRef<HTMLDivElement>(null);
  const isTooWide = useTooWide(frame, !isMobile);
  // On a mobile width there are only cards, and no frame to measure. Above it the table is always
  // there, and cards join it when it is too wide. Without the mounted table nothing could tell
  // that it fits again.
  const hasCards = isMobile || isTooWide;
  // Data that is already there keeps the placeholders away, whatever the question does next.
  const isWaiting = !data && !isError;
  // Takes the component to draw with, so that rows and cards get the same keys and props.
  const records = (Record: typeof Row) =>
    data
      ?.slice(0, drawn)
      .map((item, index) => (
        <Record
          key={keyOf(item)}
          item={item}
          index={index}
          isSelected={keyOf(item) === selectedKey}
          columns={columns}
          card={card}
          rowProps={rowProps}
        />
      ));
  // `listRef` belongs to one list at a time: with both mounted the table gets `undefined`, or the
  // two would compete for the same ref. `Answer` renders nothing for the data, as the records
  // already stand above it.
  return (
    <>
      <div>
        {hasCards && (
          <>
            {aboveCards}
            <Cards {...props} isWaiting={isWaiting}>
              {records(RecordCard)}
            </Cards>
          </>
        )}
        {!isMobile && (
          <div ref={frame} className="record-table" data-too-wide={isTooWide || undefined}>
            <RecordTable {...props} listRef={isTooWide ? undefined : listRef} isWaiting={isWaiting}>
              {records(Row)}
            </RecordTable>
          </div>
        )}
      </div>
      <Answer of={question} failure={failure} empty={empty}>
        {() => null}
      </Answer>
    </>
  );
}

interface FrameProps<Item, Name extends string, Field extends string>
  extends RecordListProps<Item, Name, Field> {
  isWaiting: boolean;
  children: ReactNode;
}

function RecordTable<Item, Name extends string, Field extends string>({
  label,
  columns,
  sort,
  onSort,
  className = "",
  listRef,
  isWaiting,
  children,
}: FrameProps<Item, Name, Field>) {
  const { t } = useTranslation();
  // The same count sets the table's columns and the `colSpan` of the placeholders, so hidden
  // columns must be gone before either is read.
  const shown = shownColumns(columns);
  return (
    <Table
      className={className}
      aria-label={label}
      aria-busy={isWaiting}
      columns={shown.length}
      rowsRef={listRef as Ref<HTMLTableSectionElement>}
      headings={shown.map(([name, column]) => {
        // A column without a heading still gets an empty cell, or the headings after it would move
        // over by one.
        const { heading, sortField } = column;
        if (!heading) return <TableCell key={name} />;
        const className = cellClass(column);
        return sort && onSort && sortField ? (
          <SortableHeader key={name} className={className} field={sortField} sort={sort} onSort={onSort}>
            {heading}
          </SortableHeader>
        ) : (
          <TableHeading key={name} className={className}>
            {heading}
          </TableHeading>
        );
      })}
    >
      {children}
      {isWaiting &&
        WAITING.map((row) => (
          <TableRow key={row}>
            <TableCell colSpan={shown.length}>
              <div className="skeleton">{t("common.loading")}</div>
            </TableCell>
          </TableRow>
        ))}
    </Table>
  );
}

function Cards<Item, Name extends string, Field extends string>({
  label,
  listRef,
  isWaiting,
  children,
}: FrameProps<Item, Name, Field>) {
  const { t } = useTranslation();
  return (
    <ul
      ref={listRef as Ref<HTMLUListElement>}
      className="record-cards"
      aria-label={label}
      aria-busy={isWaiting}
    >
      {children}
      {isWaiting &&
        WAITING.map((card) => (
          <li key={card} className="record-card skeleton">
            {t("common.loading")}
          </li>
        ))}
    </ul>
  );
}

interface RecordProps<Item, Name extends string, Field extends string> extends Records<Item, Name, Field> {
  item: Item;
  index: number;
  isSelected: boolean;
}

/**
 * `memo` skips a row only while its props stay identical: a caller that builds `columns` or
 * `rowProps` anew on each render makes all rows render again. The cast gives back the type
 * parameters that `memo` drops.
 */
const Row = memo(function Row<Item, Name extends string, Field extends string>({
  item,
  index,
  isSelected,
  columns,
  rowProps,
}: RecordProps<Item, Name, Field>) {
  const attributes = rowProps?.(item, index);
  return (
    <TableRow
      {...attributes}
      className={`record ${attributes?.className ?? ""}`}
      data-selected={isSelected || undefined}
    >
      {shownColumns(columns).map(([name, column]) => (
        <TableCell key={name} className={cellClass(column)}>
          {column.cell(item, isSelected)}
        </TableCell>
      ))}
    </TableRow>
  );
}) as <Item, Name extends string, Field extends string>(props: RecordProps<Item, Name, Field>) => ReactNode;

const RecordCard = memo(function RecordCard<Item, Name extends string, Field extends string>({
  item,
  index,
  isSelected,
  columns,
  card: { lead, end = [], facts },
  rowProps,
}: RecordProps<Item, Name, Field>) {
  const attributes = rowProps?.(item, index);
  // The defaults here and in the facts below apply to `undefined` only: a `cardHeading` of `null`
  // leaves the `dt` empty instead of falling back to `heading`.
  const part = (name: Name) => {
    const { cell, cardCell = cell } = columns[name];
    return cardCell(item, isSelected);
  };
  const parts = (names: Name[]) =>
    names.map((name) => (
      <div key={name} className={columns[name].className}>
        {part(name)}
      </div>
    ));
  return (
    <li
      {...attributes}
      className={`record record-card ${attributes?.className ?? ""}`}
      data-selected={isSelected || undefined}
    >
      <div className="record-card__lead">{parts(lead)}</div>
      <div className="record-card__end">{parts(end)}</div>
      <dl>
        {facts.map((name) => {
          const { heading, cardHeading = heading, className } = columns[name];
          return (
            <div key={name} className={className}>
              <dt>{cardHeading}</dt>
              <dd>{part(name)}</dd>
            </div>
          );
        })}
      </dl>
    </li>
  );
}) as typeof Row;

/**
 * Keeps the order in which the object's keys were written, except that keys like "1" would come
 * first, as in any JavaScript object.
 */
function shownColumns<Item, Field extends string>(columns: Record<string, Column<Item, Field>>) {
  return Object.entries(columns).filter(([, { isHidden }]) => !isHidden);
}

/**
 * `Column<never>` will do because neither field depends on the item. A number column with the
 * class "price" gets "table__number price".
 */
function cellClass({ isNumber, className = "" }: Pick<Column<never>, "isNumber" | "className">): string {
  return isNumber ? `table__number ${className}` : className;
}
