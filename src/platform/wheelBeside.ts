/** Phones have no wheel. */
export const followWheelBeside = () => (): void => undefined;
