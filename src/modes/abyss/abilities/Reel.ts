/** The distance between two cards. */
export const CARD_PITCH = 100;
/** At this height the second card is in the window. */
export const REST_HEIGHT = 150;

const FULL_SPEED = 30;
/** A card that joins the end of the reel reaches the window after so many more have left. */
const CARDS_TO_WINDOW = 2;

/** How far the reel still goes when it slows down by 1 in each frame. */
const brakingDistance = (speed: number): number => (speed * (speed + 1)) / 2;

/** The movement of a slot machine's reel. Speeds are whole units a frame, so that it always stops exactly at rest. */
export class Reel {
  height = REST_HEIGHT;

  private speed = 0;
  private isStopping = false;

  /** `wrap` moves the first card to the end; `isResult` says that this card will come to rest in the window. */
  constructor(
    private secondsLeft: number,
    private readonly wrap: (isResult: boolean) => void,
  ) {}

  get canSkip(): boolean {
    return this.secondsLeft > 0 && this.speed === FULL_SPEED;
  }

  get hasStopped(): boolean {
    return this.isStopping && this.speed === 0;
  }

  skip(): void {
    this.secondsLeft = 0;
  }

  /** Plays one frame. */
  step(seconds: number): void {
    if (this.isStopping) {
      this.speed = Math.max(this.speed - 1, 0);
    } else {
      this.speed = Math.min(this.speed + 1, FULL_SPEED);
      this.secondsLeft = Math.max(this.secondsLeft - seconds, 0);
      // Only from full speed is the way long enough to bring the result into the window.
      this.isStopping = this.secondsLeft === 0 && this.speed === FULL_SPEED && this.cardsToGo % 1 === 0;
    }
    this.height += this.speed;
    if (this.height < REST_HEIGHT + CARD_PITCH) return;
    this.height -= CARD_PITCH;
    this.wrap(this.isStopping && Math.round(this.cardsToGo) === CARDS_TO_WINDOW);
  }

  private get cardsToGo(): number {
    return (this.height - REST_HEIGHT + brakingDistance(this.speed)) / CARD_PITCH;
  }
}
