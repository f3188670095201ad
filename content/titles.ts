/*
 * Builds the list of titles from a text table while the module loads, and derives from one secrecy
 * word the two flags that say what to hold back. `readTable` drops the lines that begin with "#",
 * checks the heading and the number of cells, and converts each cell by its column's function. The
 * words for `reason` and `secrecy` are checked against the keys of the two objects below, so a
 * misspelt one throws at import instead of making a title that nobody can get.
 */
import { nameOf, readTable, text, whole } from './table.ts';

/** What a title is given for. `amount` in the table is how many it takes. */
const titleReasons = {
  start: 'Everybody has it.',
  level: 'Reaching that level.',
  keeper: 'Defeating the Dungeon Keeper of that floor.',
  captures: 'Capturing that many kinds of monsters.',
  pieces: 'Owning that many pieces of equipment.',
  recipes: 'Knowing that many recipes.',
  meals: 'Eating that many meals.',
  defeats: 'Losing that many runs.',
  arenaWins: 'Winning that many fights in the arena.',
  tokens: 'Finding that many hidden event items.',
  visits: 'Leaving an emoji in that many houses.',
  gift: 'The Chief gives it away as he likes.',
} as const;

/** How much of a title is told before it is owned. */
const secrecies = { open: '', secret: 'The condition reads "Secret".', hidden: 'Nothing shows that it exists.' };

/**
 * The keys here must stand in the same order as the heading, or `readTable` throws. `reason` and
 * `secrecy` hold the key, such as 'keeper', and not the sentence beside it. What `amount` means
 * hangs on the reason: for 'keeper' it is a floor, for 'meals' a count, and left empty it becomes
 * 0, as for Adventurer. An empty secrecy becomes 'open' and sets neither flag. 'secret' sets only
 * `secretCondition`, as for Soup Enthusiast, and 'hidden' sets both, as for the Patient, so
 * whatever is hidden has a secret condition too.
 */
export const titles = readTable(
  {
    name: text,
    reason: nameOf(titleReasons),
    amount: whole,
    minLevel: whole,
    secrecy: nameOf(secrecies, 'open'),
    condition: text,
    description: text,
  },
  `
number | name | reason | amount | minLevel | secrecy | condition | description
0 | Adventurer | start | | 1 | | Arrive in Emberholt | The village needed one, and you were standing there.
# Borne by the Dungeon Keepers, and by those who got past them
1 | the Patient | keeper | 1 | 1 | hidden | Defeat Murgh | It took a while. That was the point.
2 | the Unblinking | keeper | 2 | 1 | hidden | Defeat Velissa | Somebody had to look away first.
3 | the Housebroken | keeper | 3 | 1 | hidden | Defeat Grindlehut | Homeowner, briefly.
4 | the Unmasked | keeper | 4 | 1 | hidden | Defeat Zephrael | There was nothing behind it. There is now.
5 | the Oathbound | keeper | 5 | 1 | hidden | Defeat Sir Ossian | He asked you to carry on. You nodded before thinking.
6 | the Punctual | keeper | 6 | 1 | hidden | Defeat Quarterpast | Exactly on time, for once.
7 | the Unchained | keeper | 7 | 1 | hidden | Defeat Asterkhan | The chain was heavier than the horns.
8 | the Last Lantern | keeper | 8 | 1 | hidden | Defeat Solenne | Leave a light on for the others.
# Earned by staying alive
9 | Rat Catcher | level | 5 | 5 | | Reach level 5 | The rats have filed a complaint.
10 | Local Hero | level | 20 | 20 | | Reach level 20 | Known by name in at least one tavern.
11 | Pride of Emberholt | level | 50 | 50 | | Reach level 50 | They named a soup after you.
12 | Living Legend | level | 100 | 100 | | Reach level 100 | The living part surprised everybody.
# Earned by collecting
13 | Beast Whisperer | captures | 10 | 5 | | Capture 10 monsters | They listen. They also bite.
14 | Landlord of Beasts | captures | 40 | 5 | | Capture 40 monsters | Rent is paid in feathers.
15 | Walking Armory | pieces | 50 | 1 | | Own 50 pieces of equipment | Clanks on the stairs.
16 | the Smith's Favorite | pieces | 120 | 1 | | Own 120 pieces of equipment | He won't say so. He charges the same.
17 | Gourmet | recipes | 15 | 10 | | Know 15 recipes | Can tell a roc egg from a fresh one, blindfolded.
18 | Professional Fainter | defeats | 25 | 1 | secret | Lose 25 runs | Always lands softly.
19 | Soup Enthusiast | meals | 50 | 10 | secret | Eat 50 meals | The cook cried a little.
# Earned among others
20 | Arena Darling | arenaWins | 10 | 20 | | Win 10 fights in the arena | Roses, mostly. One boot.
21 | Scourge of the Sands | arenaWins | 100 | 20 | | Win 100 fights in the arena | The sand has asked for a break.
22 | Good Neighbor | visits | 10 | 1 | | Leave an emoji in 10 houses | Never once wiped the boots.
23 | Finder of Things | tokens | 20 | 1 | secret | Find 20 hidden event items | Looks under everything. Even under people.
24 | Friend of the Village | gift | | 1 | hidden | Ask the Chief | The Chief remembers what you did. He won't say what it was.
`,
).map((row) => ({
  ...row,
  secretCondition: row.secrecy !== 'open',
  hiddenUntilOwned: row.secrecy === 'hidden',
}));
