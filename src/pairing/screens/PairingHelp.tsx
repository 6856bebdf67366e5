/*
 * Shows one help page of the brand in a web view, at an address made from the content site, the
 * brand, the theme and the route's `urlPath`.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { BackHeader, LoadingIndicator, Screen } from "@/components";
import { useThemeAppearance } from "@/content/theme";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { WebView } from "@/platform/webView";
import { helpAddress } from "./instructionPages";

const loading = () => <LoadingIndicator />;

/** A page of help from the brand's content site. */
export const PairingHelp = observer(function PairingHelp() {
  const { brand, vornixContentUrl = "" } = useStores().configStore;
  // Kept from the first render: a configuration that changes later must not load another page
  // under the reader.
  const [site] = useState(vornixContentUrl);
  const { urlPath } = useRouteParams("pairingHelp") ?? {};
  const { isDarkTheme } = useThemeAppearance();
  return (
    <Screen header={<BackHeader leftIcon="cancel" />} testID="pairingHelp">
      <WebView
        renderLoading={loading}
        source={{ uri: helpAddress({ site, brand, isDark: isDarkTheme }, urlPath) }}
        startInLoadingState
      />
    </Screen>
  );
});
