import { type ComponentType, createElement, type ReactNode } from "react";
import { View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { useTheme } from "@/content/theme";
import type { ScrollViewRef } from "@/platform/scroll";
import { BaseListItem, type BaseListItemProps } from "./BaseListItem";
import { useSeparator } from "./Row";
import { type SwipeAction, SwipeRow, spokenActions } from "./SwipeRow";
import type { Side } from "./swipe";

export interface ListItemSwipeableProps extends BaseListItemProps {
  /** Uncovered by dragging the row to the right. A row can be dragged only when it has both actions. */
  swipeableActionLeft?: SwipeAction;
  /** Uncovered by dragging the row to the left. */
  swipeableActionRight?: SwipeAction;
  enableActionLeft?: boolean;
  enableActionRight?: boolean;
  /** The scroll view around the row, which rests while the row is dragged. */
  scrollRef?: ScrollViewRef;
  /** Take the place of the row's own content. */
  children?: ReactNode;
}

/** The default row of the second generation; with two swipe actions it can be dragged aside. */
export function ListItemSwipeable(props: ListItemSwipeableProps) {
  const { cm } = useTheme();
  const { separators = true, children, swipeableActionLeft, swipeableActionRight } = props;
  const line = useSeparator(separators);
  if (swipeableActionLeft && swipeableActionRight) {
    return <SwipeFrame {...props} actions={{ left: swipeableActionLeft, right: swipeableActionRight }} />;
  }
  const style = [{ backgroundColor: cm.surface }, props.style];
  if (children) return <View style={[line, style]}>{children}</View>;
  return <BaseListItem {...props} separators={separators} style={style} />;
}

interface SwipeFrameProps extends ListItemSwipeableProps {
  actions: Readonly<Record<Side, SwipeAction>>;
}

const TEST_IDS = { left: "swipeToShare_button", right: "swipeToDelete_button" } as const;

function SwipeFrame({ actions, ...props }: SwipeFrameProps) {
  const { enableActionLeft = true, enableActionRight = true, testID = "activityItem" } = props;
  const line = useSeparator(props.separators ?? true);
  const { width } = usePageSize();
  const sides: Side[] = [];
  if (enableActionLeft) sides.push("left");
  if (enableActionRight) sides.push("right");

  return (
    <SwipeRow
      actions={sides.map((side) => ({ ...actions[side], side, testID: `${testID}_${TEST_IDS[side]}` }))}
      frameStyle={line}
      name={props.title ?? ""}
      opens={sides.length === 2 ? "both" : "none"}
      reach={{ actionWidth: 60, fullSwipe: width / 2 }}
      scrollRef={props.scrollRef}
      style={props.style}
    >
      {props.children ?? (
        <BaseListItem
          {...props}
          {...spokenActions(sides.map((side) => ({ ...actions[side], side })))}
          separators={false}
          style={undefined}
        />
      )}
    </SwipeRow>
  );
}

/** A component that holds `Content` in a row with these properties. */
export function withListItemSwipeable(
  props: ListItemSwipeableProps,
  Content: ComponentType,
): () => ReactNode {
  return () => <ListItemSwipeable {...props}>{createElement(Content)}</ListItemSwipeable>;
}
