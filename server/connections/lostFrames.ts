interface LostFrame {
  /** The frame's first bytes, such as its kind alone. */
  start: number[];
  /** The connection ends in its place. */
  cut: boolean;
}

/** Frames that a test wants to get lost on their way to a player. */
export class LostFrames {
  private waiting: LostFrame[] = [];

  lose = (frame: LostFrame): void => {
    this.waiting.push(frame);
  };

  /** Says so once for each frame that was asked to get lost. */
  take = (frame: Uint8Array): LostFrame | undefined => {
    const place = this.waiting.findIndex(({ start }) => start.every((byte, at) => frame[at] === byte));
    return place < 0 ? undefined : this.waiting.splice(place, 1)[0];
  };
}
