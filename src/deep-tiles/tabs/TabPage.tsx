import type { ReactElement, ReactNode } from "react";
import { StyleSheet } from "react-native";
import { useTheme } from "@/content/theme";
import { CoreControlContainer } from "@/deep-tiles/core-controls";
import { ScrollView, type ScrollViewRef } from "@/platform/scroll";

interface TabPageProps {
  header?: ReactElement;
  /** For what is dragged on the page, which stands still meanwhile. */
  scrollRef?: ScrollViewRef;
  children: ReactNode;
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1, paddingBottom: 24 } });

/** One control with what belongs to it. Where a phone is too short for them, the page scrolls. */
export function TabPage({ header, scrollRef, children }: TabPageProps) {
  const { cm } = useTheme();
  return (
    <>
      {header}
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        ref={scrollRef}
        style={[styles.page, { backgroundColor: cm.surface }]}
      >
        <CoreControlContainer>{children}</CoreControlContainer>
      </ScrollView>
    </>
  );
}
