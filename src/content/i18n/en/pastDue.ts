/** The dashboard says so as well, before the texts of the plans have come. */
export const pastDue = {
  title: "Payment Failed",
  subtitle: "Update your billing details to avoid losing access to your plan features.",
  updateBilling: "Update",
};
