import { frame, type Picture, type Pictures } from '../draw/picture.ts';
import { clipped, dashes, line, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { INK, INTERFACE, JELLY, MATTER, type Tones } from '../palette.ts';

/** A box with an ink line around it; `inside` draws below the line and gets the outline inside it. */
export function inkBox(
  width: number,
  height: number,
  radius: number,
  ink: number,
  inside: (outline: string) => Svg,
  [x, y] = [0, 0],
): Svg {
  const inner = roundedBox(x + ink, y + ink, width - 2 * ink, height - 2 * ink, radius - ink);
  return shape(roundedBox(x, y, width, height, radius), INK) + clipped(inner, inside(inner));
}

const gloss = (opacity = 0.9): Svg =>
  shape(roundedBox(22, 14, 30, 9, 4.5) + roundedBox(58, 14, 9, 9, 4.5), '#fff', { opacity });

/** What a finger can press: lit jelly with a lower lip and two spots of gloss. */
export const jellyBox = (width: number, height: number, radius: number, [base, shade, glow]: Tones, shine = 0.9): Svg =>
  inkBox(
    width,
    height,
    radius,
    5,
    (outline) =>
      shape(outline, glow) +
      shape(outline, shade, { move: 'translate(-3,-5)' }) +
      shape(outline, base, { move: 'translate(-7,-13)' }),
  ) + (shine ? gloss(shine) : '');

const button = (tones: Tones, shine?: number): Picture =>
  frame(132, 96, jellyBox(132, 96, 36, tones, shine), [72, 42, 44, 46]);

const flat = (colour: string): Tones => [colour, colour, colour];

/** Tabs stand on a shelf, so they have no lower edge. */
function tab(height: number, [base, shade]: Tones, shine: number): Picture {
  const outer = `M0,${height + 40}V30A30,30 0 0 1 30,0H102A30,30 0 0 1 132,30V${height + 40}Z`;
  const inner = `M5,${height + 40}V30A25,25 0 0 1 30,5H102A25,25 0 0 1 127,30V${height + 40}Z`;
  return frame(
    132,
    height,
    shape(outer, INK) +
      clipped(inner, shape(inner, shade) + shape(inner, base, { move: 'translate(-7,0)' })) +
      gloss(shine),
    [72, 40, 42, 20],
  );
}

const panel = frame(
  160,
  160,
  inkBox(160, 160, 44, 5, () => {
    const hole = roundedBox(14, 14, 132, 132, 30);
    return (
      shape(roundedBox(0, 0, 160, 160, 44), INTERFACE.frame) +
      clipped(
        hole,
        shape(hole, INTERFACE.frameLight) +
          shape(hole, '#2B1E48', { move: 'translate(4,5)' }) +
          shape(roundedBox(18, 19, 124, 123, 27), INTERFACE.panel),
      )
    );
  }),
  [56, 56, 56, 56],
);

/** A label with stitches. The middle of the seam stretches a little, so long titles take the wide one. */
function stitched(width: number, fill: (outline: string) => Svg, seam: string, edge = ''): Picture {
  return frame(
    width,
    84,
    inkBox(width, 84, 24, 5, fill) + edge + dashes(roundedBox(13.5, 13.5, width - 27, 55, 13), 3, seam, 9, 6),
    [40, 38, 40, 40],
  );
}
const cloth = (outline: string): Svg =>
  shape(outline, MATTER.cloth[1]) + shape(outline, MATTER.cloth[0], { move: 'translate(-5,-6)' });
const night = (outline: string): Svg => shape(outline, INTERFACE.well);
const goldEdge = (width: number): Svg => line(roundedBox(7, 7, width - 14, 70, 17), 4, JELLY.honey[0]);

/** A plain box in one colour, with an ink line where `ink` is given. */
const plain = (size: number, radius: number, colour: string, ink = 0): Picture =>
  frame(
    size,
    size,
    inkBox(size, size, radius, ink, (outline) => shape(outline, colour)),
    [radius + 4, radius + 4, radius + 4, radius + 4],
  );

/** Dark pills that hold amounts and messages: an ink line, then one in frame colour. */
function pill(height: number, ink: number, seam: number, opacity = 1): Picture {
  const radius = height / 2;
  const half = ink + seam / 2;
  return frame(
    height + 8,
    height,
    `<g opacity="${opacity}">${inkBox(height + 8, height, radius, ink, night)}</g>` +
      line(roundedBox(half, half, height + 8 - 2 * half, height - 2 * half, radius - half), seam, INTERFACE.frame),
    [radius, radius - 1, radius, radius - 1],
  );
}

const bar = (height: number, ink: number): Picture =>
  frame(height + 8, height, inkBox(height + 8, height, height / 2, ink, night), [
    height / 2,
    height / 2 - 1,
    height / 2,
    height / 2 - 1,
  ]);

/** The moving part of a bar: it lies inside the ink, so it is that much lower than the bar. */
function barFill(height: number, [base, shade]: Tones): Picture {
  const width = height + 12;
  const outline = roundedBox(0, 0, width, height, height / 2);
  const lip = Math.round(height / 4);
  return frame(
    width,
    height,
    clipped(outline, shape(outline, shade) + shape(`M0,0H${width}V${height - lip}H0Z`, base)) +
      line(`M${height * 0.42},${height * 0.25}H${width - height * 0.42}`, Math.max(2.5, height / 6), '#fff', 0.7),
    [height / 2 + 2, height / 2 - 1, height / 2 + 2, height / 2 - 1],
  );
}

/** Boxes, buttons, labels and bars that stretch to any size. */
export function framePictures(): Pictures {
  const pictures: Pictures = {
    panel,
    card: plain(72, 26, INTERFACE.card, 4),
    well: plain(60, 22, INTERFACE.well),
    title: stitched(250, cloth, '#CBA57C'),
    name_label: stitched(250, night, '#8A5F4A', goldEdge(250)),
    tag: frame(64, 44, inkBox(64, 44, 14, 4, cloth), [20, 18, 20, 18]),
    button_disabled: button(flat(INTERFACE.disabled), 0),
    button_off: button(INTERFACE.notChosen, 0.45),
    tab_on: tab(98, JELLY.honey, 0.9),
    tab_off: tab(88, INTERFACE.notChosen, 0.45),
    pill: pill(56, 4, 3),
    pill_small: pill(44, 4, 3),
    toast: pill(76, 4, 4, 0.94),
    bar: bar(38, 5),
    bar_thin: bar(18, 4),
    bar_boss: frame(
      80,
      68,
      inkBox(80, 68, 34, 5, night) + line(roundedBox(7, 7, 66, 54, 27), 4, '#FF9D1F'),
      [36, 32, 36, 32],
    ),
  };
  for (const colour of ['honey', 'sky', 'coral', 'teal', 'violet'] as const) {
    pictures[`button_${colour}`] = button(JELLY[colour]);
    pictures[`bar_fill_${colour}`] = barFill(28, JELLY[colour]);
    pictures[`bar_thin_fill_${colour}`] = barFill(10, JELLY[colour]);
  }
  return pictures;
}
