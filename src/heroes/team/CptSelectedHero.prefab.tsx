import { at, Button, handler, prefab, Sprite } from '../../engine/index.ts';
import { Saucer } from '../../screens/heroes/HeroStage.tsx';
import { part, Tag } from '../../screens/kit/index.ts';
import { CptSelectedHero } from './CptSelectedHero.ts';

/** The size of a place, and how large its saucer is drawn. */
export const PLACE = { width: 116, height: 140, saucer: { y: -44, scale: 0.74 } };

const place = prefab('game', 'prefab/ui/part/CptSelectedHero', () => (
  <node width={PLACE.width} height={PLACE.height}>
    <CptSelectedHero
      model={at('model')}
      leaderTag={at('leader')}
      vacancy={at('vacancy')}
      removeButton={at('', Button)}
    />
    <Button handlers={[handler(CptSelectedHero, 'unselect')]} />
    <Saucer {...PLACE.saucer} />
    <node name="vacancy" y={-10} scale={1.3}>
      <Sprite frame="texture/ui/plus" />
    </node>
    <Tag name="leader" text="team_leader" y={-64} height={36} active={false} />
  </node>
));

export const teamPlace = part(CptSelectedHero, place);
export default place;
