/*
 * Sets up the sign-in stores without any screens: it starts a session, then a demo cloud, then a
 * store tree, and hands back the cloud, the stores and a shortcut that signs the test account in.
 */
import { types } from "mobx-state-tree";
import { authenticationStoreModel } from "@/auth/stores";
import { startSession } from "@/common/session";
import { startDemoCloud, TEST_ACCOUNT } from "./demoCloud";

const RootModel = types.model("TestRoot", authenticationStoreModel);

/** The stores of sign-in and account on a fresh demo cloud with this customer, signed out. */
export function startSignInLayer(household: Parameters<typeof startDemoCloud>[0] = {}) {
  startSession();
  // Stands after the spread, so a household that says `signedIn: true` still starts signed out.
  const cloud = startDemoCloud({ ...household, signedIn: false });
  const { authenticationStore, configStore, locationStore, accountStore } = RootModel.create({
    configStore: { brand: "halvo" },
  });
  return {
    cloud,
    authenticationStore,
    configStore,
    locationStore,
    accountStore,
    signIn: () => authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password),
  };
}
