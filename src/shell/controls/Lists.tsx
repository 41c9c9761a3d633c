/*
 * Shows a carousel of the sample markets and, below it, a pager. The pager is controlled: it opens
 * on page 4 of 10, and the page it reports back becomes the one shown.
 */
import { useState } from "react";
import { Button } from "../../ui/Button/Button";
import { Pager } from "../../ui/Pager/Pager";
import { StackCarousel } from "../../ui/StackCarousel/StackCarousel";
import { MARKETS } from "./sampleOptions";

export function Lists() {
  const [page, setPage] = useState(4);
  return (
    <>
      <StackCarousel
        title="Markets"
        items={MARKETS}
        keyExtractor={({ value }) => value}
        renderItem={({ label }) => (
          <div className="notice">
            <Button size="md">{label}</Button>
          </div>
        )}
      />
      <Pager page={page} totalPages={10} onChange={setPage} />
    </>
  );
}
