// widgets.html shows every widget with the game's own pictures, to try them by hand and in browser tests.
import { prefabs } from 'virtual:prefabs';
import { GD } from '../base/define/GD.ts';
import { GConfig } from '../base/events/GConfig.ts';
import { Joystick } from '../battle/hud/Joystick.tsx';
import {
  Align,
  AssetType,
  assets,
  at,
  BlockInput,
  Button,
  Component,
  createBrowserPlatform,
  EditBox,
  handler,
  instantiate,
  Label,
  Layout,
  Mask,
  openScreen,
  type Platform,
  playInPage,
  ScrollView,
  Sprite,
  startEngine,
  Toggle,
  ToggleGroup,
  WebView,
} from '../engine/index.ts';
import { Fill } from '../screens/kit/Fill.tsx';

declare global {
  interface Window {
    /** What the widgets have done since somebody looked. */
    done: string[];
    /** Opens a sheet of the page. */
    ask: Platform['page']['ask'];
    copyText: Platform['page']['copyText'];
  }
}
window.done = [];

const ui = (name: string) => `texture/ui/${name}`;
const INK = 0x2b1d40;

class Demo extends Component {
  web: WebView | null = null;
  field: EditBox | null = null;

  note(_widget: Component, what: string): void {
    window.done.push(what);
  }

  showText(): void {
    window.done.push(`text "${this.field?.text}"`);
  }

  showWeb(): void {
    if (this.web) this.web.node.active = !this.web.node.active;
  }
}

interface ButtonProps {
  name: string;
  text: string;
  frame?: string;
  width?: number;
  calls?: 'note' | 'showText' | 'showWeb';
}

const Press = ({ name, text, frame = 'button_honey', width = 200, calls = 'note' }: ButtonProps) => (
  <node name={name} width={width} height={96}>
    <Sprite frame={ui(frame)} type="sliced" />
    <Button handlers={[handler(Demo, calls, name)]} />
    <node y={4}>
      <Label text={text} size={36} color={INK} />
    </node>
  </node>
);

const Tab = ({ index, text }: { index: number; text: string }) => (
  <node name={`tab${index}`} width={180} height={88}>
    <Toggle
      isChecked={index === 0}
      mark={at(`on${index}`)}
      unmark={at(`off${index}`)}
      handlers={[handler(Demo, 'note', `tab${index}`)]}
    />
    <node name={`on${index}`} width={180} height={98} y={5}>
      <Sprite frame={ui('tab_on')} type="sliced" />
    </node>
    <node name={`off${index}`} width={180} height={88}>
      <Sprite frame={ui('tab_off')} type="sliced" />
    </node>
    <node>
      <Label text={text} size={30} color={INK} />
    </node>
  </node>
);

const List = () => (
  <node name="list" width={624} height={690}>
    <Mask radius={28} />
    <ScrollView content={at('rows')} />
    <node name="rows" width={624} anchorY={1} y={345}>
      <Layout type="vertical" fit spacingY={16} />
      {Array.from({ length: 20 }, (_, i) => (
        <node name={`row${i}`} width={624} height={130}>
          <Sprite frame={ui('card')} type="sliced" />
          <node x={-280} anchorX={0}>
            <Label text={`Lantern ${i + 1}`} size={30} />
          </node>
          <node x={196}>
            <Press name={`buy${i}`} text="Light" />
          </node>
        </node>
      ))}
    </node>
  </node>
);

const Field = () => (
  <node name="field" width={400} height={88}>
    <Sprite frame={ui('edit_field')} type="sliced" />
    <EditBox label={at('typed', Label)} placeholder="A new name" />
    <node name="typed" width={344} height={60}>
      <Label size={30} align="left" overflow="clamp" />
    </node>
  </node>
);

const tree = () => (
  <node name="demo">
    <Demo web={at('web', WebView)} field={at('field', EditBox)} />
    <Fill />
    <Joystick />
    <node name="panel" width={688} height={760}>
      <Align top={110} middleX={0} safe />
      <Sprite frame={ui('panel')} type="sliced" />
      <BlockInput />
      <node name="tabs" y={420}>
        <ToggleGroup />
        <Layout fit spacingX={12} />
        <Tab index={0} text="Lanterns" />
        <Tab index={1} text="Wicks" />
        <Tab index={2} text="Oil" />
      </node>
      <List />
      <node name="web" width={600} height={500} active={false}>
        <WebView url={new URL('third-party-notices.txt', document.baseURI).href} />
      </node>
    </node>
    <node name="row">
      <Align top={950} middleX={0} safe />
      <Layout fit spacingX={16} />
      <Field />
      <Press name="ok" text="OK" width={130} calls="showText" />
      <Press name="page" text="Web" frame="button_sky" width={130} calls="showWeb" />
    </node>
  </node>
);

const canvas = document.querySelector('canvas') as HTMLCanvasElement;
const engine = startEngine(createBrowserPlatform(canvas, prefabs));
Object.assign(window, engine.platform.page);
if (await openScreen()) {
  playInPage(engine);
  const game = await assets.loadBundle('game');
  await game.loadDir('texture/ui', AssetType.Frame);
  engine.scene.addChild(instantiate(tree()));
  GConfig.onEvent(GD.OnMessage.UserRun, (runs: boolean) => window.done.push(runs ? 'run' : 'stand'));
  window.done.push('ready');
}
