/** A way to show things that need more than their prefab: a screen with its data, a fight at its height. */
export interface Opener {
  /** The names that it opens. */
  names: RegExp;
  open(name: string): void | Promise<void>;
}

/** The first that takes a name opens it; a prefab that none takes is shown by itself. */
export const openers: Opener[] = [];
