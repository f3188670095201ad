/** Sorts by several values, one after the other: the first difference decides, and what has more comes first. */
export const mostFirst =
  <T>(...values: ((entry: T) => number | boolean)[]) =>
  (one: T, other: T): number => {
    for (const value of values) {
      const difference = Number(value(other)) - Number(value(one));
      if (difference !== 0) return difference;
    }
    return 0;
  };
