import { StyleSheet, View } from "react-native";
import { IN_COLUMN, PageFrame } from "@/common/pageSize";
import { DeviceRules } from "@/rules";
import type { DeepTileTabView } from "./tabParams";

const styles = StyleSheet.create({ page: { ...IN_COLUMN, flex: 1 } });

/** A camera's page may be wider than rows read well. */
export const RulesTabView: DeepTileTabView = ({ route }) => (
  <PageFrame value={IN_COLUMN}>
    <View style={styles.page}>
      <DeviceRules deviceId={route.params.id} />
    </View>
  </PageFrame>
);
