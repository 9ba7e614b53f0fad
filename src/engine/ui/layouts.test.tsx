import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { tween } from '../tween/Tween.ts';
import { Align } from './Align.ts';
import { arrangeNow } from './arrangement.ts';
import { Layout } from './Layout.ts';

let engine: Engine;

beforeEach(() => {
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  engine.step(1 / 60);
});

const show = (tree: Parameters<typeof instantiate>[0]): Node => {
  const node = engine.scene.addChild(instantiate(tree));
  engine.step(1 / 60);
  return node;
};

const box = (name: string, width = 50, height = 20, anchorX = 0.5) => (
  <node name={name} width={width} height={height} anchorX={anchorX} />
);

/** Left and upper edge of each active child, from the node's own upper left corner. */
const corners = (node: Node): string =>
  node.children
    .filter((child) => child.active)
    .map((child) => {
      const { x, y, height } = child.boundingBox;
      return `${child.name}:${x - node.rect.x},${node.rect.y + node.rect.height - y - height}`;
    })
    .join(' ');

describe('a layout', () => {
  it.each<[string, Partial<Layout>, string, [width: number, height: number]]>([
    ['a row', { spacingX: 10, paddingLeft: 5 }, 'a:5,40 b:65,40 c:175,40', [200, 100]],
    ['a row from the right', { reversed: true }, 'a:150,40 b:50,40 c:0,40', [200, 100]],
    ['a row that fits', { fit: true, spacingX: 4, paddingRight: 2 }, 'a:0,40 b:54,40 c:158,40', [210, 100]],
    ['a column', { type: 'vertical', spacingY: 5, paddingTop: 1 }, 'a:75,1 b:50,26 c:75,51', [200, 100]],
    ['a column from below', { type: 'vertical', reversed: true }, 'a:75,80 b:50,60 c:75,40', [200, 100]],
    ['a column that fits', { type: 'vertical', fit: true, paddingBottom: 3 }, 'a:75,0 b:50,20 c:75,40', [200, 63]],
    ['a grid', { type: 'grid', spacingX: 50, spacingY: 10 }, 'a:0,0 b:100,0 c:0,30', [200, 100]],
    ['a grid that fits', { type: 'grid', columns: 1, fit: true, paddingLeft: 7 }, 'a:7,0 b:7,20 c:7,40', [107, 60]],
  ])('makes %s', (_, fields, places, [width, height]) => {
    const node = show(
      <node width={200} height={100} anchorX={0.25} anchorY={1}>
        <Layout {...fields} />
        {box('a')}
        {box('b', 100, 20, 1)}
        {box('c')}
      </node>,
    );
    // Children that a row leaves alone stand around its origin, which is its upper edge here.
    if (fields.type === undefined) for (const child of node.children) child.y = -50;
    if (fields.type === 'vertical')
      for (const child of node.children) child.x = 50 + (child.anchorX - 0.5) * child.width;
    expect(corners(node)).toBe(places);
    expect([node.width, node.height]).toEqual([width, height]);
  });

  it('closes the gap of what a touch has destroyed, also in a frame without a step', () => {
    const node = show(
      <node width={200} height={20}>
        <Layout />
        {box('a')}
        {box('b')}
      </node>,
    );
    engine.step(1 / 120);
    node.children[0].destroy();
    engine.step(1 / 120);
    expect(corners(node)).toBe('b:0,0');
  });

  it('follows whatever changes about its children, in the same frame and in drawing order', () => {
    const node = show(
      <node width={300} anchorX={0}>
        <Layout />
        {['a', 'b', 'c'].map((name) => box(name))}
      </node>,
    );
    const placesAfter = (change: () => void) => {
      change();
      engine.step(1 / 60);
      return [...node.children]
        .filter((child) => child.active)
        .map((child) => `${child.name}${child.x - 25}`)
        .join(' ');
    };
    const [a, b, c] = node.children;
    expect(placesAfter(() => {})).toBe('a0 b50 c100');
    expect(placesAfter(() => b.destroy())).toBe('a0 c50');
    expect(placesAfter(() => (a.active = false))).toBe('c0');
    expect(placesAfter(() => (a.active = true))).toBe('a0 c50');
    expect(placesAfter(() => (a.zIndex = 5))).toBe('c0 a50');
    expect(placesAfter(() => (a.zIndex = 0))).toBe('c0 a50');
    expect(placesAfter(() => c.setSiblingIndex(1))).toBe('a0 c50');
    expect(placesAfter(() => node.addChild(instantiate(box('d')), 0))).toBe('d0 a50 c100');
    expect(placesAfter(() => (node.children[0].width = 60))).toBe('d5 a60 c110');
    const layout = node.getComponent(Layout)!;
    expect(placesAfter(() => (layout.reversed = true))).toBe('d245 a190 c140');
    placesAfter(() => (layout.type = 'vertical'));
    expect(node.children.map(({ y }) => y)).toEqual([10, 30, 50]);
  });

  it('can be spread by a tween, measured at once, and sits inside another', () => {
    const outer = show(
      <node>
        <Layout type="vertical" fit />
        <node name="inner">
          <Layout type="vertical" fit spacingY={-20} />
          {box('a')}
          {box('b')}
        </node>
        {box('below')}
      </node>,
    );
    expect(outer.height).toBe(40);
    const inner = outer.child('inner')!;
    tween(inner.getComponent(Layout)!).to(0.2, { spacingY: 0 }).start();
    engine.step(0.1);
    expect([inner.height, outer.height].map(Math.round)).toEqual([30, 50]);
    engine.step(0.1);
    inner.addChild(instantiate(box('c')));
    arrangeNow();
    expect([inner.height, outer.height, outer.child('below')!.y]).toEqual([60, 80, -30]);
  });

  it('does nothing while nothing changes', () => {
    const node = show(
      <node width={300}>
        <Layout />
        {box('a')}
      </node>,
    );
    node.children[0].x = 77;
    engine.step(1 / 60);
    expect(node.children[0].x).toBe(77);
  });
});

describe('an alignment', () => {
  const card = (fields: Partial<Align>) =>
    show(
      <node name="panel" width={400} height={200} anchorX={0} anchorY={0.5}>
        <node name="card" width={100} height={50} anchorX={1}>
          <Align {...fields} />
        </node>
      </node>,
    ).child('card') as Node;

  it.each<[Partial<Align>, [x: number, y: number, width: number, height: number]]>([
    [{ left: 10, top: 20 }, [10, 30, 100, 50]],
    [{ right: 10, bottom: 20 }, [290, -80, 100, 50]],
    [{ left: 10, right: 30, top: 0, bottom: 5 }, [10, -95, 360, 195]],
    [{ middleX: 5, middleY: -5 }, [155, -30, 100, 50]],
    [{}, [-100, -25, 100, 50]],
  ])('puts a node at %o', (fields, place) => {
    const { x, y, width, height } = card(fields).boundingBox;
    expect([x, y, width, height]).toEqual(place);
  });

  it('follows its parent, itself, its margins and a new parent', () => {
    const node = card({ right: 0 });
    const rightEdge = () => {
      engine.step(1 / 60);
      return node.x;
    };
    node.parent!.width = 500;
    expect(rightEdge()).toBe(500);
    node.anchorX = 0;
    expect(rightEdge()).toBe(400);
    node.width = 200;
    expect(rightEdge()).toBe(300);
    node.getComponent(Align)!.right = 50;
    expect(rightEdge()).toBe(250);
    engine.scene.addChild(node);
    expect(rightEdge()).toBe(470);
    engine.visibleSize = { width: 900, height: 1280 };
    expect(rightEdge()).toBe(650);
  });

  it('can be changed while loading, before it is first applied, and keeps clear of notches', () => {
    class LowerTop extends Component {
      protected override onLoad(): void {
        const align = this.getComponent(Align);
        if (align?.top != null) align.top += 60;
      }
    }
    engine.safeArea = { top: 40, right: 0, bottom: 0, left: 0 };
    const node = show(
      <node name="head" width={100} height={100}>
        <Align top={10} safe />
        <LowerTop />
      </node>,
    );
    expect(node.y).toBe(1280 - 110 - 50);
    engine.safeArea = { top: 0, right: 0, bottom: 0, left: 0 };
    engine.step(1 / 60);
    expect(node.y).toBe(1280 - 70 - 50);
  });

  it('tells of nodes that chase each other instead of hanging', () => {
    const errors: unknown[] = [];
    setErrorSink((error) => errors.push(error));
    const node = show(
      <node name="snake" width={100}>
        <Layout fit paddingLeft={10} />
        <node name="tail" width={50}>
          <Align left={0} right={0} />
        </node>
      </node>,
    );
    expect(String(errors[0])).toContain('tail');
    engine.step(1 / 60);
    expect(node.isValid).toBe(true);
  });
});
