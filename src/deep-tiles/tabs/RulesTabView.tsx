import { DeviceRules } from "@/rules";
import type { DeepTileTabView } from "./tabParams";

export const RulesTabView: DeepTileTabView = ({ route }) => <DeviceRules deviceId={route.params.id} />;
