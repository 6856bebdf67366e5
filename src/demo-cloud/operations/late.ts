export { activityOperations } from "./activity";
export { emergencyOperations } from "./emergency";
export { pictureOperations } from "./pictures";
export { planOperations } from "./plans";
export { profileOperations } from "./profile";
export { pushOperations } from "./pushes";
export { registrationOperations } from "./registration";
