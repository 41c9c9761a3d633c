import { useRef } from "react";

/** Ignores what is sent while an earlier one is on its way: a form shows that only once it is checked. */
export function useSendOnce<Values>(send: (values: Values) => Promise<unknown>) {
  const isSending = useRef(false);
  return async (values: Values): Promise<void> => {
    if (isSending.current) return;
    isSending.current = true;
    // The mutation itself tells how it ended.
    await send(values).catch(() => {});
    isSending.current = false;
  };
}
