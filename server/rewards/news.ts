/*
 * Serves one news entry a week from a fixed list that starts over at its end. The calendar week
 * picks the entry, and a client that already holds its number gets empty bytes instead of the
 * content. Otherwise the entry is encoded with its picture, compressed and kept in memory for the
 * next one who asks.
 */
import { brotliCompressSync } from 'node:zlib';
import { catalogues } from '../../content/catalogues.ts';
import { toBytes } from '../../protocol/blocks.ts';
import { ShopItemTypes } from '../../protocol/catalogues/records.ts';
import { fetchNews, newsEntry } from '../../protocol/messages/rewards.ts';
import { MapAreas } from '../../rules/mapAreas.ts';
import type { MapArea } from '../../rules/numbers.ts';
import { dayOf, weekOf } from '../calendar.ts';
import { answer, atNewDay } from '../handlers.ts';
import { packedPicture } from './packedPictures.ts';

interface News {
  title: string;
  body: string;
  /** "monsters/7.png" or "skins/7.png". */
  picture?: string;
  /** Where a tap leads: an area of the village, or something in the shop. */
  area?: MapArea;
  shopItem?: number;
}

/**
 * A row's position is its number, which the picture paths and shop targets below rely on.
 */
const numberOf = (rows: { name: string }[], name: string): number => {
  const number = rows.findIndex((row) => row.name === name);
  // The lookups below run while the module loads, so a renamed monster or skin shows up at startup
  // and not in the week of its news.
  if (number < 0) throw new Error(`The news name ${name}, whom nobody knows.`);
  return number;
};

const giants = numberOf(catalogues.monsters, 'Grim and Grum');
const witch = numberOf(catalogues.skins, 'Weather Witch');
/**
 * The kind has to match too, because targets of other kinds, such as heroes, are counted
 * separately.
 */
const isWitch = ({ kind, target }: { kind: number; target: number }) => kind === ShopItemTypes.skin && target === witch;

/** A week each, over and over. */
const entries: News[] = [
  {
    title: 'Two heads, one sock',
    body: 'Grim and Grum are on Floor 2 again, arguing about whose turn it is to be hit. Whoever settles it may keep what falls out of their pockets.',
    picture: `monsters/${giants}.png`,
  },
  {
    title: 'Rain, indoors',
    body: 'The Weather Witch has left some of her coats at the Shop. They are dry. Nobody knows for how long.',
    picture: `skins/${witch}.png`,
    shopItem: catalogues.shopItems.findIndex(isWitch),
  },
  {
    title: 'Fresh sand in the arena',
    body: 'The Dragons Arena has been swept. We found two boots, a tooth and somebody who had been waiting for a match since spring.\n\nHave a look, before it gets messy again!',
    area: MapAreas.arena,
  },
  {
    title: 'From the Chief',
    body: 'Dear adventurers,\n\nplease stop feeding the Dungeon Keepers. They are not hungry. They are not lonely either. They are at work.\n\nThank you.',
  },
];

/** Packed news, by where the pictures come from: packing takes longer than everything else that a login asks for. */
const packed = new Map<string, Uint8Array>();

const pack = (site: string, news: News): Uint8Array => {
  const { title, body, picture, area, shopItem = 0 } = news;
  // The entry's place in the list is part of the key, so this needs the very object from the list,
  // not a copy.
  const name = `${site} ${entries.indexOf(news)}`;
  const known = packed.get(name);
  if (known) return known;
  const file = picture ? packedPicture(site, picture) : new Uint8Array();
  const entry = toBytes(newsEntry, {
    title,
    body,
    picture: file,
    pictureWidth: 1_200,
    pictureHeight: 1_200,
    textSize: 275,
    sharp: true,
    areaPlusOne: area === undefined ? 0 : area + 1,
    shopItem,
  });
  // Copies the compressed Buffer into a plain Uint8Array with memory of its own.
  const bytes = new Uint8Array(brotliCompressSync(entry));
  // The game may not be built yet.
  if (!picture || file.length > 0) packed.set(name, bytes);
  // An entry whose picture was not found is still sent, but packed again on the next request, so
  // the picture appears once it exists.
  return bytes;
};

export const news = [
  answer(fetchNews, ({ game }, { id }) => {
    // With four entries, week 9 gives index 1, which goes out as number 2.
    const current = weekOf(dayOf(game.clock.now())) % entries.length;
    // Whoever holds number 0 has no news yet.
    return { id: current + 1, packed: id === current + 1 ? new Uint8Array() : pack(game.site, entries[current]!) };
  }),

  atNewDay([fetchNews.request.encode({ id: 0 })]),
];
