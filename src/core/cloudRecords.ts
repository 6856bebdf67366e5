/*
 * What the records of the cloud are described with, so that an odd one costs as little as can be: a field of the wrong
 * type, null among them, counts as absent, and a row that can't be read leaves its list.
 *
 *   const SceneModel = record({ scene_id: required(text), name: text, enabled: flag, actions: rows(ActionModel) });
 *   type Scene = Read<typeof SceneModel>;
 *   const scenes = readRows(await VornixSdk.listScenes(), SceneModel, reportMisfit);
 *
 * What a record can't do without is `required`, like the id above. Enumerations are strict: a state that the app
 * doesn't know must not look like none.
 */

import { isRecord } from "@/common/isRecord";

/** Reads one kind of value out of whatever comes; throws where it can't. */
export interface Model<Output, Input = Output> {
  parse(value: unknown): Output;
  /** Never there: tells the compiler what a well-made value looks like. */
  written?(): Input;
}

/** What reading gives. */
export type Read<Of extends Model<unknown>> = ReturnType<Of["parse"]>;
/** What somebody writes who plays the cloud. */
export type Written<Of extends Model<unknown>> = ReturnType<NonNullable<Of["written"]>>;

type Fields = Readonly<Record<string, Model<unknown>>>;

/** Fields that may be undefined may be left out. */
type WithOptional<Values> = {
  [Name in keyof Values as undefined extends Values[Name] ? never : Name]: Values[Name];
} & { [Name in keyof Values as undefined extends Values[Name] ? Name : never]?: Values[Name] };
type Flat<Values> = { [Name in keyof Values]: Values[Name] };
type ReadFields<Of extends Fields> = WithOptional<{ [Name in keyof Of]: Read<Of[Name]> }>;
type WrittenFields<Of extends Fields> = WithOptional<{ [Name in keyof Of]: Written<Of[Name]> }>;
type Others = Record<string, unknown>;

interface RecordModel<Of extends Fields, More = unknown>
  extends Model<Flat<ReadFields<Of> & More>, Flat<WrittenFields<Of> & More>> {
  /** To describe a similar record with. */
  readonly fields: Of;
}

export const text: Model<string | undefined> = {
  parse: (value) => (typeof value === "string" ? value : undefined),
};
export const number: Model<number | undefined> = {
  parse: (value) => (Number.isFinite(value) ? Number(value) : undefined),
};
export const integer: Model<number | undefined> = {
  parse: (value) => (Number.isSafeInteger(value) ? Number(value) : undefined),
};
export const flag: Model<boolean | undefined> = {
  parse: (value) => (typeof value === "boolean" ? value : undefined),
};

const either = <One, Other>(one: Model<One>, other: Model<Other>): Model<One | Other> => ({
  parse: (value) => one.parse(value) ?? other.parse(value),
});

/** Some firmware says 1 where other firmware says true. */
export const numberOrFlag = either(number, flag);
export const numberOrText = either(number, text);
/** The value of a setting of any kind. */
export const plainValue = either(numberOrText, flag);

/** Absent, or one of the values of a list or of a table of constants. */
export function oneOf<const Value extends string | number>(
  values: readonly Value[] | Readonly<Record<string, Value>>,
): Model<Value | undefined> {
  const known = Object.values(values);
  return {
    parse(value) {
      const found = known.find((one) => one === value);
      if (found === undefined && value !== undefined) throw new TypeError(`none of ${known}`);
      return found;
    },
  };
}

/** For what a record is useless without. */
export const required = <Output, Input>(
  model: Model<Output, Input>,
): Model<NonNullable<Output>, NonNullable<Input>> => ({
  parse(value) {
    const read = model.parse(value);
    if (read === undefined || read === null) throw new TypeError("missing");
    return read;
  },
});

export const withDefault = <Output, Input>(
  model: Model<Output, Input>,
  byDefault: NonNullable<Output>,
): Model<NonNullable<Output>, Input | undefined> => ({ parse: (value) => model.parse(value) ?? byDefault });

/** What can't be read counts as absent. */
export const lenient = <Output, Input>(
  model: Model<Output, Input>,
): Model<Output | undefined, Input | undefined> => ({
  parse(value) {
    try {
      return model.parse(value);
    } catch {
      return undefined;
    }
  },
});

function readFields(fields: readonly (readonly [string, Model<unknown>])[], value: unknown, read: Others) {
  if (!isRecord(value)) throw new TypeError("no record");
  for (const [name, model] of fields) {
    try {
      const field = model.parse(value[name]);
      if (field !== undefined || name in value) read[name] = field;
    } catch (error) {
      throw new TypeError(`${name}: ${error instanceof Error ? error.message : error}`);
    }
  }
  return read;
}

/** Keeps the fields that it names. */
export function record<Of extends Fields>(fields: Of): RecordModel<Of>;
export function record(fields: Fields): RecordModel<Fields> {
  const list = Object.entries(fields);
  return { fields, parse: (value) => readFields(list, value, {}) };
}

/** Keeps the others as well, for records that the app sends back with what only the cloud understands. */
export function looseRecord<Of extends Fields>(fields: Of): RecordModel<Of, Others>;
export function looseRecord(fields: Fields): RecordModel<Fields, Others> {
  const list = Object.entries(fields);
  return { fields, parse: (value) => readFields(list, value, isRecord(value) ? { ...value } : {}) };
}

type Variants<Common extends Fields, Special extends Readonly<Record<string, Fields>>> = {
  [Type in keyof Special]: RecordModel<
    Omit<Common, keyof Special[Type]> & Special[Type] & { type: Model<Type> }
  >;
}[keyof Special];

/** Records of several types: the fields that all of them have, and those of each type, which its `type` names. */
export function variants<Common extends Fields, Special extends Readonly<Record<string, Fields>>>(
  common: Common,
  special: Special,
): Model<Read<Variants<Common, Special>>, Written<Variants<Common, Special>>>;
export function variants(common: Fields, special: Readonly<Record<string, Fields>>): Model<unknown> {
  const models = new Map<unknown, Model<unknown>>(
    Object.entries(special).map(([type, fields]) => [type, record({ ...common, ...fields, type: text })]),
  );
  return {
    parse(value) {
      const model = isRecord(value) && models.get(value.type);
      if (!model) throw new TypeError("of no known type");
      return model.parse(value);
    },
  };
}

/** A record inside another. Where the cloud has none it is there as well, with nothing in it. */
export const part = <Output, Input>(model: Model<Output, Input>): Model<Output, Input | undefined> => ({
  parse: (value) => model.parse(isRecord(value) ? value : {}),
});

/** The same for a record whose absence says something. */
export const optionalPart = <Output, Input>(
  model: Model<Output, Input>,
): Model<Output | undefined, Input | undefined> => ({
  parse: (value) => (isRecord(value) ? model.parse(value) : undefined),
});

/** A list inside a record, empty where the cloud has none. */
export const rows = <Output, Input>(
  model: Model<Output, Input>,
): Model<NonNullable<Output>[], NonNullable<Input>[] | undefined> => {
  const row = lenient(model);
  return {
    parse: (value) => (Array.isArray(value) ? value.flatMap((entry) => row.parse(entry) ?? []) : []),
  };
};

export const texts = rows(text);

/** Absent, or a list that means something only as a whole: an entry that can't be read spoils it. */
export const wholeList = <Output, Input>(
  model: Model<Output, Input>,
): Model<NonNullable<Output>[] | undefined, NonNullable<Input>[] | undefined> => {
  const entry = required(model);
  return {
    parse(value) {
      if (value === undefined) return undefined;
      if (!Array.isArray(value)) throw new TypeError("no list");
      return value.map((one) => entry.parse(one));
    },
  };
};

/** The entries of an answer that can be read, in their order; one that can't is reported and takes no other with it. */
export function readRows<Entry, Row>(
  entries: readonly Entry[],
  model: { parse(entry: Entry): Row },
  report: (entry: Entry, error: unknown) => void,
): Row[] {
  return entries.flatMap((entry) => {
    try {
      return [model.parse(entry)];
    } catch (error) {
      report(entry, error);
      return [];
    }
  });
}
