import { THROWN_ROCK } from './foeRigs.ts';
import { DAILY_BOSSES, FIGHTERS, type Fighter, skillsOf } from './foes.ts';

/** The bosses of the day: cousins of those of worlds 1 to 7 who stay where they are. In place of their plain attack they throw rocks. */
export const ROOTED_BOSSES = DAILY_BOSSES.map((weakness, day) => {
  const cousin = FIGHTERS.find(({ id }) => id === 100 * (day + 1) + 21) as Fighter;
  const [plain] = skillsOf(cousin);
  return { id: 50 + day, cousin, weakness, plain: { ...plain, ...THROWN_ROCK } };
});
