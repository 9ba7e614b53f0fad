/*
 * Lays out a developer row that holds the controls of every option type at once, in overlapping
 * places on one card. The controls start inactive, and CptGMOption.init activates the ones that
 * the row's type needs.
 */
import { at, EditBox, handler, prefab } from '../../engine/index.ts';
import { Action, Card, CONTENT_WIDTH, Heading, JellyButton, TextField, TOUCH } from '../../screens/kit/index.ts';
import { CptVeskLabel } from '../../screens/language/CptVeskLabel.ts';
import { CptGMOption } from './CptGMOption.ts';

/**
 * With x at a control's centre, the run button covers 52 to 300: the same span as "off" (52 to
 * 172), a gap of 8 and "on" (180 to 300).
 */
const BUTTON = { width: 120, height: TOUCH, active: false };
const LAST = { ...BUTTON, x: 240 };
/**
 * Shared by the run button and "OK"; onClickRun tells the cases apart by the row's option type.
 */
const run = handler(CptGMOption, 'onClickRun');

export default prefab('game', 'prefab/ui/part/CptGMOption', () => (
  <Card height={104}>
    <CptGMOption
      title={at('lb_title', CptVeskLabel)}
      runButton={at('btn_run')}
      okButton={at('btn_ok')}
      onButton={at('btn_on', JellyButton)}
      offButton={at('btn_off', JellyButton)}
      field={at('field', EditBox)}
      firstField={at('first', EditBox)}
      secondField={at('second', EditBox)}
    />
    <Heading name="lb_title" align="left" x={20 - CONTENT_WIDTH / 2} maxWidth={200} />
    <Action name="btn_run" text="gm_run" colour="sky" {...BUTTON} width={248} x={176} tap={run} />
    <Action name="btn_off" text="setting_off" {...BUTTON} x={112} tap={handler(CptGMOption, 'onClickOff')} />
    <Action name="btn_on" text="setting_on" {...LAST} tap={handler(CptGMOption, 'onClickOn')} />
    <TextField width={252} x={46} active={false} />
    <TextField name="first" width={140} x={-10} active={false} />
    <TextField name="second" width={108} x={118} active={false} />
    <Action name="btn_ok" text="OK" colour="sky" {...LAST} tap={run} />
  </Card>
));
