import type { BindableProperty } from '../../base/utils/BindableProperty.ts';
import { Component, type EditBox, type Node } from '../../engine/index.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/index.ts';
import type { CptVeskLabel } from '../../screens/language/CptVeskLabel.ts';

export const OptionType = { BUTTON: 0, TOGGLE: 1, LABEL: 2, DOUBLE_LABEL: 3 } as const;

interface TwoEntries {
  label1: string;
  label2: string;
}

interface Option<Type, Value> {
  /** A dictionary key. */
  title: string;
  optionType: Type;
  /** The row's control writes it, and every write that it reports runs the command. */
  changeProperty: BindableProperty<Value>;
  callFunc: (value: Value) => void;
}

/** One row of the developer panel. */
export type GMOptionSpec =
  | Option<typeof OptionType.BUTTON | typeof OptionType.TOGGLE, boolean>
  | (Option<typeof OptionType.LABEL, string> & { isPlaceholderFollowingChangePropertyValue?: boolean })
  | (Option<typeof OptionType.DOUBLE_LABEL, TwoEntries> & { placeholders: readonly [string, string] });

/** A row of the developer panel: a title with a button, an on/off pair, or one or two text fields. */
export class CptGMOption extends Component {
  title!: CptVeskLabel;
  runButton!: Node;
  okButton!: Node;
  onButton!: JellyButton;
  offButton!: JellyButton;
  field!: EditBox;
  firstField!: EditBox;
  secondField!: EditBox;

  private spec: GMOptionSpec | null = null;

  init(spec: GMOptionSpec): void {
    this.spec = spec;
    this.node.name = spec.title;
    this.title.m_sKey = spec.title;
    this.title.onLanguageChange();
    for (const control of this.controlsOf(spec)) control.active = true;
  }

  /** Binds the row to its value and returns the nodes of its kind. What the row shows changes before the command runs. */
  private controlsOf(spec: GMOptionSpec): Node[] {
    if (spec.optionType === OptionType.DOUBLE_LABEL) {
      [this.firstField.placeholder, this.secondField.placeholder] = spec.placeholders;
      spec.changeProperty.register(spec.callFunc);
      return [this.firstField.node, this.secondField.node, this.okButton];
    }
    if (spec.optionType === OptionType.LABEL) {
      if (spec.isPlaceholderFollowingChangePropertyValue) this.follow(spec.changeProperty, this.showPlaceholder);
      spec.changeProperty.register(spec.callFunc);
      return [this.field.node, this.okButton];
    }
    const isToggle = spec.optionType === OptionType.TOGGLE;
    if (isToggle) this.follow(spec.changeProperty, this.showState);
    spec.changeProperty.register(spec.callFunc);
    return isToggle ? [this.onButton.node, this.offButton.node] : [this.runButton];
  }

  private follow<Value>(property: BindableProperty<Value>, show: (value: Value) => void): void {
    property.register(show, this);
    show.call(this, property.value);
  }

  private showPlaceholder(text: string): void {
    this.field.placeholder = text;
  }

  private showState(isOn: boolean): void {
    this.onButton.colour = isOn ? JellyColour.Honey : JellyColour.Off;
    this.offButton.colour = isOn ? JellyColour.Off : JellyColour.Coral;
  }

  /** The plain button, and "OK" beside text fields. */
  onClickRun(): void {
    const { spec } = this;
    if (spec?.optionType === OptionType.BUTTON) spec.changeProperty.value = true;
    else if (spec?.optionType === OptionType.LABEL) spec.changeProperty.value = this.field.text.trim();
    else if (spec?.optionType === OptionType.DOUBLE_LABEL) {
      spec.changeProperty.value = { label1: this.firstField.text.trim(), label2: this.secondField.text.trim() };
    }
  }

  onClickOn(): void {
    this.switchTo(true);
  }

  onClickOff(): void {
    this.switchTo(false);
  }

  private switchTo(isOn: boolean): void {
    if (this.spec?.optionType === OptionType.TOGGLE) this.spec.changeProperty.value = isOn;
  }
}
