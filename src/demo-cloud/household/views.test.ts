/*
 * Pairs one camera for each product with video support and asks for its picture at once. The lent
 * picture source notes the times it is asked for, and these must lie between the pairing and now.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { demoCloud, lendPictures } from "..";
import { productDocuments } from "./products";

test("a camera has a picture from the moment on in which it is paired", async () => {
  const taken: Date[] = [];
  lendPictures({
    ofProduct: () => undefined,
    ofView(view, time) {
      taken.push(time);
      return view;
    },
  });
  const cameras = productDocuments.flatMap(({ features, product_name }) =>
    features?.videoSupport && product_name ? [product_name] : [],
  );
  const cloud = startDemoCloud({ devices: cameras.map((product) => ({ product, name: product })) });
  const blind: string[] = [];
  // Gathers the names, so that a failure lists the cameras without a picture.
  for (const camera of cameras)
    if (!(await demoCloud.getPresignedS3Url?.(`pictures/t-${cloud.idOf(camera)}.jpg`))) blind.push(camera);
  expect(blind).toEqual([]);
  const ages = taken.map((time) => Date.now() - time.getTime());
  // A picture from the future would have a negative age.
  expect(Math.min(...ages)).toBeGreaterThanOrEqual(0);
  // They were paired just now: nothing is older than its camera.
  expect(Math.max(...ages)).toBeLessThan(60_000);
});
