/*
 * Sends read requests about families and hands the answers back as `unknown`, so a caller has to
 * check their shape before using them.
 */
import { createQueryLink, HttpServiceFactory } from "../../http/httpService";

/** Families of traders. No screen offers them yet. */
export class FamiliesService {
  constructor(private readonly http = HttpServiceFactory.createAuthHttpService()) {}

  getLeaderboardFamilies(filters: object = {}) {
    return this.http.get<unknown>(createQueryLink("families", filters));
  }

  getCurrentUserFamily() {
    return this.http.get<unknown>("families/user");
  }

  getCurrentOrSuggestedFamilies() {
    return this.http.get<unknown>("families/user/current-or-suggested");
  }
}
