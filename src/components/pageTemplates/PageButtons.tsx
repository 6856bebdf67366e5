/*
 * Draws up to two buttons in a fragment, the secondary one first, so that the surrounding footer
 * decides how they are laid out.
 */
import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { IdentifiedButton } from "../button/IdentifiedButton";
import type { TextProps } from "../text/Text";

export interface PageActions {
  primaryBtnTx?: TextProps["tx"];
  primaryAction?: () => void;
  primaryBtnStyle?: StyleProp<ViewStyle>;
  /** Without it there is no secondary button. */
  secondaryBtnTx?: TextProps["tx"];
  secondaryAction?: () => void;
  /**
   * Styles the button's text, whereas `primaryBtnStyle` goes to the button itself.
   */
  secondaryBtnStyle?: StyleProp<TextStyle>;
}

interface PageButtonsProps {
  actions: PageActions;
  /**
   * True when left out, so the primary button appears even without an action; an owner for whom it
   * is optional has to pass false.
   */
  hasPrimary?: boolean;
  /** Begins the buttons' identifiers. */
  name: string;
}

export function PageButtons({ actions, hasPrimary = true, name }: PageButtonsProps) {
  return (
    <>
      {actions.secondaryBtnTx && (
        <IdentifiedButton
          onPress={actions.secondaryAction}
          preset="secondary"
          testID={`${name}_secondary_button`}
          textStyle={actions.secondaryBtnStyle}
          tx={actions.secondaryBtnTx}
        />
      )}
      {hasPrimary && (
        <IdentifiedButton
          onPress={actions.primaryAction}
          style={actions.primaryBtnStyle}
          testID={`${name}_primary_button`}
          tx={actions.primaryBtnTx}
        />
      )}
    </>
  );
}
