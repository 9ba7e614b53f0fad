import { at, prefab } from '../../engine/index.ts';
import { Balloon } from './Balloon.ts';
import { balloonTree } from './balloonTree.tsx';
import { HeroTalk } from './HeroTalk.ts';

export default prefab('game', 'prefab/game/ui/hero_talk', () =>
  balloonTree(16, <HeroTalk balloon={at('', Balloon)} />),
);
