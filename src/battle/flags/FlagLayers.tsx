import { Align, at, Prefab, Sprite } from '../../engine/index.ts';
import { Icon, INK, WHITE } from '../../screens/kit/index.ts';
import { FlagType } from '../hud/FlagType.ts';
import { ChestFlag } from './ChestFlag.ts';
import { UIFlag } from './UIFlag.ts';

const Disc = ({ size, tint }: { size: number; tint: number }) => (
  <node width={size} height={size} tint={tint}>
    <Sprite frame="texture/ui/mask_round" sizeMode="custom" />
  </node>
);

/** An icon on a badge, with a pointer beside it. Unturned, the pointer is at the angle `-arrowAngle`. */
const arrowPrefab = (name: string, Picture: typeof Target, arrowAngle: number) =>
  new Prefab('game', `prefab/game/ui/${name}`, () => (
    <node>
      <UIFlag
        rotateTarget={[at('pointer')]}
        tweenTarget={at('tip')}
        picture={Picture === Target ? at('target', Sprite) : null}
        amplitude={7}
        speed={6}
      />
      <node name="tip">
        <node name="pointer">
          <node angle={-arrowAngle}>
            <node x={52} angle={-90} scale={0.85}>
              <Sprite frame="texture/ui/joystick_arrow" />
            </node>
          </node>
        </node>
        <Disc size={66} tint={INK} />
        <Disc size={58} tint={WHITE} />
        <Picture />
      </node>
    </node>
  ));

const Target = () => (
  <node name="target">
    <Sprite sizeMode="trimmed" />
  </node>
);
const Chest = () => <Icon of="chest" size={44} />;
const House = () => <Icon of="building" size={44} />;

const LAYERS = [
  { name: 'world_flag', type: FlagType.BATTLE, picture: Target, arrowAngle: 0 },
  { name: 'chest_flag', type: FlagType.TREASURE_CHEST, picture: Chest, arrowAngle: 90 },
  { name: 'buildable_flag', type: FlagType.BUILDABLE, picture: House, arrowAngle: 90 },
];

/** The arrows to the world portal, the world chest and houses that can be built. */
export const FlagLayers = () => (
  <>
    {LAYERS.map(({ name, type, picture, arrowAngle }, index) => (
      <node name={name}>
        <Align left={80} right={80} top={220} bottom={120} />
        <ChestFlag
          type={type}
          arrowAngle={arrowAngle}
          prefab={arrowPrefab(name, picture, arrowAngle)}
          layerBelow={index > 0 ? at(LAYERS[index - 1].name, ChestFlag) : null}
        />
      </node>
    ))}
  </>
);
