import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Bitmap } from './bitmap.ts';
import { drawWoodInFlame } from './signs/logo.ts';

/** Writes what phones want to know of a game before they put it on their home screen. */
const [folder] = process.argv.slice(2);
if (!folder) throw new Error('Say where the game will be served from: tsx art/app.ts FOLDER');

const SIDE = 64;
const NIGHT = [0xff2a1524, 0xff341826, 0xff401c27, 0xff4f2227];

/** Phones cut the corners, or even a circle, so the flame keeps to the middle. */
const drawAppIcon = (): Bitmap => {
  const icon = new Bitmap(SIDE, SIDE).map((_, x, y) => {
    const band = (y / SIDE) * NIGHT.length;
    // Where two bands meet, every other point already belongs to the next.
    const next = band % 1 > 0.8 && (x + y) % 2 === 0 ? 1 : 0;
    return NIGHT[Math.min(Math.floor(band) + next, NIGHT.length - 1)]!;
  });
  const flame = drawWoodInFlame(44);
  icon.draw(flame, (SIDE - flame.width) / 2, (SIDE - flame.height) / 2 - 1);
  return icon;
};

const enlarged = (picture: Bitmap, times: number): Bitmap =>
  new Bitmap(picture.width * times, picture.height * times).map((_, x, y) =>
    picture.get(Math.floor(x / times), Math.floor(y / times)),
  );

const sizes = [192, 512];

const manifest = {
  name: 'Emberholt',
  short_name: 'Emberholt',
  description: 'An online fantasy role-playing game in pixel art.',
  id: '/',
  start_url: '/',
  display: 'fullscreen',
  orientation: 'portrait',
  background_color: '#1b1b1b',
  theme_color: '#1b1b1b',
  icons: sizes.flatMap((size) =>
    ['any', 'maskable'].map((purpose) => ({
      src: `/assets/app/icon-${size}.png`,
      sizes: `${size}x${size}`,
      type: 'image/png',
      purpose,
    })),
  ),
};

mkdirSync(join(folder, 'assets/app'), { recursive: true });
const icon = drawAppIcon();
for (const size of sizes)
  writeFileSync(join(folder, `assets/app/icon-${size}.png`), enlarged(icon, size / SIDE).toPng());
writeFileSync(join(folder, 'manifest.webmanifest'), JSON.stringify(manifest));
