import { createStoresHook } from "@/core/rootStore";

export const { setStoresContext, useStores } = createStoresHook();
