/** Of figures from several runs. A machine is busy with other things now and then, so the quicker ones tell more. */
export const lowerQuartile = (figures: number[]): number => figures.toSorted((a, b) => a - b)[figures.length >> 2]!;
