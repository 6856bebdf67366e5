/*
 * Renders an avatar and two tags under the theme and checks what each falls back on when its first
 * choice is missing.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { Image } from "react-native";
import { Theme } from "@/content/theme";
import { Avatar } from "./Avatar";
import { Tag } from "./Tag";

const { error } = Theme.tokens.designTokens.color.light;

test("a picture that can't be loaded gives way to the initials", () => {
  renderThemed(<Avatar name="Ana Silva" avatarUrl="https://a/b.png" customSize={80} />);
  expect(screen.queryByText("AS")).toBeNull();
  fireEvent(screen.UNSAFE_getByType(Image), "error");
  // The line is as high as the customSize of 80, and the type is 36, which is 0.45 of it.
  expect(screen.getByText("AS")).toHaveStyle({ fontSize: 36, lineHeight: 80 });
});

test("a tag takes the colours of its state, or else those that it is given", () => {
  renderThemed(
    <>
      <Tag deviceType="CAMERA" status="REC" backgroundColor="#000000" />
      <Tag text="Look left" style={{ backgroundColor: "#0000004d", color: "#ffffff" }} />
    </>,
  );
  // The background sits three parents above the matched text, so a wrapper added or removed inside
  // the tag breaks this lookup.
  const chip = (text: string) => screen.getByText(text).parent?.parent?.parent;
  expect(screen.getByText("REC")).toHaveStyle({ color: error.onsurface.value });
  expect(chip("REC")).toHaveStyle({ backgroundColor: error.surface.value });
  expect(chip("Look left")).toHaveStyle({ backgroundColor: "#0000004d" });
});
