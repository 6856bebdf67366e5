import { type StyleProp, View, type ViewProps, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import type { IllustrationName } from "@/content/illustrations";
import type { AppTheme } from "@/content/theme";
import { useTheme } from "@/content/theme";
import { addAlpha } from "@/core/colors";
import { SvgMarkup } from "@/platform/svgMarkup";
import { spokenLabel } from "../pressable/spokenLabel";
import { Shadow } from "../shadow/Shadow";

type Share = `${number}%`;
/** Points, as a number or its text, or a share of what lies around. */
type Length = number | `${number}` | Share;

interface CommonProps extends Omit<ViewProps, "style" | "children"> {
  size?: Length;
  /** Win over `size` on their axis. */
  width?: Length;
  height?: Length;
  /** Width of the drawing inside its box. */
  svgWidth?: number;
  color?: string;
  accent?: string;
  disabled?: boolean;
  /** Draws the icon on a raised plate. */
  hasShadow?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}

export type IconProps = CommonProps &
  ({ type?: "icon"; name: IconName } | { type: "illustration"; name: IllustrationName });

const PLATE_MARGIN = 6;

/** Theme colours carry an alpha of their own, which this one replaces. */
const faded = (color: string) => addAlpha(/^#[0-9a-f]{8}$/i.test(color) ? color.slice(0, 7) : color, 0.4);

const isShare = (length: Length): length is Share => typeof length === "string" && length.endsWith("%");

const toDimension = (length: Length | undefined): number | Share | undefined =>
  length === undefined || isShare(length) ? length : Number(length);

/** Width and height as they are asked for. Zero counts as not given. */
const lengthsOf = ({ size, width, height }: IconProps) => ({
  width: width || size,
  height: height || size,
});

function markupOf(props: IconProps, { cm, components }: AppTheme): string | undefined {
  const { accent, disabled } = props;
  const { width, height } = lengthsOf(props);
  if (props.type === "illustration") return components.illustrations[props.name]?.({ width, height });
  const color = props.color ?? cm.onsurface;
  return components.icons[props.name]?.({
    width,
    height,
    color: disabled ? faded(color) : color,
    accent,
  });
}

/** A drawing of the icon set. A name that has no drawing keeps its place free. */
export function Icon(props: IconProps) {
  const theme = useTheme();
  const {
    type: _type,
    name,
    size: _size,
    width: _width,
    height: _height,
    svgWidth,
    color: _color,
    accent: _accent,
    disabled: _disabled,
    hasShadow,
    wrapperStyle,
    ...rest
  } = props;
  const lengths = lengthsOf(props);
  const width = toDimension(lengths.width);
  const height = toDimension(lengths.height);
  const xml = markupOf(props, theme);
  const drawing = (testID?: string) =>
    xml ? <SvgMarkup xml={xml} width={svgWidth ?? width} testID={testID} /> : null;

  if (hasShadow) {
    const side = (typeof width === "number" ? width : 0) + PLATE_MARGIN;
    const plate: ViewStyle = {
      width: side,
      height: side,
      borderRadius: 20,
      alignItems: "center",
      justifyContent: "center",
      backgroundColor: theme.cm.surfacecontainerlow,
    };
    return (
      <Shadow preset="fullSmall" radius={50}>
        <View style={[plate, wrapperStyle]}>{drawing()}</View>
      </Shadow>
    );
  }
  return (
    <View {...rest} accessibilityLabel={spokenLabel(props)} style={[{ width, height }, wrapperStyle]}>
      {drawing(`icon_element_${props.testID ?? name}`)}
    </View>
  );
}
