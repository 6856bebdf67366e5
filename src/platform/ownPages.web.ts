/** Here the pages leave their notes where the app finds them. */
export const keepPageNotes = (): void => undefined;
