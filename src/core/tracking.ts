/** Sent along where the back end reports a sign-up or a mission join to others. */
interface TrackingData {
  eventId: string;
  fbc: null;
  fbp: null;
  sourceUrl: string;
  userAgent: string;
}

export function makeEventId(): string {
  return `${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;
}

export function buildTrackingData(eventId: string): TrackingData {
  return { eventId, fbc: null, fbp: null, sourceUrl: "", userAgent: "" };
}

/** Nothing is reported at present. The screens say what happened; reporting it would begin here. */
export const eventTracker = {
  async trackBattleJoin(_battleId: string, _isPaid: boolean, _tracking: TrackingData) {},
  async trackMissionJoin(_missionId: string | number, _isPaid: boolean, _tracking: TrackingData) {},
};

export const analytics = {
  async trackAllCompleteRegistration() {},
  async trackAllPurchase(_amount: number, _transactionId?: string) {},
};
