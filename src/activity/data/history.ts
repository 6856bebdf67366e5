import dayjs from "dayjs";

/** The first day that an account may see, today being the last. A single day would be empty in the morning: it gets two. */
export function getMinDate(retentionDays: number): Date {
  const daysBack = retentionDays > 1 ? retentionDays - 1 : retentionDays;
  return dayjs().subtract(daysBack, "day").startOf("day").toDate();
}
