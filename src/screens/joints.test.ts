import { expect, it } from 'vitest';
import { GD } from '../base/define/GD.ts';
import { definePorts } from '../base/definePorts.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { GameScreen } from './GameScreen.ts';
import { GViewTop } from './GViewTop.ts';
import type { ViewGetRes } from './reveal/ViewGetRes.ts';

/** Never called: the compiler fails the build if one of these mistakes is accepted. */
const mistakes = (): void => {
  // @ts-expect-error: the name gives another class
  GViewTop.loadView('ViewConfirm', null, (view: ViewGetRes) => view.initViewGetRes([]));
  // @ts-expect-error: there is no such event
  GConfig.emitEvent('onMsgRefrshItem', 5);
  // @ts-expect-error: the event carries an item id
  GConfig.emitEvent(GD.OnMessage.RefreshItem, 'x', {});
  // @ts-expect-error: only `pauseWorld` emits it
  GConfig.emitEvent(GD.OnMessage.GamePause);
  // @ts-expect-error: the event carries nothing
  GConfig.onEvent(GD.OnMessage.DayChange, (day: number) => day);
};
void mistakes;

class Hasty extends GameScreen {
  // @ts-expect-error: it would never close
  override onClickBack(): void {}
}
void Hasty;

it('a port that nobody has wired says so', () => {
  const ports = definePorts<{ Shop: { isOpen: boolean } }>('town');
  expect(() => ports.Shop).toThrow('The port town.Shop is not wired');
  ports.Shop = { isOpen: true };
  expect(ports.Shop.isOpen).toBe(true);
});
