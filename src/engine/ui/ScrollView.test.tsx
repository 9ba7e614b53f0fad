import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { NodeEvent } from '../core/Transform.ts';
import { input } from '../input/Input.ts';
import { createTestPlatform, type TestPlatform } from '../platform/testPlatform.ts';
import { at, instantiate } from '../prefab/Prefab.ts';
import { Mask } from '../render/Mask.ts';
import { Button } from './Button.ts';
import { glide } from './glide.ts';
import { handler } from './handlers.ts';
import { Layout } from './Layout.ts';
import { type ListItem, RowPool } from './RowPool.ts';
import { ScrollView } from './ScrollView.ts';

let engine: Engine;
let platform: TestPlatform;
let clicks = 0;

class Screen extends Component {
  click() {
    clicks++;
  }
}

beforeEach(() => {
  clicks = 0;
  setErrorSink((error) => {
    throw error;
  });
  platform = createTestPlatform();
  engine = startEngine(platform);
  engine.step(1 / 60);
});

const play = (seconds: number) => {
  for (let i = 0; i < seconds * 60; i++) {
    platform.advance(16);
    engine.step(1 / 60);
  }
};

/** Moves finger 1 along a straight way, one event each frame. */
function drag(from: [number, number], to: [number, number], frames = 10, lifts = true): void {
  input().down(1, ...from);
  for (let i = 1; i <= frames; i++) {
    platform.advance(16);
    const share = i / frames;
    input().move(1, from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
    engine.step(1 / 60);
  }
  if (lifts) input().up(1, ...to);
}

/** A list of 10 buttons, each 100 high, of which 4 are seen; the second holds a row of its own that goes sideways. */
function openList(): { node: Node; list: ScrollView; row: ScrollView } {
  const node = engine.scene.addChild(
    instantiate(
      <node name="list" x={360} y={640} width={400} height={400}>
        <Screen />
        <Mask />
        <ScrollView content={at('content')} />
        <node name="content" width={400} anchorY={1} y={17}>
          <Layout type="vertical" fit />
          {Array.from({ length: 10 }, (_, i) => (
            <node name={`row${i}`} width={400} height={100}>
              <Button handlers={[handler(Screen, 'click')]} />
              {i === 1 && (
                <node name="sideways" width={400} height={80}>
                  <ScrollView content={at('strip')} horizontal vertical={false} />
                  <node name="strip" width={1000} height={90} anchorX={0} x={-200} />
                </node>
              )}
            </node>
          ))}
        </node>
      </node>,
    ),
  );
  engine.step(1 / 60);
  const find = (name: string) => (name === 'list' ? node : (node.find(name) as Node)).getComponent(ScrollView);
  return { node, list: find('list') as ScrollView, row: find('sideways') as ScrollView };
}

describe('scrolling by code', () => {
  it('starts at the top and goes to places and shares of the way, at once or in some time, never too far', () => {
    const { list, row } = openList();
    expect([list.offset, list.range]).toEqual([
      { x: 0, y: 0 },
      { x: 0, y: 600 },
    ]);
    list.scrollToOffset({ x: 50, y: 250 });
    expect(list.offset).toEqual({ x: 0, y: 250 });
    row.scrollToOffset({ x: 250, y: 50 });
    expect(row.offset).toEqual({ x: -250, y: 5 });
    row.scrollToPercent({ x: 2 });
    expect(row.offset.x).toBe(-600);
    list.scrollToPercent({ y: 0.25 }, 0.5);
    play(0.25);
    expect(list.offset.y).toBeGreaterThan(300);
    expect(list.offset.y).toBeLessThan(450);
    play(0.3);
    expect(list.offset.y).toBeCloseTo(450);
    list.scrollToTop();
    expect(list.offset.y).toBe(0);
    list.vertical = false;
    list.scrollToPercent({ y: 0 });
    expect(list.offset.y).toBe(0);
  });

  it('knows the size of content that was filled in the same call, and stays full when content or view change', () => {
    const { node, list } = openList();
    const content = list.content as Node;
    content.addChild(instantiate(<node width={400} height={500} />));
    list.scrollToPercent({ y: 0 });
    expect(list.offset.y).toBe(1100);
    content.children[10].destroy();
    engine.step(1 / 60);
    expect(list.offset.y).toBe(600);
    node.height = 700;
    engine.step(1 / 60);
    expect(list.offset.y).toBe(300);

    const page = node.addChild(instantiate(<node name="page" width={400} height={900} y={-300} />));
    list.content = page;
    list.scrollToPercent({ y: 0 });
    expect([list.offset.y, content.isValid]).toEqual([200, true]);
  });
});

it.each([
  { anchorY: 1, edge: 'top', places: [0, 0] },
  { anchorY: 0, edge: 'bottom', places: [500, 600] },
])('content that grows from the $edge stays there while the view changes its size', ({ anchorY, places }) => {
  const { node, list } = openList();
  (list.content as Node).setAnchor(0.5, anchorY);
  list.scrollToPercent({ y: anchorY });
  const offsets = [500, 400].map((height) => {
    node.height = height;
    engine.step(1 / 60);
    return list.offset.y;
  });
  expect(offsets).toEqual(places);
});

describe('scrolling by hand', () => {
  it('follows the finger, slides on, and takes the press away from the button below', () => {
    const { node, list } = openList();
    let moves = 0;
    node.on(NodeEvent.Scrolling, () => moves++);
    drag([360, 500], [360, 510]);
    expect([clicks, list.offset.y]).toEqual([1, 0]);
    drag([360, 500], [360, 620]);
    const released = list.offset.y;
    expect(released).toBe(120);
    expect([clicks, moves]).toEqual([1, 9]);
    play(0.1);
    expect(list.offset.y).toBeGreaterThan(released + 30);
    // A finger on the running list stops it, and is no press.
    input().down(1, 360, 600);
    const stopped = list.offset.y;
    play(0.1);
    input().up(1, 360, 600);
    play(0.5);
    expect([list.offset.y, clicks]).toEqual([stopped, 1]);
    drag([360, 600], [360, 600], 2);
    expect(clicks).toBe(2);
    // The list goes on below its edge, but nothing of it is there to be pressed.
    drag([360, 400], [360, 400], 2);
    expect(clicks).toBe(2);
  });

  it('is no tap: the next row can be pressed at once', () => {
    openList();
    drag([360, 500], [360, 600], 10, false);
    platform.advance(100);
    input().up(1, 360, 600);
    drag([360, 690], [360, 690], 2);
    expect(clicks).toBe(1);
  });

  it('can be pulled over its end and springs back; a still finger gives no speed', () => {
    const { list } = openList();
    drag([360, 700], [360, 500], 10, false);
    expect(list.offset.y).toBeLessThan(-50);
    platform.advance(500);
    input().up(1, 360, 500);
    play(1.5);
    expect(list.offset.y).toBe(0);

    list.scrollToOffset({ x: 0, y: 300 });
    drag([360, 500], [360, 600], 10, false);
    const { y } = list.offset;
    platform.advance(500);
    input().up(1, 360, 600);
    play(0.5);
    expect(list.offset.y).toBe(y);
  });

  it.each([
    ['down', 100, 300],
    ['up from far below', 1600, -300],
  ])('shows its end at once when it gets shorter while it glides %s', (_, from, way) => {
    const { list } = openList();
    const content = list.content as Node;
    content.getComponent(Layout)?.destroy();
    content.height = 2000;
    engine.step(1 / 60);
    list.scrollToOffset({ x: 0, y: from });
    drag([360, 640], [360, 640 + way], 4);
    play(0.05);
    content.height = 500;
    engine.step(1 / 60);
    expect(list.offset.y).toBe(100);
    play(1);
    expect(list.offset.y).toBe(100);
  });

  it('goes to the inner or the outer list by the way of the finger', () => {
    const { list, row } = openList();
    drag([360, 690], [260, 695]);
    expect(row.offset.x).toBeLessThan(-70);
    expect(list.offset.y).toBe(0);
    play(2);
    const before = row.offset.x;
    drag([360, 690], [365, 790]);
    expect(row.offset.x).toBe(before);
    expect(list.offset.y).toBeGreaterThan(70);
  });

  it('does not move a list whose content fits, or whose node goes off', () => {
    const { node, list } = openList();
    (list.content as Node).destroyChildren();
    engine.step(1 / 60);
    drag([360, 500], [360, 620]);
    expect(list.offset.y).toBe(0);
    input().down(1, 360, 500);
    node.active = false;
    input().move(1, 360, 600);
    node.active = true;
    input().up(1, 360, 600);
    drag([360, 500], [360, 520]);
    expect(list.offset.y).toBe(0);
  });

  it('obeys the wheel, and leaves it to the outer list at its end', () => {
    const { list, row } = openList();
    input().wheel(360, 690, 0, -120);
    play(0.2);
    expect([row.offset.x, list.offset.y]).toEqual([-120, 0]);
    row.scrollToPercent({ x: 1 });
    input().wheel(360, 690, 0, -60);
    input().wheel(360, 690, 0, -60);
    play(0.2);
    expect([row.offset.x, list.offset.y]).toEqual([-600, 120]);
  });
});

it.each([
  [100, 0, 100],
  [100, 500, 275],
  [100, 5000, 600],
  [100, -5000, 0],
  [-80, 0, 0],
  [700, -3000, 600],
])('a glide from %d at speed %d rests at %d without a jump', (from, speed, end) => {
  const { seconds, at: placeAt } = glide(from, speed, 0, 600);
  expect(placeAt(0)).toBeCloseTo(from);
  expect(placeAt(seconds)).toBeCloseTo(end);
  let last = from;
  for (let time = 0; time <= seconds + 0.1; time += 1 / 120) {
    const place = placeAt(time);
    expect(Math.abs(place - last)).toBeLessThan(Math.max(1, (Math.abs(speed) + 1500) / 120));
    expect(place).toBeGreaterThan(-200);
    expect(place).toBeLessThan(800);
    last = place;
  }
});

describe('rows of a long list', () => {
  class Row extends Component {
    index = -1;
  }
  let bound: number[] = [];
  let made = 0;

  function openLongList(count: number) {
    bound = [];
    made = 0;
    const node = engine.scene.addChild(
      instantiate(
        <node name="long" x={360} y={640} width={400} height={400}>
          <ScrollView content={at('content')} />
          <node name="content" width={400} height={count * 100} anchorY={1} y={200} />
        </node>,
      ),
    );
    const content = node.child('content') as Node;
    const items: ListItem<Row>[] = Array.from({ length: count }, (_, i) => ({
      rect: { x: -200, y: -(i + 1) * 100, width: 400, height: 100 },
      cpt: null,
      show: false,
    }));
    const make = () => {
      made++;
      return content.addChild(instantiate(<node width={400} height={90} />)).addComponent(Row);
    };
    const pool = new RowPool(content, node, make, (row, index) => {
      row.index = index;
      bound.push(index);
    });
    const refresh = () => pool.refresh(items);
    node.on(NodeEvent.Scrolling, refresh);
    refresh();
    return { list: node.getComponent(ScrollView) as ScrollView, content, items, refresh };
  }

  it('exist only where they are seen, and go from one entry to the next', () => {
    const { list, content, items, refresh } = openLongList(2000);
    expect(bound).toEqual([0, 1, 2, 3, 4]);
    list.scrollToOffset({ x: 0, y: 250 });
    expect(bound.slice(5)).toEqual([5, 6]);
    for (let y = 0; y < 196_000; y += 330) list.scrollToOffset({ x: 0, y });
    expect(made).toBeLessThanOrEqual(6);
    const shown = content.children.filter((row) => row.active).map((row) => row.getComponent(Row)?.index);
    expect(shown.sort()).toEqual(items.flatMap((item, i) => (item.cpt ? [i] : [])));

    bound = [];
    refresh();
    expect(bound).toEqual([]);
    for (const item of items) item.show = false;
    refresh();
    expect(bound).toHaveLength(shown.length);
  });
});
