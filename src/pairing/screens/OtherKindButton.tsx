import { Button } from "@/components";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** Whoever pairs one device after another looks for them nearby, and may have one that answers only in another way. */
export function OtherKindButton() {
  const navigation = useAppNavigation();
  return (
    <Button
      onPress={() => navigation.navigate("addDevices")}
      preset="secondary"
      testID="devicesFound_otherKind_button"
      tx="devicesFound.otherKind"
    />
  );
}
