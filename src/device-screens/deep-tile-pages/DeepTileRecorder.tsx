import { observer } from "mobx-react-lite";
import { PageFrame } from "@/common/pageSize";
import { Screen } from "@/components";
import { DeepTileTypes } from "@/core/enums";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { DeepTileGenericHeader } from "@/deep-tiles";
import { usePageDevice } from "../settings/usePageDevice";
import { RecorderChannelGrid, useRecorderFrame } from "./RecorderChannelGrid";

/** The number of a camera's channel is the part of its id behind the first point. */
const getChannelNumber = (vornixDeviceId: string): number =>
  Number.parseInt(vornixDeviceId.split(".")[1] ?? "", 10);

/** The control page of a video recorder: one camera live, and the others to choose from. */
export const DeepTileRecorder = observer(function DeepTileRecorder() {
  const { id, deepTileType = DeepTileTypes.RECORDER } = useRouteParams("deepTileRecorder");
  const { devicesStore } = useStores();
  const recorder = usePageDevice(id);
  const channels = recorder ? devicesStore.getRecorderChannels(recorder.externalDeviceId) : [];
  const indexMap = new Map(channels.map((camera) => [camera.id, getChannelNumber(camera.id)]));
  const frame = useRecorderFrame();
  return (
    <PageFrame value={frame}>
      <Screen
        header={<DeepTileGenericHeader deepTileType={deepTileType} id={id} />}
        preset="scroll"
        testID="deepTileRecorder"
      >
        <RecorderChannelGrid channels={channels} indexMap={indexMap} />
      </Screen>
    </PageFrame>
  );
});
