import { DictManager } from '../../base/data/DictManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { Component, type Label, type Node, type NumberLabel, type Point } from '../../engine/index.ts';

/** What a sender gives as the text of a dodged blow. */
export const MISS = 'miss';

/** Seconds at which a number stops rising, begins to shrink and is gone. */
const RISEN = 0.2;
const SHRINKS = 0.3;
const GONE = 0.5;
const RISE = 50;
const LAST_OPACITY = 120;

/** Longer numbers are shortened, so that they stay narrower than a fighter. */
const SHORTEN_FROM = 100_000;
const UNITS = [1e3, 1e6, 1e9];
const SUFFIXES = ['K', 'M', 'B'];
const CRITICAL_GROWTH = 1.35;

const shortened = (text: string | number): string =>
  Number(text) >= SHORTEN_FROM ? JSTools.getNumStr(Number(text), UNITS, SUFFIXES) : String(text);

/** One floating number. `HitNumManager` shows it and moves its time on. */
export class HitNum extends Component {
  critMark!: Node;
  digits!: NumberLabel;
  /** For the one text that is a word. */
  word!: Label;

  /** Seconds since it appeared. */
  age = 0;
  /** The height that it rises from. */
  startY = 0;

  /** Changes what it reads while it shows. */
  setText(text: string | number): void {
    const { digits, word, critMark } = this;
    const isMiss = text === MISS;
    word.node.active = isMiss;
    if (isMiss) word.text = DictManager.getString('hit_miss');
    digits.text = isMiss ? '' : shortened(text);
    critMark.x = digits.node.x - digits.node.width / 2 - digits.size * 0.3;
  }

  /** Sets the text apart from the point where the number starts, in type of the given size. */
  arrange(offset: Point, size: number, isCritical: boolean): void {
    const { digits, word, critMark } = this;
    digits.size = isCritical ? size * CRITICAL_GROWTH : size;
    digits.node.position = offset;
    word.node.position = offset;
    critMark.active = isCritical;
    critMark.y = offset.y;
  }

  show(text: string | number, { x, y }: Point, color: number): void {
    this.setText(text);
    this.digits.color = color;
    this.age = 0;
    this.startY = y;
    this.node.x = x;
    this.advance(0);
  }

  /** Moves its time on. Returns false when it is over. */
  advance(seconds: number): boolean {
    this.age += seconds;
    const { node, age } = this;
    const risen = Math.min(1, age / RISEN);
    const shrunk = Math.max(0, (age - SHRINKS) / (GONE - SHRINKS));
    node.y = this.startY + RISE * risen;
    node.scale = 0.9 + 0.1 * risen - 0.5 * shrunk;
    node.opacity = 255 - (255 - LAST_OPACITY) * shrunk;
    return age < GONE;
  }
}
