export { OnboardingOverlay } from "./OnboardingOverlay";
export { registerTourHints } from "./registerTourHints";
export { useTourOfPage } from "./useTourOfPage";
