import { matte } from '../draw/materials.ts';
import { line, oval, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';

/** What shines in a house, and what is left of it in the dark. */
type Glass = 'lit' | 'dark';

/** A building of the town, standing on its origin. */
export interface House {
  svg: Svg;
  /** Lies over the house until its light is lit. */
  dark: Svg;
}

/** A house is drawn with its lights on; the same lights in the dark cover them later. */
export const house = (walls: Svg, lights: (glass: Glass) => Svg): House => ({
  svg: walls + lights('lit'),
  dark: lights('dark'),
});

const glassColour = (glass: Glass): string => (glass === 'lit' ? '#FFE08A' : EMBER.hollow);

export const pane = (x: number, y: number, width: number, height: number, glass: Glass): Svg =>
  shape(roundedBox(x - width / 2, y - height / 2, width, height, Math.min(width, height) / 2.6), glassColour(glass), {
    ink: 5,
  }) + line(`M${x},${y - height / 2}V${y + height / 2}M${x - width / 2},${y}H${x + width / 2}`, 3.6);

/** A round window. */
export const porthole = (x: number, y: number, radius: number, glass: Glass): Svg =>
  oval(x, y, radius, radius, glassColour(glass), { ink: 5 }) +
  line(`M${x},${y - radius}V${y + radius}M${x - radius},${y}H${x + radius}`, 3.6);

/** A round-topped door, standing on y. */
export function door(x: number, y: number, width: number, height: number, tones: Tones = MATTER.wood): Svg {
  const half = width / 2;
  return (
    matte(
      `M${x - half},${y}V${y - height + half}A${half},${half} 0 0 1 ${x + half},${y - height + half}V${y}Z`,
      tones,
      {
        depth: 0.9,
        inside: line(`M${x - width / 6},${y}V${y - height}M${x + width / 6},${y}V${y - height}`, 3, tones[1]),
      },
    ) + oval(x + width / 4, y - height * 0.42, 4, 4, MATTER.gold[0], { ink: 3 })
  );
}

export const smoke = (x: number, y: number, colour = '#FFFFFF'): Svg =>
  oval(x, y, 9, 8, colour, { opacity: 0.75 }) + oval(x + 11, y - 15, 13, 12, colour, { opacity: 0.57 });

/** A small lantern that hangs from its origin. */
export const lamp = (x: number, y: number, glass: Glass): Svg =>
  line(`M${x},${y}V${y + 10}`, 4.5) +
  matte(roundedBox(x - 10, y + 8, 20, 7, 3), MATTER.gold, { depth: 0.4, ink: 4 }) +
  shape(roundedBox(x - 9, y + 15, 18, 20, 5), glassColour(glass), { ink: 4 }) +
  matte(roundedBox(x - 10, y + 34, 20, 6, 3), MATTER.gold, { depth: 0.4, ink: 4 });

/** A sheet of paper, pinned at its upper edge. */
export const note = (x: number, y: number, width: number, height: number, angle = 0, pin = '#E5544F'): Svg =>
  `<g transform="translate(${x},${y}) rotate(${angle})">${
    matte(roundedBox(-width / 2, 0, width, height, 4), MATTER.cloth, { depth: 0.5, ink: 4 }) +
    line(
      `M${-width / 2 + 9},${height * 0.42}H${width / 2 - 9}M${-width / 2 + 9},${height * 0.66}H${width / 2 - 16}`,
      3.4,
      '#B98A5E',
    ) +
    oval(0, 4, 5, 5, pin, { ink: 3.4 })
  }</g>`;
