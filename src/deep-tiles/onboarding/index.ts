export { OnboardingOverlay } from "./OnboardingOverlay";
export { registerTourHints } from "./registerTourHints";
export { getOnboardingState } from "./savedTours";
export { TourPage } from "./TourPage";
export { defaultOnboardingConfig } from "./tourRecords";
