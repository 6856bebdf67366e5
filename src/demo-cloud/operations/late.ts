export { activityOperations } from "./activity";
export { planOperations } from "./plans";
