/*
 * Checks the labels that follow the language, the line of the channel and the language screen in a
 * game on a test platform. `beforeEach` starts that game anew with one dictionary text in two
 * languages and sets English. The tests then switch the language or the channel's data and read
 * the labels, or touch the screen's buttons and read what was stored.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import { type Child, engine, instantiate, Label, Toggle } from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GViewTop } from '../GViewTop.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import { CptVeskLabel } from './CptVeskLabel.ts';
import { ServiceText } from './ServiceText.tsx';
import viewLanguage from './ViewLanguage.prefab.tsx';

const { Language, PlatformType } = CD;

/**
 * The path of a font is the code of its language, so `font.path` on a label tells which language's
 * font it got.
 */
const FONTS = [Language.ZhCn, Language.EnUs].map((name) => ({ path: name, families: [name] }));

let game: ScreenGame;

beforeEach(async () => {
  // Nothing here checks the log, so a failed load shows only in the expectations.
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const assets = testAssets({ 'game/prefab/ui/view/ViewLanguage': async () => viewLanguage });
  game = await startScreens(createTestPlatform({ assets }), {
    dict_en_us: [{ key: 'lb_left', value: '%s left' }],
    dict_zh_cn: [{ key: 'lb_left', value: '剩余%s' }],
  });
  // One font fills only the slot of titles, which `CptVeskLabel` uses by default.
  for (const font of FONTS) VeskAssetManager.initLanguageFont(font.path, [font]);
  GViewTop.setLanguage(Language.EnUs);
});

/**
 * Joining the scene runs `onLoad`, where `CptVeskLabel` already sets text and font, so no frame
 * has to be played before reading them.
 */
const label = (tree: Child): Label => engine.scene.addChild(instantiate(tree)).getComponent(Label)!;

it('a label follows the language with its text and font', () => {
  const filled = label(
    <node>
      <Label />
      <CptVeskLabel m_sKey="lb_left" m_sFormat="3" />
    </node>,
  );
  // With the default key "null" the label keeps its own text and takes only the font.
  const written = label(
    <node>
      <Label text="Pip" />
      <CptVeskLabel />
    </node>,
  );
  const shown = () => [filled, written].map(({ text, font }) => [text, font?.path]);
  expect(shown()).toEqual([
    ['3 left', 'en-us'],
    ['Pip', 'en-us'],
  ]);
  GViewTop.setLanguage(Language.ZhCn);
  expect(shown()).toEqual([
    ['剩余3', 'zh-cn'],
    ['Pip', 'zh-cn'],
  ]);
  // There are neither texts nor fonts for it.
  GViewTop.setLanguage(Language.Jp);
  // The text falls back to English, while the font stays that of the language before, as `setFont`
  // never clears one.
  expect(shown()).toEqual([
    ['3 left', 'zh-cn'],
    ['Pip', 'zh-cn'],
  ]);
});

describe('the line of a channel', () => {
  const { Null, WeChat, Byte } = PlatformType;

  // Null as the expected text means a hidden node. The placeholder in "%s left" stays because no
  // argument is given.
  it.each([
    ['stands below the text', Null, 'lb_left', 'QQ 123', '%s left\nQQ 123'],
    ['stands alone without one', Null, 'null', 'QQ 123', 'QQ 123'],
    ['may be missing', Null, 'lb_left', 'null', '%s left'],
    ['may be a number', Byte, 'null', 123, '123'],
    ['is hidden while the build is reviewed', WeChat, 'lb_left', 'QQ 123', null],
  ])('%s', async (_, platform, text, line, expected) => {
    // Only WeChat gets a `gv` equal to the game version 7 and is hidden. Byte is in `REVIEWED`
    // too, but 8 differs from 7, so its line shows.
    const gv = platform === WeChat ? 7 : 8;
    stub(ChannelConfig, { platform, config: { gameVer: 7 }, chMode: { gv, kf2: line } });
    const shown = label(<ServiceText text={text} field="kf2" />);
    // The line is added in `start`, which needs a frame.
    await game.play();
    expect(shown.node.active ? shown.text : null).toBe(expected);
  });
});

describe('the choice of the language', () => {
  /** Opens it in a language, touches the name of another one and a button, and tells which one was ticked at first. */
  const choose = async (current: string, other: string, button: string): Promise<string | undefined> => {
    GViewTop.setLanguage(current);
    // Drops the messages recorded so far, so that the count below covers only the closing of the
    // screen.
    game.record.take(GD.OnMessage.GameResume);
    GViewTop.loadView('ViewLanguage');
    // The prefab has to load and `start` has to tick the current language before the toggles are
    // read.
    await game.play(4);
    const toggles = game.root.getComponentsInChildren(Toggle);
    const nameOf = (toggle: Toggle) => toggle.node.getComponentInChildren(Label)?.text;
    const ticked = toggles.filter(({ isChecked }) => isChecked).map(nameOf);
    // An empty name matches no toggle, so the tick stays where it was.
    for (const toggle of toggles) if (nameOf(toggle) === other) tap(toggle.node);
    tap(game.root.find(button)!);
    await game.play();
    expect(game.record.take(GD.OnMessage.GameResume)).toHaveLength(1);
    expect([game.views, GConfig.curView]).toEqual([[], GD.View.ViewNull]);
    return ticked.join();
  };
  const stored = () => JSON.parse([...game.platform.stored.values()].find((text) => text.includes('"lang"')) ?? '{}');

  // The columns are the language at the start, the name ticked then, the name and the button
  // touched, and the language afterwards.
  it.each([
    [Language.ZhHk, '繁體中文', 'English', 'btn_ok', Language.EnUs],
    [Language.ZhHk, '繁體中文', 'English', 'btn_cancel', Language.ZhHk],
    [Language.EnUs, 'English', '', 'btn_ok', Language.EnUs],
    // It is none of those to choose from.
    [Language.Ko, '简体中文', '', 'btn_ok', Language.ZhCn],
  ])(
    'opened in %s, where %s is ticked, with a touch on "%s" and %s leads to %s',
    async (now, ticked, other, button, next) => {
      expect(await choose(now, other, button)).toBe(ticked);
      expect([ChannelConfig.language, stored().lang]).toEqual([next, next]);
    },
  );
});
