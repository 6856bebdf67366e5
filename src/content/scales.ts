/**
 * Holds the steps for spacing, icon sizes and animation times; `spacing.sizes[4]` is 16.
 */
export const spacing = { sizes: [0, 4, 8, 12, 16, 24, 32, 48, 64, 80] } as const;

export const iconSizes = { sizes: [12, 20, 24, 28, 32, 40, 48, 60, 64, 200, 240] } as const;

/** Durations of animations, in milliseconds. */
export const timing = { quick: 300, slow: 600 } as const;
