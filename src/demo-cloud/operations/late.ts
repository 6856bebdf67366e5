export { activityOperations } from "./activity";
export { emergencyOperations } from "./emergency";
export { planOperations } from "./plans";
export { pushOperations } from "./pushes";
