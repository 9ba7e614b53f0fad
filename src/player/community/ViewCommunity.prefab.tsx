import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import {
  Action,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  Icon,
  Panel,
  Picture,
  Row,
  SafeArea,
  TabBar,
  Tabs,
  Text,
  Title,
  Well,
} from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { Page, ViewCommunity } from './ViewCommunity.ts';

const CROWD = [
  { hero: GLOOBS.sprout.id, x: -250, y: -50, facing: 1 },
  { hero: GLOOBS.marrow.id, x: -100, y: -120, facing: 1 },
  { hero: GLOOBS.tilly.id, x: 250, y: -50, facing: -1 },
  { hero: GLOOBS.pip.id, x: 110, y: -120, facing: -1 },
];

const QrCode = ({ name }: { name: string }) => (
  <Well name={name} height={312}>
    <Icon name={`${name}_code`} size={280} />
  </Well>
);

export default prefab('game', 'prefab/ui/view/ViewCommunity', () => (
  <FullScreen behind="wall">
    <ViewCommunity
      tabs={at('tabs', TabBar)}
      description={at('lb_description', Label)}
      ndPanel={['link', 'link', 'group', 'news', 'club', 'number'].map((name) => at(name))}
      m_ndRes={at('rewards')}
      m_lbConfirm={at('lb_confirm', Label)}
      m_spQRcode={at('group_code', Sprite)}
      m_spQRcode2={at('news_code', Sprite)}
      m_lbQQ={at('lb_number', Label)}
    />
    <Outdoors depth={200}>
      <Picture of="board/bunting" y={330} />
      <Picture of="house/tree" x={-300} y={-10} />
      <Picture of="house/pine" x={310} y={-6} />
      {CROWD.map(({ hero, facing, ...place }) => (
        <node {...place} scaleX={1.25 * facing} scaleY={1.25}>
          <Keeper hero={hero} />
        </node>
      ))}
      <Icon of="community" size={110} x={10} y={120} />
    </Outdoors>
    <SafeArea>
      <Panel title="title_community" close={handler(ViewCommunity, 'onClickBack')}>
        <Tabs texts={Object.values(Page).map((page) => `community_tab_${page}`)} />
        <Text name="lb_description" maxWidth={CONTENT_WIDTH} />
        <Column name="link">
          <Well height={200}>
            <Row name="rewards" height={120} />
          </Well>
          <Action name="btn_confirm" width={CONTENT_WIDTH} tap={handler(ViewCommunity, 'onClickConfirm')} />
        </Column>
        <QrCode name="group" />
        <QrCode name="news" />
        {/* The host lays its own button over this one. */}
        <Well name="club" height={312}>
          <Action name="btn_club" text="btn_game_club" width={400} />
        </Well>
        <Column name="number">
          <Well height={200}>
            <Title name="lb_number" maxWidth={560} />
          </Well>
          <Action
            name="btn_copy"
            text="btn_copy_text"
            width={CONTENT_WIDTH}
            tap={handler(ViewCommunity, 'onClickCopy')}
          />
        </Column>
      </Panel>
    </SafeArea>
  </FullScreen>
));
