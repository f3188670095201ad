/*
 * Builds the list of equipment once, as the module loads, from a table of text. Rows are first
 * ordered by number, because the challenge pieces at the end of the table carry numbers from
 * between the others. Each row then gets stats for five levels, out of a budget of floor, source
 * and level that its shares divide, and its recipe turns from names into resource numbers with
 * amounts. The new floor, stats and recipe come after the spread of the row, so they replace the
 * raw columns, while gives stays in the result as written.
 */
import { Element, Events, type FloorNumber, SlotKind, StatId, type StatValue } from '../protocol/catalogues/records.ts';
import { resources } from './resources.ts';
import { shareOut, statShare } from './stats.ts';
import { listOf, nameOf, readTable, text, whole } from './table.ts';

/** Where a piece comes from, and how much better that makes it. Hidden pieces wait for a later version of the game. */
const sources = { craft: 1, monsters: 1.05, memory: 0.9, challenge: 1.2, hidden: 1 };

/** What a piece of each floor may give at level 1, in points of Attack. */
const floorBudgets = [0, 14, 26, 39, 58, 82, 113, 178, 208, 266, 330];

/** Levels 1 to 5 of a piece. */
const levelFactors = [1, 1.15, 1.3, 1.45, 1.6];

/** How many a recipe asks for, in the order of the resources. An upgrade to level 5 takes five times as many. */
const recipeAmounts = [3, 2, 2];
/**
 * A rare resource costs this much in whatever place of the recipe it stands, so it overrides
 * recipeAmounts rather than being a fourth entry there. A recipe with a rare resource first and
 * another kind second asks for 1 and 2 instead of 3 and 2. Whether it applies depends on the kind
 * in resources.ts, not on the table below, so changing the kind of a resource there also changes
 * the price of each piece that names it. As with the amounts above, the number is the one before
 * any multiplying for an upgrade.
 */
const rareAmount = 1;

/**
 * The shares of `gives` tell what a piece is good at; the numbers follow from floor, source and level. A crafted piece
 * names its resources, the most needed first. Monsters name what they drop in their own tables.
 */
const rows = readTable(
  {
    name: text,
    floor: whole,
    source: nameOf(sources),
    slot: nameOf(SlotKind),
    element: nameOf(Element),
    event: nameOf(Events, 'none'),
    sign: text,
    gives: listOf(statShare),
    recipe: listOf(text),
  },
  `
number | name | floor | source | slot | element | event | sign | gives | recipe
# Muddy Waters and Ashen Outskirt; what players forge first is good against the monsters that they meet first
1 | Crabclaw Hatchet | 1 | craft | weapon | fire | | hatchet | Attack 4, Critical Chance 1 | Crab Claw, Warm Mud
2 | Potlid Shield | 1 | craft | offHand | water | | round-shield | Defense 2, HP 2 | Toll Coin, Warm Mud
3 | Bogtooth Cap | 1 | craft | head | water | | gauls-helm | HP 2, Attack 1 | Mossy Tooth, Red Snakeskin
4 | Mudlark Vest | 1 | craft | chest | fire | | leather-vest | HP 3, Magic Defense 1 | Warm Mud, Red Snakeskin
5 | Snakeskin Belt | 1 | craft | waist | fire | | belt | Attack 2, Evasion 1 | Red Snakeskin, Toll Coin
6 | Hand-Me-Down Boots | 1 | craft | legs | fire | | boots | HP 2, Agility 1 | Ruffled Feather, Scorched Straw
7 | Whisker Charm | 1 | craft | accessory | fire | | feather-necklace | Magic 3, Heal Power 1 | Ember Whisker, Ruffled Feather
8 | Ember Twig | 1 | monsters | weapon | fire | | torch | Magic 4, Fire Power 1 |
9 | Scarecrow's Lantern | 1 | monsters | offHand | fire | | lantern-flame | Magic 2, Magic Defense 2 |
10 | Singed Straw Hat | 1 | monsters | head | fire | | cork-hat | Magic 2, Evasion 1 |
11 | Tollman's Waistcoat | 1 | monsters | chest | fire | | sleeveless-jacket | HP 3, Defense 2, Agility -1 |
12 | Bogjaw Girdle | 1 | monsters | waist | water | | belt-armor | HP 2, Defense 1 |
13 | Birdy Stilts | 1 | monsters | legs | air | | bird-limb | Agility 2, Attack 1 |
14 | Collar of Murgh | 1 | monsters | accessory | water | | intricate-necklace | HP 3, Water Resistance 1 |
15 | The Smith's First Knife | 1 | memory | weapon | neutral | | plain-dagger | Attack 3, Critical Power 1 |
16 | Somebody's Nightcap | 1 | memory | head | neutral | | phrygian-cap | HP 2, Heal Power 1 |
17 | Left Boot, Twice | 1 | memory | legs | neutral | | rubber-boot | Agility 1, Defense 2 |
# Root Lianas and Cinder Foothills
18 | Knotwood Club | 2 | craft | weapon | air | | wood-club | Attack 4, HP 1 | Liana Rope, Snapping Petal
19 | Petal Targe | 2 | craft | offHand | earth | | tribal-shield | Defense 2, Evasion 1 | Snapping Petal, Liana Rope
20 | Critic's Helm | 2 | craft | head | earth | | horned-helm | Attack 2, Defense 1 | Disapproving Horn, Down Tuft
21 | Coalfront Jerkin | 2 | craft | chest | fire | | leather-armor | HP 3, Fire Resistance 1 | Hot Coal, Newt Scale
22 | Liana Lasso | 2 | craft | waist | earth | | lasso | HP 2, Agility 1 | Liana Rope, Stubborn Knot
23 | Giant's Even Socks | 2 | craft | legs | earth | | socks | Agility 1, Evasion 1 | Giant's Odd Sock, Down Tuft
24 | Amber Pendant | 2 | craft | accessory | earth | | gem-pendant | Magic 3, Earth Power 1 | Amber Eye, Newt Scale
25 | Dangler's Bow | 2 | monsters | weapon | air | | pocket-bow | Attack 3, Critical Chance 2 |
26 | Hen's Alarm Bell | 2 | monsters | offHand | air | | ringing-bell | Heal Power 2, Magic Defense 1 |
27 | Grum's Sleeping Cap | 2 | monsters | head | air | | santa-hat | HP 3, Magic 1 |
28 | Moth-Fur Mantle | 2 | monsters | chest | air | | fur-shirt | HP 2, Magic 2 |
29 | Vine Corset | 2 | monsters | waist | earth | | corset | Magic 2, HP 1 |
30 | Hot Newt Slippers | 2 | monsters | legs | fire | | slippers | Agility 2, Fire Resistance 1 |
31 | Velissa's Eyespots | 2 | monsters | accessory | air | | earrings | Magic 2, Air Power 1 |
32 | Rolling Pin of Justice | 2 | memory | weapon | neutral | | dough-roller | Attack 3, Defense 1 |
33 | Pot Without a Handle | 2 | memory | offHand | neutral | | cooking-pot | HP 2, Defense 1 |
34 | Somebody's Spare Straps | 2 | memory | waist | neutral | | belt-buckles | Defense 1, Agility 1 |
# Hag-ly Roots and Grotto-esque Entrance
35 | Stirring Ladle | 3 | craft | weapon | fire | | ladle | Magic 4, Heal Power 1 | Cauldron Shard, Broom Bristle
36 | Doorknocker Targe | 3 | craft | offHand | earth | | bordered-shield | Defense 3, HP 1 | Grumpy Knocker, Gargoyle Chip
37 | Hag's Second-Best Hat | 3 | craft | head | fire | | pointy-hat | Magic 3, Fire Power 1 | Marrowroot, Broom Bristle
38 | Shimmerhide Cuirass | 3 | craft | chest | water | | chest-armor | HP 2, Magic Defense 2 | Shimmering Hide, Worm Lantern
39 | Hag's Garter | 3 | craft | waist | fire | | bow-tie-ribbon | Attack 2, HP 2 | Cauldron Shard, Toad Tooth
40 | Sweeping Clogs | 3 | craft | legs | fire | | wooden-clogs | Agility 2, Magic 1 | Broom Bristle, Toad Tooth
41 | Phial of Cackle | 3 | craft | accessory | fire | | drink-me | Magic 2, Critical Chance 2 | Bottled Cackle, Worm Lantern
42 | Doorstop | 3 | monsters | weapon | earth | | stone-axe | Attack 5, Agility -1 |
43 | Peephole Shield | 3 | monsters | offHand | earth | | eye-shield | Defense 2, Evasion 1 |
44 | Marrowroot's Hood | 3 | monsters | head | earth | | hood | Magic 2, Evasion 1 |
45 | Bullhide Breastplate | 3 | monsters | chest | earth | | breastplate | HP 4, Defense 2, Evasion -1 |
46 | Portcullis Skirt | 3 | monsters | waist | earth | | metal-skirt | Defense 3, HP 1 |
47 | Chicken Legs | 3 | monsters | legs | earth | | greaves | Agility 2, HP 2 |
48 | Key to Grindlehut | 3 | monsters | accessory | earth | | pendant-key | Magic 2, Earth Resistance 1 |
49 | Umbrella, Never Returned | 3 | memory | weapon | air | | umbrella | Magic 3, Water Resistance 1 |
50 | The Smith's Old Apron | 3 | memory | chest | neutral | | sleeveless-top | HP 2, Fire Resistance 1 |
51 | Horseshoe, Slightly Used | 3 | memory | accessory | neutral | | horseshoe | Critical Chance 2, HP 1 |
# Tangled Roots and Iron Pools
52 | Seamstress's Needle | 4 | craft | weapon | air | | stiletto | Magic 4, Critical Chance 1 | Spider Silk, Fin Nail
53 | Anvil Shell Shield | 4 | craft | offHand | water | | turtle-shell | Defense 4, Agility -1 | Anvil Shell, Rusty Chain
54 | Puffball Boater | 4 | craft | head | air | | skimmer-hat | Attack 2, Evasion 1 | Loud Spore, Spider Silk
55 | Silk Doublet | 4 | craft | chest | air | | shirt | HP 2, Evasion 2 | Spider Silk, Tangled Log
56 | Chain Apron | 4 | craft | waist | water | | loincloth | Attack 2, Defense 1 | Rusty Chain, Fin Nail
57 | Breeze Sandals | 4 | craft | legs | air | | sandal | Agility 3, Evasion 1 | Captured Breeze, Boar Tusk
58 | Tusk Necklace | 4 | craft | accessory | air | | primitive-necklace | Attack 2, Critical Power 2 | Boar Tusk, Auntie's Anchor
59 | Auntie's Spare Anchor | 4 | monsters | weapon | water | | anchor | Attack 5, Agility -1 |
60 | Jelly Lamp | 4 | monsters | offHand | water | | crystal-ball | Magic 3, Water Power 1 |
61 | Knitted Red Cap | 4 | monsters | head | water | | winter-hat | HP 3, Heal Power 1 |
62 | Tortoise Mail | 4 | monsters | chest | water | | scale-mail | Defense 3, HP 2 |
64 | Truffle Pouch | 4 | monsters | waist | earth | | pouch-with-beads | HP 2, Critical Chance 1 |
65 | Root Greaves | 4 | monsters | legs | earth | | leg-armor | Defense 2, HP 1 |
66 | Zephrael's Storm Ring | 4 | monsters | accessory | air | | swirl-ring | Magic 2, Air Power 1 |
67 | Trowel of Patience | 4 | memory | weapon | earth | | trowel | Magic 3, HP 1 |
68 | Helmet With a Candle Stub | 4 | memory | head | neutral | | mining-helmet | Defense 1, HP 1 |
69 | Dancing Shoes, Both Left | 4 | memory | legs | air | | ballerina-shoes | Evasion 2, Agility 1 |
# Twisty Trunk and Dwarf Thermae
70 | Back-Scrubbing Mace | 5 | craft | weapon | water | | flanged-mace | Attack 4, Water Power 1 | Dwarven Towel, Iron Beak
71 | Lid of the Great Tub | 5 | craft | offHand | water | | attached-shield | Defense 2, HP 2 | Bark Plate, Dwarven Towel
72 | Steam Helmet | 5 | craft | head | water | | diving-helmet | HP 2, Magic Defense 2 | Bottled Steam, Golden Tap
73 | Bathrobe of Office | 5 | craft | chest | water | | robe | Magic 2, HP 2 | Dwarven Towel, Bottled Steam
75 | Towel of Command | 5 | craft | waist | water | | towel | HP 2, Heal Power 1 | Dwarven Towel, Stubborn Soap
76 | Bathing Slippers | 5 | craft | legs | water | | flip-flops | Agility 2, Evasion 1 | Stubborn Soap, Windcoil Plume
77 | Spring Pearl Earring | 5 | craft | accessory | water | | pearl-earring | Magic 2, Heal Power 1 | Spring Pearl, Organ Pipe
78 | Windcoil Whip | 5 | monsters | weapon | air | | whip | Attack 3, Agility 1, Critical Chance 1 |
79 | Snail Ocarina | 5 | monsters | offHand | air | | ocarina | Magic 2, Heal Power 2 |
80 | Woodpecker Helm | 5 | monsters | head | air | | crested-helmet | Attack 2, Critical Power 2 |
81 | Bark Knight's Plate | 5 | monsters | chest | earth | | plastron | HP 3, Defense 2 |
82 | Windcoil Sash | 5 | monsters | waist | air | | black-belt | Evasion 2, Attack 1 |
83 | Ossian's Sabatons | 5 | monsters | legs | water | | metal-boot | Defense 3, HP 2 |
84 | Ossian's Locket | 5 | monsters | accessory | water | | heart-necklace | HP 3, Water Resistance 1 |
86 | Toasting Fork | 5 | memory | weapon | fire | | pitchfork | Attack 3, Fire Power 1 |
87 | Rubber Duck | 5 | memory | offHand | neutral | | plastic-duck | Heal Power 2, HP 1 |
88 | Sunday Dress | 5 | memory | chest | neutral | | travel-dress | Magic Defense 2, HP 1 |
# Gnarled Branches and Steam Laboratories
89 | Adjustable Persuader | 6 | craft | weapon | fire | | monkey-wrench | Attack 5, Agility -1 | Tick-Tock Cog, Bandit Mask
90 | Boilerplate | 6 | craft | offHand | fire | | crenulated-shield | Defense 3, HP 1 | Pressure Valve, Vacant Jar
91 | Scorched Goggles, Repaired | 6 | craft | head | fire | | steampunk-goggles | Magic 2, Critical Chance 1 | Scorched Goggles, Bat Wing
92 | Tenured Coat | 6 | craft | chest | fire | | lab-coat | Magic 2, HP 3 | Scorched Goggles, Vacant Jar
93 | Tool Satchel | 6 | craft | waist | fire | | knapsack | Attack 2, HP 2 | Tick-Tock Cog, Pressure Valve
94 | Spring Heels | 6 | craft | legs | fire | | high-heel | Agility 3, Evasion 1 | Lance Sting, Tick-Tock Cog
95 | Gravel Signet | 6 | craft | accessory | fire | | power-ring | Magic 2, Fire Power 1 | Philosopher's Gravel, Overruled Gavel
97 | The Last Word | 6 | monsters | weapon | air | | gavel | Magic 4, Magic Defense 1 |
98 | Clockwork Buckler | 6 | monsters | offHand | air | | metal-disc | Defense 2, Agility 1 |
99 | Lancer's Plume | 6 | monsters | head | air | | spartan-helmet | Attack 2, Agility 1 |
100 | Upside-Down Cape | 6 | monsters | chest | air | | vampire-cape | Evasion 2, Magic 2 |
101 | Bandit's Loot Sack | 6 | monsters | waist | air | | swap-bag | Critical Chance 2, Evasion 1 |
102 | Legs of Quarterpast | 6 | monsters | legs | water | | robot-leg | HP 3, Attack 1 |
103 | The Eleventh Hour | 6 | monsters | accessory | water | | pocket-watch | Magic 2, Agility 1, Critical Power 1 |
104 | Fencing Spoon | 6 | memory | weapon | neutral | | spoon | Magic 3, Magic Defense 1 |
105 | Top Hat, Occupied | 6 | memory | head | neutral | | magic-hat | Magic 2, Evasion 1 |
106 | Loaded Dice | 6 | memory | accessory | fire | | dice-fire | Critical Chance 3, HP -1 |
# Foliage Village and Fireabyss Bridge
108 | Regulation Thorn | 7 | craft | weapon | air | | barbed-spear | Attack 4, Air Power 1 | Thorn Spear, Roc Down
109 | Leaf Shield | 7 | craft | offHand | earth | | edged-shield | Defense 2, Evasion 2 | Thorn Spear, Mayoral Moss
110 | Tree-Stump Helmet | 7 | craft | head | earth | | dwarf-helmet | HP 2, Defense 2 | Bridge Plank, Mayoral Moss
111 | Xornhide Armor | 7 | craft | chest | earth | | lamellar | HP 3, Defense 2 | Xorn Pebble, Harpy Talon
112 | Moss Kilt | 7 | craft | waist | earth | | skirt | HP 2, Heal Power 2 | Mayoral Moss, Unseen Scale
113 | Unseen Boots | 7 | craft | legs | earth | | tabi-boot | Evasion 3, Agility 1 | Unseen Scale, Harpy Talon
114 | Ring of Living Ember | 7 | craft | accessory | fire | | fire-ring | Magic 3, Fire Power 1 | Living Ember, Ard's Ampoule
115 | Burnt Bridge | 7 | monsters | weapon | fire | | fire-axe | Attack 5, Fire Power 1, Agility -1 |
116 | Peddler's Free Sample | 7 | monsters | offHand | fire | | magic-lamp | Magic 3, Water Power 1 |
117 | Harpy Headdress | 7 | monsters | head | fire | | elf-helmet | Agility 2, Magic 1 |
119 | Mayor's Tailcoat | 7 | monsters | chest | earth | | pirate-coat | Magic 2, HP 2 |
120 | Demon's Kilt Pin | 7 | monsters | waist | fire | | safety-pin | Attack 2, Critical Power 2 |
121 | Hooves of Asterkhan | 7 | monsters | legs | fire | | hoof | Attack 2, HP 2 |
122 | Asterkhan's Nose Ring | 7 | monsters | accessory | fire | | door-ring-handle | Attack 3, Fire Resistance 1 |
123 | Fishing Rod, No Questions | 7 | memory | weapon | water | | fishing-pole | Attack 2, Evasion 2 |
124 | Bagpipes, Unfortunately | 7 | memory | offHand | air | | bagpipes | Magic 2, Heal Power 1 |
125 | Chief's Spare Underwear | 7 | memory | waist | neutral | | underwear | HP 3, Defense 1 |
# Verdant Crown and Dragon Den
126 | Infirena's Letter Opener | 8 | craft | weapon | fire | | relic-blade | Magic 4, Critical Chance 1 | Molten Coin, Wyrm Candle
127 | Dragonscale Shield | 8 | craft | offHand | fire | | dragon-shield | Defense 3, Fire Resistance 1 | Dragon Scale, Spare Collar
128 | Blossom Crown | 8 | craft | head | earth | | laurel-crown | Heal Power 2, Magic 2 | Blossoming Antler, Reaper Petal
130 | Dragonscale Mail | 8 | craft | chest | fire | | mail-shirt | HP 3, Defense 2, Magic Defense 1 | Dragon Scale, Molten Coin
131 | Collar for the Third Head | 8 | craft | waist | fire | | spiked-collar | Attack 2, Defense 1 | Spare Collar, Molten Coin
132 | Skymother Boots | 8 | craft | legs | air | | wingfoot | Agility 3, Evasion 1 | Skymother Plume, Reaper Petal
133 | Spare Monocle | 8 | craft | accessory | fire | | spectacles | Magic 2, Critical Power 2 | Infirena's Monocle, Blessed Spore
134 | Petal Scythe | 8 | monsters | weapon | earth | | scythe | Attack 3, Critical Chance 3 |
135 | Wyrm Hymnal | 8 | monsters | offHand | fire | | burning-book | Magic 3, Magic Defense 1 |
136 | Spore Miter | 8 | monsters | head | earth | | pope-crown | Magic 2, Heal Power 2 |
137 | Skymother's Cloak | 8 | monsters | chest | earth | | wing-cloak | HP 2, Agility 2 |
138 | Hoardling's Purse | 8 | monsters | waist | fire | | wallet | HP 2, Critical Chance 2 |
139 | Stag Leather Boots | 8 | monsters | legs | earth | | leather-boot | HP 2, Agility 2 |
141 | Solenne's Wick | 8 | monsters | accessory | fire | | candlebright | Magic 3, Fire Power 1 |
142 | Kitchen Knives, Complete | 8 | memory | weapon | neutral | | kitchen-knives | Attack 3, Critical Power 1 |
143 | Sombrero of Silence | 8 | memory | head | earth | | sombrero | Defense 2, Magic Defense 1 |
144 | Bunny Slippers | 8 | memory | legs | neutral | | rabbit-head | Evasion 2, Agility 1 |
# The Grand Dungeon, first depths
145 | Trident of the Tide | 9 | craft | weapon | water | | trident | Attack 4, Water Power 2 | Curl of the Tide, Marble Finger
146 | Marble Aegis | 9 | craft | offHand | water | | cross-shield | Defense 3, Magic Defense 2 | Marble Finger, Temple Tile
147 | Tide Diadem | 9 | craft | head | water | | tiara | Magic 3, Heal Power 1 | Curl of the Tide, Torn Footnote
148 | Temple Toga | 9 | craft | chest | water | | roman-toga | Magic 2, HP 3 | Temple Tile, Torn Footnote
149 | Herald's Sash | 9 | craft | waist | water | | ribbon | HP 2, Evasion 2 | Hollow Trumpet, Torn Footnote
150 | Feet of the Idol | 9 | craft | legs | earth | | barefoot | HP 3, Defense 2 | Idol Face, Choir Flame
152 | Godspark Ring | 9 | craft | accessory | fire | | big-diamond-ring | Magic 3, Critical Chance 2 | Godspark, Hearth Ash
153 | Pyrrhan's Poker | 9 | monsters | weapon | fire | | sun-spear | Magic 5, Fire Power 2 |
154 | Choir Book | 9 | monsters | offHand | fire | | open-book | Heal Power 3, Magic 1 |
155 | Ilmara's Gown | 9 | monsters | chest | water | | ample-dress | HP 3, Magic Defense 3 |
156 | Herald's Knot | 9 | monsters | accessory | air | | ankh | Magic 2, Agility 1, Air Resistance 1 |
# The Grand Dungeon, further down
157 | Saint's Hammer | 10 | craft | weapon | earth | | thor-hammer | Attack 5, Critical Power 2, Agility -1 | Saint's Chisel, Mountain Heart
158 | Offering Shield | 10 | craft | offHand | earth | | griffin-shield | Defense 3, HP 2 | Offering Key, Mountain Heart
159 | Mountain Helm | 10 | craft | head | earth | | heavy-helm | HP 3, Defense 2 | Mountain Heart, Pilgrim's Shell
160 | Pilgrim's Plate | 10 | craft | chest | earth | | cape-armor | HP 3, Magic Defense 2 | Pilgrim's Shell, Prism Fang
161 | Girdle of Night | 10 | craft | waist | air | | gem-chain | Magic 3, Evasion 2 | Thread of Night, Watcher's Lash
163 | Pilgrim's Boots | 10 | craft | legs | earth | | walking-boot | HP 2, Agility 2 | Pilgrim's Shell, Prism Fang
164 | Amulet of a Name | 10 | craft | accessory | air | | eye-of-horus | Magic 3, Air Power 2 | Name of a God, Fallen Star
165 | Aelith's Crescent | 10 | monsters | weapon | air | | lunar-wand | Magic 5, Air Power 2 |
166 | Oruun's Fist | 10 | monsters | offHand | earth | | mailed-fist | Attack 3, Defense 3 |
167 | Crown From Below | 10 | monsters | head | neutral | | sharp-crown | Critical Chance 3, Magic Defense 1 |
# Only while their event lasts
168 | Grinning Gourd | 1 | monsters | head | fire | halloween | pumpkin-mask | HP 2, Fire Power 1 |
169 | Candy Crook | 1 | monsters | weapon | air | christmas | candy-canes | Attack 2, Magic 2 |
170 | Painted Shell | 1 | monsters | offHand | earth | easter | easter-egg | Defense 1, Heal Power 2 |
171 | Life Buoy | 1 | monsters | waist | water | summer | life-buoy | HP 3, Water Resistance 1 |
# Not yet
172 | Lamp for Below | 1 | hidden | accessory | neutral | | old-lantern | HP 1, Magic 1 |
# Won in the dungeons of other players, known by their numbers
63 | Rival's Rapier | 1 | challenge | weapon | neutral | | gladius | Attack 3, Magic 3 |
74 | Architect's Pick | 2 | challenge | weapon | earth | | war-pick | Attack 4, Critical Power 1 |
85 | Homemade Halberd | 3 | challenge | weapon | fire | | battle-axe | Attack 4, Magic 2 |
96 | Maker's Rosette | 1 | challenge | accessory | neutral | | ribbon-medal | HP 3, Critical Chance 1 |
107 | Trapdoor | 2 | challenge | offHand | neutral | | wooden-door | Defense 3, HP 2 |
118 | Crown of Other People's Traps | 3 | challenge | head | neutral | | crown-of-thorns | HP 2, Attack 2 |
129 | Dead-End Bow | 4 | challenge | weapon | air | | high-shot | Attack 3, Agility 2 |
140 | Skeleton Staff | 5 | challenge | weapon | water | | skull-staff | Magic 4, Critical Chance 2 |
151 | Boots of the Second Attempt | 4 | challenge | legs | neutral | | steeltoe-boots | HP 3, Evasion 1 |
162 | Coat of Many Corners | 5 | challenge | chest | neutral | | poncho | HP 3, Magic Defense 2 |
173 | Grand Design | 6 | challenge | weapon | earth | | winged-sword | Attack 3, Magic 3, Critical Chance 1 |
174 | Medal for Coming Back | 6 | challenge | accessory | neutral | | medal-skull | HP 3, Critical Power 2 |
`,
);

/**
 * Recipes are written with the names of resources, and this ties such a name to its entry in
 * resources.ts. It is called while the equipment list is being built, which happens as the module
 * loads, so an error from here keeps this module and whatever imports it from loading at all. A
 * wrong recipe therefore shows at startup or in the first test that imports the content, and not
 * when a player opens the smith's list. The piece is passed in for the message alone and has no
 * part in the search.
 */
const resourceNamed = (name: string, piece: string) => {
  // The comparison is exact: capitals, spaces and the kind of apostrophe must agree with
  // resources.ts, so "crab claw" would not find "Crab Claw". Renaming a resource there means
  // changing the recipes here in the same step. If two resources bore the same name, find would
  // return the earlier one and the later one could not be reached from a recipe. The scan runs
  // through the list again for each name in each recipe, which is cheap enough for a job that is
  // done once per load.
  const resource = resources.find((candidate) => candidate.name === name);
  // Without this check a misspelt name would still fail when the number is read from undefined,
  // but that message would tell neither the piece nor the name. Here both are in the text: if row
  // 1 asked for "Crab Claws" and no such resource existed, the error would say that the recipe of
  // Crabclaw Hatchet asks for "Crab Claws". One wrong name is enough to stop the whole list, and
  // only the first one met is reported, in the order of the piece numbers and then of the names in
  // the recipe.
  if (!resource) throw new Error(`The recipe of ${piece} asks for "${name}", which is no resource`);
  // Past the check the type no longer includes undefined, so the caller can read number and kind
  // without testing again. What goes back is the entry of the shared resources list itself and not
  // a copy, so callers should only read from it; writing to it would change the resource for
  // everything else that uses the list. The recipe below keeps just its number, which means that
  // the finished equipment refers to resources by number and that names matter only up to this
  // point.
  return resource;
};

/**
 * The list serves twice in forEverybody: to recognise a stat that has to be doubled, and to supply
 * the stats that take its place. Its order is therefore the order in the result, Attack before
 * Magic, whichever of the two the row named. Adding a third stat here would turn each such entry
 * of a crafted piece into three. No crafted row names both stats at present; one that did would
 * come out with four entries, each stat twice, so a crafted piece should name one of them at most.
 */
const strikingStats: readonly StatId[] = [StatId.attack, StatId.magic];

/** What the smith makes is for fighters and mages alike, as nobody strikes with both stats. */
const forEverybody = (stats: StatValue[]): StatValue[] =>
  stats.flatMap(({ stat, value }) =>
    strikingStats.includes(stat) ? strikingStats.map((one) => ({ stat: one, value })) : { stat, value },
  );

/** All pieces of equipment by their numbers, from 1. */
export const equipment = rows
  .sort((one, other) => one.number - other.number)
  .map((row) => ({
    ...row,
    floor: row.floor as FloorNumber,
    stats: levelFactors.map((factor) => {
      // The budget is the product of three factors. Crabclaw Hatchet, crafted on floor 1, has 14 ×
      // 1 × 1 = 14 points at level 1 and 14 × 1.6 = 22.4 at level 5, to be divided by its shares
      // of 4 and 1; a piece from monsters on that floor starts at 14.7. The result for a level
      // stands at index level - 1. The floor is used as the index itself, hence the leading 0 in
      // floorBudgets, and must lie within 1 to 10: beyond that the entry is undefined and the
      // product NaN, which the exclamation mark does not prevent.
      const stats = shareOut(floorBudgets[row.floor]! * sources[row.source] * factor, row.gives);
      // The doubling has to come after the budget is divided. Crabclaw Hatchet gives 4 shares of
      // Attack and 1 of Critical Chance; shareOut sees just these two, and only then is the Attack
      // value repeated as Magic, at full size. Done before, the extra stat would take its own part
      // of the budget and leave less for each. The values of a crafted piece can thus add up to
      // more than its budget, but a fighter strikes with one of the two stats. Pieces from other
      // sources keep exactly the stats that their row names.
      return row.source === 'craft' ? forEverybody(stats) : stats;
    }),
    recipe: row.recipe.map((name, place) => {
      // The lookup happens once per name because two things are needed from the entry: the number
      // that the finished recipe stores, and the kind that decides the amount. The name of the
      // piece goes along so that a failed lookup can say whose recipe is wrong. Mapping keeps the
      // order of the column, and place is the position in it, so the order in which a row lists
      // its resources is not a matter of taste: it sets the amounts below.
      const resource = resourceNamed(name, row.name);
      // The kind is looked at first and the place only for resources that are not rare. For
      // Crabclaw Hatchet that means 3 Crab Claw and 2 Warm Mud, as long as neither is rare;
      // swapping the two names in the row would swap the amounts. A rare resource does not shift
      // the others, so what stands second still costs 2. The rows name two resources each, and
      // recipeAmounts has room for three; a fourth that is not rare would get undefined as its
      // amount, since the exclamation mark checks nothing when the code runs.
      return { resource: resource.number, amount: resource.kind === 'rare' ? rareAmount : recipeAmounts[place]! };
    }),
  }));
