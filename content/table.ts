/**
 * Rows that a designer edits as a table: a heading, then a line for each row, cells parted by "|". Empty lines and
 * lines that begin with "#" are left out. The first column is the row's number, which stays with it for good.
 */

/** Turns a cell into its value; throws with what is wrong about it. */
export type Cell<T> = (text: string) => T;

export const text: Cell<string> = (cell) => cell.replaceAll('\\n', '\n');

export const whole: Cell<number> = (cell) => {
  const value = Number(cell || 0);
  if (!Number.isInteger(value)) throw new Error(`"${cell}" is no whole number`);
  return value;
};

export const yes: Cell<boolean> = (cell) => {
  if (cell !== 'yes' && cell !== '') throw new Error(`"${cell}" is neither "yes" nor empty`);
  return cell === 'yes';
};

/** One of the names of a set of choices. An empty cell takes the fallback, if there is one. */
export const nameOf =
  <K extends string>(choices: Record<K, unknown>, fallback?: NoInfer<K>): Cell<K> =>
  (cell) => {
    if (cell === '' && fallback !== undefined) return fallback;
    if (!Object.hasOwn(choices, cell)) throw new Error(`"${cell}" is none of ${Object.keys(choices).join(', ')}`);
    return cell as K;
  };

/** Several values with commas between them. */
export const listOf =
  <T>(cell: Cell<T>): Cell<T[]> =>
  (cells) =>
    cells === '' ? [] : cells.split(',').map((part) => cell(part.trim()));

/** "Warm Mud 3" or "Attack -10": a name and a number. */
export const amountOf: Cell<[name: string, amount: number]> = (cell) => {
  const parts = /^(.+) ([+-]?\d+)$/.exec(cell);
  if (!parts) throw new Error(`"${cell}" is not a name and a number`);
  return [parts[1]!, Number(parts[2])];
};

type Columns = Record<string, Cell<unknown>>;
type Row<C extends Columns> = { number: number } & { [K in keyof C]: ReturnType<C[K]> };

const cellsOf = (line: string): string[] => line.split('|').map((cell) => cell.trim());

export const readTable = <C extends Columns>(columns: C, table: string): Row<C>[] => {
  const lines = table.split('\n').filter((line) => line.trim() !== '' && !line.trim().startsWith('#'));
  const [heading, ...rows] = lines.map(cellsOf);
  const names = ['number', ...Object.keys(columns)];
  if (heading?.join() !== names.join()) throw new Error(`The heading reads "${heading}" instead of "${names}"`);
  return rows.map((cells) => {
    if (cells.length !== names.length) {
      throw new Error(`Row "${cells.slice(0, 2).join(' | ')}" has ${cells.length} cells instead of ${names.length}`);
    }
    const row: Record<string, unknown> = { number: whole(cells[0]!) };
    Object.entries(columns).forEach(([name, cell], index) => {
      try {
        row[name] = cell(cells[index + 1]!);
      } catch (error) {
        throw new Error(`${cells[1]} (row ${cells[0]}), ${name}: ${(error as Error).message}`);
      }
    });
    return row as Row<C>;
  });
};
