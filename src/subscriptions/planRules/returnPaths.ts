/** By these links the web's checkout leads back into the app. */
export const SUBSCRIPTION_RETURN_PATHS = {
  BASE: "/app/subscription/",
  SUCCESS: "/app/subscription/success",
  CANCEL: "/app/subscription/cancel",
  FAILURE: "/app/subscription/failure",
} as const;
