/** On phones, the move from one page to the next stands between two taps. */
export const keepClicksOnTheirPage = (_findPage: () => string | undefined) => () => undefined;
