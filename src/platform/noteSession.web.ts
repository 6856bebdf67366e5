/** The next start of the page asks for the home's code at once when somebody is signed in: see `public/index.html`. */
export function noteSession(isSignedIn: boolean): void {
  if (isSignedIn) localStorage.setItem("isSignedIn", "yes");
  else localStorage.removeItem("isSignedIn");
}
