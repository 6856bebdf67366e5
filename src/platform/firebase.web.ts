/** The services are for phones. */
export const openFirebase = async () => undefined;
