/*
 * Draws the dashboard of the selected location and holds two states of its own: whether the tiles
 * are being arranged and whether the manager's sheet is open. Store data decides between the wait
 * sign, the grid and the empty state. The header, the sheet and the back button change the editing
 * state through one shared toggle. Unsaved changes live in the grid, which is asked about them
 * through a ref when the user leaves editing.
 */
import { useIsFocused } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { lazy, Suspense, useDeferredValue, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { CloudWait, getSharedComponent, Screen, Text, UnsavedChangesAlert } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { shouldGateAndroidPaymentUi, VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { OnboardingOverlay } from "@/deep-tiles/onboarding";
import { useForcedUpdate } from "@/devices";
import { addBackPressListener } from "@/platform/backButton";
import { makeTestAttributes } from "@/platform/testAttributes";
import { DashboardEmptyState } from "./DashboardEmptyState";
import { DashboardHeader } from "./DashboardHeader";
import { DashboardSnackbarManager } from "./DashboardSnackbarManager";
import { DashboardGrid, type DashboardGridHandle } from "./grid/DashboardGrid";
import { useGridSize } from "./gridSize";
import { renderDashboardTile } from "./tiles/TileFactory";
import { useHousehold } from "./useHousehold";

// Fetched when the tiles are on the screen, so that it is there when it is asked for.
const HomeManagerOverlay = lazy(async () => ({
  default: (await import("./HomeManagerOverlay")).HomeManagerOverlay,
}));

const styles = StyleSheet.create({ content: { flex: 1 } });

/** For observers: where a household without tiles is sent for more. */
function useEmptyStateLink(): { url?: string; ctaButtonText?: TranslationKey } {
  const { configStore, devicesStore } = useStores();
  // The support page comes before the shop. Without a support page, a missing shop address or the
  // payment gate leaves the result empty, and the empty state then has neither a page nor a button
  // text.
  const { supportUrl, shoppingUrl } = configStore;
  if (supportUrl) return { url: supportUrl, ctaButtonText: "dashboard.callToActionButtonSupportTitle" };
  if (!shoppingUrl || shouldGateAndroidPaymentUi(devicesStore.devices.length)) return {};
  return { url: shoppingUrl, ctaButtonText: "dashboard.callToActionButtonTitle" };
}

/** The home at a glance: the tiles of one location, to act on and to arrange. */
export const Dashboard = observer(function Dashboard() {
  const { authenticationStore, configStore, dashboardStore, devicesStore, groupsStore } = useStores();
  const { styles: looks } = useTheme();
  const params = useRouteParams("dashboard");
  const isFocused = useIsFocused();
  const isLoaded = useHousehold();
  // False in the first drawing, even when the household is loaded already, and then follows in a
  // later drawing of lower priority. The lazy overlay hangs on it, so fetching that doesn't hold
  // up the tiles.
  const isDrawn = useDeferredValue(isLoaded, false);
  const gridSize = useGridSize();
  const emptyStateLink = useEmptyStateLink();
  // Null as long as no grid is mounted, which is why it is read with "?." throughout.
  const grid = useRef<DashboardGridHandle>(null);
  const [isEditing, setEditing] = useState(false);
  const [isManagerOpen, setManagerOpen] = useState(false);
  // Looked up once, so that the component stays the same one between drawings and isn't mounted
  // anew. There may be none.
  const [AutoDiscover] = useState(() => getSharedComponent("AutoDiscover"));

  const { selectedLocation, selectedLocationId, selectedLocationTiles, pendingTiles } = dashboardStore;
  // Tiles still waiting for a place count as well: with none placed and one pending the grid has
  // to be there, not the empty state.
  const hasTiles = selectedLocationTiles.length > 0 || pendingTiles.length > 0;
  // Groups count only where the configuration shows them; otherwise an account with groups alone
  // is treated as having nothing.
  const hasDevicesOrGroups =
    devicesStore.devices.length > 0 || (configStore.displayDeviceGroups && groupsStore.groups.length > 0);
  // True when a pending tile that was moved belongs to a device that has come to the shown
  // location. Both the device and the location must match. The grid is then drawn even before the
  // household is loaded, beside the wait sign.
  const hasArrivals = dashboardStore.movedPendingTiles.some(({ data }) =>
    authenticationStore.movedDevicesInfo.some(
      ({ deviceId, locationId }) => deviceId === data.id && locationId === selectedLocationId,
    ),
  );
  const hasLocations = configStore.multiLocation?.multiLocationEnabled === true;

  useForcedUpdate();
  // Set while drawing, so that editing never shows without tiles once the last one is gone. The
  // condition is false in the next drawing, which keeps this from going round in circles.
  if (isEditing && !hasTiles) setEditing(false);

  // Runs at each return to the dashboard, as another screen may have turned the phone's view
  // meanwhile.
  useEffect(() => {
    if (isFocused) VornixPlatform.setOrientation("portrait");
  }, [isFocused]);

  const openManager = useLatest(() => setManagerOpen(true));
  // With unsaved changes, editing goes on behind the alert and ends only if the user discards
  // them. Discarding is nothing more than ending the editing without saveChanges.
  const toggleEditing = useLatest(() => {
    if (isEditing && grid.current?.hasUnsavedChanges())
      UnsavedChangesAlert({ onDiscard: () => setEditing(false) });
    else setEditing(!isEditing);
  });
  // True tells that the press has been dealt with, so that the app doesn't leave the screen as
  // well.
  const goBack = useLatest(() => {
    toggleEditing();
    return true;
  });
  // Listens only while arranging in sight; at other times the back button keeps its usual effect.
  // What the call returns serves as the effect's clean-up.
  useEffect(() => {
    if (!isEditing || !isFocused) return;
    return addBackPressListener(goBack);
  }, [goBack, isEditing, isFocused]);

  // The changes must be saved before editing ends, since ending it without saving is how they are
  // discarded.
  const save = useLatest(() => {
    if (grid.current?.hasUnsavedChanges()) grid.current.saveChanges();
    setEditing(false);
  });

  return (
    <>
      <Screen
        isWide={hasTiles}
        testID="dashboard"
        header={
          <DashboardHeader
            hasDevicesOrGroups={hasDevicesOrGroups}
            hasTiles={hasTiles}
            isEditing={isEditing}
            onManagerOpen={openManager}
            onSave={save}
            onToggleEditing={toggleEditing}
          />
        }
      >
        {isLoaded && !hasTiles && (
          <Text
            {...makeTestAttributes("dashboard_title_label")}
            tx="dashboard.headerTitle"
            style={looks.contentTitle}
          />
        )}
        <View style={styles.content}>
          {!isLoaded && <CloudWait />}
          {((isLoaded && hasTiles) || hasArrivals) && (
            <DashboardGrid
              ref={grid}
              {...gridSize}
              editMode={isEditing}
              isFocused={isFocused}
              renderTile={renderDashboardTile}
            />
          )}
          {isLoaded && !hasTiles && (
            <DashboardEmptyState hasData={hasDevicesOrGroups} emptyStateMetadata={emptyStateLink} />
          )}
        </View>
      </Screen>
      {isDrawn && hasLocations && selectedLocation && (
        <Suspense>
          <HomeManagerOverlay
            visible={isManagerOpen}
            onClose={() => setManagerOpen(false)}
            onEdit={hasTiles ? toggleEditing : undefined}
            selectedLocationId={selectedLocation.locationId}
          />
        </Suspense>
      )}
      <OnboardingOverlay />
      {AutoDiscover && <AutoDiscover isCovered={isManagerOpen || isEditing} />}
      <DashboardSnackbarManager
        hasTiles={isLoaded && hasTiles}
        isEditing={isEditing}
        isInSight={isFocused}
        snackbarTitle={params?.snackbarTitle}
      />
    </>
  );
});
