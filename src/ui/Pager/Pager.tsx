/*
 * Lets the user move through numbered pages, either with a button for each offered page or with
 * the two steps alone. It holds no page itself: a press only reports the wanted page through
 * onChange, and the display follows once the owner passes a new one in. Pages count from 0 in the
 * props and from 1 on screen, so page 4 is shown as 5, and pressing 7 reports 6.
 */
import { ChevronLeft, ChevronRight } from "lucide-react";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { IconButton } from "../IconButton/IconButton";
import { pageNumbers } from "./pageNumbers";
import "./Pager.css";

interface PagerProps {
  /** Counted from 0. */
  page: number;
  totalPages: number;
  onChange: (page: number) => void;
}

export function Pager(props: PagerProps) {
  const { page, totalPages, onChange } = props;
  return (
    <nav className="pager">
      <PageSteps {...props}>
        {pageNumbers(page + 1, totalPages).map((number, index) =>
          number === "..." ? (
            <span key={index}>{number}</span>
          ) : (
            <button
              key={index}
              type="button"
              className="pager__page figure"
              aria-current={number === page + 1 ? "page" : undefined}
              onClick={() => onChange(number - 1)}
            >
              {number}
            </button>
          ),
        )}
      </PageSteps>
    </nav>
  );
}

interface PageStepsProps extends PagerProps {
  /** Of the steps back and on. */
  labels?: [string, string];
  /**
   * Takes the place of the "page / total" figure; null or undefined brings that figure back.
   */
  children?: ReactNode;
}

/** A step back and one on; between them, unless something else is given, where one is. */
export function PageSteps({ page, totalPages, onChange, labels, children }: PageStepsProps) {
  const { t } = useTranslation();
  // Given labels replace both translations together, the step back first.
  const [back, on] = labels ?? [t("common.previous"), t("common.next")];
  return (
    <>
      <IconButton label={back} disabled={page === 0} onPress={() => onChange(page - 1)}>
        <ChevronLeft className="icon icon--directional" />
      </IconButton>
      {children ?? <span className="figure">{`${page + 1} / ${totalPages}`}</span>}
      <IconButton label={on} disabled={page + 1 >= totalPages} onPress={() => onChange(page + 1)}>
        <ChevronRight className="icon icon--directional" />
      </IconButton>
    </>
  );
}
