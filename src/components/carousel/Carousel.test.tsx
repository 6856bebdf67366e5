/*
 * Checks how an offset becomes a page, and that the carousel first moves to the requested page.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { ScrollView } from "react-native";
import { Text } from "../text/Text";
import { Carousel } from "./Carousel";
import { pageOfOffset } from "./pageOfOffset";

// With pages of 320, 320.6 gives ceil(319.6 / 320) = 1 and 325 gives ceil(324 / 320) = 2. 990
// would give 4 and is held at the last page, 2.
test.each([
  ["at a page's start", 320, 1],
  ["a point before it", 319, 1],
  ["a trace behind it", 320.6, 1],
  ["well behind it", 325, 2],
  ["before the first page", -20, 0],
  ["behind the last page", 990, 2],
])("a swipe that ends %s", (_case, offset, page) => {
  expect(pageOfOffset(offset, 320, 3)).toBe(page);
});

test("the first page to show is the one that was asked for", () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as { scrollTo: (to: object) => void }, "scrollTo");
  const pages = ["One", "Two", "Three"].map((text) => <Text key={text} text={text} />);
  renderThemed(<Carousel currentPage={2} items={pages} onChangePage={jest.fn()} />);
  // No real layout happens in the test, so the width is reported by hand; page 2 then starts at 2
  // × 320 = 640.
  fireEvent(screen.UNSAFE_getByType(ScrollView), "layout", { nativeEvent: { layout: { width: 320 } } });
  expect(scrollTo).toHaveBeenCalledWith({ x: 640, animated: false });
});
