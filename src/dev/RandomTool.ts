import { error, log } from '../base/utils/log.ts';
import { Component, type EditBox, Toggle, type ToggleGroup } from '../engine/index.ts';

/** A draw whose chance rises with every miss. Chances are in percent. */
interface RisingChance {
  start: number;
  end: number;
  /** The last draw at the starting chance, and the first at the final one. */
  count: number;
  count2: number;
  /** The draw that always hits. */
  guarantee: number;
  /** The curve between them: 0 linear, 1 square, 2 cube. */
  formula: number;
}

function chanceOf(draw: number, { start, end, count, count2, guarantee, formula }: RisingChance): number {
  if (draw === guarantee) return 100;
  if (draw <= count) return start;
  if (draw >= count2) return end;
  return Math.min(end, start + ((draw - count) / (count2 - count)) ** (formula + 1) * (end - start));
}

const percent = (value: number) => `${value.toFixed(2)}%`;

/** A designer's calculator for rising chances. It writes its table to the log. */
export class RandomTool extends Component {
  ebStart!: EditBox;
  ebEnd!: EditBox;
  ebCount!: EditBox;
  ebCount2!: EditBox;
  ebGuarantee!: EditBox;
  tcFormula!: ToggleGroup;

  onCalcClicked(): void {
    const [start, end] = [this.ebStart, this.ebEnd].map(({ text }) => Number.parseFloat(text));
    const counts = [this.ebCount, this.ebCount2, this.ebGuarantee].map(({ text }) => Number.parseInt(text, 10));
    const [count, count2, guarantee] = counts;
    const checked = this.tcFormula.node.getComponentsInChildren(Toggle).findIndex(({ isChecked }) => isChecked);
    if ([start, end, ...counts].some(Number.isNaN)) error('参数错误！');
    else RandomTool.calcPer({ start, end, count, count2, guarantee, formula: Math.max(0, checked) });
  }

  static calcPer(chance: RisingChance): void {
    if (chance.guarantee < 2 || chance.end < 0.01) {
      error(chance.guarantee < 2 ? '次数不能小于2！' : '最终概率不能低于0.01%！');
      return;
    }
    log('次\t本次概率\t抽中概率\t累计概率');
    let [missed, total, expected] = [1, 0, 0];
    for (let draw = 1; draw <= chance.guarantee; draw++) {
      const own = chanceOf(draw, chance);
      const firstHit = missed * own;
      missed *= 1 - own / 100;
      total += firstHit;
      expected += (draw * firstHit) / 100;
      log([draw, ...[own, firstHit, total].map(percent)].join('\t'));
    }
    log(`预期次数: ${expected.toFixed(2)}`);
    log(`预期概率: ${percent(100 / expected)}`);
  }
}
