/*
 * Renders `Browser` and `HtmlOrPdf` and checks which addresses they log, show, open or refuse. No
 * page is loaded for that: the tests fire the web view's events themselves, with `visit` standing
 * for a navigation. The mocked logger gathers its lines in `mockLog`, and `openURL` is mocked so
 * that nothing leaves the test.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { renderThemed } from "@tests/support/renderThemed";
import { openURL } from "@/platform/linking";
import { WebView } from "@/platform/webView";
import { Browser } from "./Browser";
import { HtmlOrPdf } from "./HtmlOrPdf";

const mockLog = jest.fn();

// `Browser` makes its logger while the imports run, before `mockLog` has its value. The arrow
// function reads it only when something is logged, so that order does no harm.
jest.mock("@/core/logger", () => ({
  ...jest.requireActual<object>("@/core/logger"),
  VornixLogger: class {
    debug = (...line: unknown[]) => mockLog(...line);
    info = () => undefined;
    /**
     * Class fields are set in order, so `debug` has to come before the two that borrow it.
     */
    warn = this.debug;
    error = this.debug;
  },
}));
jest.mock("@/platform/linking", () => ({ openURL: jest.fn(() => Promise.resolve()) }));

const SECRET = "https://shop.test/sign-on?token=secret#top";

// The calls are counted per test, and the second one expects none at first. `mockClear` keeps the
// resolving implementation. `mockLog` isn't cleared, so the count in the first test needs that
// test to stay first.
afterEach(() => jest.mocked(openURL).mockClear());

function visit(url: string) {
  fireEvent(screen.UNSAFE_getByType(WebView), "navigationStateChange", {
    title: "Lamps",
    url,
    canGoBack: true,
    canGoForward: false,
  });
}

test("neither the log nor the screen shows more of an address than its host", async () => {
  jest.mocked(openURL).mockRejectedValueOnce(new Error(`Could not open ${SECRET}`));
  renderThemed(<Browser close={jest.fn()} url={SECRET} />);
  visit(SECRET);
  screen.getByText("https://shop.test");
  fireEvent(screen.UNSAFE_getByType(WebView), "error", {
    nativeEvent: { code: -2, description: "Not found", url: SECRET },
  });
  fireEvent.press(screen.getByRole("button", { name: "Open in the browser" }));
  // Gives the rejected `openURL` one turn to reach its `catch`, which writes the last log line.
  await Promise.resolve();

  const log = mockLog.mock.calls.flat().join(" ");
  // One each from the effect on mounting, the navigation, the page error and the failed opening.
  expect(log.match(/https:\/\/shop\.test/g)).toHaveLength(4);
  expect(log).not.toMatch(/sign-on|secret|top/);
});

test("a page can't have another app opened, nor look secure without being it", () => {
  renderThemed(<Browser close={jest.fn()} url="https://shop.test/" />);
  const open = () => fireEvent.press(screen.getByRole("button", { name: "Open in the browser" }));
  const lock = () => screen.queryByTestId("icon_element_minilock", { includeHiddenElements: true });
  expect(lock()).not.toBeNull();
  visit("bank://pay");
  open();
  expect(openURL).not.toHaveBeenCalled();
  visit("http://shop.test/lamps");
  expect(lock()).toBeNull();
  open();
  expect(openURL).toHaveBeenCalledWith("http://shop.test/lamps");
});

test("a document from an address that isn't secure is refused once", () => {
  const onError = jest.fn();
  const document = (uri: string) => <HtmlOrPdf uri={uri} onError={() => onError(uri)} />;
  const { rerender } = renderThemed(document("http://halvo.test/terms"));
  // The address is the same but the `onError` closure is new: that alone must not report a second
  // time.
  rerender(document("http://halvo.test/terms"));
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
  // `isSecure` compares case, so capitals in the scheme are refused.
  rerender(document("HTTPS://halvo.test/terms"));
  rerender(document("https://halvo.test/terms.PDF"));
  expect(onError.mock.calls).toEqual([["http://halvo.test/terms"], ["HTTPS://halvo.test/terms"]]);
  // "terms.PDF" went to the PDF view, as `isPdf` ignores case. With "?page=2" behind it the
  // address no longer ends in ".pdf" and goes to the web view.
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull();
  rerender(document("https://halvo.test/terms.pdf?page=2"));
  screen.UNSAFE_getByType(WebView);
});
