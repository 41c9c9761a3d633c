import { ChevronLeft, ChevronRight } from "lucide-react";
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

export function Pager({ page, totalPages, onChange }: PagerProps) {
  const { t } = useTranslation();
  return (
    <nav className="pager">
      <IconButton label={t("common.previous")} disabled={page === 0} onPress={() => onChange(page - 1)}>
        <ChevronLeft className="icon icon--directional" />
      </IconButton>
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
      <IconButton
        label={t("common.next")}
        disabled={page + 1 >= totalPages}
        onPress={() => onChange(page + 1)}
      >
        <ChevronRight className="icon icon--directional" />
      </IconButton>
    </nav>
  );
}
