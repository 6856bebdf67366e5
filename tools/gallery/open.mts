import { type Browser, chromium, type Page } from "@playwright/test";
import { findChromium } from "../chromium.mjs";
import { addressOf, buildGallery, serveGallery } from "./build";

/** Builds the gallery in a folder and opens one of its pages on a phone. Whoever asks for it closes the browser. */
export async function openGallery(folder: string, name: string): Promise<{ page: Page; browser: Browser }> {
  buildGallery(folder);
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  await serveGallery(context, folder);
  const page = await context.newPage();
  await page.goto(addressOf(name));
  return { page, browser };
}
