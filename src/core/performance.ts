/*
 * Measures how long named pieces of work take and keeps a bounded list of results. `startSession`
 * stores an entry and hands out its id; `endSession` completes that entry and adds a report, which
 * the queries and statistics read. Once started, a timer logs the reports by group, passes a high
 * rate of failed SDK calls to the crash service and then empties the list. Ended sessions stay in
 * the map until room is needed, apart from the reports.
 */
import { errorReporter } from "./errorReporter";
import { logger } from "./logger";

/** Facts about a session: sizes, outcomes, names. Never what was sent or received, which may hold passwords. */
type SessionFacts = Readonly<Record<string, string | number | boolean | undefined>>;

/**
 * `end`, `duration` and `status` are unset while the session runs; `dropSession` tells by `status`
 * which entries may go first.
 */
interface Session {
  readonly start: number;
  end?: number;
  duration?: number;
  status?: "completed";
  metadata: SessionFacts;
}

interface SessionReport {
  readonly sessionId: string;
  readonly duration: number;
  readonly metadata: SessionFacts;
}

/**
 * `slowest` is undefined only when there were no reports, and `avgDuration` is then 0.
 */
interface SessionStats {
  readonly count: number;
  readonly avgDuration: number;
  readonly slowest: SessionReport | undefined;
  readonly errors: number;
}

/**
 * Session ids are matched by how they start, so a name with another prefix appears in no group of
 * the periodic report, though it is cleared with the rest. `slowestKey` is the label under which
 * the slowest id is logged.
 */
const REPORT_GROUPS = [
  { prefix: "VornixSdk.", title: "SDK Calls:", slowestKey: "method" },
  { prefix: "WebSocketService.", title: "WebSocket Events:", slowestKey: "event" },
  { prefix: "IntegrationHandler.", title: "Message Handling:", slowestKey: "handler" },
] as const;

/** Times sessions around cloud calls and live events, and can sum them up every five minutes. */
export class PerformanceMonitor {
  static readonly REPORT_INTERVAL = 300_000;
  /** The oldest entries make room for new ones. */
  static readonly MAX_ENTRIES = 1000;

  /**
   * A map keeps the order of insertion, which `dropSession` relies on to find the oldest.
   */
  readonly sessions = new Map<string, Session>();
  /**
   * In milliseconds. `getSlowSessions` counts a duration equal to `warning` as slow.
   */
  thresholds = { warning: 500, critical: 1000 };
  reports: SessionReport[] = [];
  private reportTimer: ReturnType<typeof setInterval> | undefined;
  /**
   * Only ever goes up, so two sessions of the same name get different ids even within one
   * millisecond. In hex, the tenth session of a monitor ends in "-a".
   */
  private opened = 0;

  /** Returns the id for `endSession`. */
  startSession(name: string, metadata: SessionFacts = {}): string {
    // Room is made before the new entry is added, so the new session can't be the one dropped.
    if (this.sessions.size >= PerformanceMonitor.MAX_ENTRIES) this.dropSession();
    this.opened += 1;
    const sessionId = `${name}-${this.opened.toString(16)}`;
    this.sessions.set(sessionId, { start: Date.now(), metadata });
    return sessionId;
  }

  endSession(sessionId: string, metadata: SessionFacts = {}): void {
    const session = this.sessions.get(sessionId);
    if (!session) {
      console.warn(`[PerformanceMonitor] Session ${sessionId} not found`);
      return;
    }
    session.end = Date.now();
    session.duration = session.end - session.start;
    session.status = "completed";
    // Facts given at the end win over those of the same name from the start.
    session.metadata = { ...session.metadata, ...metadata };
    if (this.reports.length >= PerformanceMonitor.MAX_ENTRIES) this.reports.shift();
    this.reports.push({ sessionId, duration: session.duration, metadata: session.metadata });
  }

  getReport(): SessionReport[];
  getReport(sessionId: string): SessionReport | undefined;
  getReport(sessionId?: string): SessionReport[] | SessionReport | undefined {
    // This is the monitor's own array, not a copy: later reports show up in it until
    // `clearHistory` puts a new one in its place.
    if (sessionId === undefined) return this.reports;
    return this.reports.find((report) => report.sessionId === sessionId);
  }

  getSlowSessions(threshold = this.thresholds.warning): SessionReport[] {
    return this.reports.filter(({ duration }) => duration >= threshold);
  }

  setThresholds(warning: number, critical: number): void {
    this.thresholds = { warning, critical };
  }

  /**
   * Leaves `sessions` alone, so work that is still running can end later and count in the next
   * period.
   */
  clearHistory(): void {
    this.reports = [];
  }

  startPeriodicReport(): void {
    // Without this a second start would leave the first timer running with nothing left to stop it
    // by.
    this.stopPeriodicReport();
    this.reportTimer = setInterval(() => this.logReport(), PerformanceMonitor.REPORT_INTERVAL);
  }

  stopPeriodicReport(): void {
    clearInterval(this.reportTimer);
    this.reportTimer = undefined;
  }

  /**
   * A report counts as an error when `success` is exactly false or `error` is truthy; one that
   * says nothing of its outcome does not. Of equally slow reports the last one is kept.
   */
  calculateStats(reports: readonly SessionReport[]): SessionStats {
    let total = 0;
    let errors = 0;
    let slowest: SessionReport | undefined;
    for (const report of reports) {
      total += report.duration;
      if (report.metadata.success === false || report.metadata.error) errors += 1;
      if (!slowest || report.duration >= slowest.duration) slowest = report;
    }
    return {
      count: reports.length,
      avgDuration: reports.length ? total / reports.length : 0,
      slowest,
      errors,
    };
  }

  private logReport(): void {
    if (this.reports.length === 0) return;
    logger.info("📊 Performance Report (Last 5 minutes):");
    for (const { prefix, title, slowestKey } of REPORT_GROUPS) {
      const stats = this.calculateStats(this.reports.filter(({ sessionId }) => sessionId.startsWith(prefix)));
      if (stats.count === 0) continue;
      logger.info(title, {
        count: stats.count,
        avgDuration: `${stats.avgDuration.toFixed(2)}ms`,
        slowest: { [slowestKey]: stats.slowest?.sessionId, duration: `${stats.slowest?.duration}ms` },
        errors: stats.errors,
      });
      if (prefix === "VornixSdk.") this.reportErrorRate(stats);
    }
    // Each period starts empty. With no reports the method has returned before this, so nothing is
    // logged for a quiet period.
    this.clearHistory();
  }

  private reportErrorRate({ count, errors, avgDuration, slowest }: SessionStats): void {
    // Fewer than five calls say too little: one failure out of one would be 100%. Exactly half is
    // enough, so 3 of 6 is reported and 2 of 5 is not.
    if (count < 5 || errors / count < 0.5) return;
    errorReporter.captureMessage("High SDK error rate in 5-minute window", "warning", {
      count,
      errors,
      errorRate: `${Math.round((errors / count) * 100)}%`,
      avgDurationMs: Math.round(avgDuration),
      slowestMethod: slowest?.sessionId ?? null,
      slowestDurationMs: slowest?.duration ?? null,
    });
  }

  /** Drops the oldest session that has ended, or the oldest of all when each of them still runs. */
  private dropSession(): void {
    const [oldest] = this.sessions.keys();
    // With A running and B and C ended, in that order, B goes. Dropping A would lose its start
    // time, and its `endSession` would find nothing.
    for (const [sessionId, { status }] of this.sessions) {
      if (status !== "completed") continue;
      this.sessions.delete(sessionId);
      return;
    }
    if (oldest !== undefined) this.sessions.delete(oldest);
  }
}

/**
 * Creating it starts no timer; periodic reports begin only with `startPeriodicReport`.
 */
export const performanceMonitor = new PerformanceMonitor();
export default performanceMonitor;
