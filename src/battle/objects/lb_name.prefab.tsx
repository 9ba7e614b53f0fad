import { prefab } from '../../engine/index.ts';
import { OnMap } from '../../screens/kit/index.ts';

export default prefab('game', 'prefab/game/interact/lb_name', () => <OnMap maxWidth={280} />);
