/** When the windows of the demo home are dark. */
export const isDark = (time: Date): boolean => time.getHours() < 6 || time.getHours() >= 20;
