/** What people call themselves in Emberholt. */
export const names = `
Ana Wren Tilda Rowan Bramble Mudfoot Ysolde Corvin Petra Hobb Fenna Garrick Maris Oswin Thistle Juniper Aldo Birk Saffi Quill
Moss Ember_Lee Sootling Old.Nan Hazelnut Grub Tansy Wick Lorn Pip Isolt Cob Ferris Dragomir Nell Odo Sorrel Vesper Brack Ilse
Kestrel Tumble Marrow Flint Ginger-Tom Ravenna Bobbin Crumb Hestia Jory Kipper Lumen Mab Nettle Orrin Pumpernickel Rusk Sable
Tobias Una Varg Willa Xanthe Yarrow Zeb Ashby Burdock Clove Dorn Elka Fogg Gwin Hemlock Ivo Jasper Kettle Linnet Morwen Nib
Otter Perrin Quince Rook Stoat Tamsin Umber Vale Wobble Yew Anselm Bex Cinder Dusk Edda Finch Goose Harrow Inkpot Jinx Knot
Lark Mistral Nox Oriel Parsley Rhona Spindle Torvald Ursa Vole Wimple Zinnia Arlo Bees! Cricket Dilly Elder.Ed Frost Gnat
Heron Iris Jot Kindle Lupin Mortimer Noodle Onyx Plum Rune Sparrow Tallow Ulf Velvet Wisp Yonder Alder Bellow Cask Damson
Egg_Wizard Farrow Gristle Hush Ingot Jolly Krum Lofty Mildred Nutmeg Oakley Pebble Rusty Sprout Turnip Vixen Whisk MrBucket
`
  .trim()
  .split(/\s+/);
