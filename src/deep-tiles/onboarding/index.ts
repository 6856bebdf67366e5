export { OnboardingOverlay } from "./OnboardingOverlay";
export { registerTourHints } from "./registerTourHints";
export { TourPage } from "./TourPage";
export { defaultOnboardingConfig } from "./tourRecords";
