/** A piece of music or a sound effect. */
export class AudioClip {
  constructor(
    /** Its path in the bundle. */
    readonly path: string,
    /** How long it lasts. */
    readonly seconds: number,
    /** Ready to be heard, or as its file is; null where nothing can be heard. */
    readonly sound: AudioBuffer | ArrayBuffer | null = null,
  ) {}

  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }
}
