/*
 * Checks the written markup as text: ids must be unique across the whole set, since drawings can
 * share a page, and sizes may touch nothing but the outer tag.
 */
import { type IllustrationName, illustrations } from ".";

const names = Object.keys(illustrations) as IllustrationName[];

test("no two illustrations share the name of a gradient, a mask or a clip", () => {
  const ids = names.flatMap((name) =>
    Array.from(illustrations[name]({}).matchAll(/ id="([^"]+)"/g), ([, id]) => id),
  );
  // Without this, a pattern that finds no ids would let the next check pass.
  expect(ids.length).toBeGreaterThan(names.length);
  expect(new Set(ids).size).toBe(ids.length);
});

test("a size only changes the outer element, and can't break out of it", () => {
  const [small, wide] = [
    illustrations.camera({ width: 64, height: 64 }),
    illustrations.camera({ width: 300, height: "100%" }),
  ];
  expect(small).toMatch(/^<svg width="64" height="64" viewBox="0 0 240 240" fill="none" xmlns=/);
  expect(wide).toBe(small.replace('width="64" height="64"', 'width="300" height="100%"'));
  expect(illustrations.camera({ width: '"><script>' })).not.toContain("<script");
});
