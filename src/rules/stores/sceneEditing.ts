/*
 * Holds the scene a user is putting together: the devices offered, the ones selected, and the
 * settings chosen for them. Choices gather in `temporarySceneActions` first and reach
 * `pendingScene` when `addActionsToPendingScene` applies them. Choosing devices changes the
 * selection alone; the actions of deselected devices stay until `synchronizeExistingDeviceActions`
 * drops them. The frozen values are replaced as a whole, never changed in place.
 */
import { types } from "mobx-state-tree";
import {
  applyActions,
  excludedLightSettings,
  type SettingValue,
  sceneAction,
  withLightChoice,
} from "../logic/pendingActions";
import {
  createPendingSceneDefaultModel,
  type PendingScene,
  type PendingSceneAction,
  type PendingSceneDevice,
} from "../models/pendingScene";
import type { ChosenDevice } from "./types";

/**
 * Keeps the actions whose device is marked as chosen in `devices`, in their old order. A device
 * missing from the list counts as not chosen, so an empty list leaves no action.
 */
function ofChosen(actions: readonly PendingSceneAction[], devices: readonly PendingSceneDevice[]) {
  const chosen = new Set(devices.flatMap(({ isChosen, vornixDeviceId }) => (isChosen ? vornixDeviceId : [])));
  return actions.filter(({ device_id }) => chosen.has(device_id ?? ""));
}

/** The scene that is being built, shared by the pages that the user goes through for it. */
export const SceneEditingModel = types
  .model("SceneEditing", {
    pendingScene: types.frozen<PendingScene>(createPendingSceneDefaultModel()),
    listPendingSceneDevice: types.frozen<readonly PendingSceneDevice[]>([]),
    temporarySceneActions: types.frozen<readonly PendingSceneAction[]>([]),
  })
  .volatile(() => ({
    selectedDevices: [] as readonly ChosenDevice[],
    deviceSettingsInitialised: false,
  }))
  .views((self) => ({
    // A filtered copy for reading; the pending scene itself keeps the other actions.
    get sceneOfChosenDevices(): PendingScene {
      return {
        ...self.pendingScene,
        actions: ofChosen(self.pendingScene.actions, self.listPendingSceneDevice),
      };
    },
    get isEachDeviceSet(): boolean {
      // One action is enough for a device to count as set. With no device selected, `every` makes
      // this true.
      const set = new Set(self.pendingScene.actions.map(({ device_id }) => device_id));
      return self.selectedDevices.every(({ vornixDeviceId }) => set.has(vornixDeviceId));
    },
  }))
  .actions((self) => {
    // Works out `isChosen` for the whole list and then derives `selectedDevices` from it, so the
    // two agree afterwards. Selected devices that aren't in the list are lost here.
    function choose(isChosen: (device: PendingSceneDevice) => boolean): void {
      self.listPendingSceneDevice = self.listPendingSceneDevice.map((device) => ({
        ...device,
        isChosen: isChosen(device),
      }));
      self.selectedDevices = self.listPendingSceneDevice.filter((device) => device.isChosen);
    }

    function toggle(vornixDeviceId: string): void {
      // For the device meant, the comparison with true flips its mark: chosen becomes `true !==
      // true`, which is false. For the others the comparison with false leaves the mark as it is.
      if (self.listPendingSceneDevice.some((device) => device.vornixDeviceId === vornixDeviceId))
        choose((device) => device.isChosen !== (device.vornixDeviceId === vornixDeviceId));
    }

    function append(...actions: PendingSceneAction[]): void {
      self.temporarySceneActions = [...self.temporarySceneActions, ...actions];
    }

    return {
      setListPendingSceneDevice(devices: readonly { readonly id: string }[]): void {
        // Marks come from `selectedDevices`, so a selection made before the list arrived is
        // carried over into it. `setPendingSceneDevices` therefore has to come first if its
        // devices are to be marked.
        const chosen = new Set(self.selectedDevices.map(({ vornixDeviceId }) => vornixDeviceId));
        self.listPendingSceneDevice = devices.map(({ id }) => ({
          vornixDeviceId: id,
          isChosen: chosen.has(id),
        }));
      },
      resetListPendingSceneDevice(): void {
        self.listPendingSceneDevice = [];
      },
      selectPendingSceneDevice({ vornixDeviceId }: Pick<PendingSceneDevice, "vornixDeviceId">): void {
        toggle(vornixDeviceId);
      },
      changePendingSceneDeviceById(vornixDeviceId: string): void {
        toggle(vornixDeviceId);
      },
      selectAllDevice(): void {
        choose(() => true);
      },
      resetPendingSceneDevices(): void {
        choose(() => false);
      },
      setPendingSceneDevices(devices: readonly ChosenDevice[]): void {
        self.selectedDevices = devices;
      },
      synchronizeExistingDeviceActions(): void {
        self.pendingScene = self.sceneOfChosenDevices;
        self.temporarySceneActions = ofChosen(self.temporarySceneActions, self.listPendingSceneDevice);
      },

      setPendingScene(scene: PendingScene): void {
        self.pendingScene = scene;
      },
      setPendingSceneName(name: string): void {
        self.pendingScene = { ...self.pendingScene, name };
      },
      resetPendingScene(): void {
        self.pendingScene = createPendingSceneDefaultModel();
        self.temporarySceneActions = [];
      },
      setDeviceSettingsInitialised(initialised: boolean): void {
        self.deviceSettingsInitialised = initialised;
      },

      setTemporarySceneActions(actions?: readonly PendingSceneAction[]): void {
        // Without actions the staged ones stay; emptying them takes an empty array or
        // `resetTemporarySceneActions`.
        if (actions) self.temporarySceneActions = actions;
      },
      resetTemporarySceneActions(): void {
        self.temporarySceneActions = [];
      },
      addSceneAction(deviceId: string, key: string, value: SettingValue, actionType?: string): void {
        append(sceneAction(deviceId, key, value, actionType));
      },
      nullifyTemperarySceneAction(deviceId: string, keys: readonly string[]): void {
        // A null doesn't delete anything yet. It is staged like a choice and takes the setting out
        // once the actions are applied.
        append(...keys.map((key) => sceneAction(deviceId, key, null)));
      },
      addLightSceneAction(
        deviceId: string,
        key: string,
        value: SettingValue,
        brightness?: number,
        actionType?: string,
      ): void {
        const choice = { key, value, brightness, actionType };
        // Unlike `addSceneAction`, this may rewrite what is already staged, since a new light
        // choice can take the place of an earlier one, such as a temperature that replaces a
        // colour.
        self.temporarySceneActions = withLightChoice(self.temporarySceneActions, deviceId, choice);
      },
      addActionsToPendingScene(deviceId?: string, isLight = false): void {
        const chosen = self.temporarySceneActions;
        // Applied and staged actions are looked at together, because a light may be off through an
        // earlier choice that isn't staged any more.
        const all = [...self.pendingScene.actions, ...chosen];
        const excluded = isLight && deviceId ? excludedLightSettings(all, deviceId) : [];
        const removals = excluded.map((key) => sceneAction(deviceId, key, null));
        // The removals go last so that they win over the choices. With colour and brightness 20 in
        // the scene and `light.stateOn` 0 chosen, both get a null, and the power setting alone
        // remains.
        const actions = applyActions(self.pendingScene.actions, [...chosen, ...removals]);
        self.pendingScene = { ...self.pendingScene, actions };
        self.temporarySceneActions = [];
      },

      clearEditing(): void {
        // Goes further than `resetPendingScene`, which leaves the device list, the selection and
        // the initialised mark alone.
        self.pendingScene = createPendingSceneDefaultModel();
        self.listPendingSceneDevice = [];
        self.temporarySceneActions = [];
        self.selectedDevices = [];
        self.deviceSettingsInitialised = false;
      },
    };
  });
