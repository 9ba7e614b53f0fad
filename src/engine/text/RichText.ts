import { Component } from '../core/Component.ts';
import { type Touch, TouchPhase } from '../input/Touch.ts';
import type { TextRun } from './layOutText.ts';
import { readMarkup } from './markup.ts';
import { TextComponent } from './TextComponent.ts';

const LIFE = ['constructor', 'onLoad', 'onEnable', 'start', 'update', 'lateUpdate', 'onDisable', 'onDestroy'];

/** The method of that name that the component's own class has; texts come from outside and must reach nothing else. */
function methodOf(component: Component, name: string): ((touch: Touch, parameter: string) => void) | null {
  if (component instanceof TextComponent || LIFE.includes(name)) return null;
  for (let made = Object.getPrototypeOf(component); made !== Component.prototype; made = Object.getPrototypeOf(made)) {
    const method = Object.getOwnPropertyDescriptor(made, name)?.value;
    if (typeof method === 'function') return method;
  }
  return null;
}

/**
 * A text with marks in it: `<color=#5cd6f2>…</c>` colours, `<br>` begins a new line, and `<link=onClicked:ice>…</link>`
 * calls that method of a component on the same node, with the touch and the text behind the colon.
 */
export class RichText extends TextComponent {
  private marked = '';
  private parts: TextRun[] = [];
  private pressable = false;

  protected override runs(): TextRun[] {
    if (this.text === this.marked) return this.parts;
    this.marked = this.text;
    this.parts = readMarkup(this.text);
    // Only a text with links stands in the way of touches.
    const pressable = this.parts.some(({ link }) => link);
    if (pressable !== this.pressable) {
      this.pressable = pressable;
      if (pressable) this.node.on(TouchPhase.End, this.press, this);
      else this.node.off(TouchPhase.End, this.press, this);
    }
    return this.parts;
  }

  private press(touch: Touch): void {
    const { x, y } = touch.pointIn(this.node);
    const link = this.pieceAt(x, y)?.link;
    if (!link) return;
    for (const component of this.node.components) {
      const method = methodOf(component, link.method);
      if (!method) continue;
      method.call(component, touch, link.parameter);
      return;
    }
  }
}
