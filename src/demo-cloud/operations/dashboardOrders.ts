/*
 * Carries out plan orders that the dashboard page has left as notes. Each run takes the notes,
 * finds the customer of each order and changes plan, subscription and camera cover in the cloud's
 * state. Around each order it compares which cameras have smart alerts, and journals the
 * differences. The runs go through one shared queue, and the cloud is saved once after all orders
 * of a run.
 */
import { createQueue } from "@/common/queue";
import { noteChange, SMART_ALERTS } from "../activity/journal";
import type { DemoCloud } from "../cloud";
import { readPath } from "../devices/paths";
import { coverCameras, plans, rankOf } from "../household/plans";
import { takeNotes } from "../pageNotes";
import type { CustomerState, DeviceRecord } from "../state";

/** The dashboard is a page of ours, so that nothing but the shape is checked. */
interface Order {
  accountId: string;
  action: "subscribe" | "pause" | "cancel" | "pay" | "coverCameras";
  planId?: string;
}
/**
 * Only the presence of the two keys is checked. An unknown action passes, but matches no branch in
 * `carryOut` and changes nothing.
 */
const isOrder = (entry: unknown): entry is Order =>
  typeof entry === "object" && entry !== null && "accountId" in entry && "action" in entry;

const MONTH = 30;
const inOrder = createQueue();

function daysFromNow(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date.toISOString();
}

/** A higher plan begins at once, a lower one when the paid time is over. */
function subscribe(customer: CustomerState, planId: string): void {
  const { planCode } = customer;
  const plan = plans("").find(({ id }) => id === planId);
  // An unknown plan or the current one is ignored, and a pending change stays as it was.
  if (!plan || planId === planCode) return;
  if (planCode && rankOf(planId) < rankOf(planCode)) {
    // `planCode` and the cameras' cover stay as they are; the lower plan is only noted as pending.
    customer.subscription = { ...customer.subscription, pending_changes: { plan_code: planId } };
    return;
  }
  const renewal = daysFromNow(plan.billing_cycle === 12 ? 365 : MONTH);
  const trialEnd = daysFromNow(MONTH);
  customer.planCode = planId;
  // The first subscription is a trial and renews after 30 days, even on a yearly plan; later ones
  // renew after 30 or 365. Replacing the whole object also drops a pending change or a pause.
  customer.subscription = customer.hadTrial
    ? { renewal_date: renewal }
    : { renewal_date: trialEnd, trial_end_date: trialEnd };
  customer.hadTrial = true;
  coverCameras(customer.devices, planId);
}

function carryOut(customer: CustomerState, { action, planId = "" }: Order): void {
  const { planCode, subscription } = customer;
  if (action === "subscribe") subscribe(customer, planId);
  if (action === "pay") customer.isPastDue = false;
  // Paying comes before this check and so works without a plan; the actions below need one.
  if (!planCode) return;
  if (action === "coverCameras") coverCameras(customer.devices, planCode);
  if (action === "pause") {
    const paused = { pause_effective: daysFromNow(0), paused_until: daysFromNow(MONTH) };
    customer.subscription = { ...subscription, paused };
  }
  if (action === "cancel") {
    customer.planCode = undefined;
    customer.subscription = undefined;
    for (const device of customer.devices) delete device.subscription;
  }
}

/** What cameras have recognised before stays in the history, and nothing comes in that they couldn't. */
function carryOutNoted(customer: CustomerState, order: Order): void {
  const tellsApart = (device: DeviceRecord) => readPath(device, SMART_ALERTS) === true;
  // Has to be taken before the order is carried out. It holds the device objects themselves, so
  // the comparison below relies on them being changed in place, not replaced.
  const before = new Set(customer.devices.filter(tellsApart));
  carryOut(customer, order);
  for (const device of customer.devices)
    if (tellsApart(device) !== before.has(device))
      noteChange(customer, device, SMART_ALERTS, tellsApart(device));
}

/** Does what customers have ordered on the account dashboard since somebody last asked about plans. */
export const takeOrders = (cloud: DemoCloud): Promise<void> =>
  inOrder(async () => {
    const orders = await takeNotes("demoDashboardOrders");
    for (const entry of orders) {
      if (!isOrder(entry)) continue;
      const customer = cloud.state.customers.find(({ accountId }) => accountId === entry.accountId);
      if (customer) carryOutNoted(customer, entry);
    }
    if (orders.length > 0) cloud.save();
  });
