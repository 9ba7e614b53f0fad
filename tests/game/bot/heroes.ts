import type { Bot } from './Bot.ts';

/** From the town to the screen of one hero. */
export async function openHero(bot: Bot, heroId: number): Promise<void> {
  await bot.tap('BtnHeroList');
  await bot.followLesson();
  if (bot.screens.at(-1) !== 'ViewHeroList') {
    await bot.closeAll();
    await bot.tap('BtnHeroList');
  }
  await bot.tap(`ViewHeroList/hero${heroId}`);
  await bot.waitFor('ViewHeroInfo');
}

/** Buys up to so many levels, until the button goes or a hint opens. */
export async function levelUpHero(bot: Bot, heroId: number, levels = 1): Promise<void> {
  const button = 'ViewHeroInfo/btn_level_up';
  await openHero(bot, heroId);
  for (let bought = 0; bought < levels && bot.sees(button) && bot.screens.at(-1) === 'ViewHeroInfo'; bought++) {
    await bot.tap(button);
  }
  await bot.closeAll();
}

export async function equipBest(bot: Bot, heroId: number): Promise<void> {
  await openHero(bot, heroId);
  await bot.tap('ViewHeroInfo/btn_auto_equip');
  await bot.closeAll();
}

/** Makes one attempt at the next level of a hero's exclusive weapon. */
export async function raiseWeapon(bot: Bot, heroId: number): Promise<void> {
  await openHero(bot, heroId);
  await bot.tap('ViewHeroInfo/btn_weapon');
  await bot.waitFor('ViewExclusiveWeapon');
  const activate = 'ViewExclusiveWeapon/btn_activate';
  await bot.tap(bot.sees(activate) ? activate : 'ViewExclusiveWeapon/btn_level_up');
  await bot.closeAll();
}

export async function openTeam(bot: Bot): Promise<void> {
  await bot.tap('BtnSelectHero');
  await bot.waitFor('ViewSelectHero');
  await bot.followLesson();
}

/** Takes each of these heroes into the team, or out of it. */
export async function toggleTeamMember(bot: Bot, ...heroIds: number[]): Promise<void> {
  await openTeam(bot);
  for (const id of heroIds) await bot.tap(`ViewSelectHero/hero${id}`);
  await bot.closeAll();
}

export async function pickBestTeam(bot: Bot): Promise<void> {
  await openTeam(bot);
  await bot.tap('ViewSelectHero/btn_auto_select');
  await bot.tap('ViewConfirm/btn_confirm');
  await bot.closeAll();
}
