type FindPicture = (productName: string) => string | undefined;

let find: FindPicture = () => undefined;

/** The real cloud's products name pictures in the shop. Those of the demo home come with the app, which lends them. */
export const lendPictures = (findPicture: FindPicture): void => {
  find = findPicture;
};

export const pictureOf = (productName: string): string => find(productName) ?? "";
