import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import type { Component, Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** The animations of a hero's model. */
interface RoleAnim extends Component {
  play(animation: string, loop?: boolean): void;
}

/**
 * Creates a hero's model; null if its prefab is not loaded. With a group, the animation starts one frame later, so that
 * the caller can still change the model.
 */
export function createHeroMod(
  { model, modelPS }: Pick<HeroData, 'model' | 'modelPS'>,
  parent?: Node | null,
  group = '',
  animation = '',
): Node | null {
  const name = ChannelConfig.hideRiskHero ? modelPS : model;
  const node = VeskAssetManager.getAndCreatePf(AD.Path.PrefabHeroModule + name, parent);
  if (!node || !group) return node;
  node.setGroupDeep(group);
  const player = animation ? node.getComponent<RoleAnim>('RoleAnim') : null;
  player?.scheduleOnce(() => {
    if (node.isValid) player.play(animation, true);
  });
  return node;
}
