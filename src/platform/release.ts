/** A phone has all of a release from the start. */
export const isReplaced = async (): Promise<boolean> => false;

export const isTyping = (): boolean => false;
