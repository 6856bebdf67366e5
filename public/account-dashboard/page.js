// The demo home's account dashboard. The app opens it at "?page=/sso-redirect?…&nextPath=plans?planId=plus&token=…", as it
// does the brand's own. It takes no payment data, and leaves a note for the demo cloud of what the customer wants.

import { borrowFonts, element, leaveNote, pickWords, tellApp } from "../content-site/parts.js";
import catalogue from "./catalogue.js";

/**
 * The keys are more than labels. `tiers` goes by a plan's tier, `cycles` and `prices` by its
 * months, and the page names match `nextPath`. In the texts that showActions() gets, `title` is
 * the heading and each other key is an action: it becomes a button, and its name goes into the
 * note. An extra text there would therefore show up as one more button.
 */
const texts = {
  en: {
    tiers: { basic: "Basic", plus: "Plus", premium: "Premium" },
    cycles: { 1: "monthly", 12: "yearly" },
    prices: { 1: "%s a month", 12: "%s a year" },
    plan: { title: "%s plan", trial: "The first plan is free for 30 days.", subscribe: "Subscribe" },
    plans: { title: "Choose a plan" },
    subscriptions: {
      title: "Your subscription",
      pause: "Pause for a month",
      cancel: "Cancel the subscription",
    },
    "manage-devices": { title: "Cameras on your plan", coverCameras: "Add as many as the plan covers" },
    billing: { title: "Your last payment failed", pay: "Pay what is due" },
    unknown: { title: "Please sign in to the app again" },
    done: { title: "Done!", text: "Close this page to return to the app.", close: "Close" },
    note: "This is a demo: nothing is charged, and no payment data is needed.",
    back: "Not now",
  },
  es: {
    tiers: { basic: "Basic", plus: "Plus", premium: "Premium" },
    cycles: { 1: "mensual", 12: "anual" },
    prices: { 1: "%s al mes", 12: "%s al año" },
    plan: { title: "Plan %s", trial: "El primer plan es gratis por 30 días.", subscribe: "Suscribirme" },
    plans: { title: "Elija un plan" },
    subscriptions: { title: "Su suscripción", pause: "Pausar un mes", cancel: "Cancelar la suscripción" },
    "manage-devices": { title: "Cámaras en su plan", coverCameras: "Agregar todas las que cubre el plan" },
    billing: { title: "Su último pago falló", pay: "Pagar lo pendiente" },
    unknown: { title: "Vuelva a iniciar sesión en la aplicación" },
    done: { title: "¡Listo!", text: "Cierre esta página para volver a la aplicación.", close: "Cerrar" },
    note: "Esto es una demostración: no se cobra nada ni se piden datos de pago.",
    back: "Ahora no",
  },
  fr: {
    tiers: { basic: "Basic", plus: "Plus", premium: "Premium" },
    cycles: { 1: "mensuel", 12: "annuel" },
    prices: { 1: "%s par mois", 12: "%s par an" },
    plan: {
      title: "Forfait %s",
      trial: "Le premier forfait est gratuit pendant 30 jours.",
      subscribe: "S’abonner",
    },
    plans: { title: "Choisissez un forfait" },
    subscriptions: {
      title: "Votre abonnement",
      pause: "Suspendre pour un mois",
      cancel: "Annuler l’abonnement",
    },
    "manage-devices": {
      title: "Caméras de votre forfait",
      coverCameras: "Ajouter toutes celles que le forfait couvre",
    },
    billing: { title: "Votre dernier paiement a échoué", pay: "Payer le montant dû" },
    unknown: { title: "Connectez-vous de nouveau à l’application" },
    done: { title: "C’est fait!", text: "Fermez cette page pour revenir à l’application.", close: "Fermer" },
    note: "C’est une démonstration : rien n’est facturé et aucune donnée de paiement n’est demandée.",
    back: "Pas maintenant",
  },
};

/**
 * Parameters are split only at "&", so the later question marks stay inside the values: `nextPath`
 * is "plans?planId=plus" as a whole, and is taken apart below. The object keeps its values when
 * the address is shortened afterwards.
 */
const query = new URLSearchParams(location.search);
// The app's own web view encodes the path once more.
const [page, pageQuery] = decodeURIComponent(query.get("nextPath") ?? "")
  .replace(/^\//, "")
  .split("?");
/**
 * "demo-refresh:42" gives the account "42". Any other token, or none, leaves `accountId`
 * undefined, which leads to the page that asks to sign in.
 */
const [, accountId] = /^demo-refresh:(.+)$/.exec(query.get("token") ?? "") ?? [];
// Whoever looks at the address later learns nothing that signs the customer in.
history.replaceState(null, "", location.pathname);

const words = pickWords(texts);
/**
 * Either the app's web view or a page that frames this one counts as the app; both are told by
 * message what happens here.
 */
const isInApp = Boolean(window.ReactNativeWebView) || parent !== window;

const button = (label, press, className = "") =>
  element(
    "a",
    {
      className,
      href: "#",
      role: "button",
      // Returning false keeps the link from following "#", which would change the address and
      // scroll to the top.
      onclick: () => {
        press();
        return false;
      },
    },
    label,
  );

/**
 * Replaces the whole body, so nothing of the page before remains. `content` is a list of elements,
 * while the buttons follow as separate arguments.
 */
function show(title, content, ...buttons) {
  document.title = title;
  document.body.replaceChildren(
    element("main", {}, element("h1", {}, title), ...content),
    element("footer", {}, ...buttons),
  );
}

const leave = () => (isInApp ? tellApp({ type: "NAVIGATE_BACK" }) : window.close());

/**
 * The note comes first, then the answer. In the app, each action sends the same message, a pause
 * or cancellation too; elsewhere the page itself says that it is done. `planId` is set only for a
 * subscription.
 */
function order(action, planId) {
  leaveNote("demoDashboardOrders", { accountId, action, planId });
  if (isInApp) tellApp({ type: "SHOW_ALERT", payload: { subtype: "CHECKOUT_SUCCESS" } });
  else
    show(words.done.title, [element("p", {}, words.done.text)], button(words.done.close, leave, "primary"));
}

const money = (cents) =>
  new Intl.NumberFormat(navigator.language, { style: "currency", currency: "USD" }).format(cents / 100);
/**
 * 9999 cents for 12 months become "$99.99 a year" in American English. A plan needs 1 or 12
 * months, since other numbers have no text to fill in.
 */
const priceOf = ({ months, cents }) => words.prices[months].replace("%s", money(cents));

function showPlan(plan) {
  show(
    words.plan.title.replace("%s", words.tiers[plan.tier]),
    [
      element("p", {}, words.cycles[plan.months]),
      element("p", { className: "price" }, priceOf(plan)),
      element("p", {}, words.plan.trial),
      element("p", { className: "note" }, words.note),
    ],
    button(words.plan.subscribe, () => order("subscribe", plan.id), "primary"),
    button(words.back, leave),
  );
}

function showPlans() {
  // Leaves ids such as "plus_q2" out of the list. They can still be opened by their `planId`,
  // which is looked up in the whole catalogue.
  const rows = catalogue
    .filter(({ id }) => !/_q\d+$/.test(id))
    .map((plan) => {
      const row = button(words.tiers[plan.tier], () => showPlan(plan));
      // The price goes inside the link, so a tap on it opens the plan as well.
      row.append(element("span", {}, priceOf(plan)));
      return row;
    });
  show(words.plans.title, [element("nav", {}, ...rows)], button(words.back, leave));
}

function showActions({ title, ...actions }) {
  // For `billing`, this makes one button that orders "pay". The first action is the primary one,
  // so the order of the texts matters. `unknown` has only a title and gets no action at all.
  const buttons = Object.entries(actions).map(([action, label], index) =>
    button(label, () => order(action), index === 0 ? "primary" : ""),
  );
  show(title, [element("p", { className: "note" }, words.note)], ...buttons, button(words.back, leave));
}

document.documentElement.lang = navigator.language;
borrowFonts();
// The account is checked before the page, so no order can be left without one.
if (!accountId) showActions(words.unknown);
else if (page === "plans" || page === "checkout") {
  // Without a query, as in "plans", `planId` is null, no plan matches and the list is shown. An
  // unknown id ends there too.
  const planId = new URLSearchParams(pageQuery).get("planId");
  const plan = catalogue.find(({ id }) => id === planId);
  if (plan) showPlan(plan);
  else showPlans();
} else showActions(words[page] ?? words.subscriptions);
