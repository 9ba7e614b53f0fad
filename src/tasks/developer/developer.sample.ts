/*
 * Defines samples of the developer views. Two act after opening: one scrolls the panel to its end,
 * one switches the viewer to bosses.
 */
import { ScrollView } from '../../engine/index.ts';
import { opening, type Samples } from '../../screens/samples.ts';

export default {
  ViewGM: opening('ViewGM'),
  'ViewGM-end': opening('ViewGM', (view) =>
    view.scheduleOnce(() => view.node.getComponentInChildren(ScrollView)?.scrollToOffset({ x: 0, y: 9999 }, 0), 0.2),
  ),
  ViewMonstersTest: opening('ViewMonstersTest'),
  'ViewMonstersTest-boss': opening('ViewMonstersTest', (view) => view.onClickChooseBoos()),
  ViewTestMap: opening('ViewTestMap'),
} satisfies Samples;
