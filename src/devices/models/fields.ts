import { config, z } from "zod";

// Writing a function for each schema costs a browser more time than reading a usual household saves.
config({ jitless: true });

/*
 * Fields of the records that the cloud keeps for devices. A plain value of the wrong type is left out:
 * one odd field must not cost the household its device. Enumerations stay strict.
 */
export const text = z.string().optional().catch(undefined);
export const number = z.number().optional().catch(undefined);
export const flag = z.boolean().optional().catch(undefined);
/** Some firmware says 1 where other firmware says true. */
export const numberOrFlag = z.union([z.number(), z.boolean()]).optional().catch(undefined);
export const numberOrText = z.union([z.number(), z.string()]).optional().catch(undefined);

export const texts = z.array(z.string()).default(() => []);
