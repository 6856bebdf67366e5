/*
 * Tests the providers of the theme, the filter that turns tokens into colour roles, and the
 * arithmetic of lightenHexColor. The appearance comes from a mocked useColorScheme, so a test has
 * to choose it before it renders ThemeProvider. ThemeContentProvider needs no such choice, as it
 * passes on a finished theme.
 */
import { render, renderHook, screen } from "@testing-library/react-native";
import { Text, useColorScheme } from "react-native";
import { lightenHexColor } from "../colors";
import { DEFAULT_SEMANTIC_SHAPE, filterSemanticDesignTokens } from "../semantic";
import { designTokens } from "../tokens";
import { Theme, ThemeContentProvider, ThemeProvider, useTheme, useThemeAppearance, withTheme } from ".";

// The hook is replaced at its own path inside React Native. `__esModule` makes a default import
// find the mock function instead of the whole object.
jest.mock("react-native/Libraries/Utilities/useColorScheme", () => ({
  default: jest.fn(),
  __esModule: true,
}));

const chooseAppearance = (appearance: "dark" | "light") =>
  jest.mocked(useColorScheme).mockReturnValue(appearance);

describe("theme", () => {
  it.each(["dark", "light"] as const)(
    "gives the colour roles and reports the %s appearance",
    (appearance) => {
      chooseAppearance(appearance);
      // designTokens holds the same colours for dark and light, so one dark surface is changed
      // here. Without that, a provider that picked the wrong appearance would still pass.
      const theme = {
        ...Theme,
        tokens: {
          designTokens: {
            color: {
              dark: {
                ...designTokens.color.dark,
                surface: { ...designTokens.color.dark.surface, value: "#101010ff" },
              },
              light: designTokens.color.light,
            },
          },
        },
      };
      const wrapper = ({ children }: { children: React.ReactNode }) => (
        <ThemeProvider theme={theme}>{children}</ThemeProvider>
      );
      const { result } = renderHook(() => ({ theme: useTheme(), ...useThemeAppearance() }), { wrapper });

      expect(result.current.isDarkTheme).toBe(appearance === "dark");
      expect(result.current.theme.cm.surface).toBe(appearance === "dark" ? "#101010ff" : "#ffffffff");
      // A partial match, because the provider adds `cm` to the theme it was given.
      expect(result.current.theme).toMatchObject(theme);
    },
  );

  it("is an empty record outside of a provider", () => {
    expect(renderHook(() => useTheme()).result.current).toEqual({});
  });

  it("reaches wrapped components as a prop", () => {
    const theme = { ...Theme, cm: { ...DEFAULT_SEMANTIC_SHAPE, surface: "#abcdefff" } };
    const Surface = withTheme(({ theme: { cm } }) => <Text>{cm.surface}</Text>);
    render(
      <ThemeContentProvider theme={theme}>
        <Surface />
      </ThemeContentProvider>,
    );
    expect(screen.getByText("#abcdefff")).toBeOnTheScreen();
  });
});

describe("colour roles", () => {
  const token = (value: string) => ({ value });

  it("are all filled by the tokens, with an alpha that can be cut off", () => {
    // `transparent` has no token and is written as rgba, so it is set apart before the hex check.
    const { transparent, ...roles } = filterSemanticDesignTokens(designTokens.color.light);
    const colors = Object.values(roles).flatMap((role) =>
      typeof role === "string" ? role : Object.values(role),
    );
    expect(transparent).toBe("rgba(0,0,0,0)");
    // 12 single roles, 8 pairs, 5 scrims, 28 accents and 9 neutrals: 12 + 16 + 5 + 28 + 9 = 70.
    expect(colors).toHaveLength(70);
    expect(colors.filter((color) => !/^#[0-9a-f]{8}$/.test(color))).toEqual([]);
  });

  it.each([
    ["nothing", {}, {}],
    ["a colour for transparent", { transparent: token("#00000000") }, { transparent: "#00000000" }],
    [
      "one member of a group",
      { scrim: { bright: token("#1") } },
      { scrim: { ...DEFAULT_SEMANTIC_SHAPE.scrim, bright: "#1" } },
    ],
    ["a group of its own", { brand: { logo: token("#2") } }, { brand: { logo: "#2" } }],
  ])("keep their defaults when given %s", (_what, tokens, changes) => {
    // The copy is taken before the call, so that a filter that wrote into the shared defaults
    // would be noticed.
    const before = structuredClone(DEFAULT_SEMANTIC_SHAPE);
    expect(filterSemanticDesignTokens(tokens)).toEqual({ ...before, ...changes });
    expect(DEFAULT_SEMANTIC_SHAPE).toEqual(before);
  });
});

describe("lightenHexColor", () => {
  // A percentage counts from 255: 62% is about 158, which is 9e. Results stop at 00 and ff, an
  // alpha is kept, and the three-digit colour comes back unchanged.
  it.each([
    ["#000000", "62%", "#9e9e9e"],
    ["#ffffff", "10%", "#ffffff"],
    ["#808080", -128, "#000000"],
    ["#808080", "-10%", "#676767"],
    ["#5C687CBF", 0, "#5c687cbf"],
    ["#fff", 1, "#fff"],
  ])("turns %s by %s into %s", (color, amount, result) => {
    expect(lightenHexColor(color, amount)).toBe(result);
  });

  // A number may stand alone, but a string needs its percent sign.
  it.each([
    ["red", 5, "Unsupported color string"],
    ["#000000", "5", "Unsupported amount string"],
  ])("refuses %s by %s", (color, amount, message) => {
    expect(() => lightenHexColor(color, amount)).toThrow(message);
  });
});
