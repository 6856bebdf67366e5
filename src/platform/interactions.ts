/** On phones, lists draw their rows whatever else goes on. */
export function drawListsAtOnce(): void {}
