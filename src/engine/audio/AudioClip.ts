/** A piece of music or a sound effect. */
export class AudioClip {
  constructor(
    /** Its path in the bundle. */
    readonly path: string,
    /** How long it lasts. */
    readonly seconds: number,
    /** Ready to be heard, or as its file is; null where nothing can be heard. */
    readonly sound: AudioBuffer | ArrayBuffer | null = null,
    /** The seconds at which music may begin, in the order of its visits. */
    readonly openings: readonly number[] = [],
  ) {}

  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }
}
