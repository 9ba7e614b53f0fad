import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { heroBox } from '../../screens/heroes/CptHeroBox.prefab.tsx';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  JellyButton,
  OnMap,
  Panel,
  Row,
  SafeArea,
  TOUCH,
  Well,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { PLACE, teamPlace } from './CptSelectedHero.prefab.tsx';
import { presetToggle } from './CptTeamTg.prefab.tsx';
import { NoHeroes } from './NoHeroes.tsx';
import { ViewSelectHero } from './ViewSelectHero.ts';

const heroes = listOf(heroBox);
const COLUMNS = 5;
const SPOTS = Array.from({ length: 2 * COLUMNS }, (_, index) => index);
const LIST_HEIGHT = 434;
const HALF_WIDTH = (CONTENT_WIDTH - GAP.usual) / 2;

/** It is locked until the screen puts a place on it. */
const Spot = ({ index }: { index: number }) => (
  <node name={`spot${index}`} x={((index % COLUMNS) - 2) * (PLACE.width + 3)} y={index < COLUMNS ? 74 : -70}>
    <Saucer {...PLACE.saucer} opacity={70} />
    <node y={4} scale={0.8}>
      <Sprite frame="texture/ui/lock" />
    </node>
    <OnMap name="label" y={-42} maxWidth={100} />
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewSelectHero', () => (
  <FullScreen behind="wall">
    <ViewSelectHero
      spots={SPOTS.map((index) => at(`spot${index}`))}
      place={teamPlace}
      presetRow={at('presets')}
      presetToggle={presetToggle}
      count={at('lb_count', Label)}
      list={heroes.ref}
      empty={at('empty')}
      autoSelectButton={at('btn_auto_select', JellyButton)}
      enterButton={at('btn_enter')}
    />
    <SafeArea>
      <Panel title="title_select_hero" close={handler(ViewSelectHero, 'onClickBack')} gap={12}>
        <HeroStage height={310}>
          {SPOTS.map((index) => (
            <Spot index={index} />
          ))}
        </HeroStage>
        <Row width={CONTENT_WIDTH} height={TOUCH}>
          <Row name="presets" gap={GAP.near} height={TOUCH} />
          <Well width={112} height={TOUCH}>
            <Heading name="lb_count" maxWidth={96} />
          </Well>
        </Row>
        <Card height={LIST_HEIGHT}>
          <heroes.Area width={CONTENT_WIDTH - 16} height={LIST_HEIGHT - 8} across={4} gap={4} />
          <NoHeroes text="team_no_heroes" />
        </Card>
        <Row>
          <Action
            name="btn_auto_unequip"
            text="hero_btn_auto_unequip"
            colour="sky"
            width={HALF_WIDTH}
            tap={handler(ViewSelectHero, 'onClickAutoUnequip')}
          />
          <Action
            name="btn_auto_select"
            text="hero_btn_auto_select"
            width={HALF_WIDTH}
            tap={handler(ViewSelectHero, 'onClickAutoSelect')}
          />
        </Row>
        <Action
          name="btn_enter"
          text="btn_start_combat"
          width={CONTENT_WIDTH}
          isFinal
          tap={handler(ViewSelectHero, 'onClickEnter')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
