/** Whether animations may run without work on the script side. */
export const HAS_NATIVE_DRIVER = true;
