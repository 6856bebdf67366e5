import type { ComponentType, PropsWithChildren } from "react";

/**
 * The places where a tool that compares the running app with its design takes hold of the screens. No such tool is
 * built in, so everything passes through unchanged.
 */
export function FigmaScreen<Props>(_route: string, component: ComponentType<Props>): ComponentType<Props> {
  return component;
}

interface ShakeInspectorProps {
  serverUrl: string;
  showButton: boolean;
}

export function ShakeInspector({ children }: PropsWithChildren<ShakeInspectorProps>) {
  return <>{children}</>;
}

export function FigmaLayer({ children }: PropsWithChildren) {
  return <>{children}</>;
}

export async function crawlFiberTree(): Promise<void> {}
