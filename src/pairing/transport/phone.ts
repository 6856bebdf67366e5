import { cloudModule } from "@/core/sdk/native";
import { demoCloud } from "@/demo-cloud";
import { demoPhone } from "@/demo-cloud/surroundings";
import { type PairingPhone, pairingPhone } from "@/platform/pairingPhone";

/** The phone with its surroundings. Where the demo cloud stands for the real one, they belong to the demo as well. */
export const phone: PairingPhone = pairingPhone && cloudModule !== demoCloud ? pairingPhone : demoPhone;
