/*
 * Declares a list with `listOf`, puts it into a small screen and reads its rows after scrolling
 * and after new entries. Only the engine is started, and `visible` steps it by hand.
 */
import { expect, it } from 'vitest';
import { Component, engine, instantiate, Prefab, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { part } from '../kit/parts.ts';
import { type List, listOf } from './List.tsx';

class NameRow extends Component {
  shown = '';
}

class NameScreen extends Component {
  list!: List<NameRow>;
}

/**
 * `listOf` takes the size of a row from this root and throws without it.
 */
const row = new Prefab('game', 'row', () => <node width={600} height={92} children={<NameRow />} />);

it('keeps rows only for the visible entries, through scrolling and new entries', () => {
  startEngine(createTestPlatform());
  const names = listOf(part(NameRow, row));
  const screen = instantiate(
    <node>
      <NameScreen list={names.ref} />
      <names.Area width={600} height={250} />
    </node>,
  );
  const { list } = engine.scene.addChild(screen).getComponent(NameScreen)!;
  const show = (count: number, name: string) =>
    list.show(Array(count).fill(name), (shown, entry, index) => Object.assign(shown, { shown: entry + index }));
  const visible = () => {
    engine.step(1 / 60);
    // Rows in the pool may stay as inactive children. Since y grows upward, descending order reads
    // from the top.
    const rows = screen.getComponentsInChildren(NameRow).filter(({ node }) => node.active);
    return rows.sort((a, b) => b.node.y - a.node.y).map(({ shown }) => shown);
  };
  show(1000, 'a');
  expect(visible()).toEqual(['a0', 'a1', 'a2']);
  list.scrollTo(500);
  expect(visible()).toEqual(['a500', 'a501', 'a502']);
  show(1000, 'b');
  expect(visible()).toEqual(['b500', 'b501', 'b502']);
  // Two entries cannot fill the view, so the scroll position falls back to the start.
  show(2, 'c');
  expect(visible()).toEqual(['c0', 'c1']);
  // The third row is kept for reuse.
  expect(list.content.children).toHaveLength(3);
});
