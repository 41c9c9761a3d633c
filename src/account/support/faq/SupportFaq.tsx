/*
 * Searches the questions and shows those of one category at a time. The search text and the
 * language go into the query, while the categories are derived from the answer and the choice
 * among them is applied here, without asking again. The chosen category and the open entries are
 * kept apart from the answer, so both outlast a new search.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useFaq } from "../../../core/api/support/supportQueries";
import { Answer } from "../../../ui/Answer/Answer";
import { SearchInput } from "../../../ui/SearchInput/SearchInput";
import { FaqEntry } from "./FaqEntry";
import "./SupportFaq.css";

const WAITING_ENTRIES = [1, 2, 3, 4];

export function SupportFaq() {
  const { t, i18n } = useTranslation();
  const [search, setSearch] = useState("");
  const [chosenType, setChosenType] = useState<string>();
  /** By category and place: what a search puts there shows open as well. */
  const [openEntries, setOpenEntries] = useState<readonly string[]>([]);
  // Only the part before the hyphen is sent: "en-GB" asks for "en".
  const faq = useFaq(search, i18n.language.split("-")[0]);

  const entries = faq.data;
  // A Set keeps the order of first appearance, so the categories stand as the answer lists them.
  // Before there is an answer the list is empty.
  const types = [...new Set(entries?.map(({ type }) => type))];
  // Setting state while rendering makes React render again at once, before the children. The check
  // for undefined ends that after one round and keeps a later answer from replacing the user's
  // choice.
  if (chosenType === undefined && types.length > 0) setChosenType(types[0]);
  const shown = entries?.filter(({ type }) => type === chosenType);

  // Several entries may be open together. A new array is built each time, since React skips an
  // update that hands it the same one.
  function toggle(id: string) {
    setOpenEntries(openEntries.includes(id) ? openEntries.filter((one) => one !== id) : [...openEntries, id]);
  }

  return (
    <div className="faq">
      <h2>{t("customerSupport.faq")}</h2>
      <SearchInput
        className="faq__search"
        value={search}
        onChange={setSearch}
        placeholder={t("common.search")}
      />
      <Answer
        of={faq}
        waiting={
          <div className="faq__waiting" aria-busy>
            {WAITING_ENTRIES.map((entry) => (
              <div key={entry} className="skeleton">
                {t("common.loading")}
              </div>
            ))}
          </div>
        }
        failure={t("common.error")}
      >
        {() => (
          <div className="faq__layout">
            {types.length > 0 && (
              <ul className="faq__types">
                {types.map((type) => (
                  <li key={type}>
                    <button
                      type="button"
                      className="faq__type"
                      aria-pressed={type === chosenType}
                      onClick={() => setChosenType(type)}
                    >
                      {type}
                    </button>
                  </li>
                ))}
              </ul>
            )}
            <div className="faq__entries">
              {shown?.map((entry, index) => {
                // The index counts within the chosen category: the third entry of "Billing" is
                // "Billing-2". The category in the id keeps entries at the same place in other
                // categories apart.
                const id = `${entry.type}-${index}`;
                return (
                  <FaqEntry
                    key={id}
                    entry={entry}
                    isOpen={openEntries.includes(id)}
                    onToggle={() => toggle(id)}
                  />
                );
              })}
              {shown?.length === 0 && <p className="notice">{t("customerSupport.noFaqItems")}</p>}
            </div>
          </div>
        )}
      </Answer>
    </div>
  );
}
