/** Phones have the app with them, so nobody serves anything beside it. */
export const appAddress: string | undefined = undefined;
