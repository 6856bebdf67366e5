import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { Button, Header, LoadingIndicator, Screen } from "@/components";
import { isHeldBack, useWayOut } from "@/components/screen/useWayOut";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

interface FormPageProps {
  headerTx: TranslationKey;
  buttonTx: TranslationKey;
  /** Where the button stands that saves the form. */
  buttonIn?: "header" | "footer";
  canSubmit: boolean;
  /** Whether going back has to ask first. */
  isChanged: boolean;
  /** Shows that the cloud has the form; the user gets it back if that fails. */
  isSaving: boolean;
  onSubmit: () => void;
  testID: string;
  children: ReactNode;
}

/** A page with a form. */
export const FormPage = observer(function FormPage(props: FormPageProps) {
  const { buttonTx, buttonIn = "footer", isChanged, isSaving, onSubmit, testID } = props;
  const { spacing } = useTheme();
  const { canGoBack } = useAppNavigation();
  const leave = useWayOut({ isChanged, isSaving });
  const disabled = !props.canSubmit || isSaving;
  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          headerTx={props.headerTx}
          // For a new user it is the first page, with nothing behind it.
          leftButtons={
            canGoBack() ? [{ iconName: "back", disabled: isHeldBack(isSaving), onPress: leave }] : []
          }
          rightButtons={
            buttonIn === "header" ? [{ preset: "text", tx: buttonTx, disabled, onPress: onSubmit }] : []
          }
        />
      }
      footer={
        buttonIn === "footer" ? (
          <Button tx={buttonTx} disabled={disabled} onPress={onSubmit} testID={`${testID}_submit_button`} />
        ) : undefined
      }
      contentStyle={{ padding: spacing.sizes[4] }}
      testID={testID}
    >
      {isSaving ? <LoadingIndicator /> : props.children}
    </Screen>
  );
});
