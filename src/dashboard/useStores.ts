export { useStores } from "@/core/rootStore";
