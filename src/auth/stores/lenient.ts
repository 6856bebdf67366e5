import { type IAnyType, types } from "mobx-state-tree";

/**
 * An optional field of a cloud answer, by the rule of `core/cloudRecords.ts`: null or a value of another type counts as
 * absent. These are for the stores of the sign-in, whose models are their records.
 */
export function lenient<Type extends IAnyType>(type: Type) {
  return types.snapshotProcessor(types.maybe(type), {
    preProcessor: (value) => (type.is(value) ? value : undefined),
  });
}

export const text = lenient(types.string);
export const flag = lenient(types.boolean);
export const number = lenient(types.number);

/** A switch that some answers write as 0 or 1, as a number or as text. */
export function readSwitch(value: unknown): boolean {
  return typeof value === "boolean" ? value : Number.parseInt(String(value), 10) === 1;
}

export const looseFlag = types.snapshotProcessor(types.maybe(types.boolean), {
  preProcessor: (value: unknown) => (value === undefined || value === null ? undefined : readSwitch(value)),
});
