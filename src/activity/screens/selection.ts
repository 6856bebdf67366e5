/** The ids of the chosen activities; undefined while the list isn't edited. */
export type Selection = ReadonlySet<string> | undefined;

export function toggled(selected: Selection, id: string): Selection {
  const next = new Set(selected);
  if (!next.delete(id)) next.add(id);
  return next;
}
