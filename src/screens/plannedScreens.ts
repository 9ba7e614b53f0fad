// What callers need of screens that are not built yet. Delete an entry when its class declares itself; the compiler
// refuses to have both.
import type { GD } from '../base/define/GD.ts';
import type { Component } from '../engine/index.ts';

declare module '../base/assets/Components.ts' {
  interface Components {}
}
