import { Component, Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

/** Shows the time left in the day or the week. It is written once, at the start. */
export class CptLastTime extends Component {
  m_bNextDay = true;

  protected override start(): void {
    const label = this.getComponent(Label);
    if (!label) return;
    label.text = this.m_bNextDay ? GRecord.getNextDayLastTimeString() : GRecord.getNextWeekLastTimeString();
  }
}
