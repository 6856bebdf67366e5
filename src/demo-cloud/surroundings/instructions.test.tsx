/*
 * Checks the way from an instruction page to a found device: the page's note about a prepared plug
 * goes through the web view, and a Bluetooth scan on the demo phone then finds that plug. Timers
 * are faked, so the scan's waits pass at once.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { startDemoCloud } from "@tests/support/demoCloud";
import { WebView as PhoneWebView } from "react-native-webview";
import { appAddress } from "@/platform/appAddress";
import { WebView } from "@/platform/webView";
import { demoPhone } from ".";

const tell = (message: object) =>
  fireEvent(screen.UNSAFE_getByType(PhoneWebView), "message", {
    nativeEvent: { data: JSON.stringify(message) },
  });

/**
 * Leaves ample room for the first answer, which is due 1,200 ms after the products are listed.
 */
const SEARCH_MS = 10_000;

it("lays ready on a phone what its pages of instructions tell of", async () => {
  jest.useFakeTimers();
  startDemoCloud();
  const onMessage = jest.fn();
  const address = `${appAddress}/content-site/?page=/halvo/category/plug/instructions/powerDevice`;
  render(<WebView onMessage={onMessage} source={{ uri: address }} />);
  const { source } = screen.UNSAFE_getByType(PhoneWebView).props;
  expect(source).toEqual({ baseUrl: address, html: expect.stringContaining("demoPreparedDevices") });

  const laidReady = { list: "demoPreparedDevices", note: { types: ["plug"] } };
  tell(laidReady);
  tell({ primaryBtnTap: "chooseProvider" });
  // Two messages were sent and one arrives: the note for the list is kept from the app's own
  // handler.
  expect(onMessage).toHaveBeenCalledTimes(1);

  const found = jest.fn();
  const onError = jest.fn();
  demoPhone.bluetoothLe.startScan([], found, onError);
  await act(() => jest.advanceTimersByTimeAsync(SEARCH_MS));
  expect(onError).not.toHaveBeenCalled();
  // Exactly one, because a note naming a type unpacks the first model of that type, and just
  // models sold in packs come as several.
  expect(found).toHaveBeenCalledTimes(1);
});
