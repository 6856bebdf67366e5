/*
 * Draws the pages of a recorder's installation from the table in pages.ts, and the firmware page,
 * which has a layout of its own. makeInstallationPage binds a route's name to a component; on
 * render, InstallationPage looks up the entry under that name, reads the params of the same route
 * and hands both to one template. What the buttons do stays in the table, which gets the
 * navigation and the params from here.
 */
import { View } from "react-native";
import { BackHeader, ImageTextActionPage, ListItem, ListItemVariants } from "@/components";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { BaseConnectToDevice } from "../screens/BaseConnectToDevice";
import { type InstallationRoute, installationPages, type InstallationPage as Page } from "./pages";

/** Every page of a recorder's installation. */
function InstallationPage({ name }: { name: InstallationRoute }) {
  // Widened to the interface, since the table's entries have exact types that lack the optional
  // fields they don't set.
  const page: Page = installationPages[name];
  // A route opened without params gives undefined, and the table's functions destructure their
  // argument.
  const params = useRouteParams(name) ?? {};
  const navigation = useAppNavigation();
  // Taken out into constants, because the checks below hold inside the callbacks for these, but
  // not for page.primary.
  const { primary, secondary, steps } = page;
  const values = page.values?.(params);
  return (
    <ImageTextActionPage
      assetSourceName={page.picture}
      hasFooterTopShadow={steps !== undefined}
      header={
        <BackHeader
          headerSubTx={page.headerSubTx}
          headerTx={page.headerTx}
          progress={page.progress}
          version={page.version ?? 2}
        />
      }
      iconSource={page.badge}
      messageTx={page.messageTx}
      messageTxOptions={values}
      pageName={name}
      primaryAction={primary && (() => primary.press(navigation, params))}
      primaryBtnTx={primary?.tx}
      secondaryAction={secondary && (() => secondary.press(navigation, params))}
      secondaryBtnTx={secondary?.tx}
      secondMessageTx={page.secondMessageTx}
      titleTx={page.titleTx}
      titleTxOptions={values}
    >
      {steps && (
        <View>
          {steps.map(({ titleTx, subtitleTx }, index) => (
            <ListItem
              key={titleTx}
              bulletLetter={String(index + 1)}
              subtitle={translate(subtitleTx)}
              testID={`${name}_item_${index + 1}`}
              title={translate(titleTx)}
              variant={ListItemVariants.BULLET}
              version={2}
            />
          ))}
        </View>
      )}
    </ImageTextActionPage>
  );
}

/**
 * Each call makes a new component type, so call it once for a route and not during a render: React
 * would mount the page anew.
 */
export const makeInstallationPage = (name: InstallationRoute) => () => <InstallationPage name={name} />;

/** The recorder is busy with itself. */
export const UpdatingFirmware = () => (
  <BaseConnectToDevice
    animationIcon="firmware-update"
    headerSubText={translate("updatingFirmware.headerSubText")}
    headerText={translate("updatingFirmware.headerText")}
    isDvr
    progress={60}
    subtitle={translate("updatingFirmware.subtitle")}
    title={translate("updatingFirmware.title")}
  />
);
