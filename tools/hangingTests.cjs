// Ends a run of jest that wouldn't end by itself, and tells why: a test that never lets go of the processor has no time limit.
const LONGEST_MINUTES = 5;

/** Unless the run ends before. */
function endLater(reason, minutes) {
  const end = () => {
    console.error(`\nEnded after ${minutes} min: ${reason}`);
    process.exit(1);
  };
  return setTimeout(end, minutes * 60_000).unref();
}

module.exports = class {
  /** By test, not by path: some files run for both phones. */
  deadlines = new Map();

  onTestFileStart(test) {
    this.deadlines.set(test, endLater(`${test.path} hangs`, LONGEST_MINUTES));
  }

  onTestFileResult(test) {
    clearTimeout(this.deadlines.get(test));
  }

  onRunComplete() {
    endLater("all tests are done, but something still runs", 1);
  }
};
