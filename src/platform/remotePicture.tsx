import { Image } from "react-native";
import { SvgUri } from "react-native-svg";

export interface RemotePictureProps {
  uri: string;
  /** Width and height. */
  size: number;
  testID?: string;
}

const isVector = (uri: string) => /\.svg(\?|$)/i.test(uri);

/** A picture from an address, be it a drawing or a photo. */
export function RemotePicture({ uri, size, testID }: RemotePictureProps) {
  return isVector(uri) ? (
    <SvgUri uri={uri} width={size} height={size} testID={testID} />
  ) : (
    <Image resizeMode="contain" source={{ uri }} style={{ width: size, height: size }} testID={testID} />
  );
}
