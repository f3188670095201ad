/*
 * Turns one text table into the list of all resources and works out from each row's kind what else
 * the game needs to know of it. The table is read once, when the module loads. Each row is then
 * copied with a tier, found by calling its kind's function with its floor, and with two flags for
 * food and hidden things. The result is a plain array with resource 1 at index 0, so
 * content/play.ts finds resource n at n - 1. The kind also settles there how often and how many of
 * a resource drop.
 */
import type { FloorNumber } from '../protocol/catalogues/records.ts';
import { nameOf, readTable, text, whole } from './table.ts';
import { tints } from './tints.ts';

/**
 * What a resource is, which settles its tier (the colour of its name, 0 to 5): common things and food are worth the
 * same everywhere, rare ones more the higher they are found.
 */
const kinds = {
  // Each kind is a function, even where the floor does not matter, so that one expression can work
  // out the tier of any row. Warm Mud from floor 1 and Prism Fang from floor 10 both get 0. The
  // names of the kinds are also the keys of resourceChances in content/play.ts, so a new kind
  // needs an entry there before a monster can drop it. For common things that entry says 100
  // percent and up to 5 at once.
  common: () => 0,
  // Food has a tier of its own, but the `food` flag below is taken from the kind and not from the
  // tier, so changing this number would recolour the name and leave the flag alone. Village
  // Cabbage from floor 7 and Elder's Tea from floor 1 both get 1. A monster that lists food drops
  // it in 45 percent of its defeats, 1 or 2 at once; Petal Reaper, for one, leaves Crown Nectar
  // that way, next to a Reaper Petal that is certain.
  food: () => 1,
  // Trophies stay at 2 on every floor: Mossy Tooth from floor 1 and Mountain Heart from floor 10
  // are named in the same colour. They drop as surely as common things, at 100 percent, but at
  // most 4 at once instead of 5. So a higher tier does not by itself mean a rarer drop; the chance
  // hangs on the kind alone. Dragon Badge is of this kind as well and gets the same 2, whatever
  // floor its row tells.
  trophy: () => 2,
  // The only kind that looks at the floor. Both borders belong to the lower tier: floor 4 still
  // gives 3 and floor 8 still gives 4. Captured Breeze (floor 4) therefore gets 3, Spring Pearl
  // (floor 5) gets 4, Infirena's Monocle (floor 8) gets 4 and Godspark (floor 9) gets 5, the top
  // of the scale. What counts is the floor in the resource's own row, not the floor where it was
  // dropped: Living Ember belongs to floor 7 and stays at 4 for whichever monster leaves it
  // behind. Moving a rare row to another floor can thus change its colour.
  rare: (floor: number) => (floor <= 4 ? 3 : floor <= 8 ? 4 : 5),
  /** What pays for a rest in the Grand Dungeon, and what calls help against Dungeon Keepers. */
  token: () => 2,
  // Fixed at 3, the tier of a rare thing from the first four floors, and it does not rise with the
  // floor. Summoner Stone is the one row of this kind. It is told for floor 1, yet bosses and
  // keepers of floors 7 and 8 such as Bridgeburner and Solenne list it too, and it looks the same
  // from all of them. Having a kind of its own lets it drop at 12 percent, one at a time, where a
  // rare thing has 35.
  stone: () => 3,
  // Shares tier 0 with common things, so the tier cannot tell the two apart; the `hidden` flag
  // below, taken from the kind, does. Sealed Letter and Key to Below are of this kind. Its drop
  // entry in content/play.ts has a chance of 0 and a most of 0, so a monster may list such a thing
  // without ever leaving it: What Sleeps Below has Key to Below as its loot. Giving that row
  // another kind would make it drop and clear its flag at once.
  hidden: () => 0,
};

/**
 * The order of the rows matters, because others find a resource by its position: number 84 has to
 * be the 84th row. New resources therefore go at the end with the next number, even if they belong
 * to a lower floor, as Summoner Stone does with 129 and floor 1. The floor is told by its column
 * and not by the heading above: Challenge Token stands among rows of floor 10 but is of floor 9.
 * Monsters tell their loot by these names, so a renamed resource must be renamed in their rows
 * too. A backtick in a description would end the whole text.
 */
const rows = readTable(
  { name: text, floor: whole, kind: nameOf(kinds), sign: text, tint: nameOf(tints), description: text },
  `
number | name | floor | kind | sign | tint | description
# Muddy Waters and Ashen Outskirt
1 | Warm Mud | 1 | common | dripping-goo | wood | It is only mud until somebody pays for it.
2 | Crab Claw | 1 | common | crab-claw | teal | Still pinching. Carry it in somebody else's pocket.
3 | Red Snakeskin | 1 | common | snake-spiral | fire | Shed in a hurry, judging by the seams.
4 | Mossy Tooth | 1 | trophy | tooth | earth | Old Bogjaw has plenty, and grows more out of spite.
5 | Ember Whisker | 1 | common | match-tip | fire | Lights a pipe twice, a thatched roof once.
6 | Ruffled Feather | 1 | common | feather | neutral | It was smooth before you came along.
7 | Scorched Straw | 1 | common | grain-bundle | air | Slightly burnt, like everything on this side of the portal.
8 | Toll Coin | 1 | trophy | two-coins | rust | Stamped with a fat ogre on one side and the same ogre on the other.
9 | Snake Fillet | 1 | food | snake | fire | Peppered from birth.
10 | Birdy Leg | 1 | food | chicken-leg | leather | There is a lot of leg on a birdy.
11 | Swamp Onion | 1 | food | garlic | bone | Makes you cry before you cut it.
12 | Portal Pebble | 1 | rare | cut-diamond | water | Hums when a portal opens, and complains when it closes.
# Root Lianas and Cinder Foothills
13 | Liana Rope | 2 | common | rope-coil | earth | Strong, flexible and not entirely dead.
14 | Down Tuft | 2 | common | cotton-flower | ice | Plucked from a hen that will remember your face.
15 | Snapping Petal | 2 | common | carnivorous-plant | pink | Keep away from fingers, noses and small dogs.
16 | Stubborn Knot | 2 | trophy | knot | earth | Nobody has ever untied one. Several have been married with one.
17 | Disapproving Horn | 2 | common | horn-internal | stone | Blow into it and somewhere a goat shakes its head.
18 | Newt Scale | 2 | common | fish-scales | fire | Warm to the touch, then hot, then dropped.
19 | Hot Coal | 2 | common | coal-pile | coal | Handle with tongs, or with somebody who owes you money.
20 | Giant's Odd Sock | 2 | trophy | socks | violet | There are two giants' heads, but only ever one sock.
21 | Fresh Egg | 2 | food | big-egg | bone | So fresh that the hen is still after you.
22 | Goat Cheese | 2 | food | cheese-wedge | air | The goat finds it mediocre.
23 | Liana Banana | 2 | food | banana | gold | Bent by the constant hanging around.
24 | Amber Eye | 2 | rare | amber-mosquito | gold | It blinks once a year. Wait for it.
# Hag-ly Roots and Grotto-esque Entrance
25 | Toad Tooth | 3 | common | toad-teeth | bone | Toads have no teeth. This one saved up for them.
26 | Cauldron Shard | 3 | common | broken-pottery | coal | Whatever was in it last is still in it.
27 | Broom Bristle | 3 | common | broom | air | Sweeps by itself when nobody is looking.
28 | Marrowroot | 3 | trophy | plant-roots | wood | Grows out of a hag, or the other way round.
29 | Gargoyle Chip | 3 | common | rock | stone | A chip off the old block.
30 | Shimmering Hide | 3 | common | animal-hide | ice | Too bright to wear, too pretty not to.
31 | Worm Lantern | 3 | common | old-lantern | gold | Comes with a worm. The worm comes with opinions.
32 | Grumpy Knocker | 3 | trophy | door-ring-handle | iron | Says "We don't want any" when you knock.
33 | Marbled Steak | 3 | food | steak | pink | It glitters. The cook says that is the fat.
34 | Toadstool | 3 | food | spotted-mushroom | blood | Edible at least once.
35 | Witch's Thyme | 3 | food | herbs-bundle | earth | Hags never have enough of it.
36 | Bottled Cackle | 3 | rare | bottled-shadow | violet | Open it at a funeral and you will never be invited again.
# Tangled Roots and Iron Pools
37 | Spider Silk | 4 | common | spider-web | neutral | Already measured and cut to your size. Worrying.
38 | Boar Tusk | 4 | common | boar-tusks | bone | Has seen more truffles than the cook.
39 | Loud Spore | 4 | common | pollen-dust | air | Whistles when squeezed. So would you.
40 | Tangled Log | 4 | trophy | log | wood | Fell in the forest. Everybody heard it.
41 | Rusty Chain | 4 | common | crossed-chains | rust | Held a jellyfish together, for reasons of its own.
42 | Anvil Shell | 4 | common | turtle-shell | iron | The tortoise was glad to put it down.
43 | Fin Nail | 4 | common | nails | stone | Sharp at both ends, like the fish.
44 | Auntie's Anchor | 4 | trophy | anchor | teal | She wants it back by Sunday.
45 | Truffle | 4 | food | potato | leather | Looks like a clod of earth, costs like a horse.
46 | Pike Roe | 4 | food | fish-eggs | fire | The iron is good for you.
47 | Tentacle Tip | 4 | food | tentacurl | pink | Auntie has seven more.
48 | Captured Breeze | 4 | rare | whirlwind | air | It would like to go out for a moment.
# Twisty Trunk and Dwarf Thermae
49 | Iron Beak | 5 | common | mighty-horn | iron | Who's there? Not the woodpecker, not any more.
50 | Bark Plate | 5 | common | beetle-shell | wood | Knighted twice, dented once.
51 | Organ Pipe | 5 | common | pan-flute | brass | Plays one note, very slowly.
52 | Windcoil Plume | 5 | trophy | two-feathers | air | Points to where the wind would rather be.
53 | Dwarven Towel | 5 | common | towel | neutral | Reserves any place by the water, forever.
54 | Stubborn Soap | 5 | common | soap | ice | Cannot be held. Many have tried.
55 | Bottled Steam | 5 | common | bottle-vapors | neutral | Good for the skin, bad for the cork.
56 | Golden Tap | 5 | trophy | kitchen-tap | gold | Hot, cold and royal.
57 | Trunk Snail | 5 | food | snail | earth | Needs butter, garlic and courage.
58 | Bathhouse Beer | 5 | food | beer-stein | gold | Dwarves bathe in it first.
59 | Twisty Acorn | 5 | food | acorn | wood | Turn left to open.
60 | Spring Pearl | 5 | rare | oyster-pearl | water | What the hot spring thinks about all day.
# Gnarled Branches and Steam Laboratories
61 | Bandit Mask | 6 | common | domino-mask | coal | Nobody recognizes a squirrel in this.
62 | Bat Wing | 6 | common | bat-wing | violet | Hang it up the wrong way round.
63 | Lance Sting | 6 | common | wasp-sting | air | The pointed end of a long argument.
64 | Overruled Gavel | 6 | trophy | gavel | wood | The court of owls is adjourned.
65 | Tick-Tock Cog | 6 | common | big-gear | brass | It is always five past something.
66 | Vacant Jar | 6 | common | mason-jar | earth | The tenant left without notice.
67 | Scorched Goggles | 6 | common | steampunk-goggles | leather | They protect the eyes. The eyebrows were on their own.
68 | Pressure Valve | 6 | trophy | valve | rust | Please do not turn. Please do not ask why.
69 | Branch Honey | 6 | food | honeypot | gold | The bees were compensated in pieces.
70 | Gnarled Berry | 6 | food | raspberry | violet | Sour enough to straighten a branch.
71 | Laboratory Coffee | 6 | food | coffee-mug | leather | Nobody at the laboratory has slept since spring.
72 | Philosopher's Gravel | 6 | rare | gems | blood | The stone was too expensive.
# Foliage Village and Fireabyss Bridge
73 | Thorn Spear | 7 | common | barbed-spear | earth | Regulation length: one leafling and a half.
74 | Unseen Scale | 7 | common | chameleon-glyph | teal | You are holding one. Probably.
75 | Roc Down | 7 | common | feathered-wing | bone | One is enough for a mattress.
76 | Mayoral Moss | 7 | trophy | beard | earth | Trimmed with a full council majority.
77 | Xorn Pebble | 7 | common | stone-sphere | stone | Round on every side, like its owner.
78 | Ard's Ampoule | 7 | common | corked-tube | water | Super pricey of late. Wonder why.
79 | Harpy Talon | 7 | common | bird-claw | fire | Good for scratching where you shouldn't.
80 | Bridge Plank | 7 | trophy | planks | rust | The bridge was longer last week.
81 | Roc Egg | 7 | food | dinosaur-egg | bone | Breakfast for the whole village, or for one cook.
82 | Abyss Pepper | 7 | food | chili-pepper | blood | Grows where nothing else dares to.
83 | Village Cabbage | 7 | food | cabbage | earth | It was somebody's house.
84 | Living Ember | 7 | rare | burning-dot | fire | The village is named after something like this.
# Verdant Crown and Dragon Den
85 | Reaper Petal | 8 | common | lotus | pink | Lovely scent, lethal edge.
86 | Blossoming Antler | 8 | common | deer-head | earth | Water it on Tuesdays.
87 | Blessed Spore | 8 | common | incense | violet | Breathe in and forgive somebody.
88 | Skymother Plume | 8 | trophy | curly-wing | gold | Drops for a minute before it lands.
89 | Molten Coin | 8 | common | coins-pile | gold | Slept on by a very small dragon.
90 | Wyrm Candle | 8 | common | candle-holder | blood | Burns down at the speed of a sermon.
91 | Spare Collar | 8 | common | spiked-collar | coal | There is always one head without.
92 | Dragon Scale | 8 | trophy | dorsal-scales | blood | Signed, numbered and insured by Infirena herself.
93 | Crown Nectar | 8 | food | nectar | pink | Only the highest blossoms have it, and only the rudest bees get it.
94 | Dragonfruit | 8 | food | pineapple | fire | Breathes back.
95 | Hoard Ham | 8 | food | ham-shank | pink | Aged between two layers of gold.
96 | Infirena's Monocle | 8 | rare | lorgnette | gold | For the small print of treaties with adventurers.
# The Grand Dungeon
97 | Marble Finger | 9 | common | pointing | bone | It still points at whoever broke it off.
98 | Choir Flame | 9 | common | small-fire | fire | Second tenor.
99 | Idol Face | 9 | common | moai | earth | Has been expecting you, and is not impressed.
100 | Hollow Trumpet | 9 | common | trumpet | gold | Announces the end of the world, a little flat.
101 | Torn Footnote | 9 | common | tied-scroll | bone | "See above."
102 | Curl of the Tide | 9 | trophy | wave-crest | water | A lock of hair that is high twice a day.
103 | Hearth Ash | 9 | trophy | burning-embers | fire | The last fire that a god sat by.
104 | Temple Tile | 9 | common | cracked-disc | stone | Somebody walked here for a thousand years.
105 | Ambrosia Crust | 9 | food | bread | gold | The gods never ate the crust.
106 | Temple Grape | 9 | food | grapes | violet | Peeled, as the liturgy demands.
107 | Sacrificial Wine | 9 | food | amphora | blood | It was going to be spilled anyway.
108 | Godspark | 9 | rare | sparkles | air | Small, bright and used to being obeyed.
109 | Prism Fang | 10 | common | prism | ice | Bites in seven colors.
110 | Challenge Token | 9 | token | star-medal | gold | Proof that you looked at the Grand Dungeon and went in all the same. Pays for rest, and for the finest upgrades.
111 | Offering Key | 10 | common | key | gold | Opens the box. The box objects.
112 | Watcher's Lash | 10 | common | eyelashes | neutral | Make a wish, quickly, it is looking.
113 | Pilgrim's Shell | 10 | common | scallop | pink | Proof of a long walk in the wrong direction.
114 | Saint's Chisel | 10 | common | chisel | iron | The sculptor only went out for bread.
115 | Mountain Heart | 10 | trophy | mineral-heart | earth | Beats once for every age of the world.
116 | Thread of Night | 10 | trophy | sewing-string | violet | From the hem of the sky. She may not have noticed.
117 | Fallen Star | 10 | common | falling-star | air | Found face down.
118 | Pilgrim's Sausage | 10 | food | sausage | rust | Harder than the road.
119 | Moon Cake | 10 | food | moon | bone | Somebody took a bite. It grows back.
120 | Manna | 10 | food | flour | neutral | Falls from heaven, gets everywhere.
121 | Name of a God | 10 | rare | glowing-artifact | violet | Do not read it aloud. She might come.
# Gifts of the village, which no monster drops
122 | Elder's Tea | 1 | food | teapot | earth | Steeped since the last full moon. Drink it slowly.
123 | Chief's Biscuit | 1 | food | cookie | wood | Baked in gratitude, and mostly out of it.
124 | Lucky Clover | 1 | common | clover | earth | The Village Girl finds them. Nobody knows how.
125 | Paper Lantern | 1 | common | asian-lantern | fire | One is lit in Emberholt for every adventurer who is out.
126 | Sealed Letter | 1 | hidden | wax-seal | blood | Not yours, and not yet.
127 | Key to Below | 1 | hidden | skeleton-key | coal | There is no below. The Elder was very clear.
# Known by their numbers
128 | Dragon Badge | 3 | trophy | dragon-head | gold | Won in the Dragons Arena. The arena's merchant takes nothing else.
129 | Summoner Stone | 1 | stone | floating-crystal | violet | Calls other adventurers when a Dungeon Keeper stands in the way.
`,
);

/** All resources by their numbers, from 1. */
export const resources = rows.map((row) => ({
  ...row,
  floor: row.floor as FloorNumber,
  tier: kinds[row.kind](row.floor),
  food: row.kind === 'food',
  hidden: row.kind === 'hidden',
}));
