/*
 * Reads the remotely controlled subscription settings: a price set, a payment gateway and a
 * checkout flag. Each getter hands a reader, a fallback and a log message to one shared helper,
 * which starts the configuration manager on demand. A failure ends there as a logged error and the
 * fallback, so callers get a value and need no catch of their own.
 */
import { remoteConfigManager } from "@/common/firebase";
import { VornixLogger } from "@/core/logger";
import { normalizePricingVariant, PRICING_VARIANT_Q425, type PricingVariant } from "./pricingVariants";

const log = new VornixLogger({ name: "PlanSettings" });

export const PRICING_VARIANT_REMOTE_CONFIG_KEY = "pricing_variant_enabled";
/**
 * Holds the name of a set and goes before the on/off key above. An empty or unknown name
 * normalizes to null, and only then does the flag decide between q425 and the usual plans.
 */
export const PRICING_VARIANT_DEFAULT_REMOTE_CONFIG_KEY = "pricing_variant_default";
export const STRIPE_GATEWAY_REMOTE_CONFIG_KEY = "stripe_gateway_enabled";
export const EXTERNAL_BROWSER_CHECKOUT_REMOTE_CONFIG_KEY = "external_browser_checkout_enabled";

type RemoteConfig = Pick<typeof remoteConfigManager, "getBoolean" | "getString">;

/** What the remote configuration says, or `fallback` when it can't be had. */
async function readRemoteConfig<Value>(
  read: (config: RemoteConfig) => Value,
  fallback: Value,
  complaint: string,
): Promise<Value> {
  try {
    if (!remoteConfigManager.isReady()) await remoteConfigManager.initialize();
    // Reading stays inside the try, so a reader that throws also ends in the fallback.
    return read(remoteConfigManager);
  } catch (error) {
    log.error(complaint, error);
    return fallback;
  }
}

/** The set of prices for customers who don't pay yet. */
export const getPricingVariantDefaultFromRemoteConfig = () =>
  readRemoteConfig<PricingVariant | null>(
    (config) =>
      normalizePricingVariant(config.getString(PRICING_VARIANT_DEFAULT_REMOTE_CONFIG_KEY)) ??
      (config.getBoolean(PRICING_VARIANT_REMOTE_CONFIG_KEY) ? PRICING_VARIANT_Q425 : null),
    null,
    "Failed to fetch pricing variant default from remote config:",
  );

export const getPaymentGatewayFromRemoteConfig = () =>
  readRemoteConfig<string | undefined>(
    (config) => (config.getBoolean(STRIPE_GATEWAY_REMOTE_CONFIG_KEY) ? "stripe" : undefined),
    undefined,
    "Failed to fetch payment gateway from remote config:",
  );

/**
 * A failed read looks the same to the caller as a flag that is off.
 */
export const isExternalBrowserCheckoutEnabled = () =>
  readRemoteConfig(
    (config) => config.getBoolean(EXTERNAL_BROWSER_CHECKOUT_REMOTE_CONFIG_KEY),
    false,
    "Failed to check external browser flag:",
  );
