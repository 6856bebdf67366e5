import type { ViewStyle } from "react-native";
import { ListItem } from "@/components";
import type { BaseListItemProps } from "@/components/list/BaseListItem";

type ChoiceRowProps = Pick<
  BaseListItemProps,
  | "disabled"
  | "leftIconName"
  | "leftImg"
  | "onPress"
  | "subtitle"
  | "subtitleTx"
  | "testID"
  | "title"
  | "titleTx"
> & { arrowTestID?: string };

/** Has a row's icon stand below the headings. The width of a picture would leave the texts little room. */
export const iconColumn: ViewStyle = { width: 40, alignItems: "flex-start" };

/** What the user can choose on a page of the editors, with the arrow that leads on. */
export function ChoiceRow({ arrowTestID, ...row }: ChoiceRowProps) {
  return (
    <ListItem
      {...row}
      leftContentStyle={row.leftIconName && iconColumn}
      rightItem={{ type: "icon", iconName: "chevronRight", testID: arrowTestID }}
      separators={false}
      version={2}
    />
  );
}
