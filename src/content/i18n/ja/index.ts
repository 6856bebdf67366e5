/** Makes Japanese a language of the app; what is not here shows in English. */
export const ja = {
  common: {
    ok: "Ok",
    okay: "Okay",
    cancel: "Cancel",
    back: "Back",
    devices: "Devices",
  },
};
