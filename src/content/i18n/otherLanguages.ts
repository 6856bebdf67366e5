/** Only English comes with the app; the others load when a device speaks them. */
export const otherLanguages = {
  es: () => import("./es").then(({ es }) => es),
  ja: () => import("./ja").then(({ ja }) => ja),
  "fr-CA": () => import("./fr-CA").then(({ frCA }) => frCA),
};
