/** Seconds as "1:05" or "1:02:03". */
export function clockTime(seconds: number): string {
  // NaN, infinite and negative input count as 0. 3723.9 becomes 3723, then 1, 2 and 3: "1:02:03".
  const whole = Number.isFinite(seconds) ? Math.max(Math.floor(seconds), 0) : 0;
  const [h, m, s] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
  const tail = `${h > 0 ? String(m).padStart(2, "0") : m}:${String(s).padStart(2, "0")}`;
  return h > 0 ? `${h}:${tail}` : tail;
}
