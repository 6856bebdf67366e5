import { observable, runInAction } from "mobx";
import { Deferred, isCancelledError } from "@/common/deferred";
import { inSession } from "@/common/session";
import { getConnectivity } from "@/platform/connectivity";
import { askUntilAnswered } from "../keepAsking";
import { afterSilence, type Customer, type Inquiry } from "./afterSilence";
import type { CloudOperation, CloudOperations } from "./operations";
import { isSilence } from "./refusal";

type Method = (...args: unknown[]) => Promise<unknown>;

/** A row of the table, for whichever operation. */
interface AfterSilence {
  look?(args: unknown[], inquiry: Inquiry): Promise<unknown>;
  makes?: true;
  again?: true;
}

let customer: Customer | undefined;

/** Whoever keeps the session says who is signed in, so that the cloud can be asked about him. */
export function introduceCustomer(signedIn: Customer | undefined): void {
  customer = signedIn;
}

const unsettled = observable.set<symbol>();

/** Observable: whether the app is still finding out what became of something that its user asked for. */
export const isOutcomeUnknown = (): boolean => unsettled.size > 0;

/** Their answers tell what there is, so that something new can be recognised. */
const TELL_IDS: ReadonlySet<string> = new Set<CloudOperation>([
  "listLocationsByAccount",
  "listDeviceGroups",
  "listRules",
  "listScenes",
  "createLocation",
  "createDeviceGroup",
  "addRule",
  "addScene",
]);
const ID_NAMES = new Set(["id", "_id", "locationId", "scene_id"]);

function* idsIn(answer: unknown): Generator<string> {
  if (typeof answer !== "object" || answer === null) return;
  for (const [name, value] of Object.entries(answer))
    if (ID_NAMES.has(name)) yield String(value);
    else if (Array.isArray(answer) || name === "locations") yield* idsIn(value);
}

/** Asks until the cloud says what became of a change, or says that it won't tell. */
async function findOut(failure: unknown, look: () => Promise<unknown>): Promise<unknown> {
  const outcome = new Deferred<unknown>();
  const change = Symbol("change");
  const end = askUntilAnswered(async () => {
    try {
      const answer = await look();
      if (answer === undefined) outcome.reject(failure);
      else outcome.resolve(answer);
    } catch (error) {
      if (isSilence(error)) {
        runInAction(() => unsettled.add(change));
        throw error;
      }
      outcome.reject(isCancelledError(error) ? error : failure);
    }
  });
  try {
    return await inSession(outcome.promise);
  } finally {
    end();
    runInAction(() => unsettled.delete(change));
  }
}

/**
 * The cloud's operations, with the truth about each change: it resolves when the cloud has made it, also when the answer
 * got lost, and rejects when it hasn't. While nobody can tell, it waits and goes on finding out.
 */
export function tellTruth(sdk: CloudOperations): CloudOperations {
  const known = new Set<string>();
  let twoStepSettings: unknown;
  /** Requests that the cloud hadn't got when it was asked about them, and may have got since. */
  const doubted = new Set<string>();

  async function note(name: string, request: Promise<unknown>): Promise<unknown> {
    const answer = await request;
    if (name === "getMFASettingsByUser") twoStepSettings = answer;
    else if (TELL_IDS.has(name)) for (const id of idsIn(answer)) known.add(id);
    return answer;
  }

  async function change(name: string, send: Method, row: AfterSilence, args: unknown[]): Promise<unknown> {
    const inquiry: Inquiry = {
      ask: sdk,
      get customer() {
        if (!customer) throw new Error("Nobody is signed in");
        return customer;
      },
      sentAt: Date.now(),
      isNew: (id) => id !== undefined && !known.has(id),
      knownTwoStepSettings: twoStepSettings,
    };
    const wasOffline = getConnectivity().then(
      ({ isInternetReachable }) => isInternetReachable === false,
      () => false,
    );
    const look = async () => row.look?.(args, inquiry);
    const request = row.makes ? `${name} ${JSON.stringify(args)}` : "";
    if (doubted.has(request)) {
      const made = await look();
      if (made !== undefined) {
        doubted.delete(request);
        return note(name, Promise.resolve(made));
      }
    }
    try {
      return await send(...args);
    } catch (failure) {
      // What was never sent can't have been done.
      if (!isSilence(failure) || (await wasOffline)) throw failure;
      if (row.again) return send(...args);
      if (!row.look) throw failure;
      if (row.makes) doubted.add(request);
      const answer = await findOut(failure, look);
      doubted.delete(request);
      return note(name, Promise.resolve(answer));
    }
  }

  const truthful: Record<string, unknown> = {};
  for (const name of Object.keys(sdk)) {
    const method: Method = Reflect.get(sdk, name);
    const row: AfterSilence | undefined = Reflect.get(afterSilence, name);
    const send: Method =
      TELL_IDS.has(name) || name === "getMFASettingsByUser"
        ? (...args) => note(name, method(...args))
        : method;
    truthful[name] = row ? (...args: unknown[]) => change(name, send, row, args) : send;
  }
  // The same methods under the same names.
  return truthful as unknown as CloudOperations;
}
