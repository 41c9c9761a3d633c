import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { LoadFailure } from "../LoadFailure/LoadFailure";

/** What a screen needs to know of a question to the back end; every query is one. */
export interface Question<Data> {
  data: Data | undefined;
  isError: boolean;
  refetch: () => unknown;
}

interface AnswerProps<Data> {
  of: Question<Data>;
  /** In the shape of what comes. */
  waiting?: ReactNode;
  /** What could not be loaded, in the user's words. */
  failure?: string;
  /** Stands in place of an empty list, or of an answer that says "none". */
  empty?: ReactNode;
  children?: (data: NonNullable<Data>) => ReactNode;
}

/** The one order of every answer: what is held, else waiting or failed, and only then "there is none". */
export function Answer<Data>({ of: question, waiting, failure, empty, children }: AnswerProps<Data>) {
  const { t } = useTranslation();
  const { data, isError, refetch } = question;
  if (data === undefined) {
    if (!isError) return waiting;
    return <LoadFailure message={failure ?? t("common.error")} onRetry={refetch} />;
  }
  const isEmpty = data === null || (Array.isArray(data) && data.length === 0);
  if (isEmpty && empty !== undefined) return empty;
  return data === null ? null : children?.(data as NonNullable<Data>);
}
