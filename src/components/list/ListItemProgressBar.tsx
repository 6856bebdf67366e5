/*
 * Puts a progress indicator on a scale up to 100 into a BarRow and names it for screen readers by
 * the row's title. Without progress it shows 0 in the theme's primary colour; a given value is
 * passed on without being clamped here.
 */
import { useTheme } from "@/content/theme";
import { ProgressIndicator } from "../indicators/ProgressIndicator";
import { BarRow, type BarRowProps } from "./BarRow";
import { spokenTitle } from "./Row";

export interface ListItemProgressBarProps extends Omit<BarRowProps, "labelTx" | "labelTxOptions"> {
  progress?: {
    /** From 0 to 100. */
    progressValue?: number;
    progressColor?: string;
  };
}

export function ListItemProgressBar({ progress, labels, ...row }: ListItemProgressBarProps) {
  const { cm } = useTheme();
  return (
    <BarRow
      {...row}
      bar={
        <ProgressIndicator
          accessibilityLabel={spokenTitle(row)}
          backgroundColor={cm.surfacecontainer}
          color={progress?.progressColor ?? cm.primary.surface}
          max={100}
          value={progress?.progressValue ?? 0}
        />
      }
      labels={labels?.length ? labels : undefined}
      startsAtTop={Boolean(labels || row.titleTx)}
    />
  );
}
