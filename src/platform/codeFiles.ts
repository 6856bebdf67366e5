/** On phones the whole app is in one file. */
export function fetchSeveralFiles(): void {}
