import type { CloudOperation, CloudOperations } from "@/core/sdk/operations";

/** The cloud's side of some operations: arguments as they were sent, the answer or a thrown refusal. */
export type Answers<Names extends CloudOperation> = {
  [Name in Names]: (
    ...args: Parameters<CloudOperations[Name]>
  ) => ReturnType<CloudOperations[Name]> | Awaited<ReturnType<CloudOperations[Name]>>;
};
