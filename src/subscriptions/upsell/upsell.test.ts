/*
 * Checks which slides a plan gets, how the trial slide words its features, and the sums behind the
 * campaign's prices. The plans come from the demo household, so a change to their features there
 * can change what is expected here.
 */
import "@tests/support/renderThemed";
import { plans } from "@/demo-cloud/household/plans";
import { PlanConfigModel } from "../types";
import {
  calculateMonthlyFromYearly,
  calculateSavingsPercentage,
  planSelectionTexts,
} from "./freeTrial/texts";
import { getSlides, type Offer } from "./slides";

const plan = (id: string) => PlanConfigModel.parse(plans("halvo").find((one) => one.id === id));
/**
 * The brand offers help unless a test says otherwise: the spread comes last and overrides the
 * default.
 */
const keysOf = (offer: Partial<Offer>) => getSlides({ hasSendHelp: true, ...offer }).map(({ key }) => key);

test("a plan is sold with what it has, and with nothing else", () => {
  expect(keysOf({ plan: plan("premium"), trialDuration: "30 days" })).toEqual([
    "recommendedForYou",
    "extendedVideoStorage",
    "smarterMotionDetection",
    "enhancedNotifications",
    "sendHelp",
    "downloadAndShare",
  ]);
  expect(keysOf({ plan: plan("premium"), hasSendHelp: false })).not.toContain("sendHelp");
  expect(keysOf({ plan: plan("basic") })).toEqual(["extendedVideoStorage"]);
  // Without a plan the features fall back to none, and without a trial the first slide goes too.
  expect(keysOf({})).toEqual([]);
});

test("the offer of a free month names its features in one phrase", () => {
  const messageOf = (id: string) =>
    getSlides({ plan: plan(id), trialDuration: "x", hasSendHelp: true })[0]?.message;
  // Any defined trialDuration puts the recommendation first, so index 0 is its message. The $
  // makes sure that no further feature follows.
  expect(messageOf("plus")).toMatch(/secure video history, smart detection, and enhanced notifications$/);
  expect(messageOf("free")).toMatch(/secure video history$/);
});

test("the campaign's prices don't promise a cent too much", () => {
  expect(calculateMonthlyFromYearly("$59.99/yr")).toBe("$4.99/mo");
  expect(calculateSavingsPercentage("$5.99/mo", "$59.99/yr")).toBe("Save 17%");
  expect(planSelectionTexts.saveBadge).toBe("Save 17%");
});
