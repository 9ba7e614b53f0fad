/*
 * Lays out the language screen as a panel with a toggle row per entry of `LANGUAGE_NAMES` and two
 * buttons below. The toggles belong to the group on `languages`, which `ViewLanguage` receives and
 * in which it finds a language by its position. A touch on a row only moves the tick; the choice
 * takes effect when the OK button calls `onClickOk`.
 */
import { LANGUAGE_NAMES } from '../../../content/texts/kit/languages.ts';
import { at, handler, Label, Layout, prefab, Sprite, Toggle, ToggleGroup } from '../../engine/index.ts';
import { Action, CONTENT_WIDTH, FullScreen, GAP, INK, Panel, Row, SafeArea, TYPE } from '../kit/index.ts';
import { ViewLanguage } from './ViewLanguage.ts';

/** Each name has a font with its letters, whatever the current language is. */
const FONTS = ['font/chinese_title', 'font/chinese_title', 'load:font/title'];

/**
 * What the content width leaves after one usual gap, halved, so two such buttons and that gap are
 * as wide as the toggles.
 */
const HALF = (CONTENT_WIDTH - GAP.usual) / 2;

/**
 * The index of a name also picks its font and its two backgrounds, so a new name needs an entry at
 * the same place in `FONTS`.
 */
export default prefab('game', 'prefab/ui/view/ViewLanguage', () => (
  <FullScreen>
    <ViewLanguage m_tcLanguage={at('languages', ToggleGroup)} />
    <SafeArea>
      <Panel title="title_language" position="middle" gap={GAP.far}>
        <node name="languages" width={CONTENT_WIDTH}>
          <ToggleGroup />
          <Layout type="vertical" fit spacingY={GAP.near} />
          {LANGUAGE_NAMES.map((name, index) => (
            <node width={CONTENT_WIDTH} height={96}>
              <Toggle isChecked={index === 0} mark={at(`on${index}`)} unmark={at(`off${index}`)} />
              <node name={`off${index}`} width={CONTENT_WIDTH} height={96}>
                <Sprite frame="texture/ui/button_off" type="sliced" />
              </node>
              <node name={`on${index}`} width={CONTENT_WIDTH} height={96}>
                <Sprite frame="texture/ui/button_honey" type="sliced" />
              </node>
              <node y={4}>
                <Label text={name} font={FONTS[index]} size={TYPE.button.size} color={INK} />
              </node>
            </node>
          ))}
        </node>
        {/* Not translated: the player may be here because the current language is unreadable to them. */}
        <Row>
          <Action
            name="btn_cancel"
            text="Cancel"
            width={HALF}
            colour="sky"
            tap={handler(ViewLanguage, 'onClickBack')}
          />
          <Action name="btn_ok" text="OK" width={HALF} tap={handler(ViewLanguage, 'onClickOk')} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
