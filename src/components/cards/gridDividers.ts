export const GRID_COLUMNS = 4;

type Shades = readonly [string, string, ...string[]];

const FADE_IN: Shades = ['#f8f8f8', '#f5f5f5', '#f1f1f1'];
const FADE_OUT: Shades = ['#f1f1f1', '#f5f5f5', '#f8f8f8'];
const EVEN: Shades = ['#f2f2f2', '#f2f2f2'];

function shades(atStart: boolean, atEnd: boolean) {
  if (atStart) return FADE_IN;
  return atEnd ? FADE_OUT : EVEN;
}

/** The colours of the lines right of and below a tile. They fade towards the grid's outer edges, which have none. */
export function gridDividers(index: number, count: number): { right?: Shades; below?: Shades } {
  const row = Math.floor(index / GRID_COLUMNS);
  const column = index % GRID_COLUMNS;
  const lastRow = row === Math.ceil(count / GRID_COLUMNS) - 1;
  const lastColumn = column === GRID_COLUMNS - 1;
  return {
    right: lastColumn ? undefined : shades(row === 0, lastRow),
    below: lastRow ? undefined : shades(column === 0, lastColumn),
  };
}
