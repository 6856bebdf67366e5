/** What the identity service takes for an e-mail address; the last part of the domain has two to four characters. */
export const EMAIL_PATTERN = /^\b[\w\\.+-]+@[\w\\.-]+\.\w{2,4}\b$/;

/** No white space anywhere. */
export const PASSWORD_PATTERN = /^\S+$/;
