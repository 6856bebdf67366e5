import { useScrollToTop } from "@react-navigation/native";
import { observable, runInAction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useMemo, useRef, useState } from "react";
import { FlatList, StyleSheet, useWindowDimensions, View, type ViewToken } from "react-native";
import { Icon, RefreshLoader, Text } from "@/components";
import { useTheme } from "@/content/theme";
import type { DaySection } from "../data/sections";
import { ActivityRow, ROW_HEIGHT, type RowActions } from "./ActivityRow";
import { DAY_HEIGHT, DayHeader } from "./DayHeader";
import { FeedEnd } from "./FeedEnd";
import { type Feed, type FeedItem, placeItems, toFeed } from "./feedItems";

/** Rows are drawn two at a time, ahead of the finger, so that none of the frames is long. */
const LONG_LIST = {
  initialNumToRender: 10,
  maxToRenderPerBatch: 2,
  updateCellsBatchingPeriod: 0,
  windowSize: 5,
};

interface ActivityFeedProps {
  sections: readonly DaySection[];
  actions: RowActions;
  /** The ids of the chosen activities while the user edits the list. */
  selected?: ReadonlySet<string>;
  onPickDay: () => void;
  onEnd: () => void;
  refresh: { refreshing: boolean; onRefresh: () => void };
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  nothing: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 34,
    borderBottomWidth: 1,
  },
});

function NothingThatDay({ height }: { height: number }) {
  const { cm, iconSizes } = useTheme();
  return (
    <View style={[styles.nothing, { height, borderColor: cm.outlinevariant }]}>
      <Icon color={cm.onsurfacevariant} name="date" size={iconSizes.sizes[2]} />
      <Text preset="subtitle" testID="activity_emptyActivity_text" tx="activityList.noActivity.subtitle" />
    </View>
  );
}

/** Follows which day is at the top of the screen, without drawing the whole list again. */
function followTopDay([first]: readonly DaySection[]) {
  const time = observable.box(first?.title.getTime());
  return {
    isTop: (day: Date) => time.get() === day.getTime(),
    onViewableItemsChanged({ viewableItems: [top] }: { viewableItems: ViewToken<FeedItem>[] }): void {
      if (top) runInAction(() => time.set(top.item.day.getTime()));
    },
  };
}

interface DayTitleProps {
  day: Date;
  isTop: (day: Date) => boolean;
  onPickDay: () => void;
}

/** The day at the top offers to go to another one. */
const DayTitle = observer(function DayTitle({ day, isTop, onPickDay }: DayTitleProps) {
  return <DayHeader day={day} onPickDay={isTop(day) ? onPickDay : undefined} />;
});

/**
 * Tells when the last line is drawn, and again while it is the last of another list. The list's own event fails to come
 * when the end is reached faster than its lines can be drawn.
 */
function EndMark({ feed, onReach }: { feed: Feed; onReach: () => void }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list may need more, too.
  useEffect(onReach, [feed, onReach]);
  return null;
}

/** The household's history by day. */
export const ActivityFeed = observer(function ActivityFeed(props: ActivityFeedProps) {
  const { sections, actions, selected, onPickDay, onEnd, refresh } = props;
  const { cm } = useTheme();
  const openRow = useRef<() => void>(undefined);
  const list = useRef<FlatList<FeedItem>>(null);
  // All rows are alike, so that the list knows where each of them lies.
  const height = ROW_HEIGHT * Math.max(1, useWindowDimensions().fontScale);
  const feed = useMemo(() => toFeed(sections), [sections]);
  const place = useMemo(() => placeItems(feed, DAY_HEIGHT, height), [feed, height]);
  const [{ isTop, onViewableItemsChanged }] = useState(() => followTopDay(sections));
  useScrollToTop(list);

  const renderLine = ({ day, content }: FeedItem) => {
    if (content === "title") return <DayTitle day={day} isTop={isTop} onPickDay={onPickDay} />;
    if (content === "nothing") return <NothingThatDay height={height} />;
    return (
      <ActivityRow
        actions={actions}
        activity={content}
        height={height}
        isEditing={selected !== undefined}
        isSelected={selected?.has(content.id) ?? false}
        openRow={openRow}
      />
    );
  };

  const renderItem = ({ item, index }: { item: FeedItem; index: number }) => (
    <>
      {renderLine(item)}
      {index === feed.items.length - 1 && <EndMark feed={feed} onReach={onEnd} />}
    </>
  );

  return (
    <FlatList
      {...LONG_LIST}
      data={feed.items}
      extraData={selected}
      getItemLayout={place}
      keyExtractor={({ key }) => key}
      ListFooterComponent={FeedEnd}
      onViewableItemsChanged={onViewableItemsChanged}
      onScrollBeginDrag={() => openRow.current?.()}
      ref={list}
      refreshControl={<RefreshLoader {...refresh} />}
      renderItem={renderItem}
      stickyHeaderIndices={[...feed.dayIndexes]}
      style={[styles.list, { backgroundColor: cm.surface }]}
      testID="activityList_list"
    />
  );
});
