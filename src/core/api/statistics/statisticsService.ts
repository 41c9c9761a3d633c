/*
 * Fetches the platform's public figures and reads them into a typed record. By default it uses the
 * plain HTTP client, not one made by createAuthHttpService as in the ranking service.
 */
import { HttpServiceFactory } from "../../http/httpService";
import { figure, recordOf } from "../answer";

interface PlatformStatistics {
  onlineUsers: number;
}

const platformStatistics = recordOf<PlatformStatistics>({ onlineUsers: figure });

/** Public figures of the platform. */
export class StatisticsService {
  constructor(private readonly http = HttpServiceFactory.createHttpService()) {}

  getPlatformStatistics() {
    return this.http.get("statistics", { staysOnPage: true }).then(platformStatistics);
  }
}

export const statisticsService = new StatisticsService();
