import { config, z } from "zod";

// Writing a function for each schema costs a browser more time than reading a usual household saves.
config({ jitless: true });

/*
 * What the records of the cloud are described with, so that an odd one costs as little as can be: a field of the wrong
 * type, null among them, counts as absent, and a row that can't be read leaves its list.
 *
 *   const SceneModel = z.object({ scene_id: z.string(), name: text, enabled: flag, actions: rows(ActionModel) });
 *   const scenes = readRows(await VornixSdk.listScenes(), SceneModel, reportMisfit);
 *
 * What a record can't do without is declared with `z` itself, like the id above. So are enumerations: a state that
 * the app doesn't know must not look like none.
 */

/** For fields that are none of the usual ones below. */
export const lenient = <Model extends z.ZodType>(model: Model) => model.optional().catch(undefined);

export const text = lenient(z.string());
export const number = lenient(z.number());
export const integer = lenient(z.int());
export const flag = lenient(z.boolean());
/** Some firmware says 1 where other firmware says true. */
export const numberOrFlag = lenient(z.union([z.number(), z.boolean()]));
export const numberOrText = lenient(z.union([z.number(), z.string()]));
/** The value of a setting of any kind. */
export const plainValue = lenient(z.union([z.string(), z.number(), z.boolean()]));

const isRecord = (value: unknown) => typeof value === "object" && value !== null && !Array.isArray(value);

/** Takes anything, while the compiler knows what a well-made record has there. */
const anything = <Expected>() => z.custom<Expected>().optional();

/** A record inside another. Where the cloud has none it is there as well, with nothing in it. */
export const part = <Model extends z.ZodType>(model: Model) =>
  anything<z.input<Model>>().pipe(z.preprocess((value) => (isRecord(value) ? value : {}), model));

/** The same for a record whose absence says something. */
export const optionalPart = <Model extends z.ZodType>(model: Model) =>
  anything<z.input<Model>>().pipe(
    z.preprocess((value) => (isRecord(value) ? value : undefined), model.optional()),
  );

/** A list inside a record, empty where the cloud has none. */
export const rows = <Model extends z.ZodType>(model: Model) =>
  anything<z.input<Model>[]>().transform((entries) =>
    (Array.isArray(entries) ? entries : []).flatMap((entry) => {
      const { success, data } = model.safeParse(entry);
      return success ? [data] : [];
    }),
  );

export const texts = rows(z.string());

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
