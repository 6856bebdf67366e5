export { activityOperations } from "./activity";
export { emergencyOperations } from "./emergency";
export { pictureOperations } from "./pictures";
export { planOperations } from "./plans";
export { pushOperations } from "./pushes";
