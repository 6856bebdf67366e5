/** A new identifier (UUID version 4), unlike any other. Unique, but not secret: never use one as a password or key. */
export function guid(): string {
  return "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx".replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === "x" ? digit : (digit % 4) + 8).toString(16);
  });
}
