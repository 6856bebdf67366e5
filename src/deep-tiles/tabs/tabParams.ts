import type { ComponentType, ReactElement } from "react";
import type { TabParams, TabScreenProps } from "@/components/tabBar/TabBar";

/** What each tab of a control page is told about itself. */
export interface DeepTileTabParams extends TabParams {
  /** Of the device or the group. */
  id: string;
  deepTileType: string;
  /** Of the countdown that the timer tab sets. */
  format?: "hh:mm";
  /** For the list of rules. */
  initialTab?: "Automations";
  isTileMode?: boolean;
  /** Drawn above the content where the view stands on a page of its own. */
  header?: ReactElement;
}

export type DeepTileTabView = ComponentType<TabScreenProps<DeepTileTabParams>>;
