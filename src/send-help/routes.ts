import type { FlowParams } from "@/core/navigation/routes";

export interface SendHelpRoutes {
  // Its set-up, a request from a camera, and the alarm that came of it
  sendHelpSetupPage: undefined;
  sendHelpEnterAddress: FlowParams | undefined;
  sendHelpSetupConfirmationPage: undefined;
  sendHelpDetailsPage: undefined;
  sendHelpDispatchOptionsPage: { deviceId: string };
  sendHelpConfirmDetailsDispatchPage: undefined;
  sendHelpEditDispatchAddressPage: undefined;
  sendHelpDispatchStatus: undefined;
  sendHelpCancelAlarm: undefined;
}

declare module "@/core/navigation/routes" {
  interface Routes extends SendHelpRoutes {}
}
