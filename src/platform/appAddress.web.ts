/** Where the page comes from, and the files that lie beside it. */
export const appAddress: string | undefined = new URL(".", document.baseURI).href.replace(/\/$/, "");
