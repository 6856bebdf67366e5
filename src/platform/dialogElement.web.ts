import { addBackPressListener } from "./backButton.web";
import { styleSheet } from "./dialogStyles.web";
import { isMeantFor, noteUncovered } from "./meantPress";

export interface DialogButton {
  text: string;
  style?: "default" | "cancel" | "destructive";
  onPress?: () => void;
  /** Whether the dialog may close; else it has told the user what is missing. */
  check?: () => boolean;
}

interface DialogOptions {
  role: "alertdialog" | "dialog";
  /** The name of one of the shapes in the style sheet. */
  shape: "alert" | "sheet";
  title?: string;
  message?: string;
  /** Stands below the message. */
  content?: HTMLElement;
  buttons: DialogButton[];
  /** Has the focus when the dialog opens. */
  firstFocus?: DialogButton;
  /** For the Escape key and the back button. Without it they do nothing. */
  onTurnAway?: () => void;
  /** For a tap beside the dialog. Without it that does nothing. */
  onTapBeside?: () => void;
}

let style: HTMLStyleElement | undefined;

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  className: string,
  content: string | Node[],
) {
  const made = document.createElement(tag);
  made.className = className;
  made.append(...[content].flat());
  return made;
}

/** Chromium gives a field the focus back without the caret when the mouse closed the dialog; typing then has no effect. */
function renewCaret(): void {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement)) return;
  field.blur();
  field.focus();
}

let dialogs = 0;
/** Those that nobody has answered yet, by what takes them away. */
const unanswered = new Set<() => void>();

/** None of them is answered. */
export function closeDialogs(): void {
  for (const close of unanswered) close();
}

/** A second tap of a quick finger must not ask for the same dialog again while the first is on its way. */
const keepClick = (event: Event) => event.stopImmediatePropagation();

/** How many dialogs are on their way. */
let awaited = 0;

function awaitDialog(): void {
  awaited += 1;
  window.addEventListener("click", keepClick, true);
}

function endWait(): void {
  awaited -= 1;
  if (awaited === 0) window.removeEventListener("click", keepClick, true);
}

/**
 * Shows a dialog over everything else, until one of its buttons is pressed or the user turns away. The browser's own
 * modal element keeps the focus inside, hides the page from screen readers and gives the focus back in the end. What the
 * same event changes on the page is drawn first: a field that then takes the focus could not do so under the dialog.
 * Returns a function that takes it away without an answer.
 */
export function openDialog(options: DialogOptions): () => void {
  let end: (() => void) | undefined;
  let isWanted = true;
  const close = () => {
    isWanted = false;
    unanswered.delete(close);
    end?.();
  };
  unanswered.add(close);
  awaitDialog();
  requestAnimationFrame(() =>
    setTimeout(() => {
      endWait();
      if (isWanted) end = showDialog(options, () => unanswered.delete(close));
    }),
  );
  return close;
}

function showDialog(options: DialogOptions, onClose: () => void): () => void {
  if (!style) {
    style = element("style", "", styleSheet);
    document.head.append(style);
  }
  dialogs += 1;
  const titleId = `systemDialogTitle${dialogs}`;
  const messageId = `systemDialogMessage${dialogs}`;
  const { role, shape, title, message, content, buttons, firstFocus, onTurnAway, onTapBeside } = options;

  // The browser turns Escape into "cancel" by itself. What lies under the dialog must not take the key for its own, not
  // even when it comes up again after the dialog has gone.
  const keys = new AbortController();
  let isEscapeDown = false;
  const keepEscape = (event: KeyboardEvent) => {
    if (event.key !== "Escape") return;
    event.stopPropagation();
    isEscapeDown = event.type === "keydown";
    if (isClosed && !isEscapeDown) keys.abort();
  };
  for (const type of ["keydown", "keyup"] as const) {
    window.addEventListener(type, keepEscape, { capture: true, signal: keys.signal });
  }

  /** Nobody answers an alert that he hasn't read yet. A sheet's choices are rows like any others. */
  const target = { since: performance.now() };
  const isMeant = () => shape === "sheet" || isMeantFor(target);

  let isClosed = false;
  const close = (then?: () => void) => {
    if (isClosed) return;
    isClosed = true;
    onClose();
    if (!isEscapeDown) keys.abort();
    endBack();
    dialog.close();
    dialog.remove();
    noteUncovered();
    renewCaret();
    then?.();
  };

  const texts: Node[] = [];
  if (title) {
    const heading = element("h2", "", title);
    heading.id = titleId;
    texts.push(heading);
  }
  if (message) {
    const paragraph = element("p", "", message);
    paragraph.id = messageId;
    texts.push(paragraph);
  }
  if (content) texts.push(content);
  const choices = buttons.map((button) => {
    const choice = element("button", button.style ?? "default", button.text);
    choice.type = "button";
    choice.autofocus = button === firstFocus;
    choice.addEventListener("click", () => {
      if (isMeant() && (!button.check || button.check())) close(button.onPress);
    });
    return choice;
  });
  const dialog = element("dialog", `systemDialog ${shape}`, [
    ...(texts.length > 0 ? [element("div", "texts", texts)] : []),
    element("div", buttons.length > 2 ? "buttons many" : "buttons", choices),
  ]);
  dialog.setAttribute("role", role);
  if (title || message) dialog.setAttribute("aria-labelledby", title ? titleId : messageId);
  if (title && message) dialog.setAttribute("aria-describedby", messageId);

  const turnAway = () => {
    if (onTurnAway) close(onTurnAway);
  };
  dialog.addEventListener("cancel", (event) => {
    event.preventDefault();
    turnAway();
  });
  dialog.addEventListener("close", () => {
    // Browsers let an insistent user close any dialog; one that asks for an answer comes back.
    if (!isClosed) dialog.showModal();
  });
  dialog.addEventListener("click", ({ target: pressed }) => {
    // The dialog itself is only hit beside its content.
    if (pressed === dialog && onTapBeside && isMeant()) close(onTapBeside);
  });
  const endBack = addBackPressListener(() => {
    turnAway();
    return true;
  });

  document.body.append(dialog);
  dialog.showModal();
  return close;
}
