/** The identifier of a gradient within one drawing. On phones each drawing has its own. */
export function useGradientId(name: string): string {
  return name;
}
