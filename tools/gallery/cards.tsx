/*
 * Shows the variants of the card, each with sample content, on two pages: one for plain, block and
 * scene cards, one for automations. A single component draws them all, and its variant decides
 * which other props apply. The handlers do nothing to the content, which is fixed, so a page looks
 * the same each time it opens.
 */
import { Card, Icon } from "@/components";
import { Case, Cases, ignore } from "./frame";

/**
 * One element serves several cards. React elements are only descriptions, so each place that uses
 * it gets an icon of its own.
 */
const home = <Icon name="homeRegular" size={24} />;

/**
 * The cards under "regular" name no variant and so show the default, first with the least content
 * and then with all three lines and an icon. The scene card likewise comes with devices and
 * without.
 */
function RegularCards() {
  return (
    <Cases>
      <Case name="regular">
        <Card primaryText="Home" onPress={ignore} />
        <Card
          icon={home}
          primaryText="Summer house"
          secondaryText="12 Harbour Road, apartment 4, Cascais"
          tertiaryText="3 devices"
          onPress={ignore}
        />
      </Case>
      <Case name="block">
        <Card variant="block" icon={home} primaryText="When somebody comes home after sunset" />
      </Case>
      <Case name="scenes">
        <Card
          variant="scenes"
          title="Good night"
          onRename={ignore}
          devices={[
            { name: "Lamp", type: "Off", subType: "Bedroom" },
            { name: "The fan beside the window", type: "On", subType: "Living room downstairs" },
          ]}
        />
        <Card variant="scenes" title="Good morning" />
        <Card variant="scenesEdit" onEdit={ignore} />
      </Case>
    </Cases>
  );
}

/**
 * Where props may be missing, the samples leave some out: the complex card has a title alone, and
 * the second of the template's three steps is an empty object, between a plain icon and a coloured
 * one.
 */
function AutomationCards() {
  return (
    <Cases>
      <Case name="automationName">
        <Card variant="automationName" title="Name" name="Lights on at sunset" onRename={ignore} />
      </Case>
      <Case name="automationSimple">
        <Card
          variant="automationSimple"
          title="When"
          automation={{
            when: { icon: "edit", date: "Every day at sunset", onChange: ignore },
            action: { icon: "edit", event: "Turn on the porch light", onChange: ignore },
          }}
        />
      </Case>
      <Case name="automationComplex">
        <Card variant="automationComplex" title="When" />
      </Case>
      <Case name="automationTemplate">
        <Card
          variant="automationTemplate"
          trigger="When motion is detected"
          action="turn on the porch light"
          devicesLabel="Needs a camera and a light"
          steps={[{ iconName: "edit" }, {}, { iconName: "homeRegular", color: "#c44317" }]}
        />
      </Case>
      <Case name="automationEmpty">
        <Card
          variant="automationEmpty"
          title="No automations yet"
          description="Let your devices work together."
          label="Create the first"
        />
      </Case>
    </Cases>
  );
}

/**
 * Each key is the name that opens its page, spaces included.
 */
export const cards = { cards: RegularCards, "automation cards": AutomationCards };
