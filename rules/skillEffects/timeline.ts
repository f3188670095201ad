/** The properties of a fighter that an effect can move, each with the value it has at rest. */
export const restingValues = {
  mainX: 0,
  mainY: 0,
  mainScale: 1,
  mainAngle: 0,
  mainOpacity: 1,
  sub1icon: -1,
  sub1opacity: 1,
  sub1scale: 1,
  sub1x: 0,
  sub1y: 0,
  sub1angle: 0,
  sub1angleY: 0,
};

/**
 * "main" is the fighter's sprite, "sub1" the image over it. Offsets count in sprite sizes and effect boxes,
 * angles in radians. `sub1icon` chooses the frame; below 0 no image shows.
 */
export type AniP = keyof typeof restingValues;

/** The value goes straight from begin to end. */
export interface TweenSegment {
  begin: number;
  end: number;
  /** Milliseconds. */
  duration: number;
}

/** Tracks run side by side; the segments of a track run one after the other. */
export type PropertyTimeline = { [property in AniP]?: TweenSegment[] };

export interface SkillEffect {
  /** What a player sees, in words: skills are matched with their effects by it. */
  looks: string;
  /** Paths below assets/images/. */
  frames: string[];
  /** First the one who acts, then each target. */
  timelines: PropertyTimeline[];
  /** Number of a fight sound; 0 is silent. */
  soundNumber: number;
  /** Its frames are loaded before every fight. */
  precache: boolean;
}

const trackDuration = (track: TweenSegment[]): number => track.reduce((sum, segment) => sum + segment.duration, 0);

/** Milliseconds until the longest track is over; 0 without tracks. */
export const timelineDuration = (timeline: PropertyTimeline): number =>
  Math.max(0, ...Object.values(timeline).map(trackDuration));
