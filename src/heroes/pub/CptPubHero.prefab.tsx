import { offerTaken } from '../../../content/art/looks/screenEffects.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { screenEffect } from '../../battle/effects/lookNodes.tsx';
import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Icon, OnMap, part, Row } from '../../screens/kit/index.ts';
import { CptPubHero } from './CptPubHero.ts';
import { OfferStand, standFields } from './offerStand.tsx';

const RARITIES = JSTools.generateArray(GD.Rare.White, GD.Rare.Red);

const slot = prefab('game', 'prefab/ui/part/CptPubHero', () => (
  <node>
    <CptPubHero
      {...standFields()}
      modelPlace={at('model')}
      effectPlace={at('effect')}
      pieceIcon={at('piece', Sprite)}
      score={at('lb_score', Label)}
      hitEffects={RARITIES.map((rarity) => screenEffect(`EftHeroHit${rarity}`, offerTaken(rarity)))}
    />
    <OfferStand piece={<Icon name="piece" size={36} />}>
      <node name="effect" y={130} />
      <node name="model" y={30} scale={1.6} />
      <Row y={-14} height={40} gap={4}>
        <OnMap name="lb_score" />
        <Icon of="cheers" size={38} />
      </Row>
    </OfferStand>
    <node name="btn_guest" width={200} height={280} y={100}>
      <Button handlers={[handler(CptPubHero, 'onClicked')]} />
    </node>
  </node>
));

export const heroSlot = part(CptPubHero, slot);
export default slot;
