/** Whether the site has another release by now. It names its files anew, and those that this page still needs are gone. */
export async function isReplaced(): Promise<boolean> {
  const script = document.querySelector<HTMLScriptElement>("#root ~ script[src]");
  if (!script) return false;
  try {
    const answer = await fetch("/", { cache: "no-store" });
    const page = await answer.text();
    return answer.ok && page.includes('id="root"') && !page.includes(new URL(script.src).pathname);
  } catch {
    return false;
  }
}

/** Whether a field with something in it has the cursor. */
export function isTyping(): boolean {
  const field = document.activeElement;
  const isField = field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement;
  return isField && field.value !== "";
}
