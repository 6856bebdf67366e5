/*
 * Provides an empty PdfManager on iOS and an undefined one on Android.
 */
import type { NativePackage } from "./types";

export const pdf: NativePackage = ({ isIos }) => ({ modules: { PdfManager: isIos ? {} : undefined } });
