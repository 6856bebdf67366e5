import { ActivityModel } from "./records";
import { generateSectionActivityData } from "./sections";

test("each day is there once, also where summer time begins at midnight", () => {
  // As it did here in 1919, on the last of March: that day began at one.
  const created = new Date(1919, 2, 31, 12).toISOString();
  const sections = generateSectionActivityData([ActivityModel.parse({ id: "a", created })], {
    selectedDate: new Date(1919, 3, 2),
    firstDay: new Date(1919, 2, 29),
  });
  expect(sections.map(({ title, data }) => [title.getDate(), title.getHours(), data.length])).toEqual([
    [2, 0, 0],
    [1, 0, 0],
    [31, 1, 1],
    [30, 0, 0],
    [29, 0, 0],
  ]);
});
