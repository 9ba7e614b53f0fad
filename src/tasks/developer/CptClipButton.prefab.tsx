/*
 * Builds one clip button: a teal ToolButton whose tap calls CptClipButton, which also gets the
 * label to write on.
 */
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { CptClipButton } from './CptClipButton.ts';
import { ToolButton } from './ToolButton.tsx';

export default prefab('game', 'prefab/ui/part/CptClipButton', () => (
  <ToolButton name="btn_clip" colour="teal" tap={handler(CptClipButton, 'onClick')}>
    <CptClipButton label={at('lb_clip', Label)} />
  </ToolButton>
));
