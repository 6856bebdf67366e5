/*
 * Shows the basic components of the app in their variants: texts, buttons, icons and indicators.
 * The exported table maps the name of a page to a component without props, and each page lays out
 * labelled cases in the gallery's frame. Texts and buttons take their cases from the preset tables
 * of the components themselves, icons from the icon table, so these pages grow with those tables.
 * The states of the indicators are written out by hand and need a new case for a new state.
 */
import { useState } from "react";
import { View } from "react-native";
import {
  BatteryLevelIndicator,
  Button,
  Icon,
  LoadingIndicator,
  ProgressIndicator,
  Shadow,
  Text,
} from "@/components";
import { type ButtonPreset, getPresets as getButtonPresets } from "@/components/button/presets";
import { getPresets, type TextPreset } from "@/components/text/presets";
import { icons, toIconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Case, Cases } from "./frame";

function Texts({ version }: { version: number }) {
  // The keys of the preset table are the cases, so a new preset shows up by itself. The table
  // depends on the theme, which comes from a hook, so it is read while rendering. Object.keys
  // gives plain strings; the cast restores the preset names.
  const names = Object.keys(getPresets(useTheme(), version)) as TextPreset[];
  return (
    <Cases>
      {names.map((name) => (
        <Case key={name} name={name}>
          <Text version={version} preset={name} text="The kitchen lamp is on" />
        </Case>
      ))}
    </Cases>
  );
}

/**
 * Every preset of the version appears twice, enabled and disabled, under one label. The last case
 * names no preset and so shows the button's default: once shrunk to a short title, once with a
 * title long enough to show how it copes with too little room.
 */
function Buttons({ version }: { version: number }) {
  const names = Object.keys(getButtonPresets(useTheme(), version)) as ButtonPreset[];
  return (
    <Cases>
      {names.map((name) => (
        <Case key={name} name={`${name}, and disabled`}>
          <Button version={version} preset={name} title="Add a device" />
          <Button version={version} preset={name} title="Add a device" disabled />
        </Case>
      ))}
      <Case name="fitToContent; a long label">
        <Button version={version} title="Save" fitToContent />
        <Button version={version} title="Enregistrer les modifications et revenir au tableau de bord" />
      </Case>
    </Cases>
  );
}

/**
 * Computed once, when the module loads, and shared by both icon pages. A key that toIconName
 * doesn't recognise becomes an empty array, which flatMap drops; the others come out typed as icon
 * names.
 */
const iconNames = Object.keys(icons).flatMap((name) => toIconName(name) ?? []);

function Icons() {
  // The theme supplies a colour for the icon and, in the last sample, for its accent, so these two
  // follow the theme while the white is fixed. The sizes come both as a number and as a string,
  // since the icon takes either.
  const { cm } = useTheme();
  return (
    <Cases>
      <Case name="sizes, colour, disabled, raised" row>
        <Icon name="add" size={24} />
        <Icon name="add" size="32" color={cm.primary.surface} />
        <Icon name="add" size={32} disabled />
        <Icon name="add" size={32} hasShadow />
        <Icon name="checkboxSelected" size={32} color="#ffffff" accent={cm.primary.surface} />
      </Case>
      <Case name="all" row>
        {iconNames.map((name) => (
          <Icon key={name} name={name} size={24} />
        ))}
      </Case>
    </Cases>
  );
}

/** 200 icons that appear at once, as on a screen that opens. */
function ManyIcons() {
  // Starts closed, so that the first press mounts the icons in one go. Closing unmounts them, and
  // the next press mounts them anew, so the opening can be repeated. With fewer than 200 names,
  // slice gives what there is.
  const [isOpen, setOpen] = useState(false);
  return (
    <Cases>
      <Button title="Open or close" onPress={() => setOpen(!isOpen)} />
      {isOpen && (
        <Case name="200" row>
          {iconNames.slice(0, 200).map((name) => (
            <Icon key={name} name={name} size={24} />
          ))}
        </Case>
      )}
    </Cases>
  );
}

function Indicators() {
  return (
    <Cases>
      {[5, 20, 35, 80].map((value) => (
        <Case key={value} name={`battery ${value}`}>
          <BatteryLevelIndicator value={value} />
          <BatteryLevelIndicator value={value} header />
          <BatteryLevelIndicator value={value} tag />
        </Case>
      ))}
      <Case name="battery: offline, charging, charged">
        <BatteryLevelIndicator value={80} isOnline={false} />
        <BatteryLevelIndicator value={40} isCharging />
        <BatteryLevelIndicator value={96} isCharging />
      </Case>
      <Case name="progress 0, 30, 100">
        <ProgressIndicator value={0} max={100} backgroundColor="#dddddd" />
        <ProgressIndicator value={30} max={100} backgroundColor="#dddddd" progressRounded />
        <ProgressIndicator value={100} max={100} backgroundColor="#dddddd" />
      </Case>
      <Case name="loading" row>
        <LoadingIndicator size="small" absolute={false} />
        <LoadingIndicator absolute={false} />
        <LoadingIndicator size="extra-large" absolute={false} />
      </Case>
      <Case name="shadows: top, full, fullSmall" row>
        {(["top", "full", "fullSmall"] as const).map((preset) => (
          <Shadow key={preset} preset={preset} style={{ margin: 16, backgroundColor: "#ffffff" }}>
            <View style={{ width: 60, height: 40 }} />
          </Shadow>
        ))}
      </Case>
    </Cases>
  );
}

/**
 * The keys are the names by which pages are addressed: addressOf("text 2") ends in "#text%202".
 * Renaming a key changes that address.
 */
export const basics = {
  // Wrapped in functions to fix the version, so that each entry can be rendered without props like
  // the others.
  text: () => <Texts version={1} />,
  "text 2": () => <Texts version={2} />,
  button: () => <Buttons version={1} />,
  "button 2": () => <Buttons version={2} />,
  icons: Icons,
  "icons 200": ManyIcons,
  indicators: Indicators,
};
