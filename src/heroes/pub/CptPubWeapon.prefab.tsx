import { Animation, at, Label, prefab, Sprite } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import { Icon, OnMap, part } from '../../screens/kit/index.ts';
import { CptPubWeapon } from './CptPubWeapon.ts';
import { OfferStand, standFields } from './offerStand.tsx';

const slot = prefab('game', 'prefab/ui/part/CptPubWeapon', () => (
  <node>
    <CptPubWeapon {...standFields()} icon={at('offer', Sprite)} offerName={at('lb_name', Label)} />
    <OfferStand>
      <node y={124}>
        <Animation clips={{ float: bobbing(12, 2.4) }} auto="float" />
        <Icon name="offer" size={160} />
      </node>
      <OnMap name="lb_name" y={-14} maxWidth={180} />
    </OfferStand>
  </node>
));

export const weaponSlot = part(CptPubWeapon, slot);
export default slot;
