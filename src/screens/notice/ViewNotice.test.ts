/*
 * Opens the notice board in a test game under various channels, languages and channel modes, and
 * checks what it shows and where its buttons lead. `beforeEach` starts a new game, then `open`
 * stubs the channel and loads the view into `board`, which the tests read. Pictures and web pages
 * go to mocks that record the addresses.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { FirstScene } from '../../online/FirstScene.ts';
import { GViewTop } from '../GViewTop.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import ViewNoticePrefab from './ViewNotice.prefab.tsx';
import type { ViewNotice } from './ViewNotice.ts';

const { Null, Tap, Google, Pelvar } = CCD.ChannelId;
const { ZhCn, ZhHk, EnUs } = CD.Language;

/**
 * Gives null in place of a picture, so the tests see which address was asked for and not a loaded
 * frame.
 */
const image = vi.fn(async (_address: string) => null);
const openUrl = vi.fn();
let game: ScreenGame;
let board: ViewNotice;

// The two mocks outlive a test, so their calls are cleared here; otherwise the exact lists of
// addresses would include those of earlier tests.
beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  for (const mock of [image, openUrl]) mock.mockClear();
  const { bundle, path } = ViewNoticePrefab;
  const assets = { ...testAssets({ [`${bundle}/${path}`]: async () => ViewNoticePrefab }), image };
  game = await startScreens(createTestPlatform({ assets, host: { openUrl } }));
});

/**
 * The stub must come before loadView, because the view's start reads the channel, language and
 * mode to choose its texts and picture.
 */
async function open(channel: CCD.ChannelId, language: CD.Language, chMode: Mode) {
  stub(ChannelConfig, { channel, language, chMode, config: { gameVer: 3 } });
  GViewTop.loadView('ViewNotice', null, (view) => {
    board = view;
  });
  await game.play(3);
}

type Mode = typeof ChannelConfig.chMode;
/**
 * Every text and picture address differs, so a result tells which field it came from.
 */
const mode = { gg: 'news', gg_hk: 'hk news', gg_en: 'en news', ggImg1: 'https://a/1', ggImg2: 'http://a/2' };

// A pv of 3 equals the gameVer that `open` stubs, which selects ggImg2 over ggImg1. Pelvar takes
// gg even in English and has no picture. Google keeps the prefab's picture visible without any
// address, while Tap hides the picture when its address is not a web address.
it.each<[string, CCD.ChannelId, CD.Language, Mode, shown: (string | boolean)[], picture: string[]]>([
  ['in simplified Chinese', Tap, ZhCn, mode, ['news', 'notice_questions', true], ['https://a/1']],
  ['in English', Tap, EnUs, mode, ['en news', 'notice_questions', true], ['https://a/1']],
  ['that has no translation', Tap, ZhHk, { ...mode, gg_hk: '' }, ['news', 'notice_questions', true], ['https://a/1']],
  ['under review', Tap, ZhHk, { ...mode, pv: 3 }, ['hk news', 'notice_questions', true], ['http://a/2']],
  ['of a picture alone', Tap, ZhCn, { ggImg1: 'https://a/1' }, ['', 'notice_questions', true], ['https://a/1']],
  ['with a picture from nowhere', Tap, ZhCn, { gg: 'a', ggImg1: 'file:///a' }, ['a', 'notice_questions', false], []],
  ['of a publisher', Pelvar, EnUs, mode, ['news', 'notice_service', false], []],
  ['of a store', Google, EnUs, {}, ['notice_welcome', 'notice_questions', true], []],
  ['of any other channel', Null, EnUs, mode, ['en news', 'notice_questions', false], []],
])('shows the notice %s', async (_, channel, language, chMode, shown, picture) => {
  await open(channel, language, chMode);
  const { m_lbNotice, m_lbNotice2, m_spNotice, ndNoNews } = board;
  expect([m_lbNotice.text, m_lbNotice2.text, m_spNotice.node.active]).toEqual(shown);
  expect(image.mock.calls.flat()).toEqual(picture);
  // A text or a picture is enough to hide the no-news group, as the case of a picture alone shows
  // with its empty text.
  expect(ndNoNews.active).toBe(false);
});

it('has no news before the channel has sent any, as in a game offline', async () => {
  await open(Null, EnUs, CCD.DefaultCloseMode);
  expect([board.m_lbNotice.text, board.ndNoNews.active]).toEqual(['', true]);
});

describe('the way to an event', () => {
  const turnTo = async (page: number) => {
    tap(board.tabs.toggles[page].node);
    await game.play();
  };
  // Besides returning the state of the button, the height and the pages, it checks that the
  // checked tab matches the visible page.
  const look = () => {
    const { goBtnNode, bgNode, m_arrNdPage, tabs } = board;
    expect(tabs.toggles.map(({ isChecked }) => isChecked)).toEqual(m_arrNdPage.map(({ active }) => active));
    return [goBtnNode.active, bgNode.height, m_arrNdPage.map(({ active }) => active)];
  };

  it('stands below the news only, and leads to the page of the event', async () => {
    // With a url but neither text nor picture, the board has no news and still offers the button.
    await open(Tap, ZhCn, { url: 'https://a/event' });
    expect(board.ndNoNews.active).toBe(true);
    expect(look()).toEqual([true, 534, [true, false]]);
    await turnTo(1);
    expect(look()).toEqual([false, 634, [false, true]]);
    expect(board.m_svContent.content).toBe(board.m_arrNdPage[1]);
    // Called directly and not through a tap, changePage must also move the tab selection, which
    // `look` compares.
    board.changePage(0);
    expect(look()).toEqual([true, 534, [true, false]]);
    tap(board.goBtnNode);
    expect(openUrl.mock.calls).toEqual([['https://a/event']]);
  });

  // The handler tests the address again by itself, so calling it while the button is hidden opens
  // nothing either.
  it.each([undefined, '', 'javascript:alert(1)'])('is not there for the address %j', async (url) => {
    await open(Tap, ZhCn, { url });
    expect(look()).toEqual([false, 634, [true, false]]);
    board.onGoBtnClicked();
    expect(openUrl).not.toHaveBeenCalled();
  });
});

// The first two rows differ only in platform, the first and third only in isVisitor: the offer
// needs both a visitor and a fitting platform.
it.each([
  [true, CD.PlatformType.TapTap, true],
  [true, CD.PlatformType.Bramor, false],
  [false, CD.PlatformType.TapTap, false],
])('closes, and offers an account to a visitor (%s) of platform %i: %s', async (isVisitor, platform, isOffered) => {
  FirstScene.isVisitor = isVisitor;
  await open(Tap, ZhCn, mode);
  stub(ChannelConfig, { platform });
  board.onClickBack();
  await game.play(3);
  expect(game.views).toEqual(isOffered ? ['ViewConfirm'] : []);
  // Closing sends GameResume exactly once, whether or not the account offer appears.
  expect(game.record.take(GD.OnMessage.GameResume)).toHaveLength(1);
});
