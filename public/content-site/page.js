// The instruction pages of the demo home. The app opens them at "?page=/brand/category/plug/instructions/powerDevice" and
// hears from them what it hears from the brand's own content site.

import { borrowFonts, element, leaveNote, pickWords, pictureAddress, tellApp } from "./parts.js";
import { WIFI_PASSWORD } from "./wifi.js";

const EXIT = "https://pairing-done.invalid/";
const RETURN = "https://pairing-back.invalid/";

const texts = {
  en: {
    back: "Back",
    wifi: "The demo home's Wi-Fi password:",
    powerDevice: {
      title: "Plug in your device",
      text: "Keep it close to your phone and your router. You can move it to its place later.",
      next: "It's plugged in",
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
      text: "Keep your phone within a few steps of the device. If it isn't found, unplug it, plug it in again and wait until the light flashes quickly.",
    },
  },
  es: {
    back: "Atrás",
    wifi: "Contraseña de la red Wi-Fi del hogar de demostración:",
    powerDevice: {
      title: "Conecte su dispositivo",
      text: "Manténgalo cerca del teléfono y del router. Después podrá llevarlo a su lugar.",
      next: "Está conectado",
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
      text: "Mantenga el teléfono a pocos pasos del dispositivo. Si no aparece, desconéctelo, vuelva a conectarlo y espere a que la luz parpadee rápido.",
    },
  },
  fr: {
    back: "Retour",
    wifi: "Mot de passe du Wi-Fi de la maison de démonstration\u00a0:",
    powerDevice: {
      title: "Branchez votre appareil",
      text: "Gardez-le près de votre téléphone et du routeur. Vous pourrez le mettre à sa place plus tard.",
      next: "Il est branché",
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
      text: "Gardez le téléphone à quelques pas de l’appareil. S’il est introuvable, débranchez-le, rebranchez-le et attendez que le voyant clignote rapidement.",
    },
  },
};

/** Which picture shows a device of a type, or goes with a page of help; the others look like a hub. */
const pictures = {
  "qr-code-pairing": "camera",
  air_purifier: "airPurifier",
  appliance: "towerFan",
  babymonitor_camera: "camera",
  bluetooth_gateway: "bluetoothGateway",
  bulb: "lighting",
  camera: "camera",
  chime: "chime",
  diffuser: "diffuser",
  door_window: "openCloseSensor",
  doorbell: "doorbell",
  emergency_sensor: "smokeAlarm",
  floodlight: "floodlight",
  garage_door: "garageDoor",
  health: "smartHealth",
  humidifier: "humidifier",
  light: "lighting",
  light_strip: "ledStrip",
  outdoor_camera: "outdoorCamera",
  outlet: "outlet",
  pet: "catFlap",
  pet_camera: "petCamera",
  pet_feeder: "petFeeder",
  pet_fountain: "petFountain",
  plug: "outlet",
  power_strip: "powerStrip",
  recorder: "dvrWired",
  sensor: "motionSensor",
  siren: "siren",
  smart_health: "smartHealth",
  solar_light: "solarLight",
  switch: "wallSwitch",
  thermostat: "thermostat",
  water_flood: "leakSensor",
  window_camera: "windowCamera",
};

const query = new URLSearchParams(location.search);
const [, place = "", firstStep = "", more = ""] =
  /^(.*\/)([^/?]*)(\?.*)?$/.exec(query.get("page") ?? "") ?? [];
const [, category] = /\/category\/([^/]+)\//.exec(place) ?? [];
const [, model] = category ? [] : (/^\/[^/]+\/([^/]+)\//.exec(place) ?? []);
const words = pickWords(texts);

// A product's own pages tell the same under other names.
const aliases = {
  intro: "powerDevice",
  letsGetStarted: "confirmPairingMode",
  pairingModeReset: "resetDevice",
};
const isHelp = place.endsWith("/help/");

// The app adds which device is paired anew and its type, or the kinds that go by the category, with their names.
const notes = new URLSearchParams(location.hash.slice(1));
const deviceId = notes.get("device");
const kinds = deviceId ? [] : [...notes];
// Some kinds go by the pages of another one.
const shownType = kinds.length === 1 ? kinds[0][0] : (deviceId && notes.get("type")) || category;

// Whoever tries again in another way begins at a later step, and has his device still at hand.
const startStep = aliases[firstStep] ?? firstStep;
const isSecondTry = !deviceId && startStep !== "powerDevice";
const isUnknown = kinds.length > 1 && !isSecondTry;

/** Leads back to the app, and tells the demo home what lies ready: a device that it had before, or a new one. */
const readyLink = (properties, label, types) => {
  const confirm = () => {
    leaveNote("demoPreparedDevices", { types, model, deviceId, isSecondTry });
    tellApp({ primaryBtnTap: "chooseProvider" });
  };
  return element("a", { ...properties, href: EXIT, onclick: confirm }, label);
};

/** A link to another step, which takes the place of this one without a new load. */
const linkTo = (step, properties, label) => {
  const open = () => {
    query.set("page", place + step + more);
    history.replaceState(null, "", `?${query}${location.hash}`);
    show(step);
    return false;
  };
  return element("a", { ...properties, href: "#", onclick: open }, label);
};

function buttonsOf(step, { next, other }) {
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

function show(step) {
  const page = words[step] ?? words.powerDevice;
  document.title = page.title;
  const picture = element("img", {
    alt: "",
    src: pictureAddress(pictures[shownType ?? step] ?? "wirelessHub"),
  });
  const content = element(
    "main",
    {},
    element("div", { className: step === "confirmPairingMode" ? "picture flashing" : "picture" }, picture),
    element("h1", {}, page.title),
    element("p", {}, page.text),
  );
  if (isHelp) {
    document.body.replaceChildren(content);
    return;
  }
  // The app asks for it next.
  content.append(element("p", { className: "wifi" }, words.wifi, " ", element("b", {}, WIFI_PASSWORD)));
  // From the first step back to the app.
  const label = { className: "back", ariaLabel: words.back };
  const back = step === startStep ? element("a", { ...label, href: RETURN }) : linkTo(startStep, label, "");
  document.body.replaceChildren(back, content, element("footer", {}, ...buttonsOf(step, page)));
}

document.documentElement.lang = navigator.language;
show(startStep);

borrowFonts();
