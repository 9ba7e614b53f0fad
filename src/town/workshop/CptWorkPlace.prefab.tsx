import { EFFECT_LOOKS } from '../../../content/art/looks/effects.ts';
import { cardFlipped } from '../../../content/art/looks/screenEffects.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import { Animation, at, Button, type Clip, handler, Label, prefab, radians, Sprite } from '../../engine/index.ts';
import { INK, OnMap, part } from '../../screens/kit/index.ts';
import { CptWorkPlace } from './CptWorkPlace.ts';
import CptWorkPlaceDetailPrefab from './CptWorkPlaceDetail.prefab.tsx';
import { CptWorkPlaceDetail } from './CptWorkPlaceDetail.ts';
import { Piece, pictureOf } from './pieces.tsx';
import { WORKSHOPS } from './rules.ts';

const GRADES = [0, 1, 2, 3, 4];
const FEET_Y = -20;
const PRODUCT_Y = 84;
/** The directions in which the sparks of a strike fly, in degrees. */
const SPARKS = [25, 65, 105, 150];
const SPARK_SECONDS = 0.35;

const flight = (way: number) =>
  [
    [0, 0],
    [SPARK_SECONDS, way, 'quadOut'],
  ] as const;

const sparks: Clip = {
  seconds: SPARK_SECONDS,
  tracks: Object.fromEntries(
    SPARKS.map((angle) => [
      `spark${angle}`,
      {
        x: flight(64 * Math.cos(radians(angle))),
        y: flight(64 * Math.sin(radians(angle))),
        opacity: [
          [0, 255],
          [SPARK_SECONDS, 0, 'quadIn'],
        ],
      },
    ]),
  ),
};

export default prefab('game', 'prefab/ui/part/CptWorkPlace', () => (
  <node width={200} height={190} anchorX={0.62} anchorY={0.33}>
    <CptWorkPlace
      picture={at('station', Sprite)}
      pictures={WORKSHOPS.map((workshop) => GRADES.map((grade) => pictureOf(`place_${workshop}_${grade}`)))}
      weapon={at('product', Sprite)}
      weaponbg={at('silhouette', Sprite)}
      bang={at('bang')}
      pow={at('pow')}
      fire={at('fire', Animation)}
      workerSpot={at('worker')}
      lbLevel={at('lb_level', Label)}
      upgradeEffect={screenEffect('EftCardFlip', cardFlipped)}
      advanceEffect={screenEffect('EftWorkshopOpen', EFFECT_LOOKS.eft_building)}
      detailPanel={part(CptWorkPlaceDetail, CptWorkPlaceDetailPrefab)}
    />
    <Button handlers={[handler(CptWorkPlace, 'onClick')]} />
    <Piece name="station" of="place_0_0" y={FEET_Y} />
    <node name="silhouette" y={PRODUCT_Y} tint={INK} opacity={110}>
      <Sprite />
    </node>
    <node name="product" y={PRODUCT_Y}>
      <Sprite type="filled" fillType="vertical" fillRange={0} />
    </node>
    <node name="worker" x={-80} y={FEET_Y} scale={0.72} />
    <node name="fire" x={-22} y={30}>
      <Animation clips={{ sparks }} />
      {SPARKS.map((angle) => (
        <Piece name={`spark${angle}`} of="spark" opacity={0} />
      ))}
    </node>
    <Piece name="bang" of="bang" x={58} y={62} scale={0} />
    <Piece name="pow" of="pow" x={56} y={104} scale={0} />
    <OnMap name="lb_level" x={-76} y={FEET_Y - 22} />
  </node>
));
