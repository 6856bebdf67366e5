/*
 * Draws the picture and the lines that explain a permission, for a full page or for a sheet. On a
 * page the title becomes the first line, whereas a sheet gets the lines alone.
 */
import { observer } from "mobx-react-lite";
import { PictureAdvice } from "@/components/pageTemplates/PictureAdvice";
import type { TextProps } from "@/components/text/Text";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import { type PermissionContent, permissionTxOptions } from "./permissionContent";

interface PermissionAdviceProps {
  content: PermissionContent;
  /** Sheets have a title of their own. */
  isPage?: boolean;
  /** Begins the identifiers of its parts. */
  name: string;
}

/** Why pairing needs a permission. */
export const PermissionAdvice = observer(function PermissionAdvice({
  content: { image, titleTx, lines },
  isPage = false,
  name,
}: PermissionAdviceProps) {
  const { styles: shared } = useTheme();
  const { brandName } = useStores().configStore;
  const title: TextProps = {
    accessibilityRole: "header",
    style: shared.h2,
    testID: `${name}_title`,
    tx: titleTx,
  };
  const txOptions = permissionTxOptions(brandName);
  // Numbered before the title is put in front, so the identifiers are the same on a page and in a
  // sheet: for `permissionInfo` the first line is `permissionInfo_line1` in both.
  const texts = lines.map((tx, index) => ({ testID: `${name}_line${index + 1}`, tx, txOptions }));
  return (
    <PictureAdvice
      isPage={isPage}
      lines={isPage ? [title, ...texts] : texts}
      picture={image}
      testID={`${name}_image`}
    />
  );
});
