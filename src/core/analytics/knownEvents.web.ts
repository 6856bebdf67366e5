/** Browsers have no analytics service that could know any, and do without the table of their names. */
export const isKnownEvent = (_name: string): boolean => false;
