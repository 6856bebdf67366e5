/*
 * Draws action sheets in React, one at a time, over whatever the provider wraps. A call to
 * `showActionSheet` puts the sheet and its callback into a line shared by the whole module; the
 * provider follows the head of that line and shows it in a modal. A choice, a tap on the shade or
 * the back button takes the head away and answers, which brings up the next sheet. Without a
 * mounted provider, sheets wait in the line unseen.
 */
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useSystemAppearance } from "./appearance";
import { Modal } from "./modal";
import { WaitingLine } from "./waitingLine";

export interface ActionSheetOptions {
  /**
   * The order counts: answers and the two indexes below refer to places in this list.
   */
  options: string[];
  title?: string;
  message?: string;
  /** The option that changes nothing; a sheet that is dismissed answers with it. */
  cancelButtonIndex?: number;
  /**
   * Only changes the colour of the option's text; the answer is given like any other.
   */
  destructiveButtonIndex?: number;
}

interface OpenSheet {
  sheet: ActionSheetOptions;
  /**
   * Gets `undefined` when the user turns away from a sheet without a `cancelButtonIndex`.
   */
  onChoice: (index: number | undefined) => void;
}

/**
 * Kept outside the components, so that code which isn't part of the tree can ask as well.
 */
const sheets = new WaitingLine<OpenSheet>();

/** Lets the user choose one of a few options; answers with its index, or with `cancelButtonIndex` if he turns away. */
export function showActionSheet(
  sheet: ActionSheetOptions,
  onChoice: (index: number | undefined) => void,
): void {
  sheets.add({ sheet, onChoice });
}

/** What the user is being asked goes, without an answer. The system keeps its alerts. */
export const dismissQuestions = (): void => sheets.endAll();

/** Android has no sheets, so they are drawn here, over the rest of the app. */
export function ActionSheetProvider({ children }: { children: ReactNode }): ReactNode {
  // Only the head of the line is drawn; the others wait until it has been answered.
  const open = sheets.useFirst();
  return (
    <>
      {children}
      {open && <Sheet {...open} />}
    </>
  );
}

function Sheet({ sheet, onChoice }: OpenSheet) {
  const colors = palettes[useSystemAppearance()];
  const insets = useSafeAreaInsets();
  const choose = (index: number | undefined) => {
    // The sheet leaves the line before the callback runs. `endFirst` takes away whatever is at the
    // head, so it has to come while that is still this sheet, whatever `onChoice` goes on to do.
    sheets.endFirst();
    onChoice(index);
  };
  // Shared by the shade and the back button, so both count as the cancel option.
  const turnAway = () => choose(sheet.cancelButtonIndex);

  return (
    <Modal transparent statusBarTranslucent animationType="fade" onRequestClose={turnAway}>
      <View style={styles.screen} accessibilityViewIsModal>
        <Pressable style={styles.shade} onPress={turnAway} accessible={false} />
        <View
          style={[
            styles.sheet,
            {
              backgroundColor: colors.surface,
              paddingBottom: PADDING + insets.bottom,
              paddingLeft: insets.left,
              paddingRight: insets.right,
            },
          ]}
        >
          {sheet.title ? (
            <Text accessibilityRole="header" style={[styles.title, { color: colors.text }]}>
              {sheet.title}
            </Text>
          ) : null}
          {sheet.message ? (
            <Text style={[styles.message, { color: colors.text }]}>{sheet.message}</Text>
          ) : null}
          <ScrollView style={styles.options} bounces={false}>
            {sheet.options.map((option, index) => (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: options may have the same text, and never move.
                key={index}
                accessibilityRole="button"
                android_ripple={{ color: colors.ripple }}
                style={styles.option}
                onPress={() => choose(index)}
              >
                <Text
                  style={[
                    styles.optionText,
                    { color: index === sheet.destructiveButtonIndex ? colors.danger : colors.text },
                  ]}
                >
                  {option}
                </Text>
              </Pressable>
            ))}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const palettes = {
  light: { surface: "#ffffff", text: "#1c1b1f", danger: "#b3390f", ripple: "#00000018" },
  dark: { surface: "#2b2a2e", text: "#f3f1f0", danger: "#ff9c7d", ripple: "#ffffff18" },
};

/**
 * Below the options it is added to the safe area: an inset of 24 gives 36 in all.
 */
const PADDING = 12;

/**
 * The sheet sits at the bottom and takes at most 80% of the height. `flexGrow: 0` keeps a short
 * list as high as its options, while a long one scrolls within that limit.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end" },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: "#00000080" },
  sheet: {
    maxHeight: "80%",
    paddingTop: PADDING,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  title: { paddingHorizontal: 24, paddingVertical: 8, fontSize: 16, fontWeight: "600" },
  message: { paddingHorizontal: 24, paddingBottom: 8, fontSize: 14 },
  options: { flexGrow: 0 },
  option: { minHeight: 48, justifyContent: "center", paddingHorizontal: 24, paddingVertical: 8 },
  optionText: { fontSize: 16 },
});
