import { create } from "zustand";
import type { InviteCandidate } from "../../../core/api/battles/types";
import { onSessionEnd } from "../../../core/session/sessionEnd";

/** Who is about to be invited: a choice that outlives the modal, but not the session. */
export const useInviteSelection = create<{ candidates: InviteCandidate[] }>()(() => ({ candidates: [] }));

onSessionEnd(() => useInviteSelection.setState({ candidates: [] }));
