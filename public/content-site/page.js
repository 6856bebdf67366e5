// The instruction pages of the demo home. The app opens them at "?page=/brand/category/plug/instructions/powerDevice" and
// hears from them what it hears from the brand's own content site.

import { borrowFonts, element, leaveNote, pickWords, pictureAddress, tellApp } from "./parts.js";
import { WIFI_PASSWORD } from "./wifi.js";

/**
 * Names under ".invalid" are reserved and lead to no host, so these addresses hold no page of
 * their own. EXIT ends the steps with a device that is ready; RETURN goes back from the first
 * step.
 */
const EXIT = "https://pairing-done.invalid/";
const RETURN = "https://pairing-back.invalid/";

/**
 * The texts go by step. Inside a step, an object named after a power source replaces single texts
 * for devices of that kind, and an empty string there removes a shared one, as `where` does for
 * `wires`. `powerDevice` has no title of its own, so each power source used in `devices` needs an
 * entry there, and so does `several`, the fallback.
 */
const texts = {
  en: {
    back: "Back",
    wifi: "The demo home's Wi-Fi password:",
    powerDevice: {
      plug: { title: "Plug in your device" },
      strip: { title: "Pull out the battery strip", text: "The device turns on by itself." },
      button: { title: "Turn on your device", text: "Press its power button." },
      bulb: { title: "Screw in your bulb", text: "Then turn the lamp on." },
      wires: {
        title: "Turn the power on",
        text: "Once your device is wired in, switch its circuit breaker on again.",
        where: "",
      },
      several: {
        title: "Turn on your device",
        text: "Plug it in. If it has a battery, pull out the battery strip or press its power button.",
      },
      where: "Keep it close to your phone and your router. You can move it to its place later.",
      next: "It's on",
    },
    confirmPairingMode: {
      title: "Is the light flashing quickly?",
      text: "A light that flashes quickly tells that the device is ready to pair.",
      next: "Yes, it's flashing",
      other: "No, it isn't",
    },
    resetDevice: {
      title: "Reset your device",
      text: "Hold the button on the device for 5 seconds, until the light flashes quickly.",
      bulb: { text: "Turn the lamp off and on 5 times, until the bulb flashes quickly." },
      next: "Done",
    },
    whichDevice: {
      title: "Which device is it?",
      text: "The demo home can't see whose light is flashing.",
    },
    "qr-code-pairing": {
      title: "Pairing with a QR code",
      text: "Turn up the brightness of your phone and hold it still, about 6 inches in front of the lens. Wipe the lens if the camera doesn't make a sound.",
    },
    "bluetooth-pairing": {
      title: "Pairing with Bluetooth",
      text: "Keep your phone within a few steps of the device. If it isn't found, turn it off and on again and wait until the light flashes quickly.",
    },
  },
  es: {
    back: "Atrás",
    wifi: "Contraseña de la red Wi-Fi del hogar de demostración:",
    powerDevice: {
      plug: { title: "Enchufe su dispositivo" },
      strip: { title: "Retire la lengüeta de la batería", text: "El dispositivo se enciende solo." },
      button: { title: "Encienda su dispositivo", text: "Presione su botón de encendido." },
      bulb: { title: "Enrosque la bombilla", text: "Después encienda la lámpara." },
      wires: {
        title: "Vuelva a dar la corriente",
        text: "Cuando el dispositivo esté cableado, vuelva a subir su disyuntor.",
        where: "",
      },
      several: {
        title: "Encienda su dispositivo",
        text: "Enchúfelo. Si tiene batería, retire la lengüeta o presione su botón de encendido.",
      },
      where: "Manténgalo cerca del teléfono y del router. Después podrá llevarlo a su lugar.",
      next: "Está encendido",
    },
    confirmPairingMode: {
      title: "¿La luz parpadea rápido?",
      text: "Una luz que parpadea rápido indica que el dispositivo está listo para emparejarse.",
      next: "Sí, parpadea",
      other: "No",
    },
    resetDevice: {
      title: "Restablezca su dispositivo",
      text: "Mantenga presionado el botón del dispositivo 5 segundos, hasta que la luz parpadee rápido.",
      bulb: { text: "Apague y encienda la lámpara 5 veces, hasta que la bombilla parpadee rápido." },
      next: "Listo",
    },
    whichDevice: {
      title: "¿Qué dispositivo es?",
      text: "El hogar de demostración no ve qué luz parpadea.",
    },
    "qr-code-pairing": {
      title: "Emparejar con un código QR",
      text: "Suba el brillo del teléfono y sosténgalo quieto a unos 15 cm del lente. Limpie el lente si la cámara no emite un sonido.",
    },
    "bluetooth-pairing": {
      title: "Emparejar por Bluetooth",
      text: "Mantenga el teléfono a pocos pasos del dispositivo. Si no aparece, apáguelo, vuelva a encenderlo y espere a que la luz parpadee rápido.",
    },
  },
  fr: {
    back: "Retour",
    wifi: "Mot de passe du Wi-Fi de la maison de démonstration\u00a0:",
    powerDevice: {
      plug: { title: "Branchez votre appareil" },
      strip: { title: "Retirez la languette de la pile", text: "L’appareil s’allume tout seul." },
      button: { title: "Allumez votre appareil", text: "Appuyez sur son bouton de mise en marche." },
      bulb: { title: "Vissez votre ampoule", text: "Allumez ensuite la lampe." },
      wires: {
        title: "Rétablissez le courant",
        text: "Une fois l’appareil raccordé, réenclenchez son disjoncteur.",
        where: "",
      },
      several: {
        title: "Allumez votre appareil",
        text: "Branchez-le. S’il a une pile, retirez la languette ou appuyez sur son bouton de mise en marche.",
      },
      where: "Gardez-le près de votre téléphone et du routeur. Vous pourrez le mettre à sa place plus tard.",
      next: "Il est allumé",
    },
    confirmPairingMode: {
      title: "Le voyant clignote-t-il rapidement?",
      text: "Un voyant qui clignote rapidement indique que l’appareil est prêt à être jumelé.",
      next: "Oui, il clignote",
      other: "Non",
    },
    resetDevice: {
      title: "Réinitialisez votre appareil",
      text: "Tenez le bouton de l’appareil enfoncé 5 secondes, jusqu’à ce que le voyant clignote rapidement.",
      bulb: {
        text: "Éteignez et rallumez la lampe 5 fois, jusqu’à ce que l’ampoule clignote rapidement.",
      },
      next: "C’est fait",
    },
    whichDevice: {
      title: "De quel appareil s’agit-il?",
      text: "La maison de démonstration ne voit pas quel voyant clignote.",
    },
    "qr-code-pairing": {
      title: "Jumeler avec un code QR",
      text: "Augmentez la luminosité du téléphone et tenez-le immobile à environ 15 cm de l’objectif. Essuyez l’objectif si la caméra n’émet aucun son.",
    },
    "bluetooth-pairing": {
      title: "Jumeler par Bluetooth",
      text: "Gardez le téléphone à quelques pas de l’appareil. S’il est introuvable, éteignez-le, rallumez-le et attendez que le voyant clignote rapidement.",
    },
  },
};

/** What a device of each type looks like, and how it gets its power. */
const devices = {
  air_purifier: { picture: "airPurifier", power: "plug" },
  appliance: { picture: "towerFan", power: "plug" },
  babymonitor_camera: { picture: "camera", power: "plug" },
  bluetooth_gateway: { picture: "bluetoothGateway", power: "plug" },
  bulb: { picture: "lighting", power: "bulb" },
  camera: { picture: "camera", power: "plug" },
  chime: { picture: "chime", power: "plug" },
  diffuser: { picture: "diffuser", power: "plug" },
  door_window: { picture: "openCloseSensor", power: "strip" },
  doorbell: { picture: "doorbell", power: "button" },
  emergency_sensor: { picture: "smokeAlarm", power: "strip" },
  floodlight: { picture: "floodlight", power: "wires" },
  garage_door: { picture: "garageDoor", power: "plug" },
  gateway: { picture: "wirelessHub", power: "plug" },
  health: { picture: "smartHealth", power: "strip" },
  humidifier: { picture: "humidifier", power: "plug" },
  light: { picture: "lighting", power: "bulb" },
  light_strip: { picture: "ledStrip", power: "plug" },
  outdoor_camera: { picture: "outdoorCamera", power: "several" },
  outlet: { picture: "outlet", power: "plug" },
  pet: { picture: "catFlap", power: "strip" },
  pet_camera: { picture: "petCamera", power: "plug" },
  pet_feeder: { picture: "petFeeder", power: "plug" },
  pet_fountain: { picture: "petFountain", power: "plug" },
  plug: { picture: "outlet", power: "plug" },
  power_strip: { picture: "powerStrip", power: "plug" },
  recorder: { picture: "dvrWired", power: "plug" },
  sensor: { picture: "motionSensor", power: "strip" },
  siren: { picture: "siren", power: "plug" },
  smart_health: { picture: "smartHealth", power: "strip" },
  solar_light: { picture: "solarLight", power: "button" },
  switch: { picture: "wallSwitch", power: "wires" },
  thermostat: { picture: "thermostat", power: "plug" },
  water_flood: { picture: "leakSensor", power: "strip" },
  window_camera: { picture: "windowCamera", power: "button" },
};

const query = new URLSearchParams(location.search);
/**
 * "/brand/category/plug/instructions/powerDevice" gives the place
 * "/brand/category/plug/instructions/" with its last slash, the first step "powerDevice" and an
 * empty `more`. A query behind the step goes to `more` with its question mark, so that linkTo()
 * can put the three together again. Without a match, all are empty.
 */
const [, place = "", firstStep = "", more = ""] =
  /^(.*\/)([^/?]*)(\?.*)?$/.exec(query.get("page") ?? "") ?? [];
/**
 * "plug" in the example above. The place has to go on behind the category, which its closing slash
 * ensures.
 */
const [, category] = /\/category\/([^/]+)\//.exec(place) ?? [];
/**
 * Only a place without a category names a model, as its second part: "/brand/X100/" gives "X100".
 */
const [, model] = category ? [] : (/^\/[^/]+\/([^/]+)\//.exec(place) ?? []);
const words = pickWords(texts);

// A product's own pages tell the same under other names.
const aliases = {
  intro: "powerDevice",
  letsGetStarted: "confirmPairingMode",
  pairingModeReset: "resetDevice",
};
/**
 * Help pages show the picture and the text alone: show() stops before it adds the password and the
 * links.
 */
const isHelp = place.endsWith("/help/");

// The app adds which device is paired anew and its type, or the kinds that go by the category, with their names.
const notes = new URLSearchParams(location.hash.slice(1));
const deviceId = notes.get("device");
/**
 * Pairs of type and name: "#plug=Plug&bulb=Bulb" gives two kinds. With a `device` in it, the hash
 * describes that one device instead, and its entries must not be taken for kinds.
 */
const kinds = deviceId ? [] : [...notes];
// Some kinds go by the pages of another one.
const shownType = kinds.length === 1 ? kinds[0][0] : (deviceId && notes.get("type")) || category;
/**
 * Has at least one entry, though that may be undefined if neither the address nor the hash tells a
 * type.
 */
const types = kinds.length > 0 ? kinds.map(([type]) => type) : [shownType];
const powers = new Set(types.map((type) => devices[type]?.power));
/**
 * One power source counts only if all types share it: `bulb` and `light` give "bulb", while `plug`
 * and `bulb` differ and give "several". A type that isn't in `devices` adds undefined to the set,
 * which ends at "several" too.
 */
const power = (powers.size === 1 && [...powers][0]) || "several";

// Whoever tries again in another way begins at a later step, and has his device still at hand.
const startStep = aliases[firstStep] ?? firstStep;
/**
 * Compares the step after its alias is resolved, so "intro" counts as a first try. A device that
 * is paired anew is never a second try.
 */
const isSecondTry = !deviceId && startStep !== "powerDevice";
/**
 * With several kinds, the demo home must ask which device was meant. On a second try it doesn't
 * ask again, and the note carries all kinds.
 */
const isUnknown = kinds.length > 1 && !isSecondTry;

/** Leads back to the app, and tells the demo home what lies ready: a device that it had before, or a new one. */
const readyLink = (properties, label, types) => {
  // Returns nothing, so the link is followed to EXIT afterwards. The note and the message have to
  // go out before the page is left. `types` is the parameter here, not the list above: it can be
  // narrowed to the one kind that was chosen.
  const confirm = () => {
    leaveNote("demoPreparedDevices", { types, model, deviceId, isSecondTry });
    tellApp({ primaryBtnTap: "chooseProvider" });
  };
  return element("a", { ...properties, href: EXIT, onclick: confirm }, label);
};

/** A link to another step, which takes the place of this one without a new load. */
const linkTo = (step, properties, label) => {
  // The address keeps the hash, which names the kinds or the device, so a reload opens the same
  // step with the same devices, though as the first step. Replacing the entry adds none to the
  // browser's history. False keeps the link from going to "#" over the address just set.
  const open = () => {
    query.set("page", place + step + more);
    history.replaceState(null, "", `?${query}${location.hash}`);
    show(step);
    return false;
  };
  return element("a", { ...properties, href: "#", onclick: open }, label);
};

/**
 * Decides where each step leads: `powerDevice` and `resetDevice` go on to `confirmPairingMode`,
 * which goes to `resetDevice` if the light doesn't flash. If it does, several kinds on a first try
 * lead to `whichDevice`, and otherwise the way ends in the app.
 */
function buttonsOf(step, { next, other }) {
  // One button for each kind, labelled with the name from the hash. Its note holds that type
  // alone.
  if (step === "whichDevice") return kinds.map(([type, name]) => readyLink({}, name, [type]));
  if (step === "confirmPairingMode")
    return [
      linkTo("resetDevice", {}, other),
      isUnknown
        ? linkTo("whichDevice", { className: "primary" }, next)
        : readyLink(
            { className: "primary" },
            next,
            kinds.length > 0 ? kinds.map(([type]) => type) : [category],
          ),
    ];
  return [linkTo("confirmPairingMode", { className: "primary" }, next)];
}

/**
 * The empty `alt` makes screen readers pass over the picture, as the title and text tell what
 * matters.
 */
const drawing = (name, className = "") => element("img", { alt: "", className, src: pictureAddress(name) });

function show(step) {
  // An unknown step gets the texts of `powerDevice`, and buttonsOf() leads on from it in the same
  // way.
  const general = words[step] ?? words.powerDevice;
  // Texts for the power source win over the general ones. For `bulb`, `powerDevice` takes its
  // title and text from there and keeps the shared `where` and `next`. Steps without such an
  // object stay as they are, since spreading undefined adds nothing.
  const page = { ...general, ...general[power] };
  document.title = page.title;
  // The QR code is for cameras, so that page shows one whatever the type. A type that isn't in
  // `devices` is drawn as the hub.
  const name = step === "qr-code-pairing" ? "camera" : (devices[shownType]?.picture ?? "wirelessHub");
  const picture = element("div", { className: "picture" }, drawing(name));
  // The device's own light, where it lies in the picture.
  if (step === "confirmPairingMode") picture.append(drawing(`${name}_light`, "flashing"));
  // Missing and empty texts are dropped before joining, so no stray space remains: `plug` has no
  // text of its own and shows only `where`.
  const content = element(
    "main",
    {},
    picture,
    element("h1", {}, page.title),
    element("p", {}, [page.text, page.where].filter(Boolean).join(" ")),
  );
  if (isHelp) {
    document.body.replaceChildren(content);
    return;
  }
  // The app asks for it next.
  content.append(element("p", { className: "wifi" }, words.wifi, " ", element("b", {}, WIFI_PASSWORD)));
  // From the first step back to the app.
  const label = { className: "back", ariaLabel: words.back };
  // A later step leads back to the first one shown, not to the one just before: from
  // `resetDevice`, too, it goes straight to `startStep`. The link has no visible text, so
  // `ariaLabel` is what names it.
  const back = step === startStep ? element("a", { ...label, href: RETURN }) : linkTo(startStep, label, "");
  document.body.replaceChildren(back, content, element("footer", {}, ...buttonsOf(step, page)));
}

document.documentElement.lang = navigator.language;
// Has to stay below the constants: show() itself is hoisted, but `words`, `power`, `linkTo` and
// the others that it uses can't be read before their lines have run.
show(startStep);

borrowFonts();
