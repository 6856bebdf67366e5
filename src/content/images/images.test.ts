/*
 * Checks that both picture keys built from a demo product's name lead to a picture.
 */
import { productDocuments } from "@/demo-cloud/household/products";
import { images } from ".";

test("every product of the demo home has a picture in colour and in grey", () => {
  // Replaces the first blank only, as the keys in `products` do.
  const products = productDocuments.map(({ product_name }) => product_name?.toLowerCase().replace(" ", "_"));
  const missing = products.filter(
    (product) => !images[`devices/placeholder_${product}`] || !images[`devices/greyscale_${product}`],
  );
  expect(missing).toEqual([]);
});
