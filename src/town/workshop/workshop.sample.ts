import { AD } from '../../base/define/AD.ts';
import { engine } from '../../engine/index.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Samples } from '../../screens/samples.ts';
import { CptWorkPlace } from './CptWorkPlace.ts';
import { CptWorkshop } from './CptWorkshop.ts';
import { buildWorkshops, type Progress } from './sampleProgress.ts';

const mixedRank = (place: number) => ({ level: 1 + ((17 * (place + 1)) % 40), grade: Math.max(0, 3 - place) });

/** `act` is what the player does after entering. */
const visit = (progress: Progress, act?: (workshop: CptWorkshop) => void) => () => {
  buildWorkshops({ rankOf: mixedRank, ...progress });
  GViewTop.changeScene(AD.SceneName.Workshop, () => {
    const workshop = engine.scene.getComponent(CptWorkshop);
    workshop?.scheduleOnce(() => act?.(workshop), 0.1);
  });
};

const walkOn = (steps: number) => (workshop: CptWorkshop) => {
  for (let step = 0; step < steps; step++) workshop.onClickright();
};
const tapPlace = (place: number) => (workshop: CptWorkshop) =>
  workshop.node.getComponentsInChildren(CptWorkPlace)[place].onClick();

export default {
  workshop: visit({ places: [4, 0, 0] }),
  'workshop-new': visit({ places: [0, 0, 0] }),
  'workshop-detail': visit({ places: [3, 0, 0] }, tapPlace(0)),
  'workshop-studio': visit({ places: [12, 2, 0] }, walkOn(1)),
  'workshop-alchemy': visit({ places: [12, 12, 1], factoryLevel: 2 }, walkOn(2)),
  'workshop-full': visit({ places: [12, 0, 0] }, ({ scrollView }) => scrollView.scrollToTop()),
  'workshop-max': visit(
    { places: [12, 12, 12], factoryLevel: 10, rankOf: () => ({ level: 80, grade: 4 }) },
    tapPlace(5),
  ),
} satisfies Samples;
