/*
 * Checks when a pointer held near an edge turns pages, on faked time. The handler records each
 * turn and pauses the helper, as its caller must for turns to repeat at intervals.
 */
import { PaginationHelper } from "./paginationHelper";

jest.useFakeTimers();

const WIDTH = 360;

function paginate() {
  const turns: boolean[] = [];
  const pagination = new PaginationHelper();
  pagination.setChangePageHandler((toNext) => {
    turns.push(toNext);
    pagination.setEnabled(false, 1500);
    return true;
  });
  return { pagination, turns };
}

// Both edges are exclusive: 310 and 50 still count as the middle.
test.each([
  [311, [true]],
  [310, []],
  [50, []],
  [49, [false]],
])("a pointer that rests at %d of 360 turns pages: %j", (x, expected) => {
  const { pagination, turns } = paginate();
  pagination.handleDrag(x, WIDTH);
  jest.advanceTimersByTime(299);
  expect(turns).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(turns).toEqual(expected);
});

test("pages go on turning while the pointer rests, and until the tile is let go", () => {
  const { pagination, turns } = paginate();
  pagination.handleDrag(WIDTH, WIDTH);
  // The second turn comes after 300 + 1500 + 300 = 2100 ms.
  jest.advanceTimersByTime(2099);
  expect(turns).toHaveLength(1);
  jest.advanceTimersByTime(1);
  expect(turns).toHaveLength(2);

  // A movement during the pause doesn't count; the first one after it does.
  pagination.handleDrag(WIDTH - 5, WIDTH);
  jest.advanceTimersByTime(5000);
  expect(turns).toHaveLength(2);
  pagination.handleDrag(WIDTH, WIDTH);
  jest.advanceTimersByTime(300);
  expect(turns).toHaveLength(3);

  pagination.handleDrag(-1, -1);
  jest.advanceTimersByTime(5000);
  expect(turns).toHaveLength(3);
});
