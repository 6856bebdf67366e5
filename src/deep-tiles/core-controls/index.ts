export { CoreControlContainer, withCoreControlContainer } from "./CoreControlContainer";
export { CoreControlToggle } from "./CoreControlToggle";
