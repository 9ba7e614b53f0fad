import { below, centred, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, ovalPath, type Svg } from '../draw/svg.ts';
import { JELLY } from '../palette.ts';
import { GLOOBS, type GloobName, type Mood, weaponFrame } from '../rigs.ts';
import { body, bodyPictures, face } from './body.ts';
import { HATS } from './hats.ts';
import { OWN_WEAPONS } from './weapons.ts';

/** A hero without hands and weapon, for pictures that show who is meant. */
export const bust = (name: GloobName, mood: Mood = 'open'): Svg =>
  body(JELLY[GLOOBS[name].jelly]) + at(6, -33, face(mood)) + at(0, -59, HATS[name]());

/** Everything that heroes on a map are put together from. */
export function heroPictures(): Pictures {
  const pictures = bodyPictures();
  for (const [name, draw] of Object.entries(HATS)) pictures[`texture/role/${name}/hat`] = part(draw());
  for (const [name, draw] of Object.entries(OWN_WEAPONS)) pictures[weaponFrame(name)] = part(draw());
  return pictures;
}

const ROUND = ovalPath(0, 0, 32, 32);

/** Round faces for the ends of bars and for lists. */
export const headPictures = (): Pictures =>
  below(
    'texture/ui/head',
    Object.fromEntries(
      (Object.keys(GLOOBS) as GloobName[]).map((name) => [
        name,
        centred(64, clipped(ROUND, at(-1, 32, bust(name), 0, 0.66))),
      ]),
    ),
  );
