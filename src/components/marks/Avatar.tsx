/*
 * Shows a picture in a circle and falls back to initials when there is none or it fails to load.
 * The picture lives in state so that a load error can clear it, which brings up the initials on
 * the next render.
 */
import { useState } from "react";
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { getInitials } from "@/common/getInitials";
import { useTheme } from "@/content/theme";
import { Text } from "../text/Text";

export interface AvatarProps {
  name?: string;
  /** An address or a picture; only the first one given counts. */
  avatarUrl?: string | ImageSourcePropType;
  size?: "small" | "large";
  customSize?: number;
  backgroundColor?: string;
}

const styles = StyleSheet.create({
  circle: { borderRadius: 999, overflow: "hidden", alignItems: "center", justifyContent: "center" },
  picture: { width: "100%", height: "100%" },
});

/**
 * With a `customSize` of 100 the letters get a font size of 45 and a line height of 100. A small
 * avatar without one gets false, which leaves the size to the text preset.
 */
function initialsSize(size: AvatarProps["size"], customSize: number | undefined) {
  if (customSize) return { fontSize: 0.45 * customSize, lineHeight: customSize };
  return size === "large" && { fontSize: 96, lineHeight: 96 };
}

/** The user's picture, or the initials when there is none. */
export function Avatar({ name = "", avatarUrl, size = "small", customSize, backgroundColor }: AvatarProps) {
  const { cm } = useTheme();
  // Read on the first render only: a later `avatarUrl` has no effect until the component is
  // mounted anew.
  const [source, setSource] = useState(
    typeof avatarUrl === "string" ? avatarUrl && { uri: avatarUrl } : avatarUrl,
  );
  // A `customSize` of 0 counts as not given.
  const side = customSize || (size === "small" ? 44 : 220);
  const fill = backgroundColor ?? cm.inversesurfacecontainer;
  return (
    <View
      accessible
      accessibilityLabel={name || undefined}
      accessibilityRole="image"
      style={[styles.circle, { width: side, height: side, backgroundColor: fill }]}
    >
      {source ? (
        <Image onError={() => setSource(undefined)} source={source} style={styles.picture} />
      ) : (
        <Text
          allowFontScaling={false}
          version={2}
          preset="headline3"
          text={getInitials(name)}
          style={[{ color: cm.inverseonsurfacecontainer }, initialsSize(size, customSize)]}
        />
      )}
    </View>
  );
}
