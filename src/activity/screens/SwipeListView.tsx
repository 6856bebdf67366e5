import { useScrollToTop } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import {
  type RefObject,
  startTransition,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as PlainScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { Icon, RefreshLoader, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { ScrollView } from "@/platform/scroll";
import type { DaySection } from "../data/sections";
import { ActivityItem, ROW_HEIGHT, type RowActions } from "./ActivityItem";
import { ActivityListFooter } from "./ActivityListFooter";
import { DAY_HEIGHT, DateSectionHeader } from "./DateSectionHeader";
import { type Feed, type FeedItem, findLine, findShift, toFeed } from "./feedItems";

/** A row has room for a title of two lines and for two more. */
const LINES = 4;
const LINE_HEIGHT = 20;
const PADDING = ROW_HEIGHT - LINES * LINE_HEIGHT;

/** As many screens of lines are drawn above the one that shows, and below it. */
const AHEAD = 1;

interface SwipeListViewProps {
  sections: readonly DaySection[];
  actions: RowActions;
  /** The ids of the chosen activities while the user edits the list. */
  selected?: ReadonlySet<string>;
  onPickDay: () => void;
  /** The last line is near. */
  handleLoadMore: () => void;
  refresh: { refreshing: boolean; onRefresh: () => void };
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  line: { position: "absolute", left: 0, right: 0 },
  lineOfText: { position: "absolute", opacity: 0 },
  nothing: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 34,
    borderBottomWidth: 1,
  },
});

function SectionFooter({ height }: { height: number }) {
  const { cm, iconSizes } = useTheme();
  return (
    <View style={[styles.nothing, { height, borderColor: cm.outlinevariant }]}>
      <Icon color={cm.onsurfacevariant} name="date" size={iconSizes.sizes[2]} />
      <Text preset="subtitle" testID="activity_emptyActivity_text" tx="activityList.noActivity.subtitle" />
    </View>
  );
}

/** The height of the rows, which grow with the user's letters. `ruler` measures those, and belongs onto the page. */
function useRowHeight() {
  const { fontScale } = useWindowDimensions();
  const [lineHeight, setLineHeight] = useState(LINE_HEIGHT * fontScale);
  const ruler = (
    <View aria-hidden style={styles.lineOfText}>
      <Text
        onLayout={({ nativeEvent }) => setLineHeight(nativeEvent.layout.height)}
        preset="semibold"
        text="0"
      />
    </View>
  );
  return { height: Math.max(ROW_HEIGHT, Math.ceil(LINES * lineHeight + PADDING)), ruler };
}

/** What is being looked at stays in its place while something is added above it or taken away. */
function useStillRows(feed: Feed, list: RefObject<PlainScrollView | null>) {
  const offset = useRef(0);
  const shown = useRef(feed);
  useLayoutEffect(() => {
    const shift = offset.current > 0 ? findShift(shown.current, feed, offset.current) : 0;
    shown.current = feed;
    if (shift === 0) return;
    offset.current += shift;
    list.current?.scrollTo({ y: offset.current, animated: false });
  }, [feed, list]);
  return offset;
}

/**
 * The household's history by day. All rows are alike, so it knows where each lies and draws those near the screen. The
 * framework's lists do that too, but stop drawing while an animation runs anywhere in the app.
 */
export const SwipeListView = observer(function SwipeListView(props: SwipeListViewProps) {
  const { sections, actions, selected, onPickDay, handleLoadMore, refresh } = props;
  const { cm } = useTheme();
  const screen = useWindowDimensions();
  const { height, ruler } = useRowHeight();
  const feed = useMemo(() => toFeed(sections, { title: DAY_HEIGHT, row: height }), [sections, height]);
  const openRow = useRef<() => void>(undefined);
  const list = useRef<PlainScrollView>(null);
  const offset = useStillRows(feed, list);
  useScrollToTop(list);

  const [top, setTop] = useState(0);
  const [drawnFrom, setDrawnFrom] = useState(0);
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    offset.current = y;
    setTop(findLine(feed, y));
    // The lines to come can wait for the next frame, the finger can't.
    startTransition(() => setDrawnFrom(Math.floor(y / height) * height));
  };
  const first = findLine(feed, drawnFrom - AHEAD * screen.height);
  const last = findLine(feed, drawnFrom + (1 + AHEAD) * screen.height);

  const isEndNear = last === feed.items.length - 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list may need more, too.
  useEffect(() => {
    if (isEndNear) handleLoadMore();
  }, [feed, isEndNear, handleLoadMore]);

  const renderLine = ({ day, content }: FeedItem) => {
    if (content === "title") return <DateSectionHeader day={day} />;
    if (content === "nothing") return <SectionFooter height={height} />;
    return (
      <ActivityItem
        actions={actions}
        activity={content}
        height={height}
        isEditing={selected !== undefined}
        isSelected={selected?.has(content.id) ?? false}
        openRow={openRow}
      />
    );
  };

  return (
    <>
      <DateSectionHeader day={feed.items[Math.min(top, feed.items.length - 1)].day} onPickDay={onPickDay} />
      <ScrollView
        onScroll={follow}
        onScrollBeginDrag={() => openRow.current?.()}
        ref={list}
        refreshControl={<RefreshLoader {...refresh} />}
        scrollEventThrottle={16}
        style={[styles.list, { backgroundColor: cm.surface }]}
        testID="activityList_list"
      >
        {ruler}
        <View style={{ height: feed.height }}>
          {feed.items.slice(first, last + 1).map((item) => (
            <View key={item.key} style={[styles.line, { top: item.top }]}>
              {renderLine(item)}
            </View>
          ))}
        </View>
        <ActivityListFooter />
      </ScrollView>
    </>
  );
});
