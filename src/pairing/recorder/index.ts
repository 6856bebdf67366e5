// One piece of code, which only the owners of recorders load.
export {
  CamerasFinalCheck,
  CamerasInstalled,
  CheckImageAndSignal,
  NameYourCamera,
  SetupCameras,
  SetupCamerasInstructions,
} from "./CameraSetup";
export { makeInstallationPage, UpdatingFirmware } from "./InstallationPage";
