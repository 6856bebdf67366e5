/*
 * Draws the app's header and its two screen layouts with fixed sample data, so that their variants
 * can be looked at side by side. The exported map ties a page name to the component that draws it.
 * Nothing here keeps state: buttons have no handlers, and the guided tour is imitated by a
 * constant that is handed down through context.
 */
import {
  ActionScreen,
  Button,
  Header,
  OnboardingContext,
  OnboardingInfoDefault,
  OnboardingStatus,
  Screen,
  Text,
} from "@/components";
import { TourPageContext } from "@/components/tour";
import { Case, Cases } from "./frame";

/**
 * The spread comes first so that the three keys below it replace the defaults. `feature` and the
 * key inside `steps.active` are both `scene`; change them together, or the running feature no
 * longer has a step listed under its name.
 */
const runningTour = {
  ...OnboardingInfoDefault,
  status: OnboardingStatus.ONGOING,
  feature: "scene",
  steps: { active: { scene: [{ gesture: "tap", position: "center" }] } },
};

function Headers() {
  // Captions that start with `1:` leave `version` out, those with `2:` pass `version={2}`. Keep
  // the prefix and the prop in step, since the caption is all that tells a viewer which one is
  // drawn.
  return (
    <Cases>
      <Case name="1: icon, title, two icons">
        <Header
          headerText="Kitchen"
          leftButtons={[{ iconName: "back" }]}
          rightButtons={[{ iconName: "edit" }, { iconName: "add", itemCount: 3 }]}
        />
      </Case>
      <Case name="1: text buttons, a long title, one disabled">
        <Header
          headerText="Lampe de la chambre des enfants"
          leftButtons={[{ preset: "text", text: "Cancel" }]}
          rightButtons={[{ preset: "text", text: "Save", disabled: true }]}
        />
      </Case>
      <Case name="1: preset bitmaps">
        <Header
          headerText="Kitchen"
          leftButtons={[{ preset: "back" }]}
          rightButtons={[{ preset: "filter" }, { preset: "plus" }]}
        />
      </Case>
      <Case name="2: icons, badge">
        <Header
          version={2}
          headerText="Kitchen"
          leftButtons={[{ iconName: "cancel" }]}
          rightButtons={[
            { iconName: "filterStandard", itemCount: 12 },
            { iconName: "share", disabled: true },
          ]}
        />
      </Case>
      <Case name="2: battery; address; progress">
        <Header
          version={2}
          headerText="Front door"
          leftButtons={[{ iconName: "cancel" }]}
          headerBattery={15}
        />
        <Header
          version={2}
          headerText="Shop"
          headerSubText="https://shop.example.com/lamps/indoor/bulbs"
          headerSubIsUrl
          leftButtons={[{ iconName: "cancel" }]}
          rightButtons={[{ iconName: "browser" }]}
        />
        <Header version={2} headerText="Step 2" leftButtons={[{ iconName: "back" }]} progress={40} />
      </Case>
      <Case name="2: a long title beside three icons">
        <Header
          version={2}
          headerText="Lampe de la chambre des enfants"
          leftButtons={[{ iconName: "back" }]}
          rightButtons={[{ iconName: "edit" }, { iconName: "add" }, { iconName: "settings" }]}
        />
      </Case>
      <Case name="2: text buttons">
        <Header
          version={2}
          headerText="Lampe de la chambre des enfants"
          leftButtons={[{ text: "Annuler" }]}
          rightButtons={[{ text: "Enregistrer" }]}
        />
      </Case>
      <Case name="2: during the guided tour">
        <OnboardingContext
          value={{
            Onboarding: runningTour,
            // Hands back the same constant and stores nothing, so the tour stays at its one step
            // whatever the header asks for. The header below gets both contexts: the tour's state
            // from this one and the page flag from the one inside.
            changeOnboarding: () => runningTour,
          }}
        >
          <TourPageContext value>
            <Header
              version={2}
              headerText="Kitchen"
              leftButtons={[{ iconName: "cancel" }]}
              rightButtons={[{ iconName: "edit" }]}
            />
          </TourPageContext>
        </OnboardingContext>
      </Case>
    </Cases>
  );
}

/**
 * The keys are page names, which may contain spaces. The values are rendered as components, so an
 * entry may be a named function or an inline one.
 */
export const frames = {
  header: Headers,
  // The repeated sentence has 26 characters, so the text comes to 5200, enough to overflow a
  // phone's height and show the content scrolling between header and footer.
  screen: () => (
    <Screen
      preset="scroll"
      header={<Header headerText="Kitchen" leftButtons={[{ iconName: "back" }]} />}
      footer={<Button title="Continue" />}
      showFooterShadow
    >
      <Text text={"One line after the other. ".repeat(200)} />
    </Screen>
  ),
  "action screen": () => (
    <ActionScreen headerProps={{ headerText: "Check your mail", leftButtons: [{ iconName: "back" }] }}>
      <Text text="We have sent you a code." />
      <Button title="Continue" />
    </ActionScreen>
  ),
};
