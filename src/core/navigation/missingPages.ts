let missing = 0;

/** A page is open whose code isn't there yet; the answer ends that. */
export function noteMissingPage(): () => void {
  missing += 1;
  return () => {
    missing -= 1;
  };
}

export const isPageMissing = (): boolean => missing > 0;
