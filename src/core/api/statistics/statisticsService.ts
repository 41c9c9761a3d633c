import { HttpServiceFactory } from "../../http/httpService";

export interface PlatformStatistics {
  onlineUsers: number;
}

/** Public figures of the platform. */
export class StatisticsService {
  constructor(private readonly http = HttpServiceFactory.createHttpService()) {}

  getPlatformStatistics() {
    return this.http.get<PlatformStatistics>("statistics");
  }
}

export const statisticsService = new StatisticsService();
