/** What every hero can do, worked out from the record. Not built yet. */
export class MainHeroManager {
  /** Works out all heroes anew, and with `emit` tells when the team became stronger or weaker. */
  static calcAllProp(_emit = true): void {}
}
