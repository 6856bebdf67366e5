/*
 * Turns a preset scene into a list row, deriving title, labels, colours and the style of the
 * colour bar from the preset.
 */
import { ListItem, ListItemVariants } from "@/components";
import type { ListItemColorBarProps } from "@/components/list/ListItemColorBar";
import type { PresetScene } from "@/devices/models/deviceModelDocument";
import { describePreset } from "@/devices/presetScenes";

/**
 * Callers can't pass the four props that the preset decides; the rest go through to the list item.
 */
interface PresetSceneRowProps
  extends Omit<ListItemColorBarProps, "title" | "labels" | "colors" | "colorBarVariant"> {
  preset: PresetScene;
}

/** A scene that a light brings along, with its colours. */
export function PresetSceneRow({ preset, ...row }: PresetSceneRowProps) {
  return (
    <ListItem
      {...row}
      colorBarVariant={preset.movement === "Breathe" ? "gradient" : "segments"}
      colors={preset.colors}
      labels={[describePreset("type", preset.type), describePreset("movement", preset.movement)]}
      title={describePreset("title", preset.title)}
      variant={ListItemVariants.COLOR_BAR}
      version={2}
    />
  );
}
