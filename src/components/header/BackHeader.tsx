import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { Header } from "./Header";
import type { HeaderProps } from "./headerProps";

interface BackHeaderProps extends Omit<HeaderProps, "leftButtons"> {
  /** The first page of a flow is closed, any other one left. */
  leftIcon?: "back" | "cancel";
  /** Takes the place of going back to the page before. */
  onBack?: () => void;
  /** While something runs that the page has to see through. */
  isBackDisabled?: boolean;
}

/** The header of a page whose left button leads out of it. */
export function BackHeader({ leftIcon = "back", onBack, isBackDisabled, ...header }: BackHeaderProps) {
  const { goBack } = useAppNavigation();
  return (
    <Header
      leftButtons={[{ iconName: leftIcon, disabled: isBackDisabled, onPress: onBack ?? goBack }]}
      {...header}
    />
  );
}
