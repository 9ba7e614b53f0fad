import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { BlockInput } from '../input/BlockInput.ts';
import { input } from '../input/Input.ts';
import { TouchPhase } from '../input/Touch.ts';
import { press, tap } from '../input/testInput.ts';
import { createTestPlatform, type TestPlatform } from '../platform/testPlatform.ts';
import { at, instantiate } from '../prefab/Prefab.ts';
import { Mask } from '../render/Mask.ts';
import { Button } from './Button.ts';
import { handler } from './handlers.ts';
import { Toggle } from './Toggle.ts';
import { ToggleGroup } from './ToggleGroup.ts';

let engine: Engine;
let platform: TestPlatform;
let log: string[] = [];
const happened = () => log.splice(0).join(' ');
const play = (seconds: number) => {
  for (let i = 0; i < seconds * 60; i++) engine.step(1 / 60);
};

class ViewShop extends Component {
  name = 'shop';
  onClickBuy(button: Button, data: string) {
    log.push(`${this.name}.buy(${button.node.name},${data})`);
  }
  onClickBlank() {
    log.push(`${this.name}.blank`);
  }
  onClickPage(toggle: Toggle, data: string) {
    log.push(`page${data}=${toggle.isChecked}`);
    if (data === 'refused') toggle.isChecked = false;
  }
}

beforeEach(() => {
  log = [];
  setErrorSink((error) => {
    throw error;
  });
  platform = createTestPlatform();
  engine = startEngine(platform);
  engine.step(1 / 60);
});

/** A screen that closes by a tap beside its panel, with one button on the panel. */
function openShop(): Node {
  const shop = instantiate(
    <node name="ViewShop" x={360} y={640} width={720} height={1280}>
      <ViewShop />
      <Button handlers={[handler(ViewShop, 'onClickBlank')]} />
      <node name="panel" width={600} height={600}>
        <BlockInput />
        <node name="buy" width={200} height={100} scaleX={-1}>
          <Button handlers={[handler(ViewShop, 'onClickBuy', '7')]} />
        </node>
      </node>
    </node>,
  );
  return engine.scene.addChild(shop);
}

describe('a button', () => {
  it('shrinks while pressed and calls its handlers with their data on release', () => {
    const buy = openShop().find('buy') as Node;
    press(buy);
    play(0.2);
    expect([buy.scaleX, buy.scaleY]).toEqual([-0.95, 0.95]);
    input().up(1, 360, 640);
    expect(happened()).toBe('shop.buy(buy,7)');
    // A second press before it has grown back does not make it smaller for good.
    play(0.03);
    tap(buy);
    play(0.3);
    expect([buy.scaleX, buy.scaleY]).toEqual([-1, 1]);
    happened();

    press(buy);
    press(buy, 2);
    input().up(2, 360, 640);
    input().up(1, 360, 900);
    expect(happened()).toBe('');
    press(buy);
    play(0.2);
    buy.active = false;
    expect(buy.scaleY).toBe(1);
  });

  it('does nothing while it is not interactable, and hides what lies behind it all the same', () => {
    const shop = openShop();
    const buy = shop.find('buy') as Node;
    (buy.getComponent(Button) as Button).interactable = false;
    tap(buy);
    expect(happened()).toBe('');
    (buy.getComponent(Button) as Button).enabled = false;
    tap(buy);
    expect(happened()).toBe('');
    input().down(1, 360, 1200);
    input().up(1, 360, 1200);
    expect(happened()).toBe('shop.blank');
  });

  it('takes other handlers at run time; a copy has its own', () => {
    const shop = openShop();
    const twin = engine.scene.addChild(instantiate(shop));
    (twin.getComponent(ViewShop) as ViewShop).name = 'twin';
    tap(twin.find('buy') as Node);
    expect(happened()).toBe('twin.buy(buy,7)');
    const button = (twin.find('buy') as Node).getComponent(Button) as Button;
    button.handlers[0] = { target: shop, component: 'ViewShop', method: 'onClickBuy', data: 'x' };
    tap(button.node);
    expect(happened()).toBe('shop.buy(buy,x)');
    twin.active = false;
    platform.advance(300);
    tap(shop.find('buy') as Node);
    expect(happened()).toBe('shop.buy(buy,7)');
    const tile = (shop.find('panel') as Node).addChild(
      instantiate(<node name="tile" y={200} width={90} height={90} />),
    );
    tile.addComponent(Button).handlers = [{ target: shop, component: ViewShop, method: 'onClickBuy' }];
    tap(tile);
    expect(happened()).toBe('shop.buy(tile,)');
  });

  it('is pressed once when it closes its screen, and names a handler that is missing', () => {
    const shop = openShop();
    const buy = shop.find('buy') as Node;
    const button = buy.getComponent(Button) as Button;
    const errors: string[] = [];
    setErrorSink((error) => errors.push(String(error)));
    button.handlers.push({ target: shop, component: 'ViewShop', method: 'onClickSell' });
    tap(buy);
    expect(errors).toEqual(['Error: "buy" calls ViewShop.onClickSell, which is not on node "ViewShop"']);
    happened();
    buy.once('touch-end', () => shop.destroy());
    tap(buy);
    tap(buy);
    expect(happened()).toBe('shop.buy(buy,7)');
  });
});

describe('a tap that quickly follows another', () => {
  const show = (name: string, y = 640): Node =>
    engine.scene.addChild(
      instantiate(
        <node name={name} x={360} y={y} width={200} height={96}>
          <ViewShop />
          <Button handlers={[handler(ViewShop, 'onClickBuy')]} />
        </node>,
      ),
    );
  const tapAfter = (milliseconds: number, y = 640) => {
    platform.advance(milliseconds);
    input().down(1, 360, y);
    input().up(1, 360, y);
    return happened();
  };

  it.each<[what: string, loading: number, change: (first: Node) => void]>([
    ['has opened', 0, () => show('other')],
    ['took a second to load', 1000, () => show('other')],
    ['was uncovered', 0, (first) => first.destroy()],
  ])('does not reach what %s at its place before the player sees it', (what, loading, change) => {
    if (what === 'was uncovered') show('other');
    const first = show('first');
    expect(tapAfter(0)).toBe('shop.buy(first,)');
    platform.advance(loading);
    change(first);
    expect([tapAfter(150), tapAfter(100), tapAfter(100)]).toEqual(['', '', 'shop.buy(other,)']);
  });

  it('counts on the same button, its neighbour, a dialog elsewhere, and after the clock was set back', () => {
    for (const [name, y] of [
      ['first', 640],
      ['second', 740],
    ] as const)
      show(name, y);
    expect([tapAfter(0), tapAfter(50), tapAfter(50, 740), tapAfter(50)]).toEqual([
      'shop.buy(first,)',
      'shop.buy(first,)',
      'shop.buy(second,)',
      'shop.buy(first,)',
    ]);
    show('dialog', 300);
    expect(tapAfter(50, 300)).toBe('shop.buy(dialog,)');
    show('question');
    platform.time -= 3_600_000;
    expect(tapAfter(0)).toBe('shop.buy(question,)');
  });

  describe('on a button whose mistakes last', () => {
    const buys = 'shop.buy(final,)';
    const showFinal = () => {
      (show('final').getComponent(Button) as Button).isFinal = true;
    };

    it('counts once the player has seen what the last one did', () => {
      showFinal();
      expect([tapAfter(0), tapAfter(300), tapAfter(100)]).toEqual([buys, '', buys]);
    });

    it('counts at once after a finger that has slid off it', () => {
      showFinal();
      input().down(1, 360, 640);
      input().up(1, 360, 900);
      expect(tapAfter(200)).toBe(buys);
    });

    it('counts as soon in a browser that gives all touches the same time', () => {
      showFinal();
      const tapWithoutTime = (pause: number) => {
        platform.advance(pause);
        input().down(1, 360, 640, 0);
        input().up(1, 360, 640, 0);
        return happened();
      };
      expect([tapWithoutTime(0), tapWithoutTime(300), tapWithoutTime(100)]).toEqual([buys, '', buys]);
    });

    it.each([
      ['the second one', 0, 500],
      ['both', 500, 0],
    ])('does not count after 0.3 s where a busy phone hears late of %s', (_what, firstLate, secondLate) => {
      showFinal();
      const tapBefore = (milliseconds: number) => {
        const time = platform.now() - milliseconds;
        input().down(1, 360, 640, time);
        input().up(1, 360, 640, time);
        return happened();
      };
      expect(tapBefore(firstLate)).toBe(buys);
      platform.advance(firstLate ? 0 : 800);
      expect(tapBefore(secondLate)).toBe('');
    });

    it.each([
      ['what blocked the screen', () => show('block').addComponent(BlockInput).node, 640],
      ['a button under the other thumb', () => show('other', 100), 100],
    ])('counts once he has seen that %s is gone', (_what, cover, y) => {
      showFinal();
      const other = cover();
      tapAfter(0, y);
      other.destroy();
      expect([tapAfter(300), tapAfter(100)]).toEqual(['', buys]);
    });

    it('does not count for 1 s while the finger drums on; one that comes too soon costs nothing more', () => {
      showFinal();
      const taps = (pauses: number[]) => {
        const other = show('other');
        tapAfter(1000);
        other.destroy();
        return pauses.map((pause) => tapAfter(pause)).indexOf(buys);
      };
      expect([taps(Array(9).fill(200)), taps([320, 100])]).toEqual([4, 1]);
    });
  });
});

it('a tap takes the other fingers off their buttons, but not off the rest of the screen', () => {
  const [first, second, pad] = [100, 300, 500].map((y) =>
    engine.scene.addChild(instantiate(<node name={`at${y}`} x={360} y={y} width={200} height={96} />)),
  );
  for (const { node } of [first, second].map((node) => node.addComponent(Button))) {
    node.on(TouchPhase.End, () => log.push(`${node.name} lifted`));
    node.on(TouchPhase.Cancel, () => log.push(`${node.name} cancelled`));
  }
  pad.on(TouchPhase.End, () => log.push('pad lifted'));
  for (const [finger, node] of [first, second, pad].entries()) press(node, finger);
  for (const [finger, y] of [100, 300, 500].entries()) input().up(finger, 360, y);
  expect(happened()).toBe('at300 cancelled at100 lifted pad lifted');
});

describe('a blocker', () => {
  it('below an inverted mask lets through only what falls into the hole', () => {
    const shop = openShop();
    const mask = engine.scene.addChild(
      instantiate(
        <node name="mask" x={360} y={640}>
          <Mask inverted />
          <node name="cover" width={720} height={1280}>
            <BlockInput />
          </node>
        </node>,
      ),
    );
    const buy = shop.find('buy') as Node;
    tap(buy);
    expect(happened()).toBe('');
    mask.setSize(200, 100);
    tap(buy);
    expect(happened()).toBe('shop.buy(buy,7)');
    input().down(1, 360, 1200);
    input().up(1, 360, 1200);
    expect(happened()).toBe('');
  });
});

describe('toggles', () => {
  const tab = (data: string, checked = false) => (
    <node name={`tab${data}`} x={data === '0' ? 100 : 300} width={100} height={50}>
      <Toggle
        isChecked={checked}
        mark={at(`tab${data}/on`)}
        unmark={at(`tab${data}/off`)}
        handlers={[handler(ViewShop, 'onClickPage', data)]}
      />
      <node name="on" />
      <node name="off" />
    </node>
  );

  it('of a group are checked one at a time; the checked one does nothing when tapped, unless the group repeats', () => {
    const view = engine.scene.addChild(
      instantiate(
        <node name="tabs" y={100}>
          <ViewShop />
          <ToggleGroup />
          {tab('0', true)}
          {tab('1')}
        </node>,
      ),
    );
    const group = view.getComponent(ToggleGroup) as ToggleGroup;
    const shown = () => group.toggles.map(({ mark, unmark }) => [mark?.active, unmark?.active].join('/')).join(' ');
    expect([group.checkedIndex, shown()]).toEqual([0, 'true/false false/true']);
    tap(view.children[0]);
    expect(happened()).toBe('');
    tap(view.children[1]);
    expect([happened(), group.checkedIndex, shown()]).toEqual(['page1=true', 1, 'false/true true/false']);

    group.toggles[0].isChecked = true;
    expect([happened(), group.checkedIndex]).toEqual(['', 0]);
    group.toggles[1].tap();
    expect([happened(), group.checkedIndex]).toEqual(['page1=true', 1]);
    group.repeats = true;
    tap(view.children[1]);
    expect([happened(), group.checkedIndex]).toEqual(['page1=true', 1]);
    const copy = engine.scene.addChild(instantiate(view));
    expect((copy.getComponent(ToggleGroup) as ToggleGroup).checkedIndex).toBe(1);
  });

  it('alone go on and off; a handler may switch them back without being called again', () => {
    const view = engine.scene.addChild(
      instantiate(
        <node name="skin" y={100} width={100} height={100}>
          <ViewShop />
          <Toggle handlers={[handler(ViewShop, 'onClickPage', '1')]} />
        </node>,
      ),
    );
    const toggle = view.getComponent(Toggle) as Toggle;
    tap(view);
    tap(view);
    expect(happened()).toBe('page1=true page1=false');
    toggle.handlers[0].data = 'refused';
    tap(view);
    expect([happened(), toggle.isChecked]).toEqual(['pagerefused=true', false]);
  });
});
