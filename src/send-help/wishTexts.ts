import { LocationAddressModel } from "@/auth";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import { serviceOf, type Wish } from "./call";

type Homes = Pick<RootStore["locationStore"], "getDeviceInfoById">;

/** The service and the camera, as far as the cloud tells them. */
export function nameWish(wish: Wish = {}, { getDeviceInfoById }: Homes): string {
  const service = serviceOf(wish);
  const camera = wish.deviceId && getDeviceInfoById(wish.deviceId)?.displayName;
  return [service && translate(`sendHelp.${service}`), camera].filter(Boolean).join(" • ");
}

export function addressOfWish({ location }: Wish): string | undefined {
  const { line1, city, state, zip } = location?.address ?? {};
  const address = { address_line_1: line1, city, state, postal_code: zip };
  return LocationAddressModel.create(address).displayAddress;
}
