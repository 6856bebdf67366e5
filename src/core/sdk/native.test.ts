function load({ dev = false, demoCloud = "" }): typeof import("./native") {
  let loaded: typeof import("./native") | undefined;
  jest.isolateModules(() => {
    jest.doMock("@/common/buildInfo", () => ({ isDevBuild: () => dev, buildSettings: { demoCloud } }));
    loaded = require("./native");
  });
  if (!loaded) throw new Error("The module did not load");
  return loaded;
}

it("never lets a release build run on the demo cloud by accident", () => {
  expect(() => load({})).toThrow(/lacks the native module VornixSdk/);
  expect(load({ demoCloud: "true" }).cloudModule).toHaveProperty("listDevices");
  expect(load({ dev: true }).cloudModule).toHaveProperty("listDevices");
});

it("uses the native module where it is linked", () => {
  const linked = { listDevices: () => undefined };
  jest.isolateModules(() => {
    require("react-native").NativeModules.VornixSdk = linked;
    jest.doMock("@/common/buildInfo", () => ({ isDevBuild: () => false, buildSettings: { demoCloud: "" } }));
    expect(require("./native").cloudModule).toBe(linked);
  });
});
