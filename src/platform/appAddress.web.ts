/** Where the page comes from, and the files that lie beside it. */
export const appAddress = new URL(".", document.baseURI).href.replace(/\/$/, "");
