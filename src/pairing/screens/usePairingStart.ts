/*
 * Takes the user's choice of a category or model, stores it as the pairing session and opens the
 * instructions if the phone passes its checks. Both kinds of choice meet in `openInstructions`,
 * which looks at the app's permissions, then location and Bluetooth, then the network's name. The
 * first check that fails ends the attempt and speaks through `complain`. The session is stored
 * before the checks, so it is there even when the instructions don't open. Changing the network
 * needs the last check alone.
 */
import { useState } from "react";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import type { RouteParams } from "@/core/navigation/routes";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import { Alert } from "@/platform/alert";
import { checkAppPermissions, getSnackbarInfo, requestPermission } from "../flow/permissions";
import { findWifiNameWarning, openLocationSettings } from "../flow/wifiName";
import { phone } from "../transport/phone";
import { PairingMethod, PairingSessionType, type PermissionType } from "../vocabulary";
import type { Category } from "./catalogue";
import type { usePairingSnackBar } from "./usePairingSnackBar";
import { usePermissionSheet } from "./usePermissionSheet";
import { useReadiness } from "./useReadiness";

const log = new VornixLogger({ name: "AddDevices" });

/** These products are easily taken for others of the same look. */
const needsConfirmation = ({ product_name }: DeviceModelDocument, brand: string) =>
  product_name === "TN847" || (product_name === "RJ694" && brand === "halvo");

/** Begins a pairing with what the user chose, once the phone is ready for it. */
export function usePairingStart(complain: ReturnType<typeof usePairingSnackBar>["complain"]) {
  const { configStore, pairingStore } = useStores();
  const navigation = useAppNavigation();
  const isReady = useReadiness(complain);
  const showPermissionSheet = usePermissionSheet();
  const [isBusy, setBusy] = useState(false);

  const askFor = async (kind: PermissionType) => {
    try {
      // The sheet follows a refusal, as the system may not ask again. A request that fails with an
      // error is just logged.
      if (!(await requestPermission(kind))) showPermissionSheet(kind);
    } catch (error) {
      log.error("Failed to request permissions: ", error);
    }
  };

  /** False when the phone keeps the name of its network to itself and the user can change that. */
  const canReadWifi = async (): Promise<boolean> => {
    try {
      await phone.getWifiName();
      return true;
    } catch (error) {
      log.warn("Error getting SSID:", error);
      const titleTx = findWifiNameWarning(error);
      if (titleTx) complain({ titleTx, onLearnMore: openLocationSettings });
      // An error without a warning text counts as readable: there is nothing the user could be
      // told to change, so it must not stop the pairing.
      return !titleTx;
    }
  };

  const openInstructions = async (params: RouteParams["pairingInstructions"]) => {
    setBusy(true);
    try {
      const missing = await checkAppPermissions();
      // With one permission missing, `others` is empty and the link asks for it on the spot. With
      // two, the link leads to the page that gathers them and the notice stays open meanwhile.
      const [only, ...others] = missing;
      if (only)
        complain({
          ...getSnackbarInfo(missing),
          onLearnMore: () => (others.length > 0 ? navigation.navigate("getReadyToPair") : void askFor(only)),
          staysOpen: others.length > 0,
        });
      else if ((await isReady()) && (await canReadWifi())) navigation.push("pairingInstructions", params);
    } catch (error) {
      log.error("Error while adding new device due to:", error);
    } finally {
      // Runs after a complaint or an error too; otherwise the page would stay busy for good.
      setBusy(false);
    }
  };

  const chooseCategory = ({ name, types, defaultMethod = PairingMethod.AP }: Category) => {
    log.debug("Pairing device category: ", name);
    pairingStore.setPairingSession({
      startedAt: Date.now(),
      type: PairingSessionType.CATEGORY,
      pendingCategory: name,
      method: defaultMethod,
      deviceTypes: types,
    });
    Analytics.logEvent(AnalyticsEvent.PAIR_NEW_DEVICE_STARTED, { type: "category", productName: name });
    // Not awaited, which is fine since `openInstructions` catches its own errors.
    void openInstructions({ category: name });
  };

  const pairModel = (model: DeviceModelDocument) => {
    log.debug("Pairing device model: ", model.model);
    // Set here and not in `chooseModel`, so a product that the user doesn't confirm leaves the
    // session as it was.
    pairingStore.setPairingSession({
      startedAt: Date.now(),
      type: PairingSessionType.DEVICE_MODEL,
      pendingModel: model,
      method: model.pairing_metadata.default_method ?? PairingMethod.AP,
    });
    const productName = model.product_name;
    Analytics.logEvent(AnalyticsEvent.PAIR_NEW_DEVICE_STARTED, { type: "device_model", productName });
    // A document can list several model names; the instructions are opened for the first.
    void openInstructions({ deviceModel: model.model[0] });
  };

  const chooseModel = (model: DeviceModelDocument) => {
    // TN847 is asked about under any brand, RJ694 under "halvo" alone. With another brand an RJ694
    // goes straight to pairing.
    if (!needsConfirmation(model, configStore.brand)) {
      pairModel(model);
      return;
    }
    const { product_name: device = "" } = model;
    Alert.alert(
      translate(
        device === "TN847"
          ? "getHalvoApp.lightStripConfirmationTitle"
          : "getHalvoApp.cameraConfirmationTitle",
        { device },
      ),
      translate("getHalvoApp.pairingConfirmationBody"),
      [
        { text: translate("getHalvoApp.differentDevice"), style: "cancel" },
        { text: translate("getHalvoApp.confirm"), onPress: () => pairModel(model) },
      ],
    );
  };

  const changeNetwork = async () => {
    // On false the user has already been told why by the snack bar, so nothing more happens here.
    if (await canReadWifi()) navigation.navigate("wifiCredentials", { fromDeviceList: true });
  };

  return { chooseCategory, chooseModel, changeNetwork, isBusy };
}
