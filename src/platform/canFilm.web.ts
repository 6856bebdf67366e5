/** Browsers encode videos only on pages that came over a safe connection. */
export const canFilm: boolean = typeof VideoEncoder !== "undefined";
