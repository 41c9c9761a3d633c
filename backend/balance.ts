import { publish } from "./live";
import type { User } from "./users";

/** The new balance shows at once wherever the user is signed in. */
export function changeBalance(user: User, amount: number): void {
  user.balance = Math.round((user.balance + amount) * 100) / 100;
  publish(`presence:${user.userId}`, { type: "user_balance", userId: user.userId, balance: user.balance });
}
