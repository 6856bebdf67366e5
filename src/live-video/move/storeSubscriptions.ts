/*
 * Watches the sign-in tokens, the streaming address and the app's return to the foreground, and
 * passes each change to one function that decides whether to register or to sign off. That
 * function reads the stores afresh on every call, so it does not matter which trigger came first.
 * Registering also starts the bridge for live events, and losing a token stops it. The returned
 * function ends the watching only; a registration and a running bridge stay as they are.
 */
import { reaction } from "mobx";
import { AppState } from "react-native";
import type { ConfigStore } from "@/auth/stores/types";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import type { AwsCredentials } from "./MoveRegistration";
import { VornixMove } from "./VornixMove";
import { startMoveWebSocketBridge, stopMoveWebSocketBridge } from "./webSocketBridge";

const log = new VornixLogger({ name: "VornixMoveStoreSubscriptions", level: LoggerLevel.TRACE });

/** What the registration follows. */
interface Stores {
  authenticationStore: {
    readonly authenticated: boolean;
    readonly profile: {
      readonly token?: string;
      readonly cognitoProfile: { readonly Token?: string };
      readonly vornixUser: {
        readonly user_id?: string;
        readonly awsUserCredentials: Partial<AwsCredentials>;
      };
    } | null;
  };
  configStore: Pick<ConfigStore, "moveUrl" | "lastAppConfigFetch">;
}

/** All of them, or none. */
function completeCredentials(given: Partial<AwsCredentials> = {}): AwsCredentials | undefined {
  const { AccessKeyId, SecretAccessKey, SessionToken, region } = given;
  // An empty string counts as missing, so three filled fields and an empty region give undefined.
  if (!AccessKeyId || !SecretAccessKey || !SessionToken || !region) return undefined;
  return { AccessKeyId, SecretAccessKey, SessionToken, region };
}

/**
 * Logs whether each credential is there, not its value; only the region is written out.
 */
function describeCredentials(user: object, credentials: Partial<AwsCredentials> | undefined): void {
  log.debug("VornixUser keys:", Object.keys(user));
  log.debug("awsUserCredentials present:", credentials !== undefined);
  if (!credentials) return;
  log.debug("AWS Credentials keys:", Object.keys(credentials));
  log.debug("AWS Credentials - AccessKeyId:", Boolean(credentials.AccessKeyId));
  log.debug("SecretAccessKey:", Boolean(credentials.SecretAccessKey));
  log.debug("SessionToken:", Boolean(credentials.SessionToken));
  log.debug("region:", credentials.region);
}

/** Keeps the phone registered with the streaming service for as long as somebody is signed in. */
export function setupRootStoreEventSubscriptions({ authenticationStore, configStore }: Stores): () => void {
  function registerMove(source: string): void {
    const { profile } = authenticationStore;
    const cognitoToken = profile?.cognitoProfile.Token;
    const vornixToken = profile?.token;
    const { moveUrl, lastAppConfigFetch } = configStore;
    const user = profile?.vornixUser;
    log.debug("registerMove() - vornixUser present:", user !== undefined);
    if (user) describeCredentials(user, user.awsUserCredentials);

    // Either token missing is enough to sign off. The bridge stops first, so listeners do not hear
    // the closing that follows from the disconnect.
    if (!cognitoToken || !vornixToken) {
      log.info("Tokens not found; unregistering and disconnecting VornixMove");
      stopMoveWebSocketBridge();
      VornixMove.getInstance().unregister();
      VornixMove.getInstance().disconnect();
      return;
    }
    if (!moveUrl) {
      // Before the configuration has been fetched a missing address is expected and passes
      // silently. When it arrives, the reaction to moveUrl calls this function again.
      if (lastAppConfigFetch) log.warn("Not registering VornixMove as there is no moveUrl");
      return;
    }
    log.info(
      `Registering VornixMove with split tokens (Cognito for WebSocket, Vornix for REST API) — source: ${source}`,
    );
    // Incomplete credentials do not prevent the registration; they are passed as undefined.
    const credentials = completeCredentials(user?.awsUserCredentials);
    const move = VornixMove.getInstance();
    move.register(moveUrl, user?.user_id, cognitoToken, vornixToken, credentials, source);
    // Runs on every registration, which is harmless because a started bridge returns early.
    startMoveWebSocketBridge();
  }

  // Coming back to the foreground changes no token, so no reaction would fire. This asks for a
  // registration again, provided somebody is signed in.
  const appState = AppState.addEventListener("change", (state) => {
    if (state === "active" && authenticationStore.authenticated)
      registerMove("RootStoreSubscriptions.AppState.active");
  });
  // A mobx reaction runs its effect when the watched value changes, not when it is set up. Each
  // watches a single value, so a profile that brings two new tokens calls registerMove twice.
  const stops = [
    reaction(
      () => authenticationStore.profile?.cognitoProfile.Token,
      () => registerMove("RootStoreSubscriptions.reaction.cognitoToken"),
    ),
    reaction(
      () => authenticationStore.profile?.token,
      () => registerMove("RootStoreSubscriptions.reaction.vornixToken"),
    ),
    reaction(
      () => configStore.moveUrl,
      () => registerMove("RootStoreSubscriptions.reaction.moveUrl"),
    ),
  ];
  return () => {
    appState.remove();
    for (const stop of stops) stop();
  };
}
