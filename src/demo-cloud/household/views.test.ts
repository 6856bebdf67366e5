import { startDemoCloud } from "@tests/support/demoCloud";
import { demoCloud, lendPictures } from "..";
import { productDocuments } from "./products";

test("every camera has a picture of the last hour", async () => {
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
  for (const camera of cameras)
    if (!(await demoCloud.getPresignedS3Url?.(`pictures/t-${cloud.idOf(camera)}.jpg`))) blind.push(camera);
  expect(blind).toEqual([]);
  const ages = taken.map((time) => Date.now() - time.getTime());
  expect(Math.min(...ages)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...ages)).toBeLessThan(3_600_000);
});
