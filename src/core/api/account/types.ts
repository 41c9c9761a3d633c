/** The signed-in user as GET `profiles` returns it. Further fields travel along unchanged. */
export interface User {
  id: number | string;
  userId: number | string;
  accountId?: number | string;
  email: string;
  username: string | null;
  firstName: string | null;
  lastName: string | null;
  balance: number;
  avatar?: string | null;
  country?: string | null;
}
