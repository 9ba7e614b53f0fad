/*
 * Checks text from the bare functions up to components on nodes in a scene. Line breaking and
 * markup are tested as plain calls, with measuring functions that make each character 1 wide. The
 * other tests build nodes from JSX in an engine that is new for each test, change a property, and
 * then read the node's size or send touches through `input()`. Sizes are read without a step in
 * between, so layout has to follow a change at once.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { NodeEvent } from '../core/Transform.ts';
import { input } from '../input/Input.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import type { Child } from '../prefab/jsx-runtime.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { Label } from './Label.ts';
import { layOutText } from './layOutText.ts';
import { readMarkup, withoutMarkup } from './markup.ts';
import { NumberLabel } from './NumberLabel.ts';
import { RichText } from './RichText.ts';
import { Overflow } from './TextComponent.ts';

let engine: Engine;
/**
 * Reads `engine` when called, so it works only after `beforeEach` has run.
 */
const add = (part: Child): Node => engine.scene.addChild(instantiate(part));

beforeEach(() => {
  // Set before the engine starts, so that an error reported during the start is thrown as well.
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
});

describe('lines', () => {
  /** Every character is 1 wide. */
  const lines = (text: string, width: number) =>
    layOutText([{ text }], width, (part) => [...part].length).map(({ pieces }) => pieces.map((piece) => piece.text)[0]);

  // A line may fill its width exactly: 'one two' is 7 wide. An empty line has no pieces, hence
  // `undefined`. In the Chinese case 大家好 would fit into 3, but then 。 would begin the next line,
  // so 好 moves down with it.
  it.each([
    ['between words', 'one two three', 7, ['one two', 'three']],
    ['at line breaks, empty ones too', 'one\n\ntwo', 9, ['one', undefined, 'two']],
    ['inside a word only if no line is long enough', 'to exaggerate it', 6, ['to', 'exagge', 'rate', 'it']],
    [
      'between Chinese characters, never before a full stop',
      '早安，大家好。再见',
      3,
      ['早安，', '大家', '好。再', '见'],
    ],
    ['so that no Chinese character is left alone', '可以换另一份存档开始。', 9, ['可以换另一份存档', '开始。']],
    ['so that a space before the last one stays', '可以换另一份存档开 始。', 9, ['可以换另一份存档', '开 始。']],
    ['with the spaces that a text begins with', '    本游戏', 6, ['    本游', '戏']],
  ])('break %s', (_, text, width, expected) => {
    expect(lines(text, width)).toEqual(expected);
  });

  it('keep the colours of words that go on', () => {
    // The word '+25%' spans three runs and is 4 wide, so it must stay whole within 5; 'more' no
    // longer fits.
    const runs = readMarkup('+<color=#2dcc94>25</c>% more');
    const [first, second] = layOutText(runs, 5, (part) => part.length);
    expect(first.pieces.map(({ text, color, x }) => [text, color, x])).toEqual([
      ['+', undefined, 0],
      ['25', '#2dcc94', 1],
      ['%', undefined, 3],
    ]);
    expect(second.pieces[0].text).toBe('more');
  });
});

describe('marked-up text', () => {
  it('knows its own tags and leaves everything else as it is', () => {
    const read = (text: string) => readMarkup(text).map((run) => [run.text, run.color ?? run.link?.method]);
    // Either closing tag ends the innermost mark, so 'd' returns to the outer colour. The surplus
    // `</c>` has nothing to end and vanishes.
    expect(read('a<color=#5cd6f2>b<color=red>c</c>d</color></c>e')).toEqual([
      ['a', undefined],
      ['b', '#5cd6f2'],
      ['c', 'red'],
      ['d', '#5cd6f2'],
      ['e', undefined],
    ]);
    expect(read('1 < 2 <b>x</b><script>alert(1)</script><color="><br>')[0][0]).toBe(
      '1 < 2 <b>x</b><script>alert(1)</script><color=">',
    );
  });

  it('shows names of players without the tags in them', () => {
    // Taking out `<br>` joins `<co` and `lor=red>` into a new tag, which must go too.
    expect(withoutMarkup('<link=onClicked>P</c>i<co<br>lor=red>p <3')).toBe('Pip <3');
  });

  it('calls what a link names, and nothing that a text must not reach', () => {
    const calls: unknown[] = [];
    class Clicks extends Component {
      onClicked(_event: unknown, parameter: string) {
        calls.push(parameter);
      }
      /**
       * Leaves a trace in `calls` if a link gets through to it.
       */
      protected override onDestroy() {
        calls.push('destroyed');
      }
    }
    const node = add(
      <node x={100} y={100}>
        <Clicks />
        <RichText text="some <link=onClicked:ice>ice</link>" />
      </node>,
    );
    // The node is centred on x = 100, so a share of 0 is its left edge and 1 its right. The width
    // is read at each press because a new text changes it.
    const press = (share: number) => {
      const x = 100 + (share - 0.5) * node.width;
      input().down(1, x, 100);
      input().up(1, x, 100);
    };
    press(0.2);
    press(0.9);
    expect(calls).toEqual(['ice']);
    const text = node.getComponent(RichText)!;
    // `methodOf` refuses the names in `LIFE` and stops before `Component.prototype`, so inherited
    // methods stay out of reach, `toString` included.
    for (const method of ['destroy', 'onDestroy', 'constructor', 'unscheduleAll', 'release', 'toString']) {
      text.text = `<link=${method}>trap</link>`;
      press(0.5);
    }
    // A frame passes first, so that effects which wait for one would show as well.
    engine.step(1 / 60);
    expect([calls, node.components.length]).toEqual([['ice'], 2]);
  });
});

describe('the size of a text', () => {
  it('is known as soon as the text is set', () => {
    const node = add(<node children={<Label size={20} />} />);
    const label = node.getComponent(Label)!;
    label.text = 'twice';
    const { width, height } = node;
    // A line is 1.25 times the type size high: 20 gives 25.
    expect([width > 0, height]).toEqual([true, 25]);
    label.text = 'twice\ntwice';
    expect([node.width, node.height]).toEqual([width, 2 * height]);

    const tips = add(<node width={200} children={<RichText size={20} overflow={Overflow.ResizeHeight} />} />);
    tips.getComponent(RichText)!.text = `<color=#ffffff>${'many words '.repeat(10)}</c>`;
    const high = tips.height;
    tips.width = 100;
    expect([high > 100, tips.height > high]).toEqual([true, true]);
  });

  it('gives way to that of the node if it has to', () => {
    let pressed = 0;
    class Clicks extends Component {
      onEnd() {
        pressed++;
      }
    }
    // The node spans x from 0 to 100, so a touch at 95 meets the link only if the whole title has
    // been shrunk to fit.
    const node = add(
      <node x={50} y={15} width={100} height={30}>
        <Clicks />
        <RichText text="A title that is much too <link=onEnd>long</link>" size={24} overflow={Overflow.Shrink} />
      </node>,
    );
    expect([node.width, node.height]).toEqual([100, 30]);
    // The last word has come into the node.
    input().down(1, 95, 15);
    input().up(1, 95, 15);
    expect(pressed).toBe(1);
  });

  it('cuts off the end of a text that is too long, not its beginning', () => {
    const pressed: string[] = [];
    class Clicks extends Component {
      onPressed(_event: unknown, word: string) {
        pressed.push(word);
      }
    }
    add(
      <node x={100} y={100} width={60} height={40}>
        <Clicks />
        <RichText text="<link=onPressed:first>first</c> and the last" overflow={Overflow.Clamp} />
      </node>,
    );
    // The node begins at x = 70. A touch at 75 finds 'first' only if the text starts at that edge;
    // `</c>` closes links too.
    input().down(1, 75, 100);
    input().up(1, 75, 100);
    expect(pressed).toEqual(['first']);
  });

  it('stays below a limit, first by smaller type, then by more lines', () => {
    const node = add(<node children={<Label size={40} maxWidth={200} minSize={20} />} />);
    const label = node.getComponent(Label)!;
    const sizeFor = (text: string) => {
      label.text = text;
      expect(node.width).toBeLessThanOrEqual(200);
      return [node.height, label.size];
    };
    expect(sizeFor('short')).toEqual([50, 40]);
    const [high] = sizeFor('a longer text');
    expect([high > 25, high < 50]).toEqual([true, true]);
    // One line is too wide even at `minSize`, so two lines of type 20 make 2 × 25 = 50.
    // `label.size` keeps the 40 it was given.
    expect(sizeFor('a text that needs two lines')).toEqual([50, 40]);
  });

  it('may be answered with a change of the text', () => {
    const node = add(<node children={<Label size={40} />} />);
    const label = node.getComponent(Label)!;
    // Each halving resizes the node from within this handler and calls it again: 40, 20, then 10,
    // where the text fits.
    node.on(NodeEvent.Resized, () => {
      if (node.width > 100) label.size /= 2;
    });
    label.text = 'a rather long text';
    expect([label.size, node.height, node.width <= 100]).toEqual([10, 12.5, true]);
  });

  it('grows with numbers from the side where the anchor is', () => {
    // Without glyphs each character advances by 20 × 0.3 = 6. The right edge stays at 50 while the
    // left one moves from 44 to 26.
    const node = add(<node x={50} anchorX={1} children={<NumberLabel text="9" size={20} />} />);
    const { width } = node.boundingBox;
    node.getComponent(NumberLabel)!.text = '9999';
    expect(node.boundingBox).toMatchObject({ x: 50 - 4 * width, width: 4 * width });
  });
});
