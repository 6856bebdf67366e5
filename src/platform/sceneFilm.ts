import type { Scene } from "./scenePicture";

// For where `canFilm` says yes.

/** The address of a picture. */
export async function photographScene(_scene: Scene): Promise<string> {
  throw new Error("This platform can't draw what nobody sees");
}

/** The address of a clip, which stays until a few more have been made. `sceneAt` gives what there is to see. */
export async function filmScenes(_sceneAt: (second: number) => Scene, _seconds: number): Promise<string> {
  throw new Error("This platform can't film what nobody sees");
}
