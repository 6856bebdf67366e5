/*
 * Follows one photo from `takePhoto` to `release`: the drawing waits for both pictures, its base64
 * text becomes a PNG file, and releasing removes that file.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import Svg, { Image } from "react-native-svg";
import { fileAt } from "./files";
import { type Scene, ScenePicture, type SceneRecorder } from "./scenePicture";

const place = { x: 0, y: 0, width: 20, height: 20 };
const scene: Scene = {
  background: { uri: "lake.png" },
  actors: [{ picture: { uri: "cat.png" }, isMirrored: true, ...place }],
  spread: 1,
  aim: { x: 0, y: 0 },
  shade: { color: "black", opacity: 0 },
  isLit: false,
  isUpsideDown: false,
  captions: ["Lake"],
};

it("makes a file of what a phone shows, with everybody who is in the picture", async () => {
  jest.useFakeTimers();
  const recorder = createRef<SceneRecorder>();
  render(<ScenePicture ref={recorder} look={() => scene} onGone={jest.fn()} onShown={jest.fn()} />);
  act(() => jest.advanceTimersByTime(1_000));
  let photo: ReturnType<SceneRecorder["takePhoto"]> | undefined;
  act(() => {
    photo = recorder.current?.takePhoto();
  });

  // Stands in for the native drawing and answers at once, so the file must hold the decoded text.
  const draw = jest
    .spyOn(screen.UNSAFE_getByType(Svg).instance, "toDataURL")
    .mockImplementation((done: unknown) => typeof done === "function" && done(btoa("a photo")));
  const [background, cat] = screen.UNSAFE_getAllByType(Image);
  fireEvent(background, "load");
  // The background alone isn't enough; a drawing made now would lack the cat.
  expect(draw).not.toHaveBeenCalled();
  // The async `act` lets the promises that follow the last load settle.
  await act(async () => void fireEvent(cat, "load"));
  const { address = "", extension, release } = (await photo) ?? {};
  expect(extension).toBe("png");
  await expect(fileAt(address).text()).resolves.toBe("a photo");
  release?.();
  expect(fileAt(address).exists).toBe(false);
  // The `Svg` serves the photo only and has left the tree by now.
  expect(screen.UNSAFE_queryByType(Svg)).toBeNull();
});
