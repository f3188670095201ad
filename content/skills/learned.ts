import { MasteryEntry } from '../../protocol/catalogues/records.ts';
import { nameOf, readTable, text, whole } from '../table.ts';
import { tints } from '../tints.ts';
import { skillColumns } from './columns.ts';

/** Whether a counter takes on the element of the skill. */
const counters = { elemental: false, plain: true };

/** What adventurers learn: so many points in a path teach the skill. Each place of the mastery trees has one. */
export const learnedSkills = readTable(
  {
    path: nameOf(MasteryEntry),
    points: whole,
    ...skillColumns,
    counter: nameOf(counters, 'elemental'),
    sign: text,
    tint: nameOf(tints),
  },
  `
number | path | points | name | kind | element | target | uses | effect | does | counter | sign | tint
# Everybody
1 | will | 0 | Strike | adaptive | own | enemy | | 8 | strike 14 | | mailed-fist | neutral
# Rogue
2 | rogue | 1 | Quick Cut | physical | own | enemy | | 7 | strike 26; self Critical Chance +1 for 2 | | quick-slash | air
6 | rogue | 5 | Backstab | physical | neutral | enemy | 8 | 80 | strike 32; self Critical Power +1 for 2 | | backstab | neutral
7 | rogue | 15 | Smoke Bomb | hindrance | neutral | enemySlot | 8 | 160 | strike 37; Critical Chance -2 for 3; self Evasion +2 for 3 | | smoke-bomb | stone
8 | rogue | 30 | Flurry of Cuts | physical | air | enemy | | 75 | strike 11 x3; self Evasion +1 for 2 | | slashed-shield | air
9 | rogue | 40 | X Marks the Spot | physical | neutral | enemy | 3 | 105 | strike 44; Marked for 2 | plain | cross-mark | blood
# Advanced Rogue
10 | advancedRogue | 10 | Venom Blade | physical | earth | enemy | 8 | 201 | strike 33; Poison -2 for 3 | | dripping-blade | earth
11 | advancedRogue | 15 | Vanish | support | neutral | self | 3 | 68 | heal 15; Evasion +3 for 2; Focused for 2 | | invisible | violet
12 | advancedRogue | 20 | Thousand Knives | physical | neutral | enemyForAllEnemies | 3 | 120 | strike 40; Bleed -1 for 2 | plain | thrown-daggers | neutral
# Ranger
13 | ranger | 10 | Rain of Arrows | physical | air | enemyForAllEnemies | 8 | 42 | strike 42; self Evasion +2 for 2 | | target-arrows | air
14 | ranger | 20 | Hunter's Rhythm | physical | neutral | enemy | | 41 | strike 23 x2; self Haste +1 for 3; self Might +1 for 3 | | striking-arrows | earth
# Assassin
15 | assassin | 10 | Out of Nowhere | physical | neutral | enemy | 8 | 20 | strike 42 piercing; self Evasion +2 for 2 | plain | hooded-assassin | violet
16 | assassin | 20 | Last Curtain | physical | fire | enemy | 1 | 32 | self Critical Power +3 for 2; strike 64 | | triple-scratches | fire
# Warrior
3 | warrior | 1 | Heavy Blow | physical | own | enemy | | 133 | strike 29 | | battle-axe | fire
17 | warrior | 5 | Raise Shield | shield | neutral | self | 8 | 179 | shield 20; Defense +1 for 3 | | shield | gold
18 | warrior | 15 | Sunder Armor | physical | earth | enemy | | 194 | strike 29; Defense -1 for 3 | | armor-downgrade | earth
19 | warrior | 30 | Battle Cry | support | neutral | selfForAllAllies | 3 | 43 | Attack +2 for 3; Defense +1 for 3 | | shouting | fire
20 | warrior | 40 | Earthshaker | physical | earth | enemyForAllEnemies | 3 | 56 | strike 34; 20% Stunned for 1 | | quake-stomp | earth
# Advanced Warrior
21 | advancedWarrior | 15 | Over Here! | support | neutral | self | 3 | 132 | Prominence for 3; Protection +1 for 3 | | sun-radiations | gold
22 | advancedWarrior | 10 | Anvil Drop | physical | neutral | enemy | 8 | 185 | strike 59; Haste -2 for 2 | plain | anvil-impact | iron
23 | advancedWarrior | 20 | Hammer Throw | physical | fire | enemy | | 25 | strike 38; Attack -1 for 2 | | hammer-drop | rust
# Berserker
24 | berserker | 10 | Blood Frenzy | physical | fire | enemy | 8 | 172 | strike 41 steal 10; self Might +1 for 3 | | fanged-skull | blood
25 | berserker | 20 | Red Harvest | physical | neutral | enemy | 3 | 207 | self pay 10; strike 76 steal 10 | plain | sickle | fire
# Warden
26 | warden | 20 | Stand Behind Me | shield | neutral | otherAlly | 8 | 180 | shield 25; self Prominence for 2; self Defense +2 for 2 | | guards | gold
27 | warden | 10 | Stone Hedgehog | physical | earth | enemy | | 37 | strike 61; self Thorns +1 for 3 | | hedgehog | stone
# Mage
4 | mage | 1 | Arcane Bolt | magic | own | enemy | | 198 | strike 28 | | bolt-spell-cast | water
5 | mage | 5 | Splintering Spell | magic | ownVariant | enemy | 8 | 21 | strike 13 x3 | | crystal-growth | violet
28 | mage | 15 | Mend | heal | neutral | ally | 3 | 12 | heal 12 | | health-normal | earth
29 | mage | 30 | Lance of Frost | magic | water | enemy | | 86 | strike 34; Haste -1 for 2 | | ice-spear | water
30 | mage | 40 | Fireball | magic | fire | enemyForAllEnemies | 8 | 58 | strike 28 | | fireball | fire
# Advanced Mage
31 | advancedMage | 10 | Warding Circle | support | neutral | selfForAllAllies | 3 | 101 | Magic Defense +2 for 3 | | magic-swirl | ice
32 | advancedMage | 15 | Cleansing Rain | heal | water | selfForAllAllies | 3 | 176 | heal 8; cleanse | | raining | water
33 | advancedMage | 20 | Thunderbolt | magic | air | enemy | 8 | 94 | strike 56; 20% Stunned for 1 | | lightning-branches | air
# Druid
34 | druid | 10 | Healing Blossom | heal | earth | ally | 8 | 183 | heal 3; enemies strike 29 | | flower-emblem | pink
35 | druid | 20 | Second Spring | heal | earth | allySlot | 1 | 184 | revive 60; Regeneration +1 for 3 | | plant-seed | earth
# Necromancer
36 | necromancer | 10 | Soul Leech | magic | water | enemy | 8 | 161 | strike 30 steal 15 | | soul | teal
37 | necromancer | 20 | Grave Fire | magic | fire | fallenEnemy | 8 | 217 | enemies burst 20; enemies strike 38 | | burning-skull | fire
# Rogue Warrior
38 | rogueWarrior | 10 | Open Palm | physical | air | enemy | | 153 | strike 47; self Evasion +1 for 2 | | open-palm | air
39 | rogueWarrior | 15 | Skin of Bark | support | earth | self | 3 | 97 | cleanse; Defense +2 for 3 | | log | wood
40 | rogueWarrior | 20 | Leg Sweep | physical | earth | enemy | 8 | 55 | strike 32; Evasion -2 for 3 | | foot-trip | earth
# Monk
41 | rogueWarrior | 35 | Hundred Fists | physical | neutral | enemy | 8 | 157 | strike 10 x4; self Evasion +2 for 2 | plain | fist | rust
42 | rogueWarrior | 45 | Still Water | heal | water | self | 3 | 81 | heal 13; Evasion +2 for 3; Thorns +1 for 3 | | meditation | water
# Mage Rogue
43 | mageRogue | 15 | Duet | mixed | fire, air | enemy | | 23 | strike 46 | | musical-notes | gold
44 | mageRogue | 10 | Lullaby | hindrance | neutral | enemy | 3 | 76 | 70% Asleep for 2; Magic Defense -1 for 3 | | night-sleep | violet
45 | mageRogue | 20 | Quickstep | support | air | selfForAllAllies | 3 | 135 | Haste +2 for 3; Evasion +2 for 3 | | wingfoot | air
# Bard
46 | mageRogue | 45 | Encore! | support | neutral | fallenAlly | 3 | 45 | revive 45; allies Might +2 for 3; allies Critical Chance +2 for 3 | | lyre | gold
47 | mageRogue | 35 | Wrong Note | magic | air | enemy | 8 | 118 | strike 72; Attack -2 for 3; Magic -2 for 3 | | sonic-shout | pink
# Warrior Mage
48 | warriorMage | 15 | Runic Armor | shield | neutral | self | 8 | 142 | shield 12; Defense +1 for 3; Magic Defense +1 for 3 | | layered-armor | water
49 | warriorMage | 10 | Sword of Light | mixed | neutral | enemy | | 59 | strike 49 | | winged-sword | gold
50 | warriorMage | 20 | Bound by Oath | hindrance | neutral | enemy | 8 | 100 | strike 46; Might -1 for 3; Haste -2 for 3 | | crossed-chains | iron
# Guardian
51 | warriorMage | 35 | Sanctuary | mixed | neutral | enemy | 8 | 98 | strike 67; allies shield 2 | | angel-wings | neutral
52 | warriorMage | 45 | Not Today | support | neutral | otherAllySlot | 1 | 119 | revive 5; Undying for 1; Immunity for 2 | | queen-crown | gold
`,
).map((row) => ({ ...row, plainCounter: counters[row.counter] }));
