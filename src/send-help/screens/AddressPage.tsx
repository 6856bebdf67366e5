/*
 * Lays out the page for the address to which help is sent, around a form that the caller owns.
 * Title, note and header button come from the caller too, so saving is his part and the page
 * learns of it through `isSaving`. While that is true, the header is busy and a loading indicator
 * stands in for the fields.
 */
import type { UseFormReturn } from "react-hook-form";
import { BackHeader, LoadingIndicator, Screen, Text } from "@/components";
import type { AddressFormValues } from "@/components/address/addressValues";
import { EditAddressForm } from "@/components/address/EditAddressForm";
import type { HeaderButton } from "@/components/header/headerButtons";
import { KeepFree } from "@/components/notifications/KeepFree";
import { useWayOut } from "@/components/screen/useWayOut";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Problem } from "./Problem";

interface AddressPageProps {
  form: UseFormReturn<AddressFormValues>;
  titleTx: TranslationKey;
  /** Says below the form what becomes of the address. */
  noteTx: TranslationKey;
  /**
   * `isSaving` disables the button whatever `disabled` says.
   */
  next: Pick<HeaderButton, "tx" | "disabled" | "onPress">;
  isSaving?: boolean;
  testID: string;
}

/** Asks where help is to be sent. */
export function AddressPage({ form, titleTx, noteTx, next, isSaving = false, testID }: AddressPageProps) {
  const { spacing } = useTheme();
  // Reading both during render is what makes react-hook-form track them and render again when they
  // change.
  const { errors, isDirty } = form.formState;
  // Of several errors the first alone is shown; without errors `problem` is undefined and so is
  // the footer.
  const [problem] = Object.values(errors);

  useWayOut({ isChanged: isDirty, isSaving });

  return (
    <Screen
      preset="scroll"
      header={
        <BackHeader
          isBusy={isSaving}
          rightButtons={[{ preset: "text", ...next, disabled: next.disabled || isSaving }]}
        />
      }
      // The line in question may be out of sight.
      footer={problem?.message && <Problem text={problem.message} />}
      contentStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[2] }}
      testID={testID}
    >
      <KeepFree />
      <Text accessibilityRole="header" version={2} preset="headline3" tx={titleTx} />
      <Text version={2} preset="finePrint" tx="sendHelp.sendToDispatch" />
      <Text version={2} preset="finePrint" tx="sendHelp.pleaseNote" />
      {isSaving ? <LoadingIndicator absolute={false} /> : <EditAddressForm formProvider={form} />}
      <Text version={2} preset="finePrint" tx={noteTx} />
    </Screen>
  );
}
