import type { NavigationState } from "@react-navigation/native";
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IN_CARD, PageFrame, usePageSize } from "@/common/pageSize";
import { useTheme } from "@/content/theme";

interface UntilHomeProps extends PropsWithChildren {
  navigation: { getState: () => Pick<NavigationState, "routes"> };
}

const styles = StyleSheet.create({ window: { flex: 1 } });

/** Nobody knows yet where the splash screen leads, and most who pair a device came from home. */
const hasNoCard = ({ name }: { name: string }) => ["home", "splash", "welcomeHome"].includes(name);

/** In a wide window, the pages that lead a user home are cards: the sign-in, a new account and what follows it. */
export function UntilHome({ navigation, children }: UntilHomeProps) {
  // Whoever comes home still sees the last page leave.
  const [isCard] = useState(() => !navigation.getState().routes.some(hasNoCard));
  if (!isCard) return children;
  return (
    <PageFrame value={IN_CARD}>
      <Backdrop>{children}</Backdrop>
    </PageFrame>
  );
}

function Backdrop({ children }: PropsWithChildren) {
  const { cm } = useTheme();
  const hasRoom = usePageSize().roomBelow > 0;
  return <View style={[styles.window, hasRoom && { backgroundColor: cm.surfacedim }]}>{children}</View>;
}
