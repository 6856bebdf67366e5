import { Text, type TextProps } from "../text/Text";
import type { LabelProps } from "./rowProps";

/** A text of a row; nothing where there is nothing to say. */
export function Line({ children, ...props }: TextProps) {
  if (!props.text && !props.tx && !children) return null;
  return (
    <Text version={2} {...props}>
      {children}
    </Text>
  );
}

/** The facts under a row's title. An empty list still takes its line. */
export function LabelLine({ labels, labelTx, labelTxOptions, ...props }: LabelProps & TextProps) {
  if (!labels && !labelTx) return null;
  return (
    <Text
      version={2}
      preset="subtitle"
      {...props}
      tx={labelTx}
      txOptions={labelTxOptions}
      text={labels?.join(" • ")}
    />
  );
}
