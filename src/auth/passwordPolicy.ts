/*
 * Turns a brand's password policy into named validators, each giving true or a translated message.
 * The length checks are built per call because their limits come from the policy; the character
 * checks are made once and picked by key.
 */
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import type { PasswordPolicy } from "./stores/types";

/** True, or the message that tells the user what the password lacks. */
type Validator = (password: string) => true | string;

const DEFAULT_MIN_LENGTH = 8;
const DEFAULT_MAX_LENGTH = 32;

/**
 * The message is translated when a password fails, not when the rule is made, so it follows the
 * language in use at that moment.
 */
const holds = (pattern: RegExp, messageTx: TranslationKey): Validator => {
  return (password) => pattern.test(password) || translate(messageTx);
};

const characterRules = {
  lowercaseChar: holds(/[a-z]/, "passwordValidation.lowercaseChar"),
  uppercaseChar: holds(/[A-Z]/, "passwordValidation.uppercaseChar"),
  number: holds(/[0-9]/, "passwordValidation.number"),
  specialChars: holds(/[ -/:-@[-`{-~]/, "passwordValidation.specialChars"),
};

/**
 * The policy's switches are strings, and "0" is truthy in JavaScript, so it has to be compared by
 * value.
 */
const isSwitchedOn = (value: string | undefined) => value !== undefined && value !== "0";

/** The brand's rules for passwords, in the order in which their messages are to show. */
export function getValidatorsFromPolicy(policy: PasswordPolicy = {}): Record<string, Validator> {
  // A minimum of 0 counts as missing too and becomes 8.
  const min = policy.minLength || DEFAULT_MIN_LENGTH;
  // Zero and missing differ here: 0 gives a limit of 32, 20 stays 20, and undefined leaves the
  // rule out altogether.
  const max = policy.maxLength === 0 ? DEFAULT_MAX_LENGTH : policy.maxLength;
  const validators: Record<string, Validator> = {
    minLength: (password) => password.length >= min || translate("passwordValidation.minLength", { n: min }),
  };
  if (max !== undefined) {
    validators.maxLength = (password) =>
      password.length <= max || translate("passwordValidation.maxLength", { n: max });
  }
  for (const rule of ["lowercaseChar", "uppercaseChar", "number", "specialChars"] as const) {
    if (isSwitchedOn(policy[rule])) validators[rule] = characterRules[rule];
  }
  return validators;
}
