/*
 * Creates the one logger that importing modules share, named `AuthenticationStoreModel`.
 */
import { VornixLogger } from "@/core/logger";

export const logger = new VornixLogger({ name: "AuthenticationStoreModel" });
