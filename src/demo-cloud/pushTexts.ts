/*
 * Finds the sentence for a push notification by the kind of event and the phone's language.
 * `pushText` picks one table of texts and looks the kind up in it, with fallbacks for both steps.
 */
import { findBestLocale } from "@/platform/locale";

/** Push services send whole sentences, in the language that the phone has named. */
const english = {
  chime: "Someone is at the door",
  motion: "Motion detected",
  person: "Person detected",
  vehicle: "Vehicle detected",
  animal: "Animal detected",
  package: "Package detected",
  audio: "Sound detected",
  device_open: "Opened",
  device_close: "Closed",
  power_on: "Switched on",
  power_off: "Switched off",
  schedule: "It's time for your automation",
};

/**
 * Taken from the English table, so the compiler reports a translation that lacks one of its kinds.
 */
type PushTexts = typeof english;

const spanish: PushTexts = {
  chime: "Hay alguien en la puerta",
  motion: "Movimiento detectado",
  person: "Persona detectada",
  vehicle: "Vehículo detectado",
  animal: "Animal detectado",
  package: "Paquete detectado",
  audio: "Sonido detectado",
  device_open: "Se abrió",
  device_close: "Se cerró",
  power_on: "Se encendió",
  power_off: "Se apagó",
  schedule: "Es la hora de tu automatización",
};

const french: PushTexts = {
  chime: "Quelqu’un est à la porte",
  motion: "Mouvement détecté",
  person: "Personne détectée",
  vehicle: "Véhicule détecté",
  animal: "Animal détecté",
  package: "Colis détecté",
  audio: "Son détecté",
  device_open: "Ouverture",
  device_close: "Fermeture",
  power_on: "Mise en marche",
  power_off: "Arrêt",
  schedule: "C’est l’heure de votre automatisation",
};

/**
 * The keys are the locale tags that are offered to `findBestLocale`; a language added here is
 * offered without further changes.
 */
const languages: Record<string, PushTexts> = { en: english, es: spanish, "fr-CA": french };

/** What cameras and sensors can notice beyond these is told in their own word. */
export function pushText(kind: string): string {
  // English serves when no locale fits. The type admits missing kinds, since `kind` may be any
  // string.
  const texts: Partial<Record<string, string>> =
    languages[findBestLocale(Object.keys(languages)) ?? "en"] ?? english;
  // A kind without an entry, such as "smoke", becomes "Smoke detected", in English whatever the
  // phone's language.
  return texts[kind] ?? `${kind.charAt(0).toUpperCase()}${kind.slice(1)} detected`;
}
