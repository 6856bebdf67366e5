import { VornixLogger } from "@/core/logger";
import type { Group } from "@/devices";
import { BaseGroupActionTranslator } from "@/devices/control";

/** How a group's tile reads and drives its members. */
export class GroupTileActionTranslator extends BaseGroupActionTranslator {
  protected override readonly logger = new VornixLogger({ name: "GroupTileActions" });
}

export const getGroupTileActionTranslator = (group: Group) => new GroupTileActionTranslator(group);
