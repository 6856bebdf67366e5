/** One event that the cloud recorded for a device. */
export interface ActivityRecord {
  id: string;
  type?: string;
  sub_type?: string;
  account_id?: string;
  deviceId?: string;
  alarm_id?: string;
  start_time?: string;
  end_time?: string;
  created?: string;
  thumbnailUrl?: string;
  mediaUrl?: string;
  videoUrl?: string;
  detectionNames?: string[];
  facesDetected?: string[];
  provider?: string;
  settings?: Record<string, unknown>;
}

/**
 * A cursor may be missing, null or text, so test for both missing and null before passing one on;
 * hasMore, found and totalCount need no such test.
 */
export interface ActivityPage {
  docs: ActivityRecord[];
  nextCursor?: string | null;
  prevCursor?: string | null;
  hasMore: boolean;
  found: number;
  totalCount: number;
}

export interface PushSubscriptionRequest {
  provider: { name: string; version: string };
  appToken: string;
  platformDataUDID: string;
  vornixUserId: string;
  locale: string;
}

/**
 * Carries no user, device or locale: beside the provider's name, appToken is all there is to tell
 * which subscription is meant.
 */
export interface PushUnsubscriptionRequest {
  provider: { name: string };
  appToken: string;
}

export interface AlarmRequest {
  deviceId: string;
  location: { address: { line1?: string; city?: string; state?: string; zip?: string } };
  name?: string;
  phone?: string;
  services: { fire: boolean; police: boolean; medical: boolean };
  testAlarm: boolean;
}

export interface SendHelpStatusAnswer {
  enabled?: boolean;
  dateEnabled?: string;
  alarmInfo?: {
    /**
     * services and location take their shape from AlarmRequest, so a change there reaches this
     * answer too; Partial lets the answer omit either one.
     */
    alarm?: { alarmId: string; status: string; created: string; lastUpdated: string } & Partial<
      Pick<AlarmRequest, "services" | "location">
    >;
    device_id?: string;
  };
}
