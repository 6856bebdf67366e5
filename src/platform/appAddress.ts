/** Phones bring the app's pages along, and show them as if they came from here. Nobody answers at this address. */
export const appAddress = "https://app.halvo.example";
