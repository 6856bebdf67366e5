export { PlanSelectionCarouselScreen } from "../planCarousel/PlanSelectionCarouselScreen";
export { AccountDashboardWebScreen } from "./AccountDashboardWebScreen";
export { Subscriptions } from "./Subscriptions";
