/*
 * Holds the user, a first-login flag and two yes-or-no questions that are asked through modals.
 * Only `user` is persisted, so a reload starts with the modals closed and the flag false. Each
 * question is a `prompt` kept in a closure: the code that opens it awaits a promise, and the modal
 * settles that promise through the matching resolve action.
 */
import { create } from "zustand";
import { persist } from "zustand/middleware";
import type { User } from "../api/account/types";
import { onSessionEnd } from "../session/sessionEnd";
import { deviceStorage, storeStorage } from "../storage/browserStorage";

const USER_STORAGE_KEY = "user-storage";

interface UserState {
  user: User | null;
  userNameModal: boolean;
  nameModal: boolean;
  firstLogin: boolean;
  setUser: (user: User) => void;
  clearUser: () => void;
  setBalance: (balance: number) => void;
  setFirstLogin: (firstLogin: boolean) => void;
  openUserNameModal: () => Promise<boolean>;
  resolveUserNameModal: (answer: boolean) => void;
  openNameModal: () => Promise<boolean>;
  resolveNameModal: (answer: boolean) => void;
}

export const useUserStore = create<UserState>()(
  persist(
    (set) => {
      const userName = prompt((isOpen) => set({ userNameModal: isOpen }));
      const name = prompt((isOpen) => set({ nameModal: isOpen }));
      return {
        user: null,
        userNameModal: false,
        nameModal: false,
        firstLogin: false,
        setUser: (user) => set({ user }),
        clearUser: () => set({ user: null }),
        // Without a user the empty object changes nothing, so a late balance cannot create a user
        // that has only a balance.
        setBalance: (balance) => set(({ user }) => (user ? { user: { ...user, balance } } : {})),
        setFirstLogin: (firstLogin) => set({ firstLogin }),
        openUserNameModal: userName.open,
        resolveUserNameModal: userName.resolve,
        openNameModal: name.open,
        resolveNameModal: name.resolve,
      };
    },
    { name: USER_STORAGE_KEY, storage: storeStorage, partialize: ({ user }) => ({ user }) },
  ),
);

/** A question asked in a modal. Whoever asks while it is open shares its answer. */
function prompt(show: (isOpen: boolean) => void) {
  let pending: { answer: Promise<boolean>; settle: (answer: boolean) => void } | null = null;
  return {
    open(): Promise<boolean> {
      // A second call while the question is open skips this block and gets the same promise, so
      // one answer reaches both callers.
      if (!pending) {
        // A promise runs its executor at once, so the real `resolve` has replaced this placeholder
        // before `pending` is built.
        let settle: (answer: boolean) => void = () => {};
        const answer = new Promise<boolean>((resolve) => {
          settle = resolve;
        });
        pending = { answer, settle };
        show(true);
      }
      return pending.answer;
    },
    resolve(answer: boolean): void {
      pending?.settle(answer);
      pending = null;
      show(false);
    },
  };
}

onSessionEnd(() => {
  const { clearUser, resolveUserNameModal, resolveNameModal, setFirstLogin } = useUserStore.getState();
  // Whoever still awaits an answer gets false instead of waiting on after the session.
  resolveUserNameModal(false);
  resolveNameModal(false);
  setFirstLogin(false);
  clearUser();
  // Has to come last: `persist` writes the entry again at each state change, so the calls above
  // would bring a removed one back.
  deviceStorage.remove(USER_STORAGE_KEY);
});
