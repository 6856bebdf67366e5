import { LocationAddressModel } from "@/auth";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import { addressOf, isSamePlace, serviceOf, type Wish } from "./call";

type Homes = Pick<RootStore["locationStore"], "getDeviceInfoById">;

/** The service and the camera, as far as the cloud tells them. */
export function nameWish(wish: Wish = {}, { getDeviceInfoById }: Homes): string {
  const service = serviceOf(wish);
  const camera = wish.deviceId && getDeviceInfoById(wish.deviceId)?.displayName;
  return [service && translate(`sendHelp.${service}`), camera].filter(Boolean).join(" • ");
}

export const addressOfWish = (wish: Wish): string | undefined =>
  LocationAddressModel.create(addressOf(wish)).displayAddress;

/** What was asked for in vain, and what is open in its place, each with its address where these differ. */
export function nameBoth(wanted: Wish = {}, open: Wish = {}, homes: Homes) {
  const isElsewhere = !isSamePlace(wanted, open);
  const name = (wish: Wish) => {
    const address = isElsewhere && addressOfWish(wish)?.replaceAll("\n", ", ");
    return [nameWish(wish, homes), address].filter(Boolean).join(" • ");
  };
  return { wanted: name(wanted), open: name(open) };
}
