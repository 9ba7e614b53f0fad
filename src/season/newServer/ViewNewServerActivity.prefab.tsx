import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, Button, handler, prefab, Sprite } from '../../engine/index.ts';
import {
  ButtonText,
  CONTENT_WIDTH,
  Confetti,
  FullScreen,
  INK,
  Panel,
  Picture,
  RedDot,
  SafeArea,
  Text,
} from '../../screens/kit/index.ts';
import { CptCountdown } from '../../screens/offers/CptCountdown.ts';
import { Countdown } from '../../screens/offers/widgets.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { ViewNewServerActivity } from './ViewNewServerActivity.ts';

const ENTRIES = [
  { name: 'bounty', title: 'ns_bounty_title', hint: 'ns_activity_hint_0', box: 1, hasTime: true },
  { name: 'gift', title: 'title_new_gift', hint: 'ns_activity_gift_hint', box: 3, hasTime: false },
  { name: 'sign_in', title: 'ns_signin_title', hint: 'ns_activity_signin_hint', box: 4, hasTime: true },
  { name: 'payback', title: 'ns_activity_payback', hint: 'ns_activity_payback_hint', box: 2, hasTime: false },
];

const TEXT = { x: -128, align: 'left', color: INK, maxWidth: 400 } as const;

const Entry = ({ page }: { page: number }) => {
  const { name, title, hint, box, hasTime } = ENTRIES[page];
  const top = hasTime ? 56 : 24;
  return (
    <node name={`btn_${name}`} width={CONTENT_WIDTH} height={hasTime ? 184 : 156}>
      <Sprite frame={`texture/ui/main/shop/shop_box_${box}`} type="sliced" />
      <Button handlers={[handler(ViewNewServerActivity, 'onClick', String(page))]} />
      <Picture of={`welcome/entry_${name}`} x={-220} y={2} scale={hasTime ? 1.05 : 0.9} />
      <ButtonText text={title} {...TEXT} y={top} />
      <Text text={hint} {...TEXT} y={top - 42} />
      {hasTime && <Countdown name={`lb_${name}_time`} anchorX={0} x={TEXT.x} y={-36} />}
      <RedDot name={`${name}_red`} x={CONTENT_WIDTH / 2 - 14} y={hasTime ? 80 : 66} />
    </node>
  );
};

export default prefab('game', 'prefab/ui/view/ViewNewServerActivity', () => (
  <FullScreen behind="wall">
    <ViewNewServerActivity
      entries={ENTRIES.map(({ name }) => at(`btn_${name}`))}
      dots={ENTRIES.map(({ name }) => at(`${name}_red`))}
      countdowns={[at('lb_bounty_time', CptCountdown), at('lb_sign_in_time', CptCountdown)]}
    />
    <Outdoors depth={110}>
      <Picture of="house/tree" x={-318} y={-14} scale={1.2} />
      <Picture of="house/bush" x={326} y={-10} />
      <Picture of="welcome/arch" y={-44} scale={0.76} />
      <node x={-8} y={-54} scale={1.15}>
        <Keeper hero={GLOOBS.pip.id} />
      </node>
      <node x={236} y={-70} scaleX={-1.05} scaleY={1.05}>
        <Keeper hero={GLOOBS.sprout.id} />
      </node>
      <Confetti y={1200} />
    </Outdoors>
    <SafeArea>
      <Panel title="ns_activity_title" close={handler(ViewNewServerActivity, 'onClickBack')}>
        {ENTRIES.map((_, page) => (
          <Entry page={page} />
        ))}
      </Panel>
    </SafeArea>
  </FullScreen>
));
