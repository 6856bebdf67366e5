/** What the home tabs say of a device's settings. The others come with the pages of the devices. */
export const deviceNotices = {
  removingDevice: "Removing %{name}...",
  removeDeviceFailedSnackbar: "Failed to remove %{name}. Please try again",
  okay: "Okay",
  targetHumidity: "Target humidity",
  percent: "%",
  ok: "Ok",
  settingUpdateError: "Sorry, there was an error updating your %{device}. Please try again later.",
};
