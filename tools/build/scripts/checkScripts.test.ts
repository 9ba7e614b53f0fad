import { describe, expect, it } from 'vitest';
import {
  enemy,
  finish,
  hero,
  lesson,
  object,
  once,
  repeatWhile,
  type Step,
  script,
  set,
  sound,
  together,
  ui,
  wait,
  when,
  withoutInput,
} from '../../../content/scripts/kit/index.ts';
import { type Order, order } from '../../../content/scripts/kit/script.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { Checker } from '../tables/Checker.ts';
import { readTables, readTexts } from '../tables/design.ts';
import { checkReferences, type Offer } from './checkReferences.ts';
import { checkScripts } from './checkScripts.ts';
import { readOffer } from './readOffer.ts';
import { readScripts } from './readScripts.ts';

const filed = (event: string, steps: Step) => [{ ...script('sample', { [event]: steps }), file: 'sample.ts' }];
const block = order('sys_ctrl', false);
const release = order('sys_ctrl', true);

describe('the structure', () => {
  it.each<[string, string, Step]>([
    ['a branching attack', 'attack', [hero.bySkill(hero.attack(), [wait(1), hero.attack()]), hero.attackOver()]],
    ['an enemy that ends by dying', 'attack', when('enemySkillIdx == 1', enemy.die(), enemy.attackOver())],
    ['a lesson', 'open', once(3, [withoutInput(ui.say('a', { speaker: 1 })), ui.pointAt('a/b')], '!isTown')],
    ['arithmetic', 'open', [set('event[random]', '-(choice + 2) * event[1]'), together(wait(1), sound('a'))]],
  ])('accepts %s', (_, event, steps) => expect(checkScripts(filed(event, steps))).toEqual([]));

  it.each<[string, string, Step]>([
    ['its brackets do not pair', 'open', [order('order_if', 'true'), order('order_endLoop')]],
    ['its brackets do not pair', 'open', order('order_left')],
    ['its brackets do not pair', 'open', order('order_else')],
    ['an empty sync block', 'open', together()],
    ['a wait directly inside', 'open', [order('order_sync'), wait(1), order('order_endSync')]],
    ['can end without hero_attackOver', 'attack', hero.bySkill(hero.attackOver(), hero.attack())],
    ['can end without emy_attackOver', 'attack', [when('random > 1', finish()), enemy.attackOver()]],
    ['can end without ia_interactOver', 'start', when('isTown', object.interactOver())],
    ['loses the volley', 'attack', together(hero.attack(), hero.attackOver())],
    ['can end with the input blocked', 'open', [block, when('isTown', release)]],
    ['can end with the input blocked', 'open', withoutInput(finish())],
    ['has not blocked', 'open', [when('isTown', block), release]],
    ['changes the number of input blocks', 'open', repeatWhile('isTown', block)],
    ['while the input is blocked', 'open', withoutInput(ui.pointAt('a'))],
    ['"playerLevel" in', 'open', when('playerLevel > 3', [])],
    ['neither a variable nor a comparison', 'open', when('event[3]', [])],
    ['neither a variable nor a comparison', 'open', when('choice = 1', [])],
    ['do not match', 'open', when('(choice + 1) * 2 > 3', [])],
    ['do not pair', 'open', when('choice > 1)', [])],
    ['"event[2+1]" in', 'open', set('choice', 'event[2 + 1]')],
    ['"" in', 'open', set('choice', '3 * -1')],
    ['no suspend key "Mine"', 'open', order('sys_suspend', 'Mine')],
    ['no screen "ViewNone"', 'open', ui.open('ViewNone')],
    ['order_wait cannot take (NaN)', 'open', wait(Number.NaN)],
    ['show_view_unlock cannot take', 'open', ui.announce(GD.FuncId.NewServer, { name: 'a', text: 'b', icon: 'c' })],
    ['no order hero_fly', 'open', JSON.parse('{"name":"hero_fly","values":[]}') as Order],
  ])('refuses with "%s"', (fault, event, steps) => {
    expect(checkScripts(filed(event, steps))).toEqual([expect.stringContaining(fault)]);
  });

  it('names both files of a script that is written twice', () => {
    const [first] = filed('open', []);
    expect(checkScripts([first, { ...first, file: 'other.ts' }])).toEqual(['other.ts, sample: sample.ts has it, too']);
  });

  it('refuses two lessons with one tag, but not one lesson in two events', () => {
    const [first, other] = [lesson(3, wait(1)), lesson(3, wait(1))];
    const written = script('sample', { one: first, two: first, three: other });
    expect(checkScripts([{ ...written, file: 'sample.ts' }])).toEqual([
      'sample.ts, sample, three: another lesson has the tag 3',
    ]);
  });
});

describe('what scripts name', () => {
  const offer: Offer = {
    paths: new Set(['prefab/game/effect/eft_dust', 'se_talk', 'prefab/ui/view/ViewForge']),
    controls: new Set(['btn_forge']),
    textKeys: new Set(['hello']),
    heroes: new Set([10]),
    lessons: new Set([1]),
    actors: new Map([['sample', [{ prefix: 'hero_', model: 'pip', clips: new Set(['attack']), slots: 2 }]]]),
  };

  it.each<[Step, string | null]>([
    [[hero.play('attack'), hero.effect('eft_dust'), sound('se_talk'), ui.say('hello', { speaker: 'boss' })], null],
    [hero.bySkill([], hero.play('attack'), hero.play('skill9')), null],
    [hero.bySkill([], when('isTown', [], hero.play('skill9'))), 'pip has no clip "skill9"'],
    [hero.effect('eft_none'), 'there is no effect "eft_none"'],
    [ui.pointAt('ViewForge/forge0/btn_forge'), null],
    [ui.pointAt('ViewForge/btn_forget'), 'there is no control "ViewForge/btn_forget"'],
    [ui.pointAt('ViewFort/btn_forge'), 'there is no control "ViewFort/btn_forge"'],
    [sound('se_none'), 'there is no sound "se_none"'],
    [ui.say('goodbye', { speaker: 10 }), 'there is no text "goodbye"'],
    [ui.say('hello', { speaker: 11 }), 'there is no speaker "11"'],
    [enemy.attack(), 'emy_attack does nothing on pip'],
  ])('%j', (steps, fault) => {
    expect(checkReferences(filed('attack', steps), offer)).toEqual(
      fault ? [`sample.ts, sample, attack: ${fault}`] : [],
    );
  });

  it('exists for every script of the game', async () => {
    const content = new Checker(await readTables(), (await readTexts()).values());
    expect(checkReferences(await readScripts(), await readOffer(content))).toEqual([]);
  });
});
