/*
 * Turns a table of meals into recipes that refer to resources by number and carry finished stat
 * effects. The tier sets a budget of points, and `shareOut` spreads that budget over the stats in
 * the `gives` column according to their shares. Ingredients are written by name for readability
 * and looked up among the resources while the module loads, so the resource table must name them
 * in exactly the same way. The tier is typed by hand: whoever swaps an ingredient for one from a
 * later floor has to raise it too.
 */
import { resources } from './resources.ts';
import { shareOut, statShare } from './stats.ts';
import { amountOf, listOf, readTable, text, whole } from './table.ts';

/** What a meal may give, in points of Attack. */
const budgetOf = (tier: number): number => 10 + 14 * (tier - 1);

/** What the Cook makes of it. The tier is the floor on which the last ingredient turns up; 9 is the Grand Dungeon. */
const rows = readTable(
  { name: text, tier: whole, ingredients: listOf(amountOf), gives: listOf(statShare) },
  `
number | name | tier | ingredients | gives
1 | Boiling Soup | 1 | Swamp Onion 3 | HP 2, Heal Power 1
2 | Smoked Birdy Legs | 1 | Birdy Leg 3 | Attack 2, Agility 1
3 | Spicy Snake | 1 | Snake Fillet 3 | Magic 2, Fire Power 1
4 | Onion Rings of Power | 1 | Swamp Onion 2, Snake Fillet 1 | Magic Defense 2, Defense 1
5 | Chief's Welcome Platter | 1 | Birdy Leg 2, Swamp Onion 2, Chief's Biscuit 1 | HP 2, Attack 1, Magic 1
6 | Scrambled Fresh Eggs | 2 | Fresh Egg 3 | HP 2, Defense 1
7 | Baked Goat Cheese | 2 | Goat Cheese 3 | Magic Defense 2, Magic 1
8 | Banana Split Decision | 2 | Liana Banana 3 | Evasion 2, Agility 1
9 | Cheese Omelette | 2 | Fresh Egg 2, Goat Cheese 2 | Defense 2, Heal Power 1
10 | Birdy Pot Pie | 2 | Birdy Leg 2, Fresh Egg 1, Swamp Onion 1 | HP 2, Earth Resistance 1
11 | Shimmering Steak | 3 | Marbled Steak 3 | Attack 3, Critical Chance 1
12 | Toadstool Risotto | 3 | Toadstool 3, Witch's Thyme 1 | Magic 2, Critical Power 1
13 | Hag's Herbal Broth | 3 | Witch's Thyme 3 | Heal Power 3
14 | Steak and Eggs | 3 | Marbled Steak 1, Fresh Egg 2 | Attack 2, HP 2
15 | Truffle Omelette | 4 | Truffle 2, Fresh Egg 2 | Magic 2, Earth Power 1
16 | Roe on Toast | 4 | Pike Roe 3 | Critical Chance 2, Water Power 1
17 | Fried Tentacle Rings | 4 | Tentacle Tip 3 | Defense 2, Water Resistance 1
18 | Surf and Turf | 4 | Tentacle Tip 2, Marbled Steak 2 | Attack 2, Defense 2
19 | Elder's Tea Time | 4 | Elder's Tea 1, Truffle 1 | Heal Power 2, Magic Defense 2
20 | Snails in Garlic | 5 | Trunk Snail 3, Swamp Onion 2 | HP 2, Defense 2
21 | Beer Bread | 5 | Bathhouse Beer 2, Twisty Acorn 2 | HP 3
22 | Roasted Acorns | 5 | Twisty Acorn 4 | Evasion 2, Air Resistance 1
23 | Bathhouse Breakfast | 5 | Bathhouse Beer 1, Fresh Egg 2 | Attack 2, Agility 1
24 | Honey Cake | 6 | Branch Honey 3 | Heal Power 2, HP 1
25 | Gnarled Jam | 6 | Gnarled Berry 4 | Critical Chance 2, Air Power 1
26 | Tenured Breakfast | 6 | Laboratory Coffee 3 | Agility 2, Magic 1
27 | Coffee With Honey | 6 | Laboratory Coffee 2, Branch Honey 1 | Evasion 2, Agility 1
28 | Scrambled Roc Eggs | 7 | Roc Egg 2 | HP 3, Defense 2
29 | Stuffed Abyss Peppers | 7 | Abyss Pepper 3, Goat Cheese 2 | Attack 2, Fire Power 1
30 | Cabbage Rolls | 7 | Village Cabbage 3, Birdy Leg 2 | Magic Defense 2, Earth Resistance 1
31 | Soup on a Dare | 7 | Abyss Pepper 4, Swamp Onion 2 | Critical Power 2, Fire Resistance 1
32 | Nectar Pudding | 8 | Crown Nectar 3 | Magic 3, Heal Power 1
33 | Hoard Ham in Honey | 8 | Hoard Ham 3, Branch Honey 2 | Attack 3, HP 2
34 | Flaming Fruit Salad | 8 | Dragonfruit 3, Gnarled Berry 2 | Magic 2, Fire Power 1
35 | Dragon's Breakfast | 8 | Hoard Ham 2, Roc Egg 1 | HP 2, Attack 2, Critical Chance 1
36 | Bread of the Gods | 9 | Ambrosia Crust 3, Manna 2 | HP 3, Heal Power 2
37 | Grapes in Old Wine | 9 | Temple Grape 3, Sacrificial Wine 2 | Magic 3, Water Power 1
38 | Pilgrim's Hot Pot | 9 | Pilgrim's Sausage 3, Village Cabbage 2 | Attack 3, Earth Power 1
39 | Moonlight Supper | 9 | Moon Cake 2, Crown Nectar 1 | Evasion 2, Air Power 1
40 | Last Supper But One | 9 | Sacrificial Wine 2, Ambrosia Crust 2, Hoard Ham 1 | Attack 2, Magic 2, HP 2, Defense 1
`,
);

/**
 * Steak and Eggs shows the whole way: tier 3 gives a budget of 10 + 14 * 2 = 38, which goes to
 * `shareOut` with the equal shares Attack 2 and HP 2. The same shares in tier 1 would have had 10
 * points to divide.
 */
export const foodRecipes = rows.map(({ number, name, tier, ingredients, gives }) => ({
  number,
  name,
  tier,
  ingredients: ingredients.map(([ingredient, amount]) => {
    // Both conditions are needed: the name alone would also accept a resource that can't be eaten.
    // The comparison is exact, including capitals and apostrophes.
    const food = resources.find((resource) => resource.food && resource.name === ingredient);
    // Stops the import at the first unknown ingredient and names both meal and ingredient, so a
    // typo can't end up as a recipe without a resource.
    if (!food) throw new Error(`${name} is cooked from "${ingredient}", which is no food`);
    // The number replaces the name from here on, so renaming a resource means changing this table
    // but leaves finished recipes as they were.
    return { resource: food.number, amount };
  }),
  effects: shareOut(budgetOf(tier), gives),
}));
