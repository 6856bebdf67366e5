/** Whether the platform can draw a picture or a clip that nobody sees yet. Only browsers can. */
export const canFilm: boolean = false;
