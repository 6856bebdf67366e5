import { type PickedSegment, SegmentPicker, type SegmentPickerProps } from "./SegmentPicker";
import { segments } from "./segments";

export interface TempPickerProps extends Omit<SegmentPickerProps, "segments"> {
  /** White light from warm, at the top, to cool unless given. */
  temperatureColors?: readonly PickedSegment[];
}

/** A ring on which a temperature, or a colour used before, is picked. */
export function TempPicker({ temperatureColors = segments, ...props }: TempPickerProps) {
  return <SegmentPicker {...props} segments={temperatureColors} />;
}
