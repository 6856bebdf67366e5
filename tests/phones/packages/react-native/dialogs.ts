/*
 * Turns the alerts and sheets that the app requests into entries of the phone's alert list, each
 * with its texts and a choose function. The two systems pass buttons and expect answers in
 * different forms, so each module first reduces its buttons to pairs of text and action, and show
 * handles them alike from there.
 */
import type { Alert } from "../../phone";
import type { NativePackage } from "../types";

interface IosAlert {
  title?: string;
  message?: string;
  /** Each has one entry: what the app is told of it, and its text. */
  buttons?: Record<string, string>[];
}

interface Sheet {
  title?: string;
  message?: string;
  options: string[];
}

/** By the names that Android's dialogs have for their places. */
const places = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
/**
 * Buttons are collected along this list, so it sets the order of an Android alert's choices.
 */
const placeNames = ["buttonPositive", "buttonNegative", "buttonNeutral"] as const;

type AndroidAlert = { title?: string; message?: string } & Partial<Record<keyof typeof places, string>>;

const CLICKED = "buttonClicked";
const DISMISSED = "dismissed";

/** What React Native has the system ask. */
export const dialogs: NativePackage = (phone) => {
  const show = (title = "", message = "", buttons: [string, () => void][]) => {
    const alert: Alert = {
      title,
      message,
      choices: buttons.map(([text]) => text),
      choose(choice) {
        // Of two buttons with the same text the first is taken. A text that isn't offered throws
        // and leaves the alert standing.
        const chosen = buttons.find(([text]) => text === choice);
        if (!chosen) throw new Error(`"${title}" offers no "${choice}"`);
        // Removed before the action runs, so that the app's answer already finds this alert gone
        // and can open the next one.
        phone.alerts = phone.alerts.filter((one) => one !== alert);
        chosen[1]();
      },
    };
    phone.alerts.push(alert);
  };

  const android = {
    DialogManagerAndroid: {
      getConstants: () => ({ ...places, buttonClicked: CLICKED, dismissed: DISMISSED }),
      showAlert(options: AndroidAlert, _fail: unknown, answer: (action: string, place: number) => void) {
        // A place with no text, or an empty one, gets no button. With buttonPositive "Yes" and
        // buttonNegative "No" the choices are Yes and No, answered with -1 and -2.
        const buttons = placeNames.flatMap((name): [string, () => void][] => {
          const text = options[name];
          return text ? [[text, () => answer(CLICKED, places[name])]] : [];
        });
        show(options.title, options.message, buttons);
      },
    },
  };

  const ios = {
    AlertManager: {
      alertWithArgs({ title, message, buttons = [] }: IosAlert, answer: (key: string, text: string) => void) {
        // The entries { "0": "Cancel" } and { "1": "Delete" } become pairs of key and text, and
        // the key of the chosen one goes back to the app. Without buttons there is a single OK
        // with the key "0".
        const named =
          buttons.length > 0 ? buttons.flatMap((button) => Object.entries(button)) : [["0", "OK"]];
        show(
          title,
          message,
          named.map(([key, text]) => [text, () => answer(key, "")]),
        );
      },
    },
    ActionSheetManager: {
      showActionSheetWithOptions({ title, message, options }: Sheet, answer: (index: number) => void) {
        show(
          title,
          message,
          options.map((text, index) => [text, () => answer(index)]),
        );
      },
      dismissActionSheet() {
        phone.alerts = [];
      },
    },
  };

  return { modules: phone.isIos ? ios : android };
};
