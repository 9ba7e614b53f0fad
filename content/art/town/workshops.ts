/*
 * Builds six houses in the shape of giant things, each by a function that takes no arguments and
 * returns a House. Each one puts together SVG strings and hands house two things: the fixed
 * drawing, and a function that draws the windows, lamps or fire for a given state of the glass.
 * There is no depth but the order of joining, so a part that should tuck behind another must come
 * earlier in the sum. The ground lies near y 0 and heights are negative.
 */
import { groundShadow, matte } from '../draw/materials.ts';
import { at, clipped, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { BODY } from '../heroes/body.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';
import { door, type House, house, lamp, pane, porthole, smoke } from './house.ts';
import { crystal } from './nature.ts';

/**
 * Tones run base, dark, light. The drawings here take index 1 for seams and grain and index 2 for
 * bright rims, so a new set has to keep that order.
 */
const STOVE: Tones = ['#76799C', '#50527A', '#9FA4C4'];

/** A giant iron stove; the fire door is its mouth. */
export function forge(): House {
  // The pipe is joined before the belly and the lid, so its slanted lower end at y -176 to -168
  // disappears behind the lid. The smoke starts at x 86, the middle of the collar, which runs from
  // 60 to 112.
  const pipe =
    smoke(86, -264) +
    matte('M68,-176V-236H104V-168Z', MATTER.iron, { depth: 0.9 }) +
    matte(roundedBox(60, -250, 52, 20, 8), MATTER.iron, { depth: 0.6 });
  const legs =
    matte('M-112,-20L-118,2H-88L-84,-20Z', MATTER.iron, { depth: 0.6 }) +
    matte('M112,-20L118,2H88L84,-20Z', MATTER.iron, { depth: 0.6 });
  const belly = matte(
    'M-124,-24C-136,-70 -134,-130 -116,-160C-70,-186 70,-186 116,-160C134,-130 136,-70 124,-24C70,-6 -70,-6 -124,-24Z',
    STOVE,
    {
      depth: 1.8,
      inside: line('M-128,-118C-60,-100 60,-100 128,-118', 4, STOVE[1]),
    },
  );
  const lid =
    matte('M-134,-156C-120,-200 -60,-214 0,-214C60,-214 120,-200 134,-156C70,-134 -70,-134 -134,-156Z', MATTER.red, {
      depth: 1.5,
      inside: line(
        'M-70,-205C-90,-190 -98,-170 -100,-150M70,-205C90,-190 98,-170 100,-150M0,-212V-140',
        4,
        MATTER.red[1],
      ),
    }) + matte('M-16,-210C-22,-232 22,-232 16,-210C8,-204 -8,-204 -16,-210Z', MATTER.gold, { depth: 0.6 });
  // The arc radius of 58 is exactly half the opening, from -58 to 58, which makes the top a true
  // half ellipse reaching y -114. If the sides move, the radius has to move with them. The same
  // path serves as clip, dark hollow and outline, so the three cannot drift apart.
  const mouth = 'M-58,-14V-64A58,50 0 0 1 58,-64V-14Z';
  // Three flames lie inside each other, from orange to nearly white. Their flat bases are at y 0,
  // below the mouth's lower edge at -14, so the clip hides them and the fire seems to rise from
  // behind the sill.
  const fire =
    shape(
      'M-52,0C-62,-44 -40,-48 -36,-72C-20,-62 -18,-52 -14,-46C-10,-70 2,-80 8,-94C18,-76 20,-62 24,-52C30,-58 32,-66 34,-72C50,-54 58,-30 50,0Z',
      '#FF8A2B',
    ) +
    shape('M-34,0C-38,-28 -24,-34 -20,-46C-10,-38 -6,-30 -2,-28C2,-42 8,-50 12,-58C22,-42 36,-24 32,0Z', '#FFD24A') +
    shape('M-14,0C-18,-16 0,-22 4,-34C14,-22 20,-12 16,0Z', '#FFF6C4');
  const anvil = at(
    112,
    14,
    matte(
      'M-34,-40H30C44,-40 50,-36 52,-30C36,-24 24,-22 18,-16V-10H28V0H-24V-10H-14V-18C-26,-22 -34,-30 -34,-40Z',
      MATTER.steel,
      { depth: 0.8 },
    ),
  );
  // The head overlaps the handle by 6 and is painted second, which hides the handle's end. The
  // hammer is drawn upright around its own origin and then turned, so it can be edited without
  // working out slanted coordinates.
  const hammer = at(
    118,
    -34,
    matte(roundedBox(-4, -34, 8, 44, 4), MATTER.wood, { depth: 0.4, ink: 4.5 }) +
      matte(roundedBox(-18, -48, 36, 20, 6), MATTER.iron, { depth: 0.5, ink: 4.5 }),
    58,
  );
  return house(
    groundShadow(150, 30, 0, -2) +
      pipe +
      legs +
      belly +
      line('M-71,-12V-64A71,63 0 0 1 71,-64V-12', 13) +
      line('M-66,-12V-64A66,58 0 0 1 66,-64V-12', 5, STOVE[2]) +
      lid +
      anvil +
      hammer,
    (glass) =>
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) + (glass === 'lit' ? fire : line('M-40,-18L10,-30M-12,-30L38,-16', 12, '#5B4C74')),
      ) +
      line(mouth, 7) +
      pane(-94, -84, 26, 30, glass) +
      pane(94, -84, 26, 30, glass),
  );
}

/** A giant sack in a crate. */
export function pantry(): House {
  const sack = matte(
    'M-92,-80C-112,-130 -72,-172 -26,-190C-40,-206 -40,-222 -26,-224C-12,-236 12,-236 26,-224C40,-222 40,-206 26,-190C72,-172 112,-130 92,-80Z',
    MATTER.cloth,
    { depth: 1.7, inside: line('M-40,-168C-62,-146 -70,-124 -70,-100M40,-168C62,-146 70,-124 70,-100', 4, '#C9AB84') },
  );
  // This path is stroked twice, 15 wide and then 6 wide in red, which leaves a border of 4.5 on
  // each side. Both strokes must use the same path.
  const string = 'M-28,-192C-10,-184 10,-184 28,-192M18,-186C30,-176 30,-164 26,-154';
  // Here width is half the board: a plank of 118 runs from -118 to 118 at its top and is 2
  // narrower on each side at its foot. Both long edges sag by about 10 in the middle, which makes
  // the crate look round. The three planks start 31 apart and are 27 high, so a gap of 4 stays
  // between them.
  const plank = (y: number, width: number, height: number): Svg =>
    matte(
      `M${-width},${y}C${-width * 0.5},${y + 13} ${width * 0.5},${y + 13} ${width},${y}L${width - 2},${y + height}C${width * 0.5},${y + height + 14} ${-width * 0.5},${y + height + 14} ${-width + 2},${y + height}Z`,
      MATTER.wood,
      {
        inside: line(
          `M${-width * 0.7},${y + height * 0.55}q20,5 44,7M${width * 0.2},${y + height * 0.6}q24,0 46,-5`,
          3,
          MATTER.wood[1],
        ),
      },
    );
  // A post at 112 covers x 97 to 127 and so hides the plank ends at 118. That works only because
  // the posts are joined after the planks.
  const post = (x: number): Svg =>
    matte(`M${x - 15},-116H${x + 15}L${x + 14},0C${x + 8},5 ${x - 8},5 ${x - 14},0Z`, MATTER.darkWood, { depth: 0.8 }) +
    oval(x, -98, 4, 4, MATTER.steel[2], { ink: 3 }) +
    oval(x, -18, 4, 4, MATTER.steel[2], { ink: 3 });
  const sign = at(
    0,
    -112,
    matte(roundedBox(-34, -18, 68, 34, 8), MATTER.gold, { depth: 0.6 }) +
      shape('M-12,-6L0,-12L12,-6V7L0,12L-12,7Z', MATTER.wood[0], { ink: 3.4 }) +
      line('M-12,-6L0,0L12,-6M0,0V12', 3),
  );
  return house(
    groundShadow(142, 28, 0, -2) +
      sack +
      line(string, 15) +
      line(string, 6, MATTER.red[0]) +
      plank(-98, 118, 27) +
      plank(-67, 118, 27) +
      plank(-36, 117, 27) +
      post(-112) +
      post(112) +
      door(0, 7, 62, 88) +
      sign,
    (glass) => pane(-66, -48, 30, 34, glass) + pane(66, -48, 30, 34, glass),
  );
}

/** A giant hollow log with an axe on its roof. */
export function woodcutter(): House {
  const bark = matte(
    'M-132,-62C-136,-128 -104,-160 -58,-166L92,-158C130,-150 142,-110 138,-60C134,-26 116,-6 86,-2L-58,2C-104,-2 -130,-22 -132,-62Z',
    MATTER.darkWood,
    {
      depth: 1.7,
      inside: line(
        'M-10,-150L96,-144M14,-128L120,-122M22,-100H70M92,-98H128M24,-64L126,-62M18,-34L60,-34M84,-36L118,-38M2,-14L90,-16',
        4,
        MATTER.darkWood[1],
      ),
    },
  );
  // The sawn end is centred on x -58, and the door and the round window use the same x. Moving the
  // face means moving all three. It is painted over the bark, whose left end it covers.
  const face = matte(ovalPath(-58, -82, 72, 82), MATTER.wood, {
    depth: 1.3,
    inside: line(`${ovalPath(-58, -82, 56, 65)}${ovalPath(-58, -82, 42, 50)}`, 3.4, MATTER.wood[1]),
  });
  const axe =
    matte('M40,-148L84,-232C88,-240 100,-234 96,-226L58,-142Z', MATTER.wood, { depth: 0.5 }) +
    matte('M32,-150L20,-176C38,-192 58,-190 74,-182L62,-154C54,-144 42,-142 32,-150Z', MATTER.steel, { depth: 0.8 }) +
    line('M26,-174C38,-182 52,-182 66,-178', 4, '#fff', 0.8);
  // Each billet is 15 in radius across, so the two at x 104 and 134 just touch. The third lies at
  // 119, halfway between them and higher, and is joined last so that it rests in front of both.
  const billet = (x: number, y: number): Svg =>
    matte(ovalPath(x, y, 15, 14), MATTER.wood, { depth: 0.4, ink: 4.5 }) +
    line(ovalPath(x, y, 6, 5.5), 2.6, MATTER.wood[1]);
  return house(
    groundShadow(156, 28, 0, -2) +
      smoke(112, -186) +
      matte('M92,-144V-180H116V-138Z', MATTER.stone, { depth: 0.6 }) +
      bark +
      axe +
      face +
      door(-58, -2, 60, 92, MATTER.leaves) +
      billet(104, -12) +
      billet(134, -10) +
      billet(119, -33),
    (glass) => porthole(-58, -124, 15, glass) + pane(70, -82, 34, 32, glass),
  );
}

/** A hill of sugar-coloured crystals with a mine below. */
export function crystalCave(): House {
  const hill = matte(
    'M-140,-8L-132,-60L-104,-96L-76,-104L-58,-140L-16,-152L18,-138L50,-150L84,-112L118,-92L132,-48L142,-8C80,8 -80,8 -140,-8Z',
    MATTER.stone,
    {
      depth: 1.8,
      inside: line(
        'M-104,-96L-88,-62L-132,-60M-58,-140L-46,-112L-76,-104M-16,-152L0,-124L50,-150M0,-124L-46,-112M84,-112L78,-84L118,-92M78,-84L100,-36',
        4,
        MATTER.stone[1],
      ),
    },
  );
  const mouth = 'M-46,2V-62A46,42 0 0 1 46,-62V2Z';
  // The leaning posts cover the side edges of the mouth at x 46, and the beam from y -112 to -90
  // covers the top of its arch at -104. The frame therefore has to be painted after the mouth.
  const frame =
    matte('M-62,4L-56,-100H-38L-42,4ZM62,4L56,-100H38L42,4Z', MATTER.wood, { depth: 0.6 }) +
    matte(roundedBox(-72, -112, 144, 22, 7), MATTER.wood, {
      depth: 0.7,
      inside: line('M-56,-100H-8M14,-100H52', 3, MATTER.wood[1]),
    });
  const cart = at(
    102,
    6,
    matte('M-30,-40H30L22,-12H-22Z', MATTER.iron, { depth: 0.7 }) +
      oval(-14, -6, 8, 8, MATTER.steel[0], { ink: 4.5 }) +
      oval(14, -6, 8, 8, MATTER.steel[0], { ink: 4.5 }),
  );
  // The order sorts the crystals into three depths. The four large ones come before the hill and
  // grow out from behind it, two small ones come just before the cart and look like its load, and
  // the last two stand in front. The rails narrow from 40 to 20 apart, which makes the tunnel seem
  // deep.
  return house(
    groundShadow(154, 28, 0, -2) +
      crystal(-94, -86, -24, 1.5, MATTER.crystal) +
      crystal(92, -88, 22, 1.35, MATTER.crystal) +
      crystal(-34, -134, -10, 1.7, MATTER.crystal) +
      crystal(26, -130, 12, 2, MATTER.crystal) +
      hill +
      shape(mouth, EMBER.hollow, { ink: 6 }) +
      line('M-20,2L-10,-26M20,2L10,-26M-17,-8H17M-13,-20H13', 4.5, '#7C5C6E') +
      frame +
      crystal(80, -40, 10, 0.9, MATTER.crystal) +
      crystal(92, -44, 24, 0.8, MATTER.crystal) +
      cart +
      crystal(-112, -4, -16, 1, MATTER.crystal) +
      crystal(-90, 0, 10, 0.7, MATTER.crystal),
    (glass) => lamp(0, -90, glass),
  );
}

/** A giant piggy bank. */
export function mint(): House {
  const pink: Tones = ['#F7A6C4', '#D0709C', '#FFD3E2'];
  const leg = (x: number): Svg =>
    matte(`M${x - 20},-40L${x - 18},0C${x - 8},5 ${x + 8},5 ${x + 18},0L${x + 20},-40Z`, pink, { depth: 0.8 });
  const belly = matte(
    'M-118,-96C-118,-156 -66,-186 0,-186C72,-186 122,-154 122,-94C122,-44 74,-18 0,-18C-72,-18 -118,-42 -118,-96Z',
    pink,
    { depth: 1.8 },
  );
  const ear = matte('M-92,-160C-100,-186 -92,-204 -84,-210C-66,-200 -54,-184 -52,-170Z', pink, { depth: 0.7 });
  const snout =
    matte(ovalPath(-116, -92, 24, 30), pink, { depth: 0.7 }) +
    oval(-122, -98, 4, 6, '#8A3C62') +
    oval(-110, -94, 4, 6, '#8A3C62');
  // The coin is joined before the belly, so its lower part, down to y -172, vanishes behind the
  // pig's back. The slot is painted on the belly with the same middle, x 8. It is 84 wide for a
  // coin of 68, which leaves 8 free on either side.
  const coin = matte(ovalPath(8, -206, 34, 34), MATTER.gold, {
    depth: 0.9,
    inside: at(8, -192, shape(BODY, MATTER.gold[1]), 0, 0.36),
  });
  return house(
    groundShadow(144, 28, 0, -2) +
      line('M118,-110C140,-116 146,-134 134,-138C124,-140 124,-124 140,-122', 12) +
      line('M118,-110C140,-116 146,-134 134,-138C124,-140 124,-124 140,-122', 4.5, pink[0]) +
      leg(-74) +
      leg(78) +
      coin +
      belly +
      shape(roundedBox(-34, -182, 84, 14, 7), EMBER.hollow, { ink: 5 }) +
      ear +
      snout +
      oval(-78, -124, 6.5, 8, '#2B1D40') +
      oval(-80, -127, 2.2, 2.8, '#fff') +
      oval(-70, -100, 10, 6, '#E8405E', { opacity: 0.35 }) +
      door(4, 2, 62, 88, MATTER.gold),
    (glass) => porthole(70, -104, 19, glass) + porthole(4, -116, 14, glass),
  );
}

/** A giant flask; what brews in it never stays the same colour. */
export function magicWorkshop(): House {
  const glass: Tones = ['#B9A2F2', '#8A6BD6', '#E6DBFF'];
  // The neck ends in a plain edge at y -196, which the lip from -206 to -186 covers later.
  const outline =
    'M-26,-196V-164C-26,-150 -118,-134 -118,-72C-118,-24 -70,2 0,2C70,2 118,-24 118,-72C118,-134 26,-150 26,-164V-196Z';
  // The liquid is wider and deeper than the flask, 130 against 118 to each side, and relies on
  // matte to trim what it gets as inside. The path is used twice: the second time it is darker and
  // 52 lower, so a lighter band is left at the surface.
  const brew = 'M-130,-84C-90,-100 -50,-70 0,-84C46,-98 84,-72 130,-86V20H-130Z';
  const bubble = (x: number, y: number, size: number): Svg => oval(x, y, size, size, '#9DF5D4', { opacity: 0.8 });
  // The callback names its state lit because glass already holds the flask's tones in this
  // function.
  return house(
    groundShadow(136, 28, 0, -2) +
      smoke(10, -234, '#E2C4FF') +
      matte(outline, glass, {
        depth: 1.6,
        inside:
          shape(brew, '#4AD3BD') +
          shape(brew, '#2499A6', { move: 'translate(0,52)' }) +
          bubble(-76, -64, 8) +
          bubble(-58, -42, 5) +
          bubble(78, -58, 9) +
          bubble(62, -32, 6) +
          oval(-86, -100, 9, 20, '#fff', { opacity: 0.8, move: 'rotate(34 -86 -100)' }),
      }) +
      matte(roundedBox(-38, -206, 76, 20, 10), glass, { depth: 0.7 }) +
      matte('M-24,-204L-28,-236C-10,-244 10,-244 28,-236L24,-204Z', MATTER.wood, {
        depth: 0.8,
        inside: line('M-14,-226h8M6,-218h8M-4,-232h6', 3.4, MATTER.wood[1]),
      }) +
      matte('M-44,-152C-20,-142 20,-142 44,-152L48,-138C20,-126 -20,-126 -48,-138Z', MATTER.gold, { depth: 0.6 }) +
      door(0, 4, 60, 86, MATTER.purple) +
      shape('M0,-130L5,-118L18,-117L8,-109L12,-96L0,-103L-12,-96L-8,-109L-18,-117L-5,-118Z', MATTER.gold[0], {
        ink: 4,
      }),
    (lit) => porthole(-64, -96, 17, lit) + porthole(64, -96, 17, lit),
  );
}
