/** The Tab key would go on in the page below. */
export const overPage = {} as const;
