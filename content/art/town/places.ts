/*
 * Draws the large buildings of the town, each as a House made by house() from two parts: a fixed
 * string of SVG, and a function that draws the lights for a given state of the glass, lit or dark.
 * Buildings are centred on x = 0, with the ground near y = 0 and negative y going up. Within each
 * string the order is the order of painting, so hidden ends and seams depend on what is added
 * later. Helpers inside a function draw one piece at its own origin, which at() then moves, turns,
 * scales or mirrors.
 */
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { at, clipped, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';
import { door, type House, house, lamp, note, pane, porthole } from './house.ts';
import { cushion } from './nature.ts';

/**
 * Each of these is a set of tones picked by index. Here entry 0 fills strokes, entry 1 draws grain
 * and seams, and entry 2 serves for highlights and cords, so a palette in another order would
 * change the drawings.
 */
const { red, gold, cloth, wood, darkWood, steel, stone, leaves } = MATTER;

/** A giant mug with a roof of foam. */
export function taproom(): House {
  // One path for several strokes: a 40 wide line in the default colour and a 28 wide one in wood
  // on top leave a rim of 6 on either side. The mug is added later and covers the joints.
  const handle = 'M118,-146C186,-150 186,-48 116,-52';
  const mug = matte('M-122,-176L-112,-16C-60,4 60,4 112,-16L122,-176Z', wood, {
    depth: 1.8,
    inside: line('M-78,-170L-72,0M-36,-170L-34,6M36,-170L34,6M78,-170L72,0', 4, wood[1]),
  });
  // The width is half the mug's width at that height and has to be worked out by hand. The side of
  // the mug runs from 122 at y = -176 to 112 at y = -16, which gives 119.5 at -136 and 113.4 at
  // -38, hence 119 and 113 below. The lower edge is 1 narrower because the mug tapers by about
  // that much over 17.
  const hoop = (y: number, width: number): Svg =>
    matte(
      `M${-width},${y}C${-width * 0.5},${y + 18} ${width * 0.5},${y + 18} ${width},${y}L${width - 1},${y + 17}C${width * 0.5},${y + 36} ${-width * 0.5},${y + 36} ${-width + 1},${y + 17}Z`,
      gold,
      { depth: 0.7 },
    );
  // Added after the mug, so that its drips hang over the rim at -176.
  const foam =
    matte(
      'M-136,-168C-160,-196 -132,-226 -104,-218C-98,-246 -58,-254 -40,-234C-24,-262 30,-262 42,-236C62,-254 104,-244 106,-216C136,-224 160,-192 134,-168C130,-150 110,-148 104,-158C100,-128 74,-128 72,-152C58,-138 38,-140 32,-152C24,-140 0,-138 -8,-152C-16,-142 -34,-142 -40,-154C-44,-112 -76,-112 -78,-152C-90,-142 -130,-146 -136,-168Z',
      cloth,
      { depth: 1.7 },
    ) +
    line('M-92,-200q12,-14 26,-4M-8,-222q14,-14 30,-2M70,-200q12,-12 26,-2', 5, cloth[1]) +
    oval(-108, -252, 7, 7, '#fff', { ink: 4 }) +
    oval(76, -266, 9, 9, '#fff', { ink: 4 });
  // The two hangers end at -98, while the disc reaches up to -74 - 27 = -101. It is painted after
  // them and hides their ends.
  const sign =
    line('M-120,-112H-164M-156,-112V-98M-136,-112V-98', 5) +
    at(
      -146,
      -74,
      matte(ovalPath(0, 0, 27, 27), red, { depth: 0.8 }) +
        shape('M-10,-11H7V11H-10ZM7,-6H14V6H7', '#FFE9A8', { ink: 3.4 }) +
        shape('M-13,-11C-13,-18 10,-18 10,-11Z', '#fff', { ink: 3 }),
    );
  // Only the panes depend on the light, so they are drawn in the function, while everything else
  // goes into the fixed part.
  return house(
    groundShadow(146, 30, 0, -2) +
      line(handle, 40) +
      line(handle, 28, wood[0]) +
      line('M124,-152C178,-154 180,-66 128,-60', 5, wood[2]) +
      mug +
      hoop(-136, 119) +
      hoop(-38, 113) +
      door(0, 1, 62, 92, red) +
      foam +
      sign,
    (glass) => pane(-68, -80, 32, 36, glass) + pane(68, -80, 32, 36, glass),
  );
}

/** An oak that grew around a library. */
export function storyOak(): House {
  // Draws the right page from the spine at x = 0. A side of -1 flips it into the left page, so
  // both always match and meet at the spine.
  const page = (side: 1 | -1): Svg =>
    at(
      0,
      0,
      matte('M0,6C18,-14 62,-16 84,-6V-62C60,-72 18,-70 0,-50Z', cloth, {
        depth: 0.9,
        inside: line(
          'M14,-38C30,-48 52,-50 70,-46M14,-24C30,-34 52,-36 70,-32M14,-10C30,-20 52,-22 70,-18',
          3.6,
          '#CBA57C',
        ),
      }),
      0,
      [side, 1],
    );
  // The low middle cushion reaches down to -160 + 34 = -126 and so hides the cut top of the trunk
  // at -132. The book is laid over the leaves, and its spine line comes after both pages to cover
  // the seam between them.
  return house(
    groundShadow(128, 28, 0, -2) +
      matte(
        'M-64,-132C-56,-80 -66,-34 -112,-4C-88,8 -66,0 -52,-8C-36,6 32,6 50,-8C66,0 90,8 112,-4C68,-34 58,-80 66,-132Z',
        darkWood,
        {
          depth: 1.7,
          inside: line(
            'M-46,-124C-42,-90 -46,-54 -66,-22M48,-124C42,-92 48,-52 68,-22M-12,-126V-106M18,-128V-104',
            4,
            darkWood[1],
          ),
        },
      ) +
      cushion(-92, -152, 56, 46, leaves, 9, 1.8) +
      cushion(92, -150, 56, 46, leaves, 9, 1.8) +
      cushion(0, -206, 86, 58, leaves, 11, 1.8) +
      cushion(0, -160, 78, 34, leaves, 11, 1.4) +
      at(
        0,
        -148,
        matte('M0,14C20,-6 66,-8 92,4V-58L-92,-58V4C-66,-8 -20,-6 0,14Z', red, { depth: 1 }) +
          page(1) +
          page(-1) +
          line('M0,6V-50', 4),
      ) +
      door(0, 2, 58, 84, red),
    (glass) =>
      lamp(-104, -112, glass) + lamp(104, -110, glass) + porthole(-42, -58, 11, glass) + porthole(42, -58, 11, glass),
  );
}

/** A giant clipboard. */
export function taskBoard(): House {
  // The legs come first, so that the board hides their upper ends. The paper runs from -94 to 94
  // on a board from -112 to 112, which leaves 18 of wood on each side. The clip follows the notes
  // and covers the top edges of both board and paper.
  return house(
    groundShadow(120, 24, 0, -2) +
      matte('M-92,-60L-106,2H-84L-70,-60ZM92,-60L106,2H84L70,-60Z', darkWood, { depth: 0.7 }) +
      matte(roundedBox(-112, -206, 224, 172, 18), wood, {
        depth: 1.7,
        inside: line('M-100,-150H-60M-20,-176H40M60,-60H100M-96,-54H-40', 4, wood[1]),
      }) +
      matte(roundedBox(-94, -188, 188, 138, 8), cloth, { depth: 1.2 }) +
      note(-52, -172, 62, 54, -4) +
      note(34, -176, 84, 46, 3, gold[0]) +
      note(-44, -108, 74, 46, 3, '#4AD3BD') +
      note(46, -118, 62, 58, -3) +
      matte('M-44,-196V-220C-44,-230 -30,-232 -18,-232C-18,-252 18,-252 18,-232C30,-232 44,-230 44,-220V-196Z', steel, {
        depth: 0.9,
      }) +
      oval(0, -234, 6, 6, '#5C7392', { ink: 4 }) +
      line('M-112,-180H-136M112,-180H136', 7),
    (glass) => lamp(-132, -180, glass) + lamp(132, -180, glass),
  );
}

/** A boot that somebody left in a hill; nobody has found its toes yet. */
export function burrowDoor(): House {
  const hill = matte(
    'M-150,-2C-150,-72 -108,-118 -58,-130C-20,-146 48,-142 84,-116C124,-92 150,-54 150,-2C90,12 -90,12 -150,-2Z',
    leaves,
    {
      depth: 1.8,
      inside: line(
        'M-108,-56q4,8 10,0q4,8 10,0M84,-80q4,8 10,0q4,8 10,0M-44,-112q4,8 10,0q4,8 10,0M112,-34q4,8 10,0',
        4,
        leaves[1],
      ),
    },
  );
  // Angles are in degrees from straight up, so x takes the sine and y the cosine, and the same
  // angle turns the stone to point outwards. Angle 0 gives the keystone at (0, -122), where the
  // lamp goes. At a distance of about 62, a stone of half size 13 just reaches the rim of the
  // mouth, whose radius is 50.
  const stones = [-72, -50, -26, 0, 26, 50, 72]
    .map((angle) =>
      at(
        Math.sin((angle * Math.PI) / 180) * 62,
        -62 - Math.cos((angle * Math.PI) / 180) * 60,
        matte(roundedBox(-13, -13, 26, 26, 8), stone, { depth: 0.6 }),
        angle,
      ),
    )
    .join('');
  // Filled, used as a clip and stroked, so the hole, its steps and its outline cannot drift apart.
  // The arc is centred on (0, -62), the same centre the ring of stones uses.
  const mouth = 'M-50,4V-62A50,50 0 0 1 50,-62V4Z';
  // The steps grow narrower and darker as they go up, which reads as going down into the hill.
  // Clipping lets them be wider than the mouth, but they paint over the inner half of its outline,
  // so the line is drawn again before the stones.
  return house(
    groundShadow(160, 28, 0, -2) +
      hill +
      matte('M-18,-136V-168H18V-136Z', stone, { depth: 0.6 }) +
      matte(roundedBox(-26, -178, 52, 16, 7), red, { depth: 0.6 }) +
      shape(mouth, EMBER.hollow, { ink: 6 }) +
      clipped(
        mouth,
        shape('M-60,-6H60V10H-60Z', '#7C5C6E') +
          shape('M-44,-22H44V-8H-44Z', '#634763') +
          shape('M-34,-36H34V-24H-34Z', '#4E3553'),
      ) +
      line(mouth, 6) +
      stones +
      matte('M-78,4V-30C-78,-40 -50,-40 -50,-30V4ZM78,4V-30C78,-40 50,-40 50,-30V4Z', stone, { depth: 0.7 }) +
      at(
        96,
        -42,
        matte(roundedBox(-30, -18, 60, 34, 7), wood, { depth: 0.7 }) + line('M-16,0H12M4,-8L14,0L4,8', 5),
        -6,
      ) +
      line('M96,-24V4', 11) +
      line('M96,-24V4', 4, wood[0]),
    (glass) => lamp(0, -122, glass),
  );
}

/** A giant trophy: the winner's name on it has been rubbed off many times. */
export function challengeHall(): House {
  // Three strokes make a round arm: a wide one as outline, gold inside it and a thin highlight.
  // Both ends lie within the cup, which is painted later and hides them. The left arm is the same
  // drawing mirrored.
  const arm = (side: 1 | -1): Svg =>
    at(
      0,
      0,
      line('M84,-186C138,-196 142,-128 70,-116', 24) +
        line('M84,-186C138,-196 142,-128 70,-116', 13, gold[0]) +
        line('M92,-190C128,-192 132,-150 100,-130', 4, gold[2]),
      0,
      [side, 1],
    );
  // The pole stands at its own origin and the cloth flies to the right; a side of -1 turns it to
  // the left, so both flags point away from the cup.
  const flag = (x: number, side: 1 | -1): Svg =>
    at(x, -206, line('M0,0V-48', 6) + matte('M3,-48L44,-38L3,-24Z', red, { depth: 0.5, ink: 4.5 }), 0, [side, 1]);
  // The darker ellipse after the cup turns its top edge into an opening. The gold collar, from -88
  // to -70, covers the seam where the foot of the cup runs down to -70 and the red base begins at
  // -78.
  return house(
    groundShadow(124, 28, 0, -2) +
      arm(1) +
      arm(-1) +
      flag(74, 1) +
      flag(-74, -1) +
      matte(
        'M-92,-206C-92,-132 -70,-98 -40,-84L-34,-70H34L40,-84C70,-98 92,-132 92,-206C40,-194 -40,-194 -92,-206Z',
        gold,
        { depth: 1.6, inside: line('M-66,-184C-64,-150 -56,-128 -44,-114', 8, '#fff', 0.7) },
      ) +
      matte(ovalPath(0, -207, 92, 13), ['#E5A136', '#C77A28', '#E5A136'], { depth: 0.5 }) +
      matte('M-62,-78H62L86,-2C40,8 -40,8 -86,-2Z', red, { depth: 1.3 }) +
      matte(roundedBox(-72, -88, 144, 18, 8), gold, { depth: 0.7 }) +
      matte('M0,-178L9,-156L32,-154L14,-139L20,-116L0,-129L-20,-116L-14,-139L-32,-154L-9,-156Z', cloth, {
        depth: 0.7,
      }) +
      door(0, 5, 54, 70),
    (glass) => pane(-48, -36, 22, 28, glass) + pane(48, -36, 22, 28, glass),
  );
}

/** A teapot with a tree that pays in leaves. */
export function leafTree(): House {
  const pot: Tones = MATTER.blue;
  // The stalk is at the origin and the tip 64 above it, so x and y name the spot on the twig and
  // the angle swings the leaf around it. Angles beyond 90 either way, like -98, let the tip droop
  // below the stalk.
  const leaf = (x: number, y: number, angle: number, size = 1): Svg =>
    at(
      x,
      y,
      matte('M0,0C-24,-14 -24,-44 0,-64C24,-44 24,-14 0,0Z', leaves, {
        depth: 0.7,
        inside: line('M0,-4V-48M0,-18L-10,-28M0,-18L10,-28', 3, leaves[1]),
      }),
      angle,
      size,
    );
  // Twigs and leaves come before the pot. The brown ellipse is painted last of these and swallows
  // the foot of the trunk at -96, while the pot hides both ends of the handle.
  return house(
    groundShadow(118, 26, 0, -2) +
      cord(
        'M0,-96C-4,-130 6,-160 0,-196M0,-140C-20,-150 -36,-160 -48,-176M2,-150C24,-158 40,-168 52,-184',
        11,
        darkWood[2],
      ) +
      leaf(-44, -166, -74) +
      leaf(46, -174, 72) +
      leaf(-52, -176, -34, 1.1) +
      leaf(56, -184, 34, 1.1) +
      leaf(0, -196, -14, 1.15) +
      leaf(4, -194, 22, 1.05) +
      leaf(-14, -138, -98, 0.8) +
      leaf(16, -146, 100, 0.8) +
      line('M-96,-70C-150,-76 -150,-14 -86,-22', 30) +
      line('M-96,-70C-150,-76 -150,-14 -86,-22', 19, pot[0]) +
      matte('M84,-34C108,-38 112,-62 124,-84L148,-74C146,-40 122,-8 88,-12Z', pot, { depth: 0.8 }) +
      matte('M-78,-96C-116,-70 -112,-22 -76,2C-40,12 40,12 76,2C112,-22 116,-70 78,-96Z', pot, {
        depth: 1.5,
        inside: line('M-102,-56C-60,-42 60,-42 102,-56', 5, '#fff', 0.55),
      }) +
      matte(ovalPath(0, -96, 80, 17), ['#7A4E3F', '#5B3A36', '#94634F'], { depth: 0.6 }) +
      door(0, 8, 46, 62, wood),
    (glass) => porthole(-52, -30, 13, glass) + porthole(52, -30, 13, glass),
  );
}

/** A coat stand that took root; everybody hangs their worries on it. */
export function noticeTree(): House {
  // All five boughs in one path, so that each stroke of them is painted as a whole and no outline
  // cuts across a fork.
  const boughs =
    'M-4,-96C-20,-140 -70,-136 -92,-176M0,-100C0,-150 6,-180 -6,-222M4,-96C26,-136 70,-130 94,-170M-50,-146C-60,-172 -50,-192 -58,-206M50,-142C58,-166 52,-184 60,-200';
  const knob = (x: number, y: number): Svg => matte(ovalPath(x, y, 11, 11), gold, { depth: 0.4, ink: 4.5 });
  // The boughs are filled twice. The trunk covers their lower ends with its own outline, and the
  // second fill of 15 runs over that edge, so that wood flows into wood. The knobs sit 2 above the
  // ends of the boughs, as -92,-178 does over -92,-176, and must be moved along with them.
  return house(
    groundShadow(96, 24, 0, -2) +
      line(boughs, 25) +
      line(boughs, 15, darkWood[0]) +
      matte(
        'M-28,-112C-20,-70 -28,-28 -72,-2C-46,8 -26,2 -18,-4C-6,6 12,6 20,-4C30,2 52,8 74,-2C30,-28 22,-70 30,-112Z',
        darkWood,
        { depth: 1.2, inside: line('M-10,-104C-8,-70 -12,-40 -26,-16M14,-104C12,-70 18,-36 30,-16', 4, darkWood[1]) },
      ) +
      line(boughs, 15, darkWood[0]) +
      [
        [-92, -178],
        [-6, -224],
        [94, -172],
        [-58, -208],
        [60, -202],
      ]
        .map(([x, y]) => knob(x, y))
        .join('') +
      note(-74, -164, 42, 50, 5) +
      note(-26, -170, 40, 46, -6, '#4AD3BD') +
      note(32, -158, 44, 52, 4, gold[0]) +
      note(80, -160, 40, 46, -5) +
      note(0, -104, 50, 56, 2),
    (glass) => lamp(-96, -168, glass) + lamp(106, -160, glass),
  );
}

/** A soup plate full of pond, for swimming in circles. */
export function trainingPond(): House {
  // The arc takes the long way round from (24,-6) to (14,-12), and the lines back to the middle
  // leave a notch. Its radii of 26 and 13 make the pad look flat on the water.
  const lily = (x: number, y: number, size: number): Svg =>
    at(x, y, matte('M0,0L24,-6A26,13 0 1 1 14,-12Z', leaves, { depth: 0.5, ink: 4.5 }), 0, size);
  const spoon = matte('M92,-62L146,-138C152,-146 164,-138 158,-130L108,-52Z', steel, { depth: 0.6 });
  // The lighter water lies 10 lower than the dark, so a dark band of 10 stays along the far edge,
  // and the clip cuts off what would spill over the near one. The spoon, lilies and duck come
  // after the clip and may cross the rim. The lamp post is drawn with the light, because its arm
  // has to lie over the lamp.
  return house(
    groundShadow(152, 34, 0, -2) +
      matte('M-146,-52C-136,-14 -70,6 0,6C70,6 136,-14 146,-52Z', cloth, {
        depth: 1.6,
        inside: line('M-118,-22C-60,4 60,4 118,-22', 7, MATTER.blue[0]),
      }) +
      matte(ovalPath(0, -54, 148, 50), cloth, { depth: 1 }) +
      clipped(
        ovalPath(0, -54, 124, 38),
        oval(0, -54, 124, 38, '#2B8FC6') +
          oval(0, -44, 122, 38, '#4FC4EA') +
          line('M-76,-46q9,-7 18,0q9,7 18,0M24,-62q9,-7 18,0q9,7 18,0M-10,-30q9,-7 18,0q9,7 18,0', 4.5, '#C9F4FB'),
      ) +
      line(ovalPath(0, -54, 124, 38), 5) +
      spoon +
      lily(-54, -62, 1) +
      lily(40, -34, 1.15) +
      oval(-58, -70, 7, 6, '#FF9BC8', { ink: 4 }) +
      matte(
        'M-26,-96C-30,-110 -14,-118 -6,-108C2,-104 12,-106 18,-114C26,-98 18,-80 0,-80C-16,-80 -24,-86 -26,-96Z',
        gold,
        { depth: 0.5, ink: 4.5 },
      ) +
      shape('M-26,-104L-38,-100L-27,-96Z', '#FF8A2B', { ink: 3.5 }) +
      oval(-17, -105, 2.4, 3, '#2B1D40'),
    (glass) => line('M-128,-70V-128', 8) + lamp(-112, -126, glass) + line('M-128,-126H-108', 6),
  );
}

/** A balloon on a giant spool of thread. */
export function balloonDock(): House {
  const skin =
    'M0,-292C62,-292 88,-250 84,-210C80,-176 40,-152 24,-128H-24C-40,-152 -80,-176 -84,-210C-88,-250 -62,-292 0,-292Z';
  // Added between the two wooden discs of the spool, so that both hide its edges. The curved lines
  // run parallel, 14 apart, like turns of thread.
  const thread = matte('M-70,-72H70V-22C40,-10 -40,-10 -70,-22Z', MATTER.teal, {
    depth: 1.2,
    inside: line(
      'M-74,-60C-40,-50 40,-50 74,-60M-74,-46C-40,-36 40,-36 74,-46M-74,-32C-40,-22 40,-22 74,-32',
      3.6,
      MATTER.teal[1],
    ),
  });
  // The spool is built from the ground up, and the basket then stands on its upper disc. The gold
  // collar comes last and spans -136 to -123, which hides the lower edge of the balloon at -128
  // and the tops of the ropes at -130.
  return house(
    groundShadow(118, 28, 0, -2) +
      matte('M-96,-18C-50,-4 50,-4 96,-18V-6C60,10 -60,10 -96,-6Z', wood, { depth: 1 }) +
      thread +
      matte(ovalPath(0, -76, 96, 18), wood, { depth: 0.9 }) +
      matte('M-96,-76C-60,-56 60,-56 96,-76V-66C60,-46 -60,-46 -96,-66Z', wood, { depth: 0.7 }) +
      line('M-22,-130L-26,-104M22,-130L26,-104M-44,-80L-90,-76', 4.5) +
      matte('M-32,-110H32L26,-72C12,-66 -12,-66 -26,-72Z', wood, {
        depth: 0.8,
        inside: line('M-28,-98H28M-27,-86H27M-10,-108V-72M10,-108V-72', 3, wood[1]),
      }) +
      matte(skin, red, {
        depth: 1.6,
        inside:
          shape('M-26,-300C-50,-240 -36,-170 -14,-124H14C36,-170 50,-240 26,-300Z', cloth[0]) +
          line('M-60,-270C-72,-240 -66,-206 -50,-184', 8, '#fff', 0.6) +
          line('M-26,-292C-46,-240 -34,-170 -14,-128M26,-292C46,-240 34,-170 14,-128', 3.5, red[1], 0.6),
      }) +
      matte(roundedBox(-28, -136, 56, 13, 6), gold, { depth: 0.5 }),
    (glass) => lamp(-88, -74, glass) + lamp(88, -74, glass),
  );
}

/** Curtains on two candlesticks; behind them begins another world. */
export function skyGate(): House {
  // Used only as a clip for the sky and given no outline: curtains, beam and step overlap all its
  // edges.
  const opening = 'M-84,-2V-206H84V-2Z';
  const star = (x: number, y: number, size: number): Svg =>
    at(x, y, shape('M0,-10L2.6,-2.6L10,0L2.6,2.6L0,10L-2.6,2.6L-10,0L-2.6,-2.6Z', '#FFF6C4'), 0, size);
  // The glowing ovals are up to 110 wide to each side while the opening ends at 84, so this must
  // not be used without the clip.
  const sky =
    shape(opening, '#4A3FB0') +
    oval(0, -40, 110, 78, '#6F5FE0') +
    oval(8, -16, 84, 46, '#A98BF5') +
    star(-34, -160, 1) +
    star(26, -176, 0.7) +
    star(10, -128, 1.2) +
    star(46, -140, 0.8) +
    star(-52, -112, 0.7) +
    line('M-66,-44q10,-14 24,-6q10,-14 24,0q14,-6 18,6M14,-64q10,-12 22,-4q10,-10 20,2', 6, '#fff', 0.85);
  // The right curtain, tied back at y = -100, where the gold band lies from -108 to -94. Its outer
  // edge is at 92 to 100, past the opening's 84, so no sky shows beside it. The left one is its
  // mirror image.
  const curtain = (side: 1 | -1): Svg =>
    at(
      0,
      0,
      matte('M92,-212H26C40,-160 44,-120 60,-100C52,-72 66,-30 70,0C80,4 94,4 100,0Z', red, {
        depth: 1.1,
        inside: line('M78,-210C74,-150 80,-60 86,0M54,-210C58,-160 64,-130 70,-104', 4, red[1]),
      }) + matte(roundedBox(50, -108, 50, 14, 6), gold, { depth: 0.5 }),
      0,
      [side, 1],
    );
  // Everything is measured from x, the middle of the stick. The candle's top is at -250, and the
  // flames are placed at -254 with a wick reaching 6 down, so that the wick starts just inside the
  // wax. Change the candle's height and the flames must follow.
  const stick = (x: number): Svg =>
    matte(
      `M${x - 13},-206L${x - 11},-30L${x - 24},-6C${x - 10},6 ${x + 10},6 ${x + 24},-6L${x + 11},-30L${x + 13},-206Z`,
      gold,
      { depth: 0.9 },
    ) +
    matte(roundedBox(x - 19, -222, 38, 16, 7), gold, { depth: 0.6 }) +
    matte(roundedBox(x - 11, -250, 22, 30, 6), cloth, { depth: 0.6 });
  // The beam goes over the tops of the curtains at -212 and of the sky at -206, and the stone step
  // covers the lower edge. Only the two flames change with the light.
  return house(
    groundShadow(138, 28, 0, -2) +
      clipped(opening, sky) +
      curtain(1) +
      curtain(-1) +
      matte(roundedBox(-118, -220, 236, 16, 8), wood, { depth: 0.7 }) +
      stick(-114) +
      stick(114) +
      matte('M-96,-4H96L112,8C70,20 -70,20 -112,8Z', stone, { depth: 0.8 }),
    (glass) => candleFlame(-114, -254, glass) + candleFlame(114, -254, glass),
  );
}

/** A flame, or the smoke of one that just went out. */
export const candleFlame = (x: number, y: number, glass: 'lit' | 'dark', size = 1): Svg =>
  at(
    x,
    y,
    glass === 'lit'
      ? line('M0,6V0', 4.5) +
          shape('M1,-38C14,-22 16,-12 9,-3C5,3 -6,3 -10,-4C-15,-14 -4,-22 1,-38Z', '#FF9A3D', { ink: 4.5 / size }) +
          shape('M1,-20C7,-12 7,-7 3,-3C0,0 -5,-1 -5,-6C-5,-11 0,-14 1,-20Z', '#FFF0A0')
      : // As large as the flame, so that it covers it.
        shape('M1,-38C14,-22 16,-12 9,-3C5,3 -6,3 -10,-4C-15,-14 -4,-22 1,-38Z', '#5B4C74', { ink: 4.5 / size }),
    0,
    size,
  );
