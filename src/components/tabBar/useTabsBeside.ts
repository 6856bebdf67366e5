import { useWindowDimensions } from "react-native";
import { PHONE_WIDTH } from "@/common/pageSize";

/** Here a ring with its buttons and the tabs don't fit below each other. */
const LOW = 560;

/** Whether the tabs stand beside their pages, as on a phone that lies on its side. */
export function useTabsBeside(): boolean {
  const { width, height } = useWindowDimensions();
  return height < LOW && width > PHONE_WIDTH;
}
