/*
 * Wraps the dimmable ring for a secondary light, picking the lit icon by the kind of light and
 * offering detection only when a handler for it is passed.
 */
import { CoreControlDimmable, type CoreControlDimmableProps } from "@/deep-tiles/core-controls";

export type SecondaryLightType = "floodlight" | "spotlight" | "secondarylight";

/**
 * The two omitted props are worked out below, so callers can't set them.
 */
export interface SecondaryLightControlProps
  extends Omit<CoreControlDimmableProps, "iconActive" | "supportedFeatures"> {
  lightType?: SecondaryLightType;
}

/** A light beside what a device is there for. */
export function SecondaryLightControl({ lightType = "spotlight", ...props }: SecondaryLightControlProps) {
  return (
    <CoreControlDimmable
      {...props}
      iconActive={
        lightType === "secondarylight" ? "devicesStatusLightsLightbulbOn" : "devicesStatusLightsFloodlightOn"
      }
      supportedFeatures={{ detection: props.onSetDetection !== undefined }}
    />
  );
}
