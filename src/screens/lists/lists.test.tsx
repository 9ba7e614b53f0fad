/*
 * Checks the arithmetic of `layOutList`, the reuse of rows in `VirtualLayout` and the hiding of
 * rows by `ScrollViewItem`. The last two run in a game started before each test, with a scroll
 * area 450 high from `open`. `fill` logs its calls in `filled`, which tells a row that was filled
 * again from one that merely stayed.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { Component, engine, instantiate, Layout, type Node, Prefab, ScrollView } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ScrollArea } from '../kit/index.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';
import { layOutList, type VirtualLayoutConfig } from './layOutList.ts';
import { ScrollViewItem } from './ScrollViewItem.ts';
import { VirtualLayout } from './VirtualLayout.ts';

const { Up, Down, Left, Right } = GD.Dir;

const row = { width: 600, height: 100 };
/**
 * The four paddings and the two spacings all differ, so that mixing up two sides changes a result.
 */
const padded = { ...row, spacingX: 10, spacingY: 20, paddingTop: 7, paddingRight: 5, paddingBottom: 3, paddingLeft: 1 };

const bag = { dir: Down, width: 120, height: 120, fixedRow: 5, spacingX: 10, spacingY: 10 };

// For the bag, 11 boxes make 3 lines, so the height is 3 × 120 + 2 × 10 + 40 = 420. The last box
// starts its line: x is -2.5 × 120 - 2 × 10 = -320, and y is -3 × 120 - 2 × 10 - 20 = -400. A
// `fixedRow` of 0 counts as 1.
it.each<[string, number, VirtualLayoutConfig, size: [number, number], last: [number, number]]>([
  ['a bag of five columns', 11, { ...bag, paddingTop: 20, paddingBottom: 20 }, [640, 420], [-320, -400]],
  ['a column upward', 3, { dir: Up, ...padded }, [606, 350], [-302, 243]],
  ['pairs to the left', 3, { dir: Left, ...padded, fixedRow: 2 }, [1216, 230], [-1215, -112]],
  ['a row to the right', 3, { dir: Right, ...padded, fixedRow: 0 }, [1826, 110], [1221, -52]],
  ['nothing', 0, { dir: Down, ...padded }, [606, -10], [0, 0]],
])('lays out %s', (_, count, config, [width, height], [x, y]) => {
  const { size, rects } = layOutList(count, config);
  expect(size).toEqual({ width, height });
  expect(rects).toHaveLength(count);
  if (count > 0) expect(rects.at(-1)).toEqual({ x, y, width: config.width, height: config.height });
});

class CptTask extends Component {
  shown = '';
}

let game: ScreenGame;
let filled: string[];

const open = (children?: Parameters<typeof ScrollArea>[0]['children']): Node =>
  engine.scene.addChild(
    instantiate(
      <ScrollArea width={600} height={450} x={360} y={640}>
        {children}
      </ScrollArea>,
    ),
  );

const scrollTo = async (area: Node, y: number) => {
  area.getComponent(ScrollView)?.scrollToOffset({ x: 0, y });
  await game.play();
};

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  filled = [];
  // `VirtualLayout` asks for its rows by component name, so the test assets must hold a prefab
  // under this path.
  const task = new Prefab('game', 'prefab/ui/cpt/CptTask', () => (
    <node {...row}>
      <CptTask />
    </node>
  ));
  game = await startScreens(createTestPlatform({ assets: testAssets({ [`game/${task.path}`]: async () => task }) }));
});

const fill = (task: Component, name: string, index: number): void => {
  (task as CptTask).shown = name;
  filled.push(`${index} ${name}`);
};
const names = (count: number, word = 'task') => Array.from({ length: count }, (_, i) => `${word}${i}`);
/** What the player can read, from the top. */
const read = (area: Node): string[] =>
  (area.child('content')?.children ?? [])
    .filter(({ active }) => active)
    .sort((a, b) => b.y - a.y)
    .map((node) => node.getComponent(CptTask)?.shown ?? '');

describe('a long list', () => {
  const begin = (config: VirtualLayoutConfig | null, count: number) => {
    const area = open();
    const content = area.child('content') as Node;
    return {
      area,
      content,
      list: new VirtualLayout(content, area, 'CptTask', config, fill, names(count)),
    };
  };

  it('has rows only for what can be seen, and fills one each time it comes into view', async () => {
    const { area, content } = begin({ dir: Down, ...row, spacingY: 10 }, 2000);
    // The last row has no spacing after it.
    expect(content.height).toBe(2000 * 110 - 10);
    // Rows start every 110, so the fifth starts at 440, just inside the view of 450.
    expect(read(area)).toEqual(names(5));
    // The rectangle of the second row reaches from -210 to -110, and the node lies at its middle.
    expect(content.children[1].position).toEqual({ x: 0, y: -160 });
    filled = [];
    await scrollTo(area, 50);
    // The view now spans 50 to 500. Row 0 ends at 100 and row 5 starts at 550, so no row changes.
    expect(filled).toEqual([]);
    await scrollTo(area, 150);
    await scrollTo(area, 0);
    // At 150 row 5 comes in and row 0 goes out; back at 0 it is the other way round. Rows that
    // stay in view are not filled again.
    expect(filled).toEqual(['5 task5', '0 task0']);
    // Far beyond the end, so the scroll view stops at the last rows.
    await scrollTo(area, 1e6);
    expect(read(area)).toEqual(names(2000).slice(-5));
    expect(content.children).toHaveLength(5);
  });

  it('takes other elements, and uses its rows again', async () => {
    const { area, content, list } = begin({ dir: Down, ...row }, 100);
    const rows = content.children.length;
    await scrollTo(area, 5030);
    // The content shrinks from 10,000 to 200, less than the view, so the old offset cannot last.
    list.arrData = names(2, 'short');
    await game.play();
    expect([read(area), content.height]).toEqual([['short0', 'short1'], 200]);
    list.arrData = names(50, 'new');
    // Setting `arrData` refreshes at once, without a frame.
    expect(read(area)).toEqual(names(5, 'new'));
    expect(content.children).toHaveLength(rows);
    list.callbackInit = (task) => {
      (task as CptTask).shown = 'other';
    };
    list.config = { dir: Down, ...row, height: 200 };
    // A new callback or config leaves the rows as they are until `refresh`.
    expect(read(area)).toEqual(names(5, 'new'));
    list.refresh();
    expect(read(area)).toEqual(['other', 'other', 'other']);
    // Rows of 200 fit three times into the view, and the elements outside have given theirs back.
    expect(list.getItemList().filter(({ cpt }) => cpt)).toHaveLength(3);
  });

  it('without a grid shows what has been given a place', () => {
    const { area, list } = begin(null, 3);
    // An element without a rectangle gets no row.
    expect(read(area)).toEqual([]);
    // The first reaches from 10 above the content's origin to 90 below it; the second starts 800
    // below, outside the view. The third gets no place.
    list.initRect([
      { x: 0, y: -90, ...row },
      { x: 0, y: -900, ...row },
    ]);
    list.refresh();
    expect(read(area)).toEqual(['task0']);
    expect(list.getItem(2)?.rect).toBeNull();
  });
});

it('a row that leaves the view is hidden, or tells its owner', async () => {
  const told: string[] = [];
  class Owner extends Component {
    came = () => told.push('came');
    left = () => told.push('left');
  }
  const area = open([
    <Layout type="vertical" fit />,
    ...names(4).map((name) => (
      <node name={name} width={600} height={400}>
        <ScrollViewItem />
      </node>
    )),
  ]);
  area.addComponent(Owner);
  const items = area.getComponentsInChildren(ScrollViewItem);
  const tell = (method: string) => ({ target: area, component: Owner, method });
  for (const [i, item] of items.entries()) {
    // With handlers the item no longer changes its own opacity, so the fourth row stays opaque
    // even outside the view.
    if (i < 3) item.initScrollViewItem(area);
    else item.initScrollViewItem(area, tell('came'), tell('left'));
  }
  const seen = () => items.map(({ node }) => node.opacity > 0);
  // `initScrollViewItem` puts off its first check by 0.1 seconds, so that the layout has placed
  // the rows.
  await game.play(10);
  // The rows are 400 high, so only the first two reach into the view. An item starts out as shown,
  // which is why the fourth reports "left" without ever having been seen.
  expect([seen(), told]).toEqual([[true, true, false, true], ['left']]);
  // The view now spans 900 to 1350, which touches the third row (800 to 1200) and the fourth (1200
  // to 1600).
  await scrollTo(area, 900);
  expect([seen(), told]).toEqual([
    [false, false, true, true],
    ['left', 'came'],
  ]);
});
