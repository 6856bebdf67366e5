/** How a page shows that leaves the one below it running. */
export const overPage = { presentation: "transparentModal" } as const;
