import type { useTheme } from "@/content/theme";

/** What `useTheme` gives: the app's theme with the colour roles of the current appearance. */
export type ThemeValue = ReturnType<typeof useTheme>;

/** Builds a table once for each theme, not at every draw. */
export function onceForEachTheme<Table>(build: (theme: ThemeValue) => Table): (theme: ThemeValue) => Table {
  const tables = new WeakMap<ThemeValue, Table>();
  return (theme) => {
    const known = tables.get(theme);
    if (known !== undefined) return known;
    const table = build(theme);
    tables.set(theme, table);
    return table;
  };
}
