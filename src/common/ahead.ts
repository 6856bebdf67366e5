/**
 * Work that begins before its owner is there: the first who takes it gets what has begun, others begin anew. What was
 * begun for somebody who has gone since would be out of date for them.
 */
export function ahead<Args extends unknown[], Work>(begin: (...args: Args) => Work) {
  let begun: { work: Work } | undefined;
  return {
    begin(...args: Args): Work {
      begun = { work: begin(...args) };
      return begun.work;
    },
    take(...args: Args): Work {
      const { work } = begun ?? { work: begin(...args) };
      begun = undefined;
      return work;
    },
  };
}
