const languageOf = (tag: string) => tag.toLowerCase().split(/[-_]/)[0];

/** The user's languages are tried in their order; a text in another region's form beats one in the next language. */
export function matchLocale(preferred: readonly string[], available: readonly string[]): string | undefined {
  for (const wanted of preferred) {
    const match =
      available.find((tag) => tag.toLowerCase() === wanted.toLowerCase()) ??
      available.find((tag) => tag.toLowerCase() === languageOf(wanted)) ??
      available.find((tag) => languageOf(tag) === languageOf(wanted));
    if (match) return match;
  }
  return undefined;
}
