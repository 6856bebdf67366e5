/*
 * Keeps the app's sign-in state in step with a host app that talks to it through a native module.
 * A single handler fetches one message at a time, parses it, applies a state update to the
 * authentication store and then passes environment and credentials to the cloud module. Each stage
 * runs in its own performance session and rethrows its failure, so that the loop at the top can
 * log it, pause and go on. In the other direction the app posts small JSON messages: that it has
 * started, and that the user wants to go back beyond its first screen.
 */
import { applySnapshot, isStateTreeNode } from "mobx-state-tree";
import { NativeModules } from "react-native";
import { pause } from "@/common/pause";
import { logger } from "./logger";
import { performanceMonitor } from "./performance";
import type { NavigationRef } from "./platform";
import type { RootStore } from "./rootStore";
import { cloudModule } from "./sdk/native";

/** The message channel to a host app that shows this app's screens inside its own. */
interface HostModule {
  /** Resolves to the next message as JSON text. */
  fetchRNMessage(): Promise<string>;
  postHostMessage(text: string): void;
}

const MessageTypes = { INITIALISED: "initialised", STATE_UPDATE: "state_update", VIEW: "view" } as const;

type AppMessage =
  | { type: typeof MessageTypes.INITIALISED }
  | { type: typeof MessageTypes.STATE_UPDATE; data: { type: "profile" } }
  | { type: typeof MessageTypes.VIEW; data: { message: "go_back" } };

/** The host signs in; the app takes over its whole sign-in state. */
interface StateUpdate {
  /**
   * Only the flags that are read here are typed. The whole object, profile included, goes into the
   * store as a snapshot.
   */
  auth: { attempting?: boolean; attemptingContactInfo?: boolean };
  config: { environment: string };
}

interface HostMessage {
  type: string;
  data: StateUpdate;
}

interface HostedStores {
  readonly authenticationStore: Pick<RootStore["authenticationStore"], "profile">;
}

const RETRY_DELAY = 1000;

/**
 * Looked up at each call, not at import, so a module that is registered later is still found.
 * Without one, calling a method on the result throws, which `postHostMessage` and the listening
 * loop both catch.
 */
const hostModule = (): HostModule => NativeModules.RNIntegratorModule;

/** Whether the app runs inside a host app. */
export const hasHost = (): boolean => Boolean(NativeModules.RNIntegratorModule);

/**
 * A thrown value that isn't an `Error`, and an `Error` with an empty message, both give "Unknown
 * error".
 */
const reasonOf = (error: unknown) => (error instanceof Error && error.message) || "Unknown error";

/**
 * A failure ends here in the console, so callers such as the constructor carry on as if the
 * message had been sent.
 */
export function postHostMessage(message: AppMessage): void {
  try {
    hostModule().postHostMessage(JSON.stringify(message));
  } catch (error) {
    console.error("Failed to post message:", error);
  }
}

/** Goes back within the app, and from its first screen to the host. */
export function makeBackHandler(navigation: Pick<NavigationRef, "canGoBack" | "goBack">): () => void {
  return () => {
    try {
      if (navigation.canGoBack()) navigation.goBack();
      else postHostMessage({ type: MessageTypes.VIEW, data: { message: "go_back" } });
    } catch (error) {
      console.error("Failed to handle back navigation:", error);
    }
  };
}

/** Runs `work` as a session of the performance monitor. */
async function timed<T>(
  name: string,
  facts: Record<string, string | number>,
  work: () => Promise<T>,
): Promise<T> {
  // The session is ended on both paths, and the error is thrown on so that the caller's own
  // session fails too.
  const session = performanceMonitor.startSession(name, facts);
  try {
    const result = await work();
    performanceMonitor.endSession(session, { success: true });
    return result;
  } catch (error) {
    performanceMonitor.endSession(session, { error: reasonOf(error), success: false });
    throw error;
  }
}

/** Follows the sign-in state of a host app. The app itself never starts it; a host's entry does, once. */
export class RNIntegrationHandler {
  static readonly MessageTypes = MessageTypes;
  static readonly postHostMessage = postHostMessage;
  static readonly makeBackHandler = makeBackHandler;
  private static instance: RNIntegrationHandler | undefined;

  constructor(private readonly rootStore: HostedStores) {
    if (!rootStore) throw new Error("No root store supplied");
    // The instance is never released, so a second handler throws for as long as this module stays
    // loaded. Two loops would compete for the same messages.
    if (RNIntegrationHandler.instance) throw new Error("Only one instance is allowed");
    RNIntegrationHandler.instance = this;
    // Runs synchronously up to the first `fetchRNMessage` call, so the app is already waiting for
    // a message when the host hears that it is initialised.
    void this.listen();
    postHostMessage({ type: MessageTypes.INITIALISED });
  }

  /**
   * The next message is fetched only after the last one has been handled, so updates are applied
   * in the order they were fetched. The pause keeps a fetch that fails at once from turning this
   * into a busy loop.
   */
  private async listen(): Promise<never> {
    for (;;) {
      try {
        await this.awaitMessage();
      } catch (error) {
        logger.warn("A message of the host app was dropped:", reasonOf(error));
        await pause(RETRY_DELAY);
      }
    }
  }

  private async awaitMessage(): Promise<void> {
    const session = performanceMonitor.startSession("IntegrationHandler.awaitMessage");
    try {
      const text = await hostModule().fetchRNMessage();
      // Its length only: the message carries credentials.
      logger.info("Received a host message of length", text.length);
      await this.handleMessage(JSON.parse(text));
      performanceMonitor.endSession(session, { messageSize: text.length, success: true });
    } catch (error) {
      performanceMonitor.endSession(session, { error: reasonOf(error), success: false });
      throw error;
    }
  }

  private handleMessage({ type, data }: HostMessage): Promise<void> {
    return timed("IntegrationHandler.messageHandler", { messageType: type }, async () => {
      // Messages of other types are ignored and still count as handled successfully.
      if (type === MessageTypes.STATE_UPDATE) await this.updateState(data);
    });
  }

  private updateState(data: StateUpdate): Promise<void> {
    const dataSize = JSON.stringify(data).length;
    return timed("IntegrationHandler.stateUpdate", { dataSize }, async () => {
      const { authenticationStore } = this.rootStore;
      const store: unknown = authenticationStore;
      // While the host is still signing in, the snapshot is skipped and the store keeps its
      // earlier profile. Environment and credentials are sent on all the same.
      const isSettled = !data.auth.attempting && !data.auth.attemptingContactInfo;
      if (isSettled && isStateTreeNode(store)) applySnapshot(store, data.auth);

      await cloudModule.setEnvironment(data.config.environment);
      // Read from the store, not from the message, and only after the snapshot. During an attempt
      // this sends the credentials of the earlier profile once more.
      const { profile } = authenticationStore;
      const credentials = profile?.vornixUser.awsUserCredentials;
      if (!credentials) return;
      const { AccessKeyId, SecretAccessKey, SessionToken, region } = credentials;
      await cloudModule.setCredentials(AccessKeyId, SecretAccessKey, SessionToken, region, profile.token);
    });
  }
}
