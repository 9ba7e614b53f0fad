import { beforeEach, describe, expect, it, vi } from 'vitest';
import { stub } from '../../base/testStubs.ts';
import {
  Align,
  at,
  type Child,
  Component,
  engine,
  instantiate,
  Label,
  type Node,
  Prefab,
  RichText,
  Sprite,
} from '../../engine/index.ts';
import { tap } from '../../engine/input/testInput.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { type ScreenGame, startScreens, testAssets, testView } from '../testKit.ts';
import { CptClickText } from './CptClickText.ts';
import { CptLastTime } from './CptLastTime.ts';
import { CptLoadPf } from './CptLoadPf.ts';
import { CptProgress } from './CptProgress.ts';
import { CptSafeArea } from './CptSafeArea.ts';
import { CptUid } from './CptUid.ts';

const explained = vi.fn();

class ViewBuffInfo extends Component {
  initString(key: string): void {
    explained(key);
  }
}

const views = {
  ...testView('ViewBuffInfo', () => (
    <node>
      <ViewBuffInfo />
    </node>
  )),
  'game/prefab/ui/eft/late': async () => new Prefab('game', 'prefab/ui/eft/late', () => <node />),
};

let game: ScreenGame;
const add = (tree: Child): Node => engine.scene.addChild(instantiate(tree));

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  game = await startScreens(createTestPlatform({ assets: testAssets(views) }));
});

describe('a bar with an end cap', () => {
  const bar = (width = 300): CptProgress =>
    add(
      <node width={width}>
        <CptProgress m_spProLeft={at('body', Sprite)} m_spProRight={at('cap', Sprite)} />
        <node name="body" height={20}>
          <Sprite />
        </node>
        <node name="cap" width={20} height={20}>
          <Sprite type="filled" fillStart={1} />
        </node>
      </node>,
    ).getComponent(CptProgress)!;

  it.each([
    ['empty', 0, 'filled', 20, 0, 1],
    ['hardly begun', 0.05, 'filled', 20, 0.75, 1],
    ['half full', 0.5, 'sliced', 150, null, 1],
    ['full but for half of the cap', 290 / 300, 'sliced', 280, null, -0.5],
    ['full', 1, 'sliced', 280, null, -1],
  ])('shows that it is %s, also when it becomes longer', (_, progress, type, width, filled, cap) => {
    const shown = bar();
    shown.progress = progress;
    const body = shown.m_spProLeft!;
    expect([body.type, body.node.width]).toEqual([type, width]);
    if (filled !== null) expect(body.fillRange).toBeCloseTo(filled);
    expect(shown.m_spProRight?.fillRange).toBeCloseTo(cap);
    expect(shown.progress).toBeCloseTo(progress);

    shown.totalLength = 600;
    expect(shown.progress).toBeCloseTo(progress);
    expect([body.node.x, shown.m_spProRight?.node.x]).toEqual([-300, 300]);
  });

  it('is empty when it gets its length only later', () => {
    const shown = bar(0);
    shown.totalLength = 300;
    expect([shown.progress, shown.m_spProRight?.fillRange]).toEqual([0, 1]);
  });
});

it.each([
  [1300, 10, 70],
  [1301, 10, 130],
  [1301, null, null],
])('on a screen %s high what lies %s below its top lies %s below it', (height, top, expected) => {
  engine.visibleSize = { width: 720, height };
  const node = add(
    <node>
      <Align top={top} />
      <CptSafeArea />
    </node>,
  );
  expect(node.getComponent(Align)?.top).toBe(expected);
});

it('a prefab that comes too late leaves nothing behind', async () => {
  const [stays, goes] = [0, 1].map(() =>
    add(
      <node>
        <CptLoadPf m_sPath="prefab/ui/eft/late" />
      </node>,
    ),
  );
  engine.step(0);
  goes.getComponent(CptLoadPf)?.destroy();
  await game.play(3);
  expect([stays.children.length, goes.children.length]).toEqual([1, 0]);
});

it('a word that is touched is explained', async () => {
  const text = add(
    <node x={360} y={640}>
      <RichText text="<link=onClicked:buff_ice>Ice</link>" />
      <CptClickText />
    </node>,
  );
  await game.play();
  tap(text);
  await game.play(4);
  expect(explained.mock.calls).toEqual([['buff_ice']]);
});

it('writes once what the player and the day are at', async () => {
  stub(ServerTool, { uid: 1234 });
  const labels = add(
    <node>
      <node>
        <Label />
        <CptUid />
      </node>
      <node>
        <Label />
        <CptLastTime />
      </node>
      <node>
        <Label />
        <CptLastTime m_bNextDay={false} />
      </node>
    </node>,
  ).getComponentsInChildren(Label);
  await game.play();
  const [day, week] = [GRecord.getNextDayLastTimeString(), GRecord.getNextWeekLastTimeString()];
  expect(labels.map(({ text }) => text)).toEqual(['1234', day, week]);
  expect(day).not.toBe(week);
});
