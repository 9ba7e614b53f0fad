import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import type { Label, Sprite } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';

/** Shows the portrait that this channel uses for a hero. */
export const showPortrait = (sprite: Sprite, { icon, iconPS }: HeroData): void =>
  VeskAssetManager.setIcon(sprite, ChannelConfig.hideRiskHero ? iconPS : icon);

export const showCamp = (sprite: Sprite, camp: number): void =>
  VeskAssetManager.setSpriteFrameR(sprite, AD.Path.HeroCamp + camp);

export const showWeaponClass = (sprite: Sprite, type: number): void =>
  VeskAssetManager.setSpriteFrameR(sprite, AD.Path.HeroType + type);

/** Shows a skill's icon and name; both are empty if there is no such skill. */
export function showSkill(icon: Sprite, name: Label, skillId: number): void {
  const skill = DBManager.getSkillData(skillId);
  name.text = skill ? DictManager.getString(skill.name) : '';
  icon.node.active = skill !== null;
  if (skill) VeskAssetManager.setSkillIcon(icon, skill.icon);
}
