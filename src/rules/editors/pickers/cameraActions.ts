/*
 * Ties each camera page to the command it gives, to the commands that come along with it and to
 * the texts it shows. The page component looks its entry up by route name, and addCameraAction
 * merges the entry into the camera's action in the pending rule. The lookup also works backwards,
 * from a command to its page.
 */
import type { RootStore } from "@/core/rootStore";
import { groupedActionsOf, withCommands } from "../../logic/actionChoice";
import { RuleActionType } from "../../logic/vocabulary";

type Lamp = "Floodlight" | "Spotlight";

interface CameraAction {
  command: string;
  /** What a camera gets to do that does something already. */
  commands: readonly string[];
  /**
   * The end of a translation key. Only the lamp pages make use of the argument: "Floodlight" on
   * the page for switching off gives "FloodlightOff".
   */
  textsOf: (lamp: Lamp) => "PushNotification" | "Recording" | `${Lamp}${"On" | "Off"}`;
}

/** What the camera that starts an automation can do itself, by the page on which it gets it to do. */
const actions = {
  automationPushNotification: {
    command: RuleActionType.NOTIFY,
    commands: [RuleActionType.RECORD, RuleActionType.NOTIFY],
    textsOf: () => "PushNotification",
  },
  automationRecordVideo: {
    command: RuleActionType.RECORD,
    commands: [RuleActionType.NOTIFY, RuleActionType.RECORD],
    textsOf: () => "Recording",
  },
  automationSpotlightOn: {
    command: RuleActionType.LIGHT_ON,
    commands: [RuleActionType.LIGHT_ON, RuleActionType.RECORD, RuleActionType.NOTIFY],
    textsOf: (lamp) => `${lamp}On`,
  },
  automationSpotlightOff: {
    command: RuleActionType.LIGHT_OFF,
    commands: [RuleActionType.LIGHT_OFF, RuleActionType.RECORD, RuleActionType.NOTIFY],
    textsOf: (lamp) => `${lamp}Off`,
  },
} satisfies Record<string, CameraAction>;

/**
 * Derived from the table, so a new entry extends the type by itself. The keys must be route names,
 * because the page passes its own route name in.
 */
export type CameraActionPage = keyof typeof actions;

/**
 * The cast is needed because Object.keys is typed as a list of plain strings.
 */
const pages = Object.keys(actions) as CameraActionPage[];

export const cameraActionOf = (page: CameraActionPage): CameraAction => actions[page];

/** Other commands have no page of their own. */
export const pageOfCommand = (command: string): CameraActionPage | undefined =>
  pages.find((page) => actions[page].command === command);

/**
 * Gives the camera the page's command. A camera without an action gets that command alone; one
 * that has an action gets the page's fuller list merged in. On the notification page, light_on
 * becomes record, notify, light_on.
 */
export function addCameraAction(
  { devicesStore, rulesStore }: Pick<RootStore, "devicesStore" | "rulesStore">,
  device_id: string,
  page: CameraActionPage,
): void {
  const { command, commands } = actions[page];
  const existing = rulesStore.pendingRule.actions.find((action) => action.device_id === device_id);
  const camera = devicesStore.getDeviceById(device_id);
  // A camera that is not found offers nothing, so only the page's own command remains to be added.
  const offered = camera ? groupedActionsOf(camera).flatMap((group) => group.commands) : [];
  // The page's command is added whether or not it is offered, since the user asked for it. The
  // companions are dropped if the camera cannot do them.
  const added = commands.filter((one) => one === command || offered.includes(one));
  rulesStore.putPendingRuleAction({
    device_id,
    commands: existing ? withCommands(existing.commands, added) : [command],
  });
}
