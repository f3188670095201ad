/** The colours that signs are drawn in, as 24-bit red, green, blue. Artists make lighter and darker tones of them. */
export const tints = {
  water: 0x2f86e6,
  fire: 0xe5502b,
  earth: 0x5fa83c,
  air: 0xe0c95a,
  neutral: 0xc3c8d2,
  ice: 0x9fdcf0,
  teal: 0x2fa79a,
  violet: 0x8e5bd0,
  pink: 0xe884b4,
  blood: 0xb0202e,
  rust: 0xb5622f,
  gold: 0xf2b824,
  brass: 0xc79a45,
  wood: 0x9b6a3c,
  leather: 0x7d5136,
  bone: 0xe6dcc0,
  stone: 0x8d8f93,
  iron: 0x6f7c8c,
  coal: 0x5f5c6b,
} as const;
export type Tint = keyof typeof tints;
