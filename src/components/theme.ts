import type { AppTheme } from "@/content/theme";

/** Builds a table once for each theme, not at every draw. */
export function onceForEachTheme<Table>(build: (theme: AppTheme) => Table): (theme: AppTheme) => Table {
  const tables = new WeakMap<AppTheme, Table>();
  return (theme) => {
    const known = tables.get(theme);
    if (known !== undefined) return known;
    const table = build(theme);
    tables.set(theme, table);
    return table;
  };
}
