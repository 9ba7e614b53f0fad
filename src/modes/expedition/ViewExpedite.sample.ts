import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { opening, pretend, type Samples } from '../../screens/samples.ts';

const HOUR = 3600;

/** A party of so many heroes that left so many hours ago; without `hours` it has not left. */
const party = (world: number, size: number, hours?: number) =>
  opening('ViewExpedite', (view) => {
    const heroes = GRecord.getAllOwnHero()
      .slice(0, size)
      .map(({ id }) => id);
    pretend(GRecord, {
      isExpediteUnlocked: (each) => each <= 4,
      getExpediteNum: () => Math.max(size, 2),
      getExpediteHeroId: (_, index) => heroes[index] ?? -1,
      getExpediteHeroIdArray: () => heroes,
      getAllExpediteHeroId: () => heroes,
    });
    GRecord.finishExpedite(world);
    if (hours) GRecord.setExpediteSec(world, ServerTool.secTimeStamp - hours * HOUR);
    view.initView(world);
  });

export default {
  ViewExpedite: party(1, 1),
  'ViewExpedite-away': party(2, 2, 5),
  'ViewExpedite-back': party(4, 3, 9),
} satisfies Samples;
