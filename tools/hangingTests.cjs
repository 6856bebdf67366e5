// Ends a run of jest that wouldn't end by itself, and tells why: a test that never lets go of the processor has no time limit.
const LONGEST_MINUTES = 5;

function endLater(reason, minutes) {
  return setTimeout(() => {
    console.error(`\nEnded after ${minutes} min: ${reason}`);
    process.exit(1);
  }, minutes * 60_000);
}

module.exports = class {
  deadlines = new Map();

  onTestFileStart({ path }) {
    this.deadlines.set(path, endLater(`${path} hangs`, LONGEST_MINUTES));
  }

  onTestFileResult({ path }) {
    clearTimeout(this.deadlines.get(path));
  }

  onRunComplete() {
    endLater("all tests are done, but something still runs", 1).unref();
  }
};
