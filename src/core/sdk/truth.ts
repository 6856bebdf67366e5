import { action, observable } from "mobx";
import { Deferred, isCancelledError } from "@/common/deferred";
import { isRecord } from "@/common/isRecord";
import { inSession } from "@/common/session";
import { getConnectivity } from "@/platform/connectivity";
import { askUntilAnswered } from "../keepAsking";
import { afterSilence, type Customer, type Inquiry, type Trace } from "./afterSilence";
import type { CloudOperation, CloudOperations } from "./operations";
import { isSilence, isUnanswered } from "./refusal";

type Method = (...args: unknown[]) => Promise<unknown>;

/** A row of the table, for whichever operation. */
interface AfterSilence {
  look?(args: unknown[], inquiry: Inquiry): Promise<unknown>;
  makes?: true;
  again?: true;
  trace?(args: unknown[]): Trace | undefined;
}

/** An operation that changes something. */
interface Change extends AfterSilence {
  name: string;
  send: Method;
}

/** What the app remembers of a household, to tell what became of a change there. */
class Memory {
  /** What the cloud has told last: of each thing by its id, and as the answer to a question by the operation's name. */
  readonly told = new Map<string, unknown>();
  /** What is being made right now. */
  readonly making = new Map<string, Promise<unknown>>();
  /** What the cloud hadn't made when it was asked, though the request may still be on its way. */
  readonly doubted = new Map<string, Inquiry>();
  /** What this phone has left in the history lately. */
  left: readonly { readonly trace: string; readonly sentAt: number }[] = [];
}

/** Nobody asks whether something was done so long after it was sent. */
const TRACE_MS = 60_000;

let customer: Customer | undefined;
let memory = new Memory();

/** Whoever keeps the session says who is signed in, so that the cloud can be asked about him. */
export function introduceCustomer(signedIn: Customer | undefined): void {
  if (signedIn?.accountId !== customer?.accountId) memory = new Memory();
  customer = signedIn;
}

/** After so long without an answer the user may go on, and hears later what became of it. */
const PATIENCE_MS = 5_000;

/** What they do shows at once, and no page waits for their answers. Some devices have to be woken for them. */
const UNAWAITED: ReadonlySet<string> = new Set<CloudOperation>([
  "sendDeviceCommand",
  "updateSettings",
  "createDeviceTimer",
  "cancelDeviceTimer",
  "updateDeviceGroupSetting",
  "createDeviceGroupTimer",
  "cancelDeviceGroupTimer",
  "triggerScene",
]);

const unsettled = observable.set<symbol>();
const wasDoneLate = observable.box(false);

/** Observable: whether something that the user asked for has had no answer for so long that he needn't wait for it. */
export const isOutcomeUnknown = (): boolean => unsettled.size > 0;

/**
 * Observable: whether it was done in the end, for a user who may have gone on. Whoever asked for it tells of a failure
 * himself.
 */
export const isNewsOfSuccess = (): boolean => wasDoneLate.get();

export const forgetNews = action((): void => wasDoneLate.set(false));

/** Their answers tell what there is, so that something new can be recognised, and what somebody else has changed. */
const TELLING: ReadonlySet<string> = new Set<CloudOperation>([
  "getMFASettingsByUser",
  "listLocationsByAccount",
  "listDeviceGroups",
  "listRules",
  "listScenes",
  "createLocation",
  "createDeviceGroup",
  "addRule",
  "addScene",
]);
const ID_NAMES = ["id", "_id", "locationId", "scene_id"];

const idsOf = (thing: unknown): string[] =>
  isRecord(thing) ? ID_NAMES.filter((name) => name in thing).map((name) => String(thing[name])) : [];

async function remember(name: string, request: Promise<unknown>): Promise<unknown> {
  const answer = await request;
  const { told } = memory;
  told.set(name, answer);
  // Of something new the cloud may tell no more than its id.
  for (const id of idsOf(answer)) told.set(id, undefined);
  const list = isRecord(answer) ? answer.locations : answer;
  if (Array.isArray(list)) for (const thing of list) for (const id of idsOf(thing)) told.set(id, thing);
  return answer;
}

/** Something whose outcome is awaited. While it is in doubt the user may go on, and he hears when it was done after all. */
function openQuestion() {
  const question = Symbol("question");
  return {
    doubt: action((): void => {
      unsettled.add(question);
      forgetNews();
    }),
    close: action((isDone: boolean): void => {
      if (unsettled.delete(question) && isDone) wasDoneLate.set(true);
    }),
  };
}

/** Settles like `work`, a change for which a page waits. When it takes long, the page lets its user go on meanwhile. */
export async function inPatience<Answer>(work: Promise<Answer>): Promise<Answer> {
  const { doubt, close } = openQuestion();
  const patience = setTimeout(doubt, PATIENCE_MS);
  let isDone = false;
  try {
    const answer = await work;
    isDone = true;
    return answer;
  } finally {
    clearTimeout(patience);
    close(isDone);
  }
}

/** Looks until the cloud says how things stand, or refuses to. */
async function findOut(look: () => Promise<unknown>): Promise<unknown> {
  const outcome = new Deferred<unknown>();
  const { doubt, close } = openQuestion();
  const end = askUntilAnswered(async () => {
    try {
      outcome.resolve(await look());
    } catch (error) {
      if (isUnanswered(error)) {
        doubt();
        throw error;
      }
      outcome.reject(error);
    }
  });
  let answer: unknown;
  try {
    answer = await inSession(outcome.promise);
    return answer;
  } finally {
    end();
    close(answer !== undefined);
  }
}

/**
 * The cloud's operations, with the truth about each change: it resolves when the cloud has made it, also when the answer
 * got lost, and rejects when it hasn't. While nobody can tell, it waits and goes on finding out.
 */
export function tellTruth(sdk: CloudOperations): CloudOperations {
  const traceOf = ({ trace }: Change, args: unknown[]) => JSON.stringify(trace?.(args));

  function newInquiry(operation: Change, args: unknown[]): Inquiry {
    // As they are now: a list that comes while the change is under way may have what it makes.
    const known = new Map(memory.told);
    const trace = traceOf(operation, args);
    return {
      ask: sdk,
      get customer() {
        if (!customer) throw new Error("Nobody is signed in");
        return customer;
      },
      sentAt: Date.now(),
      alike: memory.left
        .filter((known) => known.trace === trace)
        .map(({ sentAt }) => sentAt)
        .sort((one, other) => other - one),
      isNew: (id) => id !== undefined && !known.has(id),
      before: (name) => known.get(name),
    };
  }

  async function change(operation: Change, args: unknown[], inquiry = newInquiry(operation, args)) {
    const { sentAt } = inquiry;
    const trace = traceOf(operation, args);
    const household = memory;
    const settled = settle(operation, args, inquiry);
    const isAwaited = operation.look && !UNAWAITED.has(operation.name);
    const answer = await (isAwaited ? inPatience(settled) : settled);
    const isRecent = (known: { sentAt: number }) => sentAt - known.sentAt < TRACE_MS;
    if (trace) household.left = [{ trace, sentAt }, ...household.left.filter(isRecent)];
    return answer;
  }

  async function settle({ send, look, again }: Change, args: unknown[], inquiry: Inquiry) {
    const wasOffline = getConnectivity().then(
      ({ isInternetReachable }) => isInternetReachable === false,
      () => false,
    );
    try {
      return await send(...args);
    } catch (failure) {
      // What was never sent can't have been done.
      if (!isSilence(failure) || (await wasOffline)) throw failure;
      if (!look) {
        if (again) return send(...args);
        throw failure;
      }
      const answer = await findOut(() => look(args, inquiry)).catch((reason: unknown) => {
        throw isCancelledError(reason) ? reason : failure;
      });
      if (answer === undefined) throw failure;
      return answer;
    }
  }

  async function make(operation: Change, args: unknown[], request: string) {
    const { doubted } = memory;
    const earlier = doubted.get(request);
    const inquiry = earlier ?? newInquiry(operation, args);
    try {
      const made = earlier && (await findOut(async () => operation.look?.(args, earlier)));
      const answer = made ?? (await change(operation, args, inquiry));
      doubted.delete(request);
      return answer;
    } catch (failure) {
      if (isSilence(failure)) doubted.set(request, inquiry);
      throw failure;
    }
  }

  /** Whoever asks for the same again before he has heard of the first means the first. */
  function makeOnce(operation: Change, args: unknown[]): Promise<unknown> {
    const { making } = memory;
    const request = `${operation.name} ${JSON.stringify(args)}`;
    const made = making.get(request) ?? make(operation, args, request).finally(() => making.delete(request));
    making.set(request, made);
    return made;
  }

  const truthful: Record<string, unknown> = {};
  for (const name of Object.keys(sdk)) {
    const send: Method = Reflect.get(sdk, name);
    const row: AfterSilence | undefined = Reflect.get(afterSilence, name);
    const operation = row && { ...row, name, send };
    const call: Method = (...args) => {
      if (!operation) return send(...args);
      return operation.makes ? makeOnce(operation, args) : change(operation, args);
    };
    truthful[name] = TELLING.has(name) ? (...args: unknown[]) => remember(name, call(...args)) : call;
  }
  // The same methods under the same names.
  return truthful as unknown as CloudOperations;
}
