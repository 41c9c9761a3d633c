/*
 * Hands out a create function that sends the form as a payload and then, if the cover is a File,
 * uploads it under the id of the new battle. The state of the creation goes to the caller for
 * display. Failed requests are caught and logged here, so a caller learns of a failed creation
 * from the error and not from a rejected promise.
 */
import { useRef } from "react";
import { useCreateBattle, useUploadBattleCover } from "../../core/api/battles/battleQueries";
import type { Battle } from "../../core/api/battles/types";
import { describeError } from "../../core/describeError";
import { showToast } from "../../core/stores/toastStore";
import { translator } from "../../i18n/translator";
import type { BattleForm } from "./battleForm";
import { createBattlePayload } from "./createBattlePayload";

/** Creates and pays a battle, once, then sends its cover where that is a picture of the user's own. */
export function useBattleCreation() {
  const {
    mutateAsync: createBattle,
    data: battle,
    isPending,
    error,
    reset: forgetFailure,
  } = useCreateBattle();
  const { mutateAsync: uploadCover } = useUploadBattleCover();
  // A second press can come before the first has changed what is on screen.
  const isSent = useRef(false);

  async function create(form: BattleForm): Promise<void> {
    if (isSent.current) return;
    isSent.current = true;
    let created: Battle;
    try {
      created = await createBattle(createBattlePayload(form));
    } catch (failure) {
      // Only a failure opens the way for another try. After a success the ref stays set, so a
      // further call does nothing.
      isSent.current = false;
      console.error("Error occurred while creating the battle", describeError(failure));
      return;
    }
    // The upload needs the id of the created battle, so it has to come second. Its failure only
    // shows a toast: the battle stands without the picture.
    if (form.battle_cover instanceof File) await sendCover(form.battle_cover, created.id);
  }

  async function sendCover(cover: File, battleId: string): Promise<void> {
    const formData = new FormData();
    formData.append("file", cover);
    try {
      await uploadCover({ formData, battleId });
    } catch (failure) {
      console.error("Error occurred while uploading the battle cover", describeError(failure));
      showToast({
        kind: "failed",
        header: translator.t("createBattle.somethingWentWrong"),
        message: cover.name,
      });
    }
  }

  return { create, battle, isPending, error, forgetFailure };
}
