const digitsOf = (phoneNumber = "") => phoneNumber.replace(/\D/g, "");

/** The cloud may write a number with blanks that the app writes without. */
export const isSamePhoneNumber = (one: string | undefined, other: string | undefined): boolean =>
  digitsOf(one) === digitsOf(other);
