import type { Sprite } from '../../../engine/index.ts';
import { DBManager } from '../../data/DBManager.ts';
import { AD } from '../../define/AD.ts';
import { JSTools } from '../../utils/JSTools.ts';
import { setSpriteFrame } from './sprites.ts';

/** Shows a picture of a folder by its name; without a name the sprite keeps what it shows. */
const iconOf =
  (folder: AD.Path) =>
  (sprite: Sprite, name: string, done?: () => void): void => {
    if (!JSTools.isNullStr(name)) setSpriteFrame(sprite, folder + name, done);
  };

export const setIcon = iconOf(AD.Path.Icon);
export const setShopIcon = iconOf(AD.Path.ShopIcon);
export const setSkillIcon = iconOf(AD.Path.SkillIcon);
export const setMainTaskIcon = iconOf(AD.Path.MainTaskIcon);
export const setExWeaponPropIcon = iconOf(AD.Path.ExWeaponIcon);
export const setGameIcon = iconOf(AD.Path.GameIcon);
export const setHeroEquip = iconOf(AD.Path.GameHero);

export function setRareBg(sprite: Sprite, rare: number): void {
  setSpriteFrame(sprite, AD.Path.RareBg + rare);
}

export function setTalentIcon(sprite: Sprite, id: number): void {
  setSpriteFrame(sprite, AD.Path.TalentIcon + id);
}

/** Shows the icon of an item. */
export function setResItemIcon(sprite: Sprite, itemId: number): void {
  const row = DBManager.getCurrencyData(itemId);
  if (row) setIcon(sprite, row.icon);
}
