/*
 * Wraps a row so that in edit mode it slides to the right and uncovers a checkbox at its left
 * edge. The owner turns edit mode on and off, while the tick lives in this component's state and
 * so outlasts the checkbox, which is mounted only in edit mode.
 */
import { type ComponentType, createElement, type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { lightenHexColor } from "@/content/colors";
import { useTheme } from "@/content/theme";
import { moveTo } from "../motion";
import { Checkbox, type CheckboxProps } from "../toggles/Checkbox";
import { BaseListItem, type BaseListItemProps } from "./BaseListItem";
import { spokenTitle, useSeparator } from "./Row";

export interface ListItemSelectableProps extends BaseListItemProps {
  /** Slides the row aside, off its checkbox. */
  editMode?: boolean;
  /** Properties of the checkbox. `onToggle` gets the value from before the toggle. */
  editAction?: CheckboxProps;
  /** Take the place of the row's own content. */
  children?: ReactNode;
}

/**
 * Both the width of the checkbox strip and the distance of the slide, which must stay equal for
 * the row to uncover exactly the strip.
 */
const EDIT_WIDTH = 60;
const SLIDE_TIME = 100;

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  edit: { position: "absolute", top: 0, bottom: 0, left: 0, width: EDIT_WIDTH },
});

/**
 * Not every kind of rightItem has a value, hence the test with "in"; a row without one starts
 * unticked.
 */
const isTicked = ({ rightItem }: BaseListItemProps) =>
  Boolean(rightItem && "value" in rightItem && rightItem.value);

export function ListItemSelectable(props: ListItemSelectableProps) {
  const { cm } = useTheme();
  const { editMode = false, editAction, children } = props;
  const line = useSeparator(props.separators ?? true);
  // Read from rightItem at first only; later changes of the properties don't move the tick, and a
  // value in editAction is overridden below.
  const [ticked, setTicked] = useState(() => isTicked(props));
  const [slide] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const movement = moveTo(slide, editMode ? EDIT_WIDTH : 0, { duration: SLIDE_TIME });
    movement.start();
    // Stops a slide still under way when edit mode flips or the row goes away.
    return () => movement.stop();
  }, [slide, editMode]);

  const toggle = () => {
    setTicked(!ticked);
    // Here ticked is still the value of this render, so ticking an empty box stores true and
    // reports false.
    editAction?.onToggle?.(ticked);
  };

  return (
    <View style={[styles.frame, line]}>
      {editMode && (
        <View style={[styles.edit, { backgroundColor: cm.surfacedim }]}>
          <Checkbox
            accessibilityLabel={spokenTitle(props)}
            {...editAction}
            version={2}
            isFullWidth
            onToggle={toggle}
            underlayColor={lightenHexColor(cm.surfacedim, 10)}
            value={ticked}
          />
        </View>
      )}
      <Animated.View
        style={[{ backgroundColor: cm.surface }, editMode && { transform: [{ translateX: slide }] }]}
      >
        {children ?? <BaseListItem {...props} separators={false} />}
      </Animated.View>
    </View>
  );
}

/** A component that holds `Content` in a selectable row with these properties. */
export function withListItemSelectable(
  props: ListItemSelectableProps,
  Content: ComponentType,
): () => ReactNode {
  // Each call of withListItemSelectable makes a new component type, so call it outside of
  // rendering; otherwise React remounts the row and its tick is lost.
  return () => <ListItemSelectable {...props}>{createElement(Content)}</ListItemSelectable>;
}
