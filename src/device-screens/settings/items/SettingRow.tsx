import { ListItem, type ListItemProps } from "@/components";

type PlainRowProps = Extract<ListItemProps, { version?: 1 }>;

/** A row with room for the titles of every language. */
export const SettingRow = (props: PlainRowProps) => (
  <ListItem titleNumberOfLines={3} subtitleNumberOfLines={4} {...props} />
);
