import { error } from '../../base/utils/log.ts';
import { Component } from '../../engine/index.ts';

/** Checks of values that are about to be stored. */
export class CheckManager extends Component {
  /** Returns whether the value is a whole number, and logs the message if it is not. */
  checkIsInteger(value: number, message: string): boolean {
    if (Number.isInteger(value)) return true;
    error(`check Integer error!!! n:::${value},errMsg:::${message}`);
    return false;
  }
}
