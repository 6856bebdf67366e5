/*
 * Checks that the recorder holds a root span back while a part of it is open. The root ends at
 * 1500 and nothing is handed over; the part's end at 1700 calls back into the root, which is now
 * complete.
 */
import { recordSpans, type SpanRecord } from "./spanRecorder";

it("hands a timing over as a whole, when its last part has ended", () => {
  const received: SpanRecord[] = [];
  const { startSpan } = recordSpans((record) => received.push(record));
  const root = startSpan({ name: "App Startup", operation: "app.start", startTime: 1000 });
  const part = startSpan({ name: "Authenticate", operation: "auth", startTime: 1000, parent: root });
  root.setMeasurement("app.startup.total_ms", 500);
  root.end(1500);
  expect(received).toEqual([]);

  part.end(1700);
  expect(received).toMatchObject([
    {
      start: { name: "App Startup" },
      endTime: 1500,
      measurements: { "app.startup.total_ms": 500 },
      parts: [{ start: { name: "Authenticate" }, endTime: 1700 }],
    },
  ]);
});
