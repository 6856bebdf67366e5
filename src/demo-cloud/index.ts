import type { CloudModule } from "@/core/sdk/operations";

export const demoCloud: CloudModule = {} as CloudModule;
