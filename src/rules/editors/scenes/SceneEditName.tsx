/*
 * Asks for a scene's name and either creates the scene or only hands the name back. In both cases
 * the name is first written to the pending scene in scenesStore. When editing, the page then
 * returns and the page before sends the update; otherwise the scene goes to the cloud from here
 * and the list of scenes opens at it.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { LIGHT_TYPES } from "@/devices/constants";
import { useTapEvents } from "../../lists/useEditors";
import { withLightsOn } from "../../logic/sceneSettings";
import { useNameForm } from "../NameField";
import { NamePage } from "../NamePage";
import { useShowRules } from "../useShowRules";

/** Names a new scene and saves it, or renames one that the page before saves. */
export const SceneEditName = observer(function SceneEditName() {
  // Without route parameters the page takes the scene for a new one.
  const { editingScene = false } = useRouteParams("sceneEditName") ?? {};
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  const showRules = useShowRules();
  const countTap = useTapEvents();
  const [isSaving, setSaving] = useState(false);
  const { name: nameBefore = "" } = scenesStore.pendingScene;
  const { form, name } = useNameForm(nameBefore);
  // An unchanged name blocks saving only when editing. For a new scene it must not: a failed
  // attempt has already put the name into the pending scene, so trying again with "Evening" finds
  // the same name there.
  const canSave = name !== "" && !isSaving && (name !== nameBefore || !editingScene);

  const isLight = (id: string) => LIGHT_TYPES.includes(devicesStore.getDeviceById(id)?.deviceType ?? "");

  const create = async () => {
    // Read from the store at this point, so it includes the name that save has just set.
    const { pendingScene } = scenesStore;
    setSaving(true);
    try {
      // The result goes into the call only and isn't written back to the pending scene.
      const actions = withLightsOn(pendingScene.actions, isLight);
      const created = await scenesStore.addScene({ ...pendingScene, actions });
      // An answer without a scene takes the same way as a rejected call, so the user is told in
      // both cases.
      if (!created) throw new Error("The cloud made no scene");
      showRules("Scenes", created.id);
    } catch (error) {
      tellFailure(error, {
        messageTx: "scenes.errorCreateSceneText",
        buttons: [{ tx: "scenes.okay" }],
        logged: "Failed to add scene: ",
      });
      // Released only after a failure, to allow another try. After a success it stays locked while
      // the list opens, so a second tap can't create the scene twice.
      setSaving(false);
    }
  };

  const save = async () => {
    countTap(AnalyticsEvent.SAVE_SCENE_TAP);
    // Has to come before both branches: create reads the pending scene, and the page before shows
    // and saves it.
    scenesStore.setPendingScene({ ...scenesStore.pendingScene, name });
    if (editingScene) navigation.goBack();
    else await create();
  };

  return (
    <NamePage
      canSave={canSave}
      form={form}
      headerTx={editingScene ? "scenesCreateEdit.titleEdit" : "scenesCreateEdit.titleCreate"}
      isSaving={isSaving}
      list="Scenes"
      onSave={() => void save()}
      questionTx="sceneEditName.nameScene"
      saveTx={editingScene ? "sceneEditName.update" : "sceneEditName.save"}
      testIDs={{
        page: "sceneEditName",
        question: "sceneEditName_nameRuleTitle_text",
        field: "sceneEditName_sceneName_text",
      }}
    />
  );
});
