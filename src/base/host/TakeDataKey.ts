/** What the host's data-taking calls are told about. */
export const TakeDataKey = {
  /** The loading sequence has ended. */
  loading_complete: 'loading_complete',
  /** The same for a new player. */
  loading_complete_new: 'loading_complete_new',
  /** A loading step on the first run of the installation; its number as text. */
  loading_step_new: 'loading_step_new',
  /** A script event is done; its id as text. */
  script_event2: 'script_event2',
  /** The reward of a main task was claimed; its id as text. */
  main_task2: 'main_task2',
} as const;
export type TakeDataKey = (typeof TakeDataKey)[keyof typeof TakeDataKey];
