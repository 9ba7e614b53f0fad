import { at, handler, Label, type NodeProps, Prefab, Sprite } from '../../engine/index.ts';
import { Action, Card, JellyButton, OnMap, part, QUIET, Small, TitleLabel } from '../../screens/kit/index.ts';
import { CptLockLine, CptUpfactory, CptWorkPlaceLock } from './CptLock.ts';
import { Piece, pictureOf, turning } from './pieces.tsx';
import { WORKSHOPS } from './rules.ts';

const BuyButton = (rest: NodeProps & Pick<Parameters<typeof Action>[0], 'tap' | 'colour'>) => (
  <Action name="btn_unlock" icon="gloo_coin" width={250} {...rest} />
);

const buttonFields = () => ({
  button: at('btn_unlock', JellyButton),
  showPrice: at('lb_unlock', Label),
  coinIcon: at('icon'),
});

export const PLACE_LOCK = part(
  CptWorkPlaceLock,
  new Prefab('game', 'prefab/ui/part/CptWorkPlaceLock', () => (
    <node>
      <CptWorkPlaceLock
        {...buttonFields()}
        picture={at('sheet', Sprite)}
        pictures={WORKSHOPS.map((workshop) => pictureOf(`lock_${workshop}`))}
      />
      <Piece name="sheet" of="lock_0" y={-4} />
      <BuyButton width={216} y={-56} tap={handler(CptWorkPlaceLock, 'onClickUnlock')} />
    </node>
  )),
);

export const LINE_LOCK = part(
  CptLockLine,
  new Prefab('game', 'prefab/ui/part/CptLockLine', () => (
    <node>
      <CptLockLine {...buttonFields()} />
      <Piece of="barrier" y={-30} />
      <BuyButton colour="sky" y={4} tap={handler(CptLockLine, 'onClick')} />
      <OnMap text="lb_workshop_new_line" y={62} />
    </node>
  )),
);

export const FACTORY_PANEL = part(
  CptUpfactory,
  new Prefab('game', 'prefab/ui/part/CptUpfactory', () => (
    <node>
      <CptUpfactory {...buttonFields()} />
      <Piece of="cog_copper" x={-256} y={50} motion={turning(-10)} />
      <Piece of="cog_steel" x={264} y={-44} motion={turning(7)} />
      <Card width={540} height={196}>
        <TitleLabel text="title_workshop_upgrade" y={102} scale={0.8} />
        <Small text="lb_workshop_upgrade" color={QUIET} y={44} maxWidth={500} />
        <BuyButton width={300} y={-32} tap={handler(CptUpfactory, 'onClick')} />
      </Card>
    </node>
  )),
);
