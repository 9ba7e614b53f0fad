import { expect, it, vi } from 'vitest';
import { arrangeNow, type Child, engine, instantiate, Label, startEngine } from '../engine/index.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { Action, Card, Row, ScrollArea } from '../screens/kit/index.ts';
import { findLayoutFaults } from './layoutFaults.ts';

const Words = ({ text = 'Some words', x = 0, y = 0 }) => <node x={x} y={y} children={<Label text={text} />} />;

it.each<[string, Child, RegExp | null]>([
  ['a key without text', <Words text="lb_missing" />, /no finished text/],
  ['an unfilled placeholder', <Words text="Level %d" />, /no finished text/],
  ['a text wider than its card', <Card width={100} height={80} children={<Words />} />, /leaves/],
  ['a text off the screen', <Words x={340} />, /leaves the screen/],
  ['two texts on one spot', [<Words />, <Words x={20} />], /overlaps/],
  [
    'a row with too much in it',
    <Row width={400} children={[<Action width={220} />, <Action width={220} />]} />,
    /does not fit/,
  ],
  ['a covered button', [<Action />, <Action x={20} />], /covered/],
  ['a text far down a list', <ScrollArea width={400} height={200} children={<Words y={-3000} />} />, null],
])('judges %s', (_, content, fault) => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  startEngine(createTestPlatform());
  const screen = engine.scene.addChild(instantiate(<node x={360} y={640} children={content} />));
  arrangeNow();
  expect(findLayoutFaults(screen)).toEqual(fault ? [expect.stringMatching(fault)] : []);
});
