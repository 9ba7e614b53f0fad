import { beforeEach, expect, it } from 'vitest';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { at, instantiate } from '../prefab/Prefab.ts';
import { Sprite } from '../render/Sprite.ts';
import { Label } from '../text/Label.ts';
import { tween } from '../tween/Tween.ts';
import { EditBox } from './EditBox.ts';
import { ProgressBar } from './ProgressBar.ts';
import { WebView } from './WebView.ts';

let engine: Engine;

beforeEach(() => {
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
});

const show = (tree: Parameters<typeof instantiate>[0]): Node => engine.scene.addChild(instantiate(tree));

it('an edit box shows its text, or a paler placeholder while there is none', () => {
  const node = show(
    <node>
      <EditBox label={at('typed', Label)} placeholder="Code" />
      <node name="typed">
        <Label />
      </node>
    </node>,
  );
  const box = node.getComponent(EditBox) as EditBox;
  const label = box.label as Label;
  expect([label.text, label.node.opacity < 255, box.text]).toEqual(['Code', true, '']);
  box.text = ' GLOOB ';
  expect([label.text, label.node.opacity, box.text]).toEqual([' GLOOB ', 255, ' GLOOB ']);
  box.text = '';
  box.placeholder = 'Name';
  expect(label.text).toBe('Name');
});

it('a progress bar fills its sprite or makes it wider, and can be tweened', () => {
  const bar = (type: 'filled' | 'sliced') =>
    show(
      <node>
        <ProgressBar bar={at('bar', Sprite)} progress={0.25} />
        <node name="bar" width={200} height={20}>
          <Sprite type={type} />
        </node>
      </node>,
    ).getComponent(ProgressBar) as ProgressBar;
  const wide = bar('sliced');
  const filled = bar('filled');
  expect([wide.bar?.node.width, filled.bar?.node.width, filled.bar?.fillRange]).toEqual([50, 200, 0.25]);
  tween(wide).to(0.1, { progress: 2 }).start();
  engine.step(0.1);
  expect([wide.bar?.node.width, wide.progress]).toEqual([200, 1]);
});

it.each([
  ['https://example.com/terms', true],
  ['http://example.com', true],
  ['javascript:alert(1)', false],
  ['data:text/html,<b>hello', false],
  ['//example.com', false],
])('a web view shows %s: %s', (address, shown) => {
  const errors: unknown[] = [];
  setErrorSink((error) => errors.push(error));
  const view = show(<node />).addComponent(WebView);
  view.url = address;
  expect([view.url, errors.length]).toEqual(shown ? [address, 0] : ['', 1]);
});
