import type { ComponentOf } from '../../base/assets/Components.ts';
import type { AD } from '../../base/define/AD.ts';
import { isValid } from '../../engine/index.ts';
import { GViewTop } from '../GViewTop.ts';

/**
 * Sets up the script view that `find` returns, or opens it first. If two are requested at once, the first instance
 * stays and shows the second request.
 */
export function openOnce<Name extends AD.CptName>(
  name: Name,
  find: () => ComponentOf<Name> | null,
  setUp: (view: ComponentOf<Name>) => void,
  fail?: () => void,
): void {
  const open = find();
  if (isValid(open)) {
    setUp(open);
    return;
  }
  const arrived = (view: ComponentOf<Name>) => {
    const other = find();
    if (isValid(other)) view.node.destroy();
    setUp(isValid(other) ? other : view);
  };
  GViewTop.loadView(name, GViewTop.instance?.scriptUI, arrived, fail);
}
