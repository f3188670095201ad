import { readTable } from '../table.ts';
import { skillColumns } from './columns.ts';

/** What monsters do. Their own tables tell who can do what. */
export const monsterSkills = readTable(
  skillColumns,
  `
number | name | kind | element | target | uses | effect | does
# Muddy Waters and Ashen Outskirt
53 | Mud Splash | physical | water | enemy | | 137 | strike 18; 30% Evasion -1 for 2
54 | Sink In | hindrance | earth | enemy | 2 | 168 | Haste -2 for 3; blight earth
55 | Pinch, Pinch | physical | water | enemy | | 19 | strike 11 x2
56 | Lucky Penny | support | neutral | self | 2 | 64 | Critical Chance +2 for 3
57 | Peppered Bite | physical | fire | enemy | | 13 | strike 16; Poison -1 for 2
58 | Snap | physical | water | enemy | | 10 | strike 22
59 | Tail Sweep | physical | water | enemy | | 169 | strike 20; 30% Defense -1 for 2
60 | Frantic Scratching | physical | neutral | enemy | | 14 | strike 8 x3
61 | Peck | physical | neutral | enemy | | 52 | strike 19
62 | Running Kick | physical | air | enemy | | 54 | strike 22; self Haste +1 for 2
63 | Smolder | magic | fire | enemy | | 39 | strike 20
64 | Friend of Crows | support | neutral | self | 2 | 131 | Magic +2 for 3
65 | Unpaid Toll | physical | earth | enemy | | 147 | strike 26
66 | Bad Luck Stare | hindrance | neutral | enemy | 2 | 190 | Attack -1 for 3
# Root Lianas and Cinder Foothills
67 | Boomerang Banana | physical | air | enemy | | 126 | strike 12 x2
68 | Swing and Slap | physical | earth | enemy | | 221 | strike 21
69 | Angry Feathers | physical | air | enemy | | 103 | strike 20; 25% Bleed -1 for 2
70 | Sprout Teeth | physical | earth | enemy | | 130 | strike 22; 30% Bleed -1 for 2
71 | Flutter Lashes | hindrance | earth | enemy | 2 | 129 | Defense -1 for 3; Marked for 2
72 | Thorny Embrace | physical | earth | enemy | | 90 | strike 20; Bleed -1 for 3
73 | Headbutt | physical | earth | enemy | | 210 | strike 25
74 | Constructive Criticism | physical | earth | enemy | 3 | 89 | strike 20; Might -1 for 2
75 | Hot Feet | magic | fire | enemy | | 87 | strike 22
76 | Roll Over | physical | fire | enemy | | 47 | strike 25
77 | Curl Up | shield | fire | self | 2 | 82 | shield 15; Defense +1 for 3
78 | Grim Drops Something | physical | earth | enemy | | 35 | strike 30
79 | Grum Turns Over | physical | neutral | enemy | | 66 | strike 22; 25% Stunned for 1
80 | Dust of Dreams | hindrance | air | enemy | 2 | 189 | 60% Asleep for 2
81 | Wing Beat | magic | air | enemy | | 102 | strike 24; self Evasion +1 for 2
# Hag-ly Roots and Grotto-esque Entrance
82 | Homework | magic | water | enemy | | 85 | strike 23
83 | Hop, Croak, Hop | support | neutral | self | 2 | 77 | Evasion +2 for 2
84 | Boil Over | magic | fire | enemy | | 149 | strike 25
85 | Stock Cube | heal | fire | self | 2 | 141 | heal 20
86 | Sweep Aside | physical | air | enemy | | 171 | strike 23
87 | Spring Cleaning | support | air | self | 2 | 84 | cleanse; Haste +2 for 3
88 | Root Cause | mixed | earth | enemy | | 163 | strike 28
89 | Hex of Itching | hindrance | neutral | enemy | 3 | 71 | Attack -1 for 3; Magic -1 for 3
90 | I See a Tall Stranger | support | neutral | self | 2 | 143 | Magic +2 for 3; Evasion +1 for 3
91 | Loud Yawn | hindrance | neutral | enemy | 2 | 109 | 50% Asleep for 2
92 | Stone Elbow | physical | earth | enemy | | 44 | strike 25
93 | Stampede | physical | water | enemy | | 9 | strike 28; self Haste +1 for 2
94 | Glow | magic | fire | enemy | | 187 | strike 22; Evasion -1 for 2
95 | Lights Out | hindrance | neutral | enemy | 2 | 213 | 50% Asleep for 2
96 | Slam Shut | physical | earth | enemy | | 127 | strike 30
97 | We Don't Want Any | hindrance | earth | enemy | 2 | 128 | 40% Stunned for 1; Attack -1 for 3
98 | Hut Kick | physical | earth | enemy | | 99 | strike 28; Defense -1 for 3
# Tangled Roots and Iron Pools
99 | Needlework | physical | air | enemy | | 154 | strike 24; Bleed -1 for 2
100 | Made to Measure | hindrance | air | enemy | 3 | 79 | Haste -2 for 3; Evasion -1 for 3
101 | Whistling Spores | magic | air | enemy | | 136 | strike 20; Poison -1 for 3
102 | Marching Tune | support | neutral | self | 2 | 74 | Attack +1 for 3; Magic +1 for 3
103 | Rooted to the Spot | hindrance | earth | enemy | 2 | 51 | Haste -2 for 3; 30% Stunned for 1
104 | Static Hug | magic | air | enemy | | 95 | strike 24; 15% Stunned for 1
105 | Cold Bell | magic | water | enemy | | 78 | strike 25; Haste -1 for 2
106 | Fork Out | physical | water | enemy | | 206 | strike 26
107 | Anchors Away | mixed | water | enemy | | 148 | strike 32; Haste -1 for 2
108 | Auntie's Wave | magic | water | enemyForAllEnemies | 3 | 93 | strike 26
109 | Storm in a Halo | magic | air | enemy | | 91 | strike 32
110 | Six Wings, One Mind | magic | air | enemy | 3 | 38 | strike 36; 25% Stunned for 1
# Twisty Trunk and Dwarf Thermae
111 | Who's There | physical | air | enemy | | 173 | strike 9 x3
112 | Joust | physical | earth | enemy | | 24 | strike 28
113 | En Garde | shield | earth | self | 2 | 174 | shield 15; Thorns +1 for 3
114 | Deep Note | magic | air | enemy | | 170 | strike 26; Magic Defense -1 for 3
115 | Coil of Wind | mixed | air | enemy | | 31 | strike 30
116 | Shedding Season | support | air | self | 2 | 73 | Evasion +2 for 3; cleanse
117 | Towel Snap | physical | water | enemy | | 65 | strike 26; 30% Bleed -1 for 2
118 | Soap in the Eyes | magic | water | enemy | | 178 | strike 20; Critical Chance -2 for 3
119 | Lather Up | shield | water | self | 2 | 177 | shield 20
120 | Rubber Duck Dive | physical | water | enemy | | 156 | strike 26
121 | More Steam | magic | fire | enemy | | 152 | strike 28
122 | Birch Twigs | hindrance | neutral | enemy | 2 | 158 | Defense -2 for 3
123 | Pull the Plug | mixed | water | enemyForAllEnemies | 3 | 182 | strike 30; Protection -1 for 3
124 | Royal Decree | hindrance | neutral | enemy | 2 | 196 | Haste -1 for 3; Might -1 for 3
125 | Old Vow | support | neutral | self | 2 | 61 | Attack +2 for 3; Defense +1 for 3
126 | Sweep of Ages | physical | water | enemy | | 28 | strike 34
# Gnarled Branches and Steam Laboratories
127 | Exploding Acorn | physical | fire | enemy | 3 | 62 | strike 32
128 | It Wasn't Me | support | neutral | self | 2 | 199 | Evasion +3 for 2; Focused for 2
129 | Bat Out of Sight | support | neutral | self | 2 | 202 | Evasion +2 for 3
130 | Red Drink | physical | neutral | enemy | | 72 | strike 24 steal 60
131 | Wrapped in Shadow | shield | neutral | self | 2 | 48 | shield 18; Protection +1 for 3
132 | Sting | physical | earth | enemy | | 220 | strike 26; Poison -1 for 2
133 | Objection | physical | neutral | enemy | 3 | 181 | dispel; strike 20
134 | Sentence Passed | magic | air | enemy | | 155 | strike 36
135 | Night Sitting | hindrance | neutral | enemy | 2 | 27 | Attack -2 for 3; Marked for 2
136 | Loose Cogwheel | physical | fire | enemy | | 212 | strike 10 x3
137 | Face Against the Glass | hindrance | neutral | enemy | 2 | 57 | Magic -2 for 3
138 | Spilled Contents | magic | water | enemy | | 186 | strike 28; Rot -1 for 3
139 | Peer Review | hindrance | neutral | enemy | 2 | 192 | Magic -1 for 3; Magic Defense -1 for 3
140 | Successful Experiment | magic | fire | enemy | | 88 | strike 34; self pay 5
141 | Overpressure | mixed | fire | enemy | 3 | 140 | strike 40; self pay 5
142 | Second Hand | physical | neutral | enemy | | 211 | strike 30
143 | Rush Hour | physical | neutral | enemyForAllEnemies | 3 | 145 | strike 10 x3
144 | Running Late | hindrance | neutral | enemy | 3 | 108 | Haste -3 for 3; Evasion -1 for 3
# Foliage Village and Fireabyss Bridge
145 | Neighborhood Watch | physical | earth | enemy | | 30 | strike 30
146 | For the Village | support | neutral | self | 2 | 18 | Attack +2 for 3
147 | Gone Again | support | earth | self | 2 | 200 | Evasion +2 for 2; Focused for 2
148 | Tongue Out of Nowhere | physical | earth | enemy | | 167 | strike 34
149 | Falling Leaves | magic | earth | enemyForAllEnemies | | 222 | strike 28
150 | Public Holiday | heal | earth | self | 2 | 83 | heal 4; Regeneration +1 for 2
151 | New Taxes | hindrance | neutral | enemy | 2 | 195 | Defense -2 for 3; Magic Defense -1 for 3
152 | Three-Armed Bandit | physical | earth | enemy | | 175 | strike 11 x3
153 | Old Salt | physical | earth | enemy | | 216 | strike 32; Defense -1 for 3
154 | Free Sample | physical | fire | enemy | | 29 | strike 34
155 | No Refunds | magic | water | enemy | | 60 | strike 28; Poison -1 for 2
156 | Close the Window | physical | fire | enemy | | 209 | strike 36
157 | Burning Rope | mixed | fire | enemy | | 144 | strike 36; Haste -1 for 2
158 | Mind the Gap | mixed | fire | enemy | 3 | 205 | strike 42
159 | Broken Chains | support | fire | self | 2 | 104 | cleanse; Might +2 for 3
# Verdant Crown and Dragon Den
160 | Harvest | physical | earth | enemy | | 204 | strike 42
161 | Pollen Veil | hindrance | earth | enemy | 2 | 219 | Critical Chance -2 for 3; Evasion -2 for 3
162 | Royal Bow | physical | earth | enemy | | 53 | strike 36
163 | Spring Breeze | heal | air | self | 2 | 146 | heal 15
164 | Absolution | heal | neutral | self | 2 | 46 | heal 12; cleanse
165 | Ring of Saints | magic | air | enemy | | 11 | strike 34
166 | From the Sun | mixed | air | enemy | | 40 | strike 42
167 | Dropped Boat | mixed | water | enemyForAllEnemies | 3 | 36 | strike 36
168 | Hiccup | magic | fire | enemy | | 26 | strike 34
169 | Mine, Mine, Mine | shield | fire | self | 2 | 121 | shield 14; Bulwark +1 for 3
170 | Ring of Candles | magic | fire | enemy | | 96 | strike 36
171 | Long Sermon | hindrance | neutral | enemy | 2 | 193 | Magic -2 for 3; 30% Asleep for 2
172 | First Head Bites | physical | fire | enemy | | 159 | strike 13 x3
173 | All Heads Agree | support | fire | self | 2 | 49 | Attack +2 for 3; Critical Chance +1 for 3
174 | Fine Print | hindrance | neutral | enemy | 3 | 191 | Attack -2 for 3; Magic -2 for 3
175 | Dragon's Breath | mixed | fire | enemyForAllEnemies | | 150 | strike 42
176 | Rent Is Due | mixed | fire | enemy | 2 | 214 | strike 60
177 | Borrowed Flame | magic | fire | enemy | | 151 | strike 40 steal 40
178 | Last Lantern | magic | fire | enemyForAllEnemies | 3 | 215 | strike 44
# The Grand Dungeon
179 | Marble Trident | physical | water | enemy | | 208 | strike 38
180 | Statuesque | shield | water | self | 2 | 125 | shield 20; Defense +2 for 3
181 | Three-Part Harmony | magic | fire | enemy | | 67 | strike 14 x3
182 | Stone Face | support | earth | self | 2 | 139 | Prominence for 3; Defense +2 for 3
183 | Fanfare | magic | air | enemy | | 63 | strike 38; 20% Stunned for 1
184 | Good News | heal | neutral | self | 2 | 50 | heal 15; Might +1 for 3
185 | See Appendix | magic | neutral | enemy | | 122 | strike 36; Magic -1 for 3
186 | Erratum | hindrance | neutral | enemy | 2 | 165 | dispel; blight none
187 | Spring Tide | magic | water | enemy | | 166 | strike 44; Protection -1 for 3
188 | Ebb | heal | water | self | 2 | 70 | heal 15; Regeneration +1 for 3
189 | Bread and Fire | magic | fire | enemy | | 218 | strike 46
190 | Too Many Cooks | physical | fire | enemy | 3 | 22 | strike 15 x4
191 | Splitting Light | magic | neutral | enemy | | 34 | strike 14 x3
192 | Swallow the Offering | physical | neutral | enemy | | 162 | strike 40 steal 30
193 | Long Look | magic | air | enemy | | 138 | strike 40; Evasion -2 for 3
194 | Souvenirs | physical | earth | enemy | | 203 | strike 38; Rot -1 for 3
195 | Are We There Yet | hindrance | neutral | enemy | 2 | 197 | Haste -3 for 3; Might -1 for 3
196 | Pilgrim's Chant | support | neutral | self | 2 | 123 | Undying for 2; Regeneration +2 for 3
197 | Almost Holy | magic | earth | enemy | | 188 | strike 42
198 | Landslide | physical | earth | enemyForAllEnemies | | 164 | strike 42
199 | Snowed In | magic | water | enemy | 3 | 124 | strike 36; Haste -2 for 3; 30% Asleep for 2
200 | Thunderhead | magic | air | enemy | | 92 | strike 46
201 | Three Judgments | magic | air | enemyForAllEnemies | 3 | 134 | strike 16 x3
`,
);
