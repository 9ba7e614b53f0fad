/** Colours as 0xrrggbb. */
export const Color = {
  Black: 0x000000,
  Red: 0xff0000,
  Grey: 0x808080,
  BlackChar: 0x3d3d3d,
  GreyChar: 0x808080,
  WhiteChar: 0xffffff,
  WhiteChar2: 0xafaeb3,
  YellowChar: 0xf8e560,
  GreenChar: 0x2dcc94,
  BlueChar: 0x5cd6f2,
  PurpleChar: 0xe373e7,
  GoldenChar: 0xfce944,
  RedChar: 0xed4441,
  PinkChar: 0xff00a2,
  CritChar: 0xf44c4c,
  RecoverChar: 0x1bd33e,
  GreyLine: 0x52565a,
  SubTitle: 0xafaeb3,
  WhiteBtn: 0x6370a2,
} as const;

/** The colour of each `Rare`; 5 to 9 are no rarities. */
export const RARE_COLORS: readonly number[] = [
  Color.WhiteChar,
  Color.BlueChar,
  Color.PurpleChar,
  Color.GoldenChar,
  Color.RedChar,
  Color.WhiteChar,
  Color.WhiteChar,
  Color.WhiteChar,
  Color.WhiteChar,
  Color.WhiteChar,
  Color.PinkChar,
];

/** The same for colour tags in rich text, where red names stay white. */
export const RARE_COLORS_STR: readonly string[] = [
  '#ffffff',
  '#5cd6f2',
  '#e373e7',
  '#ebb600',
  '#ffffff',
  '#ffffff',
  '#ffffff',
  '#ffffff',
  '#ffffff',
  '#ffffff',
  '#ff00a2',
];
