export { activityOperations } from "./activity";
export { emergencyOperations } from "./emergency";
export { planOperations } from "./plans";
