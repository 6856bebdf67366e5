// What the demo home's brand has on its web site. The app opens a page at "?page=terms".

import { borrowFonts, element, pickWords, pictureAddress } from "../content-site/parts.js";

/**
 * Texts are looked up first by a two-letter language, then by the page's name as it stands in the
 * address. A page is a title and a list of [heading, text] pairs, where an empty heading means a
 * paragraph that stands alone. English fills in for a whole missing language, not for a single
 * missing page: were "store" left out of "fr", a French browser would show the French FAQ. So a
 * new page needs an entry in each language, and each language must keep its "faq".
 */
const texts = {
  en: {
    terms: {
      title: "Terms of Service",
      parts: [
        [
          "This is a demo",
          "You don't enter into a contract, everything is free, and no real device is controlled.",
        ],
        [
          "Your home",
          "What you change in the demo home stays as long as your phone or browser keeps this app's data.",
        ],
        [
          "In an emergency",
          "Calls for help from the demo reach nobody. Call your local emergency number yourself.",
        ],
      ],
    },
    privacy: {
      title: "Privacy Policy",
      parts: [
        [
          "What the demo knows",
          "What you enter: a name, an email address, the name of a Wi-Fi network. You can make all of it up.",
        ],
        ["Where it stays", "The demo home is in this app, and so is everything that you enter."],
        [
          "How to delete it",
          "Delete this app's data in the settings of your phone or browser. The demo home is then as it was at first.",
        ],
      ],
    },
    faq: {
      title: "Frequently asked questions",
      parts: [
        [
          "How do I add a device?",
          "Tap the plus on the dashboard, then “Pair new device”. Whichever one you choose is already next to your phone.",
        ],
        [
          "Why is a device offline?",
          "In the demo home, some are on purpose. Open the device's settings and tap “Re-pair” to bring it back.",
        ],
        [
          "Does anybody come when I call for help?",
          "Not in the demo. In an emergency, call your local emergency number.",
        ],
        [
          "How do I start again from the beginning?",
          "Delete this app's data in the settings of your phone or browser.",
        ],
      ],
    },
    store: {
      title: "Everything is already yours",
      parts: [
        [
          "",
          "Nothing is for sale in the demo home. To try a new device, tap the plus on the dashboard, then “Pair new device”.",
        ],
      ],
    },
    chat: {
      title: "Nobody is here right now",
      parts: [["", "The demo home has no support team. You may find your answer here:"]],
    },
  },
  es: {
    terms: {
      title: "Términos del servicio",
      parts: [
        [
          "Esto es una demostración",
          "No firma ningún contrato, todo es gratis y no se controla ningún dispositivo real.",
        ],
        [
          "Su hogar",
          "Lo que cambie en el hogar de demostración se conserva mientras su teléfono o navegador guarde los datos de esta aplicación.",
        ],
        [
          "En una emergencia",
          "Los pedidos de ayuda de la demostración no llegan a nadie. Llame usted mismo al número de emergencias de su zona.",
        ],
      ],
    },
    privacy: {
      title: "Política de privacidad",
      parts: [
        [
          "Qué sabe la demostración",
          "Lo que usted escribe: un nombre, un correo, el nombre de una red Wi-Fi. Todo puede ser inventado.",
        ],
        [
          "Dónde se queda",
          "El hogar de demostración está en esta aplicación, y también todo lo que escribe.",
        ],
        [
          "Cómo borrarlo",
          "Borre los datos de esta aplicación en la configuración de su teléfono o navegador. El hogar vuelve a estar como al principio.",
        ],
      ],
    },
    faq: {
      title: "Preguntas frecuentes",
      parts: [
        [
          "¿Cómo agrego un dispositivo?",
          "Toque el signo más en el panel y luego “Emparejar dispositivo”. El que elija ya está junto a su teléfono.",
        ],
        [
          "¿Por qué un dispositivo está sin conexión?",
          "En el hogar de demostración, algunos lo están a propósito. Abra los ajustes del dispositivo y toque “Volver a emparejar”.",
        ],
        [
          "¿Viene alguien cuando pido ayuda?",
          "En la demostración, no. En una emergencia, llame al número de emergencias de su zona.",
        ],
        [
          "¿Cómo empiezo desde el principio?",
          "Borre los datos de esta aplicación en la configuración de su teléfono o navegador.",
        ],
      ],
    },
    store: {
      title: "Ya todo es suyo",
      parts: [
        [
          "",
          "En el hogar de demostración no se vende nada. Para probar un dispositivo, toque el signo más en el panel.",
        ],
      ],
    },
    chat: {
      title: "Ahora no hay nadie aquí",
      parts: [
        ["", "El hogar de demostración no tiene equipo de soporte. Quizá encuentre aquí su respuesta:"],
      ],
    },
  },
  fr: {
    terms: {
      title: "Conditions d’utilisation",
      parts: [
        [
          "Ceci est une démonstration",
          "Vous ne signez aucun contrat, tout est gratuit et aucun véritable appareil n’est contrôlé.",
        ],
        [
          "Votre maison",
          "Ce que vous changez dans la maison de démonstration reste tant que votre téléphone ou navigateur garde les données de cette application.",
        ],
        [
          "En cas d’urgence",
          "Les appels à l’aide de la démonstration ne parviennent à personne. Appelez vous-même les services d’urgence.",
        ],
      ],
    },
    privacy: {
      title: "Politique de confidentialité",
      parts: [
        [
          "Ce que sait la démonstration",
          "Ce que vous écrivez\u00a0: un nom, un courriel, le nom d’un réseau Wi-Fi. Tout peut être inventé.",
        ],
        [
          "Où cela reste",
          "La maison de démonstration est dans cette application, comme tout ce que vous y écrivez.",
        ],
        [
          "Comment l’effacer",
          "Effacez les données de cette application dans les paramètres de votre téléphone ou navigateur. La maison redevient comme au début.",
        ],
      ],
    },
    faq: {
      title: "Foire aux questions",
      parts: [
        [
          "Comment ajouter un appareil?",
          "Touchez le signe plus du tableau de bord, puis «\u00a0Jumeler un appareil\u00a0». Celui que vous choisirez est déjà à côté de votre téléphone.",
        ],
        [
          "Pourquoi un appareil est-il hors ligne?",
          "Dans la maison de démonstration, certains le sont exprès. Ouvrez les paramètres de l’appareil et touchez «\u00a0Jumeler de nouveau\u00a0».",
        ],
        [
          "Quelqu’un vient-il quand j’appelle à l’aide?",
          "Pas dans la démonstration. En cas d’urgence, appelez les services d’urgence.",
        ],
        [
          "Comment recommencer depuis le début?",
          "Effacez les données de cette application dans les paramètres de votre téléphone ou navigateur.",
        ],
      ],
    },
    store: {
      title: "Tout est déjà à vous",
      parts: [
        [
          "",
          "Rien n’est à vendre dans la maison de démonstration. Pour essayer un appareil, touchez le signe plus du tableau de bord.",
        ],
      ],
    },
    chat: {
      title: "Il n’y a personne en ce moment",
      parts: [
        [
          "",
          "La maison de démonstration n’a pas d’équipe de soutien. Votre réponse est peut-être ici\u00a0:",
        ],
      ],
    },
  },
};

/**
 * Pictures under the store page's text, in this order. Each entry is a picture's bare name, which
 * pictureAddress turns into an address: "camera" becomes "../content-site/pictures/camera.svg", or
 * a data address where the phone has brought that picture along. A new entry therefore needs a
 * picture of the same name in both places.
 */
const shown = ["lighting", "camera", "outlet", "doorbell", "thermostat", "petFeeder"];

/**
 * Chosen once, when the page loads. A browser set to "fr-CA" is cut to "fr" and gets French; one
 * set to "de-DE" finds no "de" and gets English.
 */
const words = pickWords(texts);
/**
 * "?page=terms" gives "terms". Without the parameter get() returns null, and the FAQ is shown.
 */
const name = new URLSearchParams(location.search).get("page") ?? "faq";
/**
 * A name that has no texts shows the FAQ as well, so an outdated link still leads to something
 * readable. Only the title and parts are replaced then: name keeps what was asked for, and the
 * checks for "chat" and "store" below compare with that.
 */
const { title, parts } = words[name] ?? words.faq;

/**
 * Turns one pair into an array of elements, which flatMap then joins into a single flat list. With
 * a heading that is an h2 and a p, without one the p alone, so that no empty heading is left for a
 * screen reader to stop at. The texts are appended as plain strings and become text nodes; markup
 * written into them would be shown letter by letter.
 */
const tell = ([heading, text]) => [...(heading ? [element("h2", {}, heading)] : []), element("p", {}, text)];
/**
 * The empty alt marks the picture as decoration, so screen readers pass over it.
 */
const picture = (file) => element("img", { alt: "", src: pictureAddress(file) });

document.documentElement.lang = navigator.language;
document.title = title;
// All content goes in with one append, in reading order. The chat page's own text ends by pointing
// to answers "here:", so the FAQ's parts must follow it directly: in English that makes one h1,
// one p, then four pairs of h2 and p, ten elements in all. The store page gets an h1, a p and one
// div with six pictures. Where a condition fails, an empty array is spread and adds nothing; a
// bare false would be appended as the word "false".
document.body.append(
  element("h1", {}, title),
  ...parts.flatMap(tell),
  ...(name === "chat" ? words.faq.parts.flatMap(tell) : []),
  ...(name === "store" ? [element("div", { className: "window" }, ...shown.map(picture))] : []),
);

// Can come last, since text that is already on the page takes on a font face as soon as it is
// added. Where the browser refuses access to the app's document, the error is swallowed and the
// page stays readable in the fonts it has.
borrowFonts();
