import { Pencil, Upload } from "lucide-react";
import { useEffect, useId, useRef, useState } from "react";
import { Button as AriaButton } from "react-aria-components/Button";
import { FileTrigger } from "react-aria-components/FileTrigger";
import { ToggleButton } from "react-aria-components/ToggleButton";
import { type Control, useController } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useFileAddress } from "../../core/useFileAddress";
import { wantsLessMotion } from "../../core/wantsLessMotion";
import { Button } from "../../ui/Button/Button";
import type { FieldProblem } from "../../ui/Field/Field";
import { FieldMessage } from "../../ui/Field/FieldMessage";
import type { BattleForm } from "./battleForm";
import "./StepFrame.css";
import "./BattleCoverSelector.css";
import { COVER_TYPES } from "./coverFile";

const INITIAL_COVER_COUNT = 4;
const COVER_PAGE_SIZE = 8;
const LOAD_MORE_MS = 300;

interface BattleCoverSelectorProps {
  control: Control<BattleForm>;
  defaultImages: string[];
  error?: FieldProblem;
}

/** A default cover, or a picture of the user's own. */
export function BattleCoverSelector({ control, defaultImages, error }: BattleCoverSelectorProps) {
  const { t } = useTranslation();
  const id = useId();
  const { field } = useController({ control, name: "battle_cover" });
  const [count, setCount] = useState(INITIAL_COVER_COUNT);
  const firstNew = useRef<HTMLButtonElement>(null);

  useEffect(() => {
    if (count === INITIAL_COVER_COUNT) return;
    firstNew.current?.scrollIntoView({ block: "nearest", behavior: wantsLessMotion() ? "auto" : "smooth" });
  }, [count]);

  async function showMore() {
    await new Promise((resolve) => setTimeout(resolve, LOAD_MORE_MS));
    setCount((shown) => shown + COVER_PAGE_SIZE);
  }

  return (
    <div className="create-step__part">
      <h2 id={id}>{t("createBattle.selectBattleCover")}</h2>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a legend of its own */}
      <div ref={field.ref} tabIndex={-1} role="group" aria-labelledby={id} className="cover-tiles">
        {defaultImages.slice(0, count).map((url, index) => (
          <ToggleButton
            key={url}
            ref={index === count - COVER_PAGE_SIZE ? firstNew : undefined}
            className="cover-tile"
            isSelected={field.value === url}
            onChange={() => field.onChange(url)}
          >
            <img src={url} alt={`Default battle cover ${index + 1}`} />
          </ToggleButton>
        ))}
        <OwnCover
          file={field.value instanceof File ? field.value : undefined}
          hasError={Boolean(error)}
          onChange={field.onChange}
        />
      </div>
      {defaultImages.length > count && (
        <Button variant="quiet" size="md" className="cover-tiles__more" action={showMore}>
          {t("createBattle.loadMore")}
        </Button>
      )}
      {error && <FieldMessage>{error.message}</FieldMessage>}
    </div>
  );
}

interface OwnCoverProps {
  file: File | undefined;
  hasError: boolean;
  onChange: (file: File) => void;
}

function OwnCover({ file, hasError, onChange }: OwnCoverProps) {
  const { t } = useTranslation();
  const address = useFileAddress(file);
  return (
    <FileTrigger acceptedFileTypes={COVER_TYPES} onSelect={(files) => files?.[0] && onChange(files[0])}>
      {file ? (
        <AriaButton className="cover-tile cover-tile--own" data-selected>
          {address && <img src={address} alt="Custom battle cover" />}
          <span>
            <Pencil className="icon" />
            {t("common.edit")}
          </span>
        </AriaButton>
      ) : (
        <AriaButton className="cover-tile cover-tile--upload" data-invalid={hasError || undefined}>
          {hasError ? (
            <>
              {t("createBattle.somethingWentWrong")}
              <u>{t("common.tryAgain")}</u>
            </>
          ) : (
            <>
              <Upload className="icon" />
              {t("createBattle.orUploadPhoto")}
            </>
          )}
        </AriaButton>
      )}
    </FileTrigger>
  );
}
