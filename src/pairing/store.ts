/*
 * Holds the state of one pairing run in a MobX State Tree model: the chosen product or category,
 * the Wi-Fi details to hand to the device, and the bulk session. The views answer questions about
 * the session by branching on its type: a "deviceModel" session reads from its pendingModel, and
 * other sessions work from the category and the models in the devices store. Wi-Fi details live in
 * memory through setWifiCredentials and reach secure storage only when maybePersistWifiCredentials
 * runs. exitPairing ends the session but keeps the rest, while clearStore resets everything.
 */
import { applySnapshot, flow, toGenerator, types } from "mobx-state-tree";
import { inSession } from "@/common/session";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { SecureStorage } from "@/core/secureStorage";
import { sibling } from "@/core/siblingStores";
import { BulkPairingSessionModel } from "./bulkSession";
import type { FoundDeviceModel, PairedDevice, PairingMetadata, PairingSession, WifiInfo } from "./types";
import { describeWindowCamera, WINDOW_CAMERA } from "./windowCamera";

const getConfigStore = sibling("configStore");
const getDevicesStore = sibling("devicesStore");
const getLocationStore = sibling("locationStore");

const log = new VornixLogger({ name: "PairingStoreModel" });

const WIFI_CONTEXT = "pairing-wifi";
const WIFI_KEY = "wifi-creds";

export const forgetWifi = (): Promise<void> => SecureStorage.removeWithContext(WIFI_CONTEXT, WIFI_KEY);

const isWifiInfo = (value: unknown): value is WifiInfo =>
  typeof value === "object" && value !== null && "ssid" in value && typeof value.ssid === "string";

/**
 * Flattens one level and keeps the first occurrence of each string, in order: [["a", "b"], ["b",
 * "c"]] gives ["a", "b", "c"].
 */
const unique = (lists: readonly (readonly string[])[]) => [...new Set(lists.flat())];

/** The code of the transports isn't there until something is paired, and only then is there anything to release. */
async function releaseTransports(): Promise<void> {
  const { releaseTransports: release } = await import("./transport/release");
  release();
}

export const PairingStoreModel = types
  .model("PairingStoreModel", {
    pairingSession: types.frozen<PairingSession | undefined>(),
    wifiInfo: types.frozen<WifiInfo | undefined>(),
    bulkSession: types.optional(BulkPairingSessionModel, {}),
  })
  .volatile(() => ({
    pendingDeviceModels: [] as readonly FoundDeviceModel[],
    /** When the devices were paired of which the user has been told. */
    toldOf: new Map<string, string | undefined>(),
  }))
  .views((self) => {
    const models = () => getDevicesStore(self).deviceModelList;
    const ofType = (type: string | undefined) => models().find((model) => model.type === type);
    /** The products that the chosen category covers. */
    const ofCategory = () =>
      models().filter(({ type }) => type && self.pairingSession?.deviceTypes?.includes(type));

    return {
      // Both conditions are needed: with the feature on but a single location there is nothing to
      // choose between.
      get shouldDisplayAssignLocation(): boolean {
        const { multiLocation } = getConfigStore(self);
        return Boolean(multiLocation?.multiLocationEnabled) && getLocationStore(self).locations.length > 1;
      },
      get defaultAssignLocationId(): string {
        const { primaryLocationId } = getLocationStore(self);
        if (!primaryLocationId)
          throw new Error("Invariant violation: all accounts must have a primary location");
        return primaryLocationId;
      },

      // A category has no icon of its own, so it borrows that of the first model whose type
      // matches. WINDOW_CAMERA is not looked up as a type but described from the whole model list.
      getSessionIcon(): string | undefined {
        const { type, pendingModel, pendingCategory } = self.pairingSession ?? {};
        if (type === "deviceModel") return pendingModel?.icon;
        return pendingCategory === WINDOW_CAMERA
          ? describeWindowCamera(models()).icon
          : ofType(pendingCategory)?.icon;
      },

      getSessionDeviceType(): string | undefined {
        const { type, pendingModel, pendingCategory } = self.pairingSession ?? {};
        return type === "deviceModel" ? pendingModel?.type : pendingCategory;
      },

      // For a category this is the union over the models whose type is listed in deviceTypes.
      // Without a session, or without deviceTypes, the list is empty rather than undefined.
      getSessionModels(): readonly string[] {
        const { type, pendingModel } = self.pairingSession ?? {};
        return type === "deviceModel"
          ? (pendingModel?.model ?? [])
          : unique(ofCategory().map(({ model }) => model));
      },

      getSessionPrefixes(): readonly string[] {
        const { type, pendingModel } = self.pairingSession ?? {};
        if (type === "deviceModel") return pendingModel?.pairing_metadata.ssid_prefixes ?? [];
        return unique(ofCategory().map((model) => model.pairing_metadata.ssid_prefixes));
      },

      // Falls back to an empty object when no model matches, so callers can read fields without
      // checking for a result first.
      getPairingMetadata(): PairingMetadata {
        const { type, pendingModel, pendingCategory } = self.pairingSession ?? {};
        if (type === "deviceModel") return pendingModel?.pairing_metadata ?? {};
        return (
          (pendingCategory === WINDOW_CAMERA
            ? describeWindowCamera(models()).metadata
            : ofType(pendingCategory)?.pairing_metadata) ?? {}
        );
      },

      // The has() test matters because lastPairedAt can be undefined: for an unknown id, get()
      // gives undefined too, and the comparison alone would call the device already told of. A
      // known id counts as new again once its lastPairedAt differs.
      isNewlyPaired: ({ id, data }: PairedDevice): boolean =>
        !self.toldOf.has(id) || self.toldOf.get(id) !== data.lastPairedAt,
    };
  })
  .actions((self) => ({
    // A missing or zero pairAttempt becomes 1, so counting starts at one. Passing nothing ends the
    // session.
    setPairingSession(session?: PairingSession): void {
      self.pairingSession = session && { ...session, pairAttempt: session.pairAttempt || 1 };
    },

    // The session is a frozen value, so it is replaced by a copy instead of being changed in
    // place. An attempt of 1 becomes 2; without a session nothing happens.
    increasePairingAttempt(): void {
      const { pairingSession } = self;
      if (pairingSession)
        self.pairingSession = { ...pairingSession, pairAttempt: (pairingSession.pairAttempt ?? 1) + 1 };
    },

    setWifiCredentials({ ssid, password }: WifiInfo): void {
      self.wifiInfo = { ssid, password };
    },

    getWifiCredentials: flow(function* () {
      // Whatever storage returns is checked before use, and a value without a string ssid reads as
      // nothing stored. The result goes to the caller and leaves wifiInfo untouched.
      const stored = yield* toGenerator(inSession(SecureStorage.getWithContext(WIFI_CONTEXT, WIFI_KEY)));
      return isWifiInfo(stored) ? stored : undefined;
    }),

    maybePersistWifiCredentials: flow(function* () {
      // Not remembering is an active step: unless rememberWifi is exactly true and wifiInfo is
      // set, credentials stored by an earlier pairing are removed.
      const { pairingSession, wifiInfo } = self;
      const isRemembered = pairingSession?.rememberWifi === true && wifiInfo !== undefined;
      if (isRemembered) log.info("Persisting wifi credentials");
      // The storage logs its failures, and the user enters the password again next time.
      const change = isRemembered
        ? SecureStorage.setWithContext(WIFI_CONTEXT, WIFI_KEY, wifiInfo)
        : forgetWifi();
      yield* toGenerator(change.catch(() => undefined));
    }),

    setPendingDeviceModels(models: readonly FoundDeviceModel[]): void {
      self.pendingDeviceModels = models;
    },

    // Counterpart of isNewlyPaired: once this has run, the same device with the same lastPairedAt
    // is no longer new.
    notePaired({ id, data }: PairedDevice): void {
      self.toldOf.set(id, data.lastPairedAt);
    },

    // The event has to be logged before the session is cleared, as getSessionDeviceType reads the
    // category from it. Releasing the transports runs in the background, and its failure is only
    // logged, so leaving is not held up.
    exitPairing(): void {
      releaseTransports().catch((error: unknown) =>
        log.error("Failed to leave the device's network:", error),
      );
      Analytics.logEvent(AnalyticsEvent.EXIT_PAIRING, { category: self.getSessionDeviceType() ?? "" });
      self.pairingSession = undefined;
    },

    clearStore(): void {
      // An empty snapshot puts the model's properties back to their defaults. Volatile state is
      // not part of snapshots, so the pending models and toldOf are emptied by hand below.
      applySnapshot(self, {});
      self.pendingDeviceModels = [];
      self.toldOf.clear();
      log.debug("Cleared pairing store");
    },
  }));
