export { setStoresContext, useStores } from "@/core/rootStore";
