/**
 * Knows which texts somebody has typed and neither sent nor emptied, without any form telling: a text
 * counts while its field stands on the page. Reloads and presses that missed then leave it alone.
 */
let typedInto = new WeakSet<EventTarget>();

const TEXTS =
  "textarea, input:is(:not([type]), [type=text], [type=email], [type=tel], [type=url], [type=password])";

/** Searches, the figures of filters, codes and credentials: typed again in no time. */
const NO_WORK = "[role=combobox], [inputmode=numeric], [autocomplete=username], [autocomplete$=password]";

document.addEventListener("input", ({ target }) => target && typedInto.add(target), true);

/** A field that comes back with an earlier text in it says so by `data-typed`. */
export function holdsTypedText(place: ParentNode = document): boolean {
  const fields = place.querySelectorAll<HTMLInputElement | HTMLTextAreaElement>(TEXTS);
  return [...fields].some(
    (field) =>
      field.value !== "" &&
      !field.matches(NO_WORK) &&
      (typedInto.has(field) || field.dataset.typed !== undefined),
  );
}

/** What a form has saved may stand in it still. */
export function forgetTypedText(): void {
  typedInto = new WeakSet();
}
