/** Gives each point its tone, 0 the lightest; nothing outside the shape. */
export type Shape = (x: number, y: number) => number | undefined;

type Numbers = readonly number[];

const LIGHT = { x: -0.5, y: -0.68, z: 0.53 };
/** The least brightness for each tone but the darkest. */
const TONES = [0.86, 0.36, -0.12];

const toneOf = (x: number, y: number, z: number): number => {
  const brightness = x * LIGHT.x + y * LIGHT.y + z * LIGHT.z;
  const tone = TONES.findIndex((least) => brightness >= least);
  return tone < 0 ? TONES.length : tone;
};

/** Reads "3,30 4,20" as two places. */
const places = (path: string): Numbers[] =>
  path
    .trim()
    .split(/\s+/)
    .map((place) => place.split(',').map(Number));

/** Places on the smooth curve through the given ones, close enough to look like one line. */
const smoothed = (path: readonly Numbers[], closed: boolean): Numbers[] => {
  const last = path.length - 1;
  const at = (i: number) => path[closed ? (i + path.length) % path.length : Math.max(0, Math.min(last, i))]!;
  const curve = path.slice(0, closed ? path.length : last).flatMap((from, i) => {
    const [before, to, after] = [at(i - 1), at(i + 1), at(i + 2)];
    const steps = Math.max(2, Math.ceil(Math.hypot(to[0]! - from[0]!, to[1]! - from[1]!) * 2));
    return Array.from({ length: steps }, (_, step) => {
      const t = step / steps;
      return from.map((start, axis) => {
        const [a, b, c] = [before[axis]!, to[axis]!, after[axis]!];
        return start + (t / 2) * (b - a + t * (2 * a - 5 * start + 4 * b - c + t * (3 * (start - b) + c - a)));
      });
    });
  });
  return closed ? curve : [...curve, path[last]!];
};

const encloses = (rim: readonly Numbers[], x: number, y: number) =>
  rim.reduce((inside, from, i) => {
    const to = rim[(i + 1) % rim.length]!;
    const crosses =
      from[1]! > y !== to[1]! > y && x < ((to[0]! - from[0]!) * (y - from[1]!)) / (to[1]! - from[1]!) + from[0]!;
    return crosses ? !inside : inside;
  }, false);

const distance = (rim: readonly Numbers[], x: number, y: number) =>
  Math.min(...rim.map((place) => Math.hypot(place[0]! - x, place[1]! - y)));

/** Spares the work for points that lie farther from a path than its shape reaches. */
const near = (path: readonly Numbers[], reach: number, shape: Shape): Shape => {
  const [left, right, top, bottom] = [0, 1].flatMap((axis) => {
    const along = path.map((place) => place[axis]!);
    return [Math.min(...along) - reach, Math.max(...along) + reach];
  }) as [number, number, number, number];
  return (x, y) => (x < left || x > right || y < top || y > bottom ? undefined : shape(x, y));
};

/** A round body, turned clockwise by so many degrees. */
export const ball = (x: number, y: number, across: number, down: number, turn = 0): Shape => {
  const cos = Math.cos((turn * Math.PI) / 180);
  const sin = Math.sin((turn * Math.PI) / 180);
  return (column, row) => {
    const u = ((column - x) * cos + (row - y) * sin) / across;
    const v = ((row - y) * cos - (column - x) * sin) / down;
    const height = 1 - u * u - v * v;
    return height < 0 ? undefined : toneOf(u * cos - v * sin, u * sin + v * cos, Math.sqrt(height));
  };
};

/** A tube through places, each with its thickness there, "x,y,radius": arms, tails, roots, snakes. */
export const limb = (path: string): Shape => {
  const curve = smoothed(places(path), false);
  const thickest = Math.max(...curve.map(([, , radius]) => radius!));
  return near(curve, thickest, (column, row) => {
    let highest = 0;
    let tone: number | undefined;
    for (const [x, y, radius] of curve as [number, number, number][]) {
      const [dx, dy] = [column - x, row - y];
      const height = radius * radius - dx * dx - dy * dy;
      if (height < highest) continue;
      highest = height;
      tone = toneOf(dx / radius, dy / radius, Math.sqrt(height) / radius);
    }
    return tone;
  });
};

/** A soft shape with a smooth rim through the places, arched over so many points from the rim inwards. */
export const form = (arch: number, path: string): Shape => {
  const rim = smoothed(places(path), true);
  const measured = new Map<string, number>();
  // Each point is asked for by itself and by its four neighbours.
  const height = (x: number, y: number) => {
    const point = `${x},${y}`;
    const known = measured.get(point);
    if (known !== undefined) return known;
    const slope = 1 - Math.min(1, distance(rim, x, y) / arch);
    const own = encloses(rim, x, y) ? arch * Math.sqrt(1 - slope * slope) : 0;
    measured.set(point, own);
    return own;
  };
  return near(rim, 0, (x, y) => {
    if (!encloses(rim, x, y)) return undefined;
    const dx = (height(x - 1, y) - height(x + 1, y)) / 2;
    const dy = (height(x, y - 1) - height(x, y + 1)) / 2;
    const length = Math.hypot(dx, dy, 1);
    return toneOf(dx / length, dy / length, 1 / length);
  });
};

/** A hard shape with straight edges, bright to the upper left, dark to the lower right: blades, shells, armour. */
export const plate = (path: string): Shape => {
  const rim = places(path);
  return near(rim, 0, (x, y) => {
    if (!encloses(rim, x, y)) return undefined;
    if (!encloses(rim, x, y - 1) || !encloses(rim, x - 1, y)) return 0;
    return encloses(rim, x, y + 1) && encloses(rim, x + 1, y) ? 1 : 2;
  });
};

/** Something that shines by itself: its tones run from the rim to the core, each so many points wide. */
export const glow = (width: number, path: string): Shape => {
  const rim = smoothed(places(path), true);
  return near(rim, 0, (x, y) => (encloses(rim, x, y) ? Math.floor(distance(rim, x, y) / width) : undefined));
};
