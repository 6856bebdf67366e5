/*
 * Holds the look of the web dialogs as one string, which `showDialog` puts into the page's head
 * when the first dialog opens. The class names are a contract with that function: `alert` or
 * `sheet` for the shape, a button's style as its class, and `many` for more than two buttons,
 * which an alert then stacks. An alert is a centred box, 336px wide at most; on a screen of 360px
 * it gets 360 - 48 = 312px. A sheet lies at the bottom edge. The rule for reduced motion must stay
 * below the first one, which is just as specific.
 */
import type { FontFamily } from "@/content/typography";

/**
 * Stands for the whole dialog, and through `font: inherit` also for fields and a sheet's buttons.
 * If the page has no face of this name, the browser takes `system-ui` without an error.
 */
const regular: FontFamily = "ProximaNova-Regular";
/**
 * For headings and an alert's buttons. The sheet's own button rule replaces it, and the colour
 * too, which is why `destructive` is set a second time for sheets.
 */
const semibold: FontFamily = "ProximaNova-Semibold";

/** How dialogs look that lie over the app as the system's do. */
export const styleSheet = `
.systemDialog {
  --surface: #fff;
  --text: #1c1b1f;
  --dimText: #5d6363;
  --line: #dcdcdc;
  --action: #37766f;
  --danger: #b3390f;
  box-sizing: border-box;
  padding: 0;
  border: 0;
  background: var(--surface);
  color: var(--text);
  font: 16px/1.4 "${regular}", system-ui, sans-serif;
  /* The brand's semibold is a face of its own; only the system's is asked for by weight. */
  font-synthesis: none;
  box-shadow: 0 8px 32px rgb(0 0 0 / 0.3);
  animation: systemDialogAppear 0.15s ease-out;
}
.systemDialog::backdrop {
  background: rgb(0 0 0 / 0.5);
}
.systemDialog h2 {
  margin: 0;
  font: 600 18px/1.3 "${semibold}", system-ui, sans-serif;
  overflow-wrap: anywhere;
}
.systemDialog p {
  margin: 0;
  color: var(--dimText);
  white-space: pre-line;
  overflow-wrap: anywhere;
}
.systemDialog button {
  min-width: 64px;
  min-height: 48px;
  padding: 8px 12px;
  border: 0;
  border-radius: 8px;
  background: none;
  color: var(--action);
  font: 600 16px/1.4 "${semibold}", system-ui, sans-serif;
  cursor: pointer;
}
.systemDialog button:hover {
  background: color-mix(in srgb, currentColor 8%, transparent);
}
.systemDialog button:active {
  background: color-mix(in srgb, currentColor 16%, transparent);
}
.systemDialog button:focus-visible {
  outline: 2px solid currentColor;
  outline-offset: -2px;
}
.systemDialog button.destructive {
  color: var(--danger);
}
.systemDialog.alert {
  width: min(336px, 100vw - 48px);
  max-height: calc(100dvh - 48px);
  margin: auto;
  border-radius: 16px;
}
.systemDialog.alert .texts {
  display: grid;
  gap: 8px;
  padding: 24px 24px 12px;
}
.systemDialog input {
  min-height: 44px;
  padding: 0 12px;
  border: 1px solid var(--line);
  border-radius: 8px;
  background: transparent;
  color: inherit;
  font: inherit;
}
.systemDialog.alert .buttons {
  display: flex;
  flex-wrap: wrap;
  justify-content: flex-end;
  gap: 4px;
  padding: 0 12px 12px;
}
.systemDialog.alert .buttons.many {
  flex-direction: column;
  align-items: stretch;
}
.systemDialog.alert .buttons.many button {
  text-align: end;
}
.systemDialog.sheet {
  width: min(480px, 100vw);
  max-width: none;
  max-height: calc(100dvh - 48px);
  margin: auto auto 0;
  padding-bottom: env(safe-area-inset-bottom);
  border-radius: 16px 16px 0 0;
  animation-name: systemSheetAppear;
}
.systemDialog.sheet .texts {
  display: grid;
  gap: 4px;
  padding: 20px 24px 12px;
}
.systemDialog.sheet h2 {
  font-size: 16px;
}
.systemDialog.sheet .buttons {
  display: grid;
  padding: 4px 12px 12px;
}
.systemDialog.sheet button {
  text-align: start;
  color: var(--text);
  font: inherit;
}
.systemDialog.sheet button.destructive {
  color: var(--danger);
}
.systemDialog.sheet button.cancel {
  margin-top: 8px;
  border-top: 1px solid var(--line);
  border-radius: 0 0 8px 8px;
  color: var(--dimText);
}
@keyframes systemDialogAppear {
  from {
    opacity: 0;
    transform: scale(0.94);
  }
}
@keyframes systemSheetAppear {
  from {
    transform: translateY(100%);
  }
}
@media (prefers-reduced-motion: reduce) {
  .systemDialog {
    animation: none;
  }
}
`;
