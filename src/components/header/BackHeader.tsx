import { observer } from "mobx-react-lite";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { HeldWayBack, isHeldBack } from "../screen/useWayOut";
import { Header } from "./Header";
import type { HeaderProps } from "./headerProps";

interface BackHeaderProps extends Omit<HeaderProps, "leftButtons"> {
  /** The first page of a flow is closed, any other one left. */
  leftIcon?: "back" | "cancel";
  /** What a screen reader calls the left button, where its icon's name would mean something else on the page. */
  leftLabel?: string;
  /** Takes the place of going back to the page before. */
  onBack?: () => void;
  /** The page is saving something: the way out waits for it, unless the cloud doesn't answer. */
  isBusy?: boolean;
}

/** The header of a page whose left button leads out of it. */
export const BackHeader = observer(function BackHeader({
  leftIcon = "back",
  leftLabel,
  onBack,
  isBusy,
  ...header
}: BackHeaderProps) {
  const { goBack } = useAppNavigation();
  const leave = onBack ?? goBack;
  const button = {
    iconName: leftIcon,
    accessibilityLabel: leftLabel,
    disabled: isHeldBack(isBusy),
    onPress: leave,
  };
  return (
    <>
      {isBusy && <HeldWayBack leave={leave} />}
      <Header version={2} leftButtons={[button]} {...header} />
    </>
  );
});
