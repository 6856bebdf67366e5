/*
 * Registers an empty table of screens on the stack it is given.
 */
import { type RootStack, registerScreens, type ScreenTable } from "@/core/navigation/screenStack";

const screens: ScreenTable = {};

export const getPairingScreenStack = (stack: RootStack) => registerScreens(stack, screens);
