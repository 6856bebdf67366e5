import { OptionalText } from "../text/OptionalText";
import { Text, type TextProps } from "../text/Text";
import type { LabelProps } from "./rowProps";

export function Line(props: TextProps) {
  return <OptionalText version={2} {...props} />;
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
