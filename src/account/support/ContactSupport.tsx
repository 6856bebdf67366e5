/*
 * Offers the brand's support channels, next to a link to the frequently asked questions. The
 * config store decides what is shown: a channel gets a row when its type is listed in supportTypes
 * and it has an address. Tapping a row logs its event and then runs the channel's own open
 * function. Brands without chat also get large buttons in the footer, which call the same contact
 * functions as the rows.
 */
import { observer } from "mobx-react-lite";
import { View } from "react-native";
import { Button, Icon, ListItem, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { AccountPage, LinkRow } from "../AccountPage";
import { makeCall, openChat, sendEmail } from "./contact";

interface Channel {
  /**
   * Compared with the entries of supportTypes, and also used as the row's key and in its test ID,
   * so it has to be unique in the list.
   */
  type: "chat" | "email" | "phone";
  /** Without it the brand can't be reached that way. */
  address: string | undefined;
  titleTx: TranslationKey;
  icon: IconName;
  event: AnalyticsEvent;
  /**
   * Lets the rows treat the channels alike, although chat asks a question first while email and
   * phone go straight ahead.
   */
  open: () => void;
}

/** The ways to the brand's support, as many as it offers. */
export const ContactSupport = observer(function ContactSupport() {
  const { configStore } = useStores();
  const { phone, supportChatUrl, supportEmail, supportTypes } = configStore;
  const { cm, iconSizes, spacing } = useTheme();
  // Decides about the footer: with chat among the support types there is none. Otherwise the call
  // button still depends on a phone number being set.
  const hasChat = supportTypes.includes("chat");

  // Opening the chat takes the user out of the app, so it is confirmed first. Cancelling just
  // closes the alert.
  const askToOpenChat = () =>
    Alert.alert(translate("contactSupport.leavingApp"), translate("contactSupport.leavingAppSubText"), [
      { text: translate("common.cancel"), style: "cancel" },
      { text: translate("contactSupport.open"), onPress: () => void openChat(configStore) },
    ]);
  // The order here is the order of the rows, and the filter below removes what the brand lacks.
  // With supportTypes of email and phone but no phone number set, the email row alone remains.
  const channels: Channel[] = [
    {
      type: "chat",
      address: supportChatUrl,
      titleTx: "contactSupport.chatWithUs",
      icon: "chat",
      event: AnalyticsEvent.CHAT_WITH_US_TAP,
      open: askToOpenChat,
    },
    {
      type: "email",
      address: supportEmail,
      titleTx: "contactSupport.emailUs",
      icon: "email",
      event: AnalyticsEvent.EMAIL_US_TAP,
      open: () => void sendEmail(configStore),
    },
    {
      type: "phone",
      address: phone,
      titleTx: "contactSupport.callUs",
      icon: "phone",
      event: AnalyticsEvent.CALL_US_TAP,
      open: () => void makeCall(configStore),
    },
  ];

  // A plain function that returns elements, called twice below, so it can use the theme values of
  // this render without taking them as props.
  const heading = (titleTx: TranslationKey, subtitleTx: TranslationKey) => (
    <View style={{ gap: spacing.sizes[1], marginTop: spacing.sizes[5], marginHorizontal: spacing.sizes[2] }}>
      <Text accessibilityRole="header" version={2} preset="headline3" tx={titleTx} />
      <Text tx={subtitleTx} style={{ color: cm.onsurfacevariant }} />
    </View>
  );

  return (
    <AccountPage
      headerTx="contactSupport.header"
      footer={
        hasChat ? undefined : (
          <>
            {phone ? (
              <Button
                preset="secondary"
                isGrave
                onPress={() => void makeCall(configStore)}
                testID="contactSupport_call_button"
                tx="contactSupport.call"
              />
            ) : null}
            <Button
              isGrave
              onPress={() => void sendEmail(configStore)}
              testID="contactSupport_email_button"
              tx="contactSupport.email"
            />
          </>
        )
      }
      testID="contactSupport"
    >
      {heading("contactSupport.howCanWeHelpTitle", "contactSupport.howCanWeHelpSubtitle")}
      <LinkRow
        event={AnalyticsEvent.FAQ_SUPPORT_TAP}
        testID="contactSupport_faq_listItem"
        titleTx="contactSupport.frequentlyAskedQuestions"
        to="frequentlyAskedQuestions"
      />
      {heading("contactSupport.stillNeedHelpTitle", "contactSupport.stillNeedHelpSubtitle")}
      {channels
        .filter(({ type, address }) => supportTypes.includes(type) && address)
        .map(({ type, titleTx, icon, event, open }) => (
          <ListItem
            key={type}
            onPress={() => {
              // Logged before opening, so for chat the tap counts even if the user then cancels
              // the question.
              Analytics.logTimedEvent(event);
              open();
            }}
            rightContent={<Icon name={icon} size={iconSizes.sizes[2]} color={cm.onsurface} />}
            testID={`contactSupport_${type}_listItem`}
            titleTx={titleTx}
          />
        ))}
    </AccountPage>
  );
});
