import { expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DictManager } from '../../../src/base/data/DictManager.ts';
import { toScreen } from '../../../src/engine/index.ts';
import { buffsOf } from '../../../src/heroes/detail/skillBuffs.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { openHero } from '../bot/heroes.ts';
import { findShown } from '../bot/sight.ts';
import { own, PIP, startTown, WICK } from './town.ts';

it("explains a skill's buff when its name is tapped, and every buff of a hero has such a text", async () => {
  const bot = await startTown(() => own({ [PIP]: 1, [WICK]: 20 }));
  await openHero(bot, WICK);
  await bot.tap('ViewHeroInfo/btn_skill0');
  await bot.wait(0.5);
  expect(bot.read('lb_level0')).toEqual(['An arrow that passes through foes and burns them. [Burn]']);
  const [text] = findShown('lb_level0');
  await bot.tapAt(toScreen(text, 235, -text.height / 4));
  expect(bot.read('ViewBuffInfo/rt_content')[0]).toContain('Deals 15% of the hit');

  const skills = rowsOf('HeroData').flatMap(({ skills1, skills2 }) => [skills1[0] ?? -1, skills2[0] ?? -1]);
  const keys = skills.flatMap((id) => buffsOf(DBManager.getSkillData(id))).map((id) => `buff_info_${id}`);
  expect(keys.filter((key) => DictManager.getString(key) === key)).toEqual([]);
});
