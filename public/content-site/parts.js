// What the demo home's pages have in common, those of its account dashboard too.

/** A page's texts in the browser's language, or else in English. */
export const pickWords = (texts) => texts[navigator.language.slice(0, 2)] ?? texts.en;

export const element = (tag, properties, ...children) => {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children);
  return made;
};

/** The app shows the page in a web view or, in a browser, in a frame. */
export function tellApp(message) {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, location.origin);
}

/** In a browser the pages stand in a frame of the app. They have its letters there, unless the browser keeps them apart. */
export function borrowFonts() {
  try {
    for (const face of parent.document.fonts) document.fonts.add(face);
  } catch {}
}

/** Phones bring the pictures along with the page. */
export const pictureAddress = (name) => {
  const picture = window.broughtPictures?.[name];
  return picture
    ? `data:image/svg+xml,${encodeURIComponent(picture)}`
    : `../content-site/pictures/${name}.svg`;
};

/** Leaves a note for the demo cloud, which reads it when it is next asked for something. */
export function leaveNote(list, note) {
  if (window.ReactNativeWebView) {
    tellApp({ list, note });
    return;
  }
  const notes = JSON.parse(localStorage.getItem(list) ?? "[]");
  localStorage.setItem(list, JSON.stringify([...notes, note]));
}
