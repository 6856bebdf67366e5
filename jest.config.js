// A place with summer time, where a day differs from one in UTC. Workers inherit it.
process.env.TZ = "America/Toronto";

// These packages ship modules that only the bundler understands.
const transformIgnorePatterns = [
  "/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|@noble|mobx)(-|/|\\b))",
];

const shared = {
  setupFilesAfterEnv: ["<rootDir>/tests/support/jestSetup.ts"],
  moduleNameMapper: {
    "^@/(.*)$": "<rootDir>/src/$1",
    "^@tests/(.*)$": "<rootDir>/tests/$1",
    // Only the bundler finds a picture by the name without its density.
    "^(\\./files/.*)\\.png$": "$1@3x.png",
  },
  transformIgnorePatterns,
  // The stores' actions settle in it, which takes no time.
  fakeTimers: { doNotFake: ["queueMicrotask"] },
};

module.exports = {
  reporters: ["default", ...(process.env.CI ? ["<rootDir>/tools/hangingTests.cjs"] : [])],
  projects: [
    {
      ...shared,
      displayName: "phone",
      preset: "jest-expo/android",
      setupFilesAfterEnv: [...shared.setupFilesAfterEnv, "<rootDir>/tests/support/phoneSetup.ts"],
      testMatch: ["<rootDir>/src/**/*.test.ts?(x)"],
      testPathIgnorePatterns: ["\\.(ios|web)\\.test\\.tsx?$"],
    },
    {
      ...shared,
      displayName: "iphone",
      preset: "jest-expo/ios",
      setupFilesAfterEnv: [...shared.setupFilesAfterEnv, "<rootDir>/tests/support/phoneSetup.ts"],
      testMatch: ["<rootDir>/src/app/phone.test.tsx", "<rootDir>/src/**/*.ios.test.ts?(x)"],
    },
    {
      ...shared,
      displayName: "web",
      preset: "jest-expo/web",
      testMatch: ["<rootDir>/src/**/*.web.test.ts"],
    },
  ],
};
