import { useMemo } from "react";
import { useStores } from "@/core/rootStore";
import type { Device } from "../Device";
import type { Group } from "../Group";
import type { DeepTileActionTranslator } from "./translators/DeepTileActionTranslator";
import {
  type DeviceTranslator,
  type GroupTranslator,
  getDeepTileActionTranslator,
} from "./translators/deepTileFactory";
import type { BaseGroupActionTranslator } from "./translators/groupTranslators";

/** Hooks and pages keep the reference, and ask it for the translator when they need it. */
export interface TranslatorRef<Translator> {
  readonly current: Translator;
}

type GroupType = `${string}_group`;

type Subject<Type extends string> = string extends Type
  ? Device | Group
  : Type extends GroupType
    ? Group
    : Device;

type SubjectTranslator<Type extends string> = string extends Type
  ? DeepTileActionTranslator | BaseGroupActionTranslator
  : Type extends GroupType
    ? GroupTranslator<Type>
    : DeviceTranslator<Type>;

/**
 * What a control page drives, and its translator: a group for the group types, else a device. Throws when it is not in
 * the household any more; the page's error boundary then leaves the page.
 */
export function useDeviceOrGroupActionTranslator<Type extends string>(
  id: string,
  deepTileType: Type,
): {
  deviceOrGroup: Subject<Type>;
  deepTileActionTranslator: TranslatorRef<SubjectTranslator<Type>>;
};
export function useDeviceOrGroupActionTranslator(id: string, deepTileType: string) {
  const { devicesStore, groupsStore } = useStores();
  const deviceOrGroup = deepTileType.endsWith("_group")
    ? groupsStore.getGroup(id)
    : devicesStore.getDevice(id);
  if (!deviceOrGroup) throw new Error("No device or group found");
  const deepTileActionTranslator = useMemo(
    () => ({ current: getDeepTileActionTranslator(deepTileType, deviceOrGroup) }),
    [deepTileType, deviceOrGroup],
  );
  return { deviceOrGroup, deepTileActionTranslator };
}
