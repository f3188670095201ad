import { Events, PathCode } from '../protocol/catalogues/records.ts';
import { nameOf, readTable, text } from './table.ts';

/** How players get a skin. Skins of a chest come by chance; those of an event are sold too while it lasts. */
const skinSources = {
  path: 'Belongs to everyone of the path.',
  shop: 'Sold for Shards.',
  limited: 'Sold for Shards, for a while.',
  event: 'Sold, and in the chest of its event.',
  chest: 'In the ordinary skin chest.',
  arena: 'Traded for Dragon Badges.',
  hero: 'The own looks of a hero.',
} as const;

/** What adventurers wear. `looks` is for the artist: hair, hat, clothes, weapon. */
export const skins = readTable(
  {
    name: text,
    path: nameOf(PathCode),
    from: nameOf(skinSources),
    event: nameOf(Events, 'none'),
    looks: text,
    description: text,
  },
  `
number | name | path | from | event | looks | description
# Everyone's
1 | Rogue | rogue | path | | Short brown hair, headband, light leather vest, dagger. | Travels light. Leaves lighter than you arrived.
2 | Warrior | warrior | path | | Spiky black hair, steel tabard, sword. | The armor is heavy. The questions are simple.
3 | Mage | mage | path | | Long white hair, pointed hat, robe, staff with an orb. | Reads while walking. Has met most of the village's doors.
4 | Ranger | ranger | path | | Blond, feathered cap, tunic, quiver, bow. | Knows every tree by name, and is on speaking terms with some.
5 | Ranger Captain | ranger | path | | Hood, fur collar, cape, great bow. | Outranks the other rangers by one fur collar.
6 | Assassin | assassin | path | | Dark cowl and face mask, two daggers. | You did not see anybody.
7 | Night Assassin | assassin | path | | Ponytail, long scarf, face mask, sabre. | The scarf is longer than the fight.
8 | Berserker | berserker | path | | Ginger mane, bare chest, war band, axe. | Owns a shirt. Somewhere.
9 | Berserker Chief | berserker | path | | Ginger beard, horned helmet, fur, great axe. | Chief of nobody in particular, but try telling him.
10 | Warden | warden | path | | Spiked helmet, tabard, spear, round shield. | Stands in doorways for a living.
11 | High Warden | warden | path | | Great helm, cape, tower shield. | Stands in larger doorways.
12 | Druid | druid | path | | Leaf crown, green robe, crooked staff. | Talks to plants. Listens, too, which is rarer.
13 | Elder Druid | druid | path | | Antlers, long beard, cloak of leaves, blossoming staff. | Waters his hat every morning.
14 | Necromancer | necromancer | path | | Pale, dark hood, bone staff. | A people person, in the widest sense.
15 | Grave Scholar | necromancer | path | | Skull mask, tattered robe, burning skull. | Never forgets a face. Has some at home.
16 | Monk | monk | path | | Shaved head, wrapped robe, bare fists. | At peace with everyone who stays down.
17 | Abbot | monk | path | | Prayer beads, sash, long staff. | Has sworn an oath of silence, and breaks it to brag.
18 | Bard | bard | path | | Feathered hat, doublet, lute. | Takes requests. Does not take them well.
19 | Maestro | bard | path | | Curled hair, tailcoat, violin. | Plays to the last row, and at it.
20 | Guardian | guardian | path | | Winged helmet, plate armour, sword and shield. | The wall that walks with you.
21 | Grand Guardian | guardian | path | | Golden plate, cape, huge shield. | Polished daily. By whom, nobody dares to ask.
# For sale
22 | Card Sharp | rogue | shop | | Slick black hair, waistcoat in the player's colour, rolled sleeves, fan of playing cards. | The fifth ace is for emergencies.
23 | Retired Gladiator | warrior | shop | | Bald, grey moustache, gladiator helmet under the arm, one shoulder plate, trident and net. | Retired three times. Missed the crowd.
24 | Weather Witch | mage | shop | | Wild blue hair, small rain cloud above the head, raincoat in the player's colour, umbrella as a staff. | Sixty per cent chance of everything.
25 | Falconer | ranger | shop | | Short red hair, long glove, green coat, a white falcon on the arm instead of a bow. | The falcon does the work and the interviews.
26 | Masked Count | assassin | shop | | White half mask, black top hat, opera cape lined in the player's colour, sword cane. | Sends flowers first.
27 | Bear Brother | berserker | shop | | Whole bear skin with the bear's head as a hood, bare arms, stone axe. | The bear was consulted.
28 | Harbor Master | warden | shop | | Grey beard, sea captain's hat, long blue coat, anchor as a weapon, ship's wheel as a shield. | Nothing docks without a form.
29 | Beekeeper | druid | shop | | Wide straw hat with a veil, white overall with trim in the player's colour, smoking can, three bees. | The bees sign their own contracts.
30 | Night Librarian | necromancer | shop | | Round glasses, grey bun, dark robe, floating candle, huge chained book. | Fines are collected after death.
31 | Drunken Master | monk | shop | | Messy topknot, open robe, red nose, gourd on a string, wooden stool in hand. | Falls over on purpose. Mostly.
32 | One-Man Band | bard | shop | | Drum on the back, cymbals on the knees, harmonica on a wire, accordion in the player's colour. | The band broke up anyway.
33 | Iron Maid | guardian | shop | | Maid's cap on a steel helmet, apron over plate armour, broom as a lance, tray as a shield. | Leaves no stain, and no witnesses.
# Of the events
34 | Pumpkin Knight | warrior | event | halloween | A grinning carved pumpkin as a helmet, dark plate armour, glowing green eyes, rusty sword. | Hollow inside, like all the best knights.
35 | Black Cat | assassin | event | halloween | Black hood with cat ears, yellow eyes, tail, claws on both gloves, bell on the collar. | Crosses your path. Then crosses it again, to be sure.
36 | Candle Witch | mage | event | halloween | Crooked hat with burning candles on the brim, purple hair, ragged dress in the player's colour, broom. | Wax gets everywhere.
37 | Winter Grandfather | guardian | event | christmas | Long white beard, red and white coat and cap, big sack as a shield, candy cane. | Knows who was good. Has decided to let it go.
38 | Reindeer Runner | ranger | event | christmas | Antler headband, glowing red nose, brown fur suit with a harness in the player's colour, sleigh bells. | Paid in carrots.
39 | Snow Sculptor | druid | event | christmas | Blue woolly hat and mittens, carrot in the mouth, snowman's head under one arm, shovel. | It started as self-defense.
40 | Egg Painter | bard | event | easter | Beret, smock covered in paint, giant brush, painted egg with the player's colour as a palette. | Nobody is leaving until the stripes are straight.
41 | Rabbit Rascal | rogue | event | easter | Long white rabbit ears, waistcoat in the player's colour, basket of eggs on the back, carrot as a dagger. | Hides things for a living. Finds them, for a fee.
42 | Hatchling Monk | monk | event | easter | Upper half of a cracked eggshell as a hat, fluffy yellow robe, bare feet, little wings. | Enlightened at breakfast.
43 | Life Guard | warden | event | summer | Sun-bleached hair, sunglasses, red shorts, whistle, surfboard as a shield, life buoy. | No running. Not even from monsters.
44 | Sand King | berserker | event | summer | Crown and armour of sand, small flag on top, bucket as a gauntlet, giant toy spade. | Reigns until high tide.
45 | Ghost of the Reef | necromancer | event | summer | Pale green skin, coral growing on the shoulders, torn sailor's coat, jellyfish lantern. | Came for the holidays. Stayed for the haunting.
# In the skin chest
46 | Chimney Sweep | rogue | chest | | Sooty face, top hat, black jacket with a scarf in the player's colour, round brush, coiled rope. | Brings luck, takes silverware.
47 | Tin Soldier | warrior | chest | | Tall black bearskin hat, red and white uniform, wind-up key in the back, toy musket. | Stands at attention since the last time somebody wound him up.
48 | Tea Mage | mage | chest | | Teapot lid as a hat, steaming cup floating over one hand, long sleeves in the player's colour. | Two lumps? One on the head, one on the knee.
49 | Postman | ranger | chest | | Blue cap with a horn badge, big letter bag, bow that shoots envelopes, worn boots. | Neither snow nor dragons.
50 | Puppet | assassin | chest | | Wooden joints, painted smile, strings going up, two kitchen knives, bow tie in the player's colour. | Nobody is holding the strings. Look again.
51 | Village Smith's Nephew | berserker | chest | | Leather apron on a bare chest, blackened face, tongs in one hand, glowing hammer in the other. | Loves the job, hates the anvil.
52 | Knight of the Bucket | warden | chest | | Bucket with eye holes as a helmet, barrel as armour, broomstick lance, pot lid shield. | Dubbed by himself, in the pantry.
53 | Mushroom Person | druid | chest | | Wide red mushroom cap with white dots as a hat, white stalk as a body, small lantern on a stick. | Not a costume, it turns out.
54 | Plague Doctor | necromancer | chest | | Long white beak mask, round black hat, dark coat, lantern with green smoke. | Has a cure. Has a disease to go with it.
55 | Sumo | monk | chest | | Very wide, topknot, belt in the player's colour, hands on the knees. | An immovable object with a very resistible diet.
56 | Jester | bard | chest | | Two-coloured cap with bells, ruff, half of the suit in the player's colour, marotte. | Allowed to tell the truth, which nobody finds funny.
57 | Living Armor | guardian | chest | | Empty black armour, blue flame where the head should be, floating gauntlets, greatsword. | There is somebody in there, in a manner of speaking.
# For Dragon Badges
58 | Dragon Hunter | ranger | arena | | Scaled hood with small horns, dragonbone bow, quiver of claws, cape in the player's colour. | The dragon disagrees about who hunted whom.
59 | Dragon's Shadow | assassin | arena | | Black scale armour, dragon mask with red eyes, two curved fangs as blades. | Comes before the dragon, if the sun is right.
60 | Dragonblood | berserker | arena | | Red scales growing on bare arms, spiked hair like a crest, tail, axe of dragon teeth. | It is only a rash, he says.
61 | Dragongate Warden | warden | arena | | Horned great helm, shield shaped like a dragon's head with open jaws, chain lance. | The gate bites.
62 | Dragon Gardener | druid | arena | | Dragon-wing leaves as a collar, watering can shaped like a dragon, thorned staff, straw hat. | Grows them from eggs. Prunes them daily.
63 | Dragon Reviver | necromancer | arena | | Dragon skull as a hood, robe in the player's colour with ribs on it, small skeletal dragon on the shoulder. | It was dead when he found it. Then he found it again.
64 | Dragon Dancer | monk | arena | | Paper dragon head as a hat, long striped festival dragon's tail wound around the body, bare fists. | Three people fit in the costume. Two left.
65 | Dragon Caller | bard | arena | | Horn longer than the body, scaled coat, golden hair, little flames coming out of the horn. | Dragons come to complain about the tuning.
66 | Dragon Rider | guardian | arena | | Flying goggles on a plate helmet, fur-lined armour, reins in one hand, long lance. | The dragon is parked outside.
# For a while
67 | First Adventurer | rogue | limited | | Old patched cloak in the player's colour, bandaged eye, lantern at the belt, first map of the dungeon. | Was here before the portals had numbers.
68 | Emberguard | warrior | limited | | Dark armour with glowing ember cracks, burning plume on the helmet, sword like a hot coal. | Keeps the fire of Emberholt. Smells of it.
69 | Portal Walker | mage | limited | | Robe full of stars, one half of the body slightly shifted through a blue ring, floating hat. | Left yesterday, arrives tomorrow.
# The heroes' own
70 | Sylva of the Long Shot | ranger | hero | | Woman, long green braid, leaf-trimmed hood, longbow taller than herself, white wolf pelt. | Hits what she aims at, and what stands behind it.
71 | Nix | assassin | hero | | Small, grey hair over one eye, ragged black scarf, rows of throwing knives, striped stockings. | Nobody knows where Nix is. Neither does Nix, on Mondays.
72 | Bram Redhand | berserker | hero | | Huge man with a braided red beard, one red iron glove, tattoos, two axes. | Shakes hands with the other one.
73 | Dame Gerda | warden | hero | | Elderly lady with grey curls, knitted scarf over full plate, tower shield with a doily, ladle. | Nobody leaves her side hungry, or at all.
74 | Old Hazel | druid | hero | | Tiny old woman, tree growing from her straw hat, root shawl, squirrel on the shoulder, hazel stick. | Older than the village, and has told it so.
75 | Mordecai Finch | necromancer | hero | | Thin gentleman, top hat, monocle, black suit, skeleton bird in a cage. | An undertaker who gives second chances.
76 | Brother Tam | monk | hero | | Round friendly monk, bowl haircut, brown habit, sausage on a string, glowing fists. | Turns the other cheek, then turns yours.
77 | Lira Quickstring | bard | hero | | Young woman, pink short hair, torn coat with patches, electric lute with sparks. | Banned from three taverns and one dungeon.
78 | Ser Aldous | guardian | hero | | Silver armour with white wings, golden curls, shield like a mirror, flaming sword. | Waves at his reflection before every fight.
`,
);

/** What a chest of that event may hold, by number; the ordinary chest is of none. */
export const skinsInChest = (event: Events): number[] =>
  skins
    .filter((skin) => (event === Events.none ? skin.from === 'chest' : Events[skin.event] === event))
    .map(({ number }) => number);
