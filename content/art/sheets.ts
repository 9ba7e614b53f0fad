import { range } from '../tables/kit/range.ts';
import { below, type Pictures } from './draw/picture.ts';
import { effectPictures } from './effects/pictures.ts';
import { foePictures } from './foes/pictures.ts';
import { decorPictures } from './ground/decor.ts';
import { groundPictures } from './ground/drawing.ts';
import { GROUND_THEMES } from './ground/tiles.ts';
import { helperPictures } from './heroes/helpers.ts';
import { headPictures, heroPictures } from './heroes/pictures.ts';
import { speechPictures } from './heroes/speech.ts';
import { commonIcons, gearIcons, placeIcons, shopBoxes } from './icons/pictures.ts';
import { landmarkPictures } from './landmarks/pictures.ts';
import { collectionPictures } from './town/collections.ts';
import { fieldPictures, townPictures, wickPictures } from './town/pictures.ts';
import { abyssPictures } from './ui/abyss.ts';
import { boardPictures } from './ui/boards.ts';
import { challengePictures, challengePlacePictures, towerScenePictures } from './ui/challenges.ts';
import { expeditionPictures } from './ui/expedition.ts';
import { festivalPictures } from './ui/festival.ts';
import { framePictures } from './ui/frames.ts';
import { gearScenePictures } from './ui/gearScenes.ts';
import { houseRoomPictures } from './ui/houses.ts';
import { islandPictures } from './ui/islands.ts';
import { loadingPictures, loadingScene } from './ui/loading.ts';
import { numberPictures } from './ui/numbers.ts';
import { offerScenePictures, packScenePictures } from './ui/offerScenes.ts';
import { packPictures, vipPackPictures } from './ui/packs.ts';
import { passPictures } from './ui/passes.ts';
import { boxPictures, piecePictures } from './ui/pieces.ts';
import { rankingPictures } from './ui/ranking.ts';
import { roomPictures } from './ui/rooms.ts';
import { scenePictures, towerPictures } from './ui/scenes.ts';
import { shopPictures } from './ui/shop.ts';
import { socialPictures } from './ui/social.ts';
import { talentPictures } from './ui/talents.ts';
import { taproomPictures } from './ui/taproom.ts';
import { travelPictures, worldPictures } from './ui/travel.ts';
import { welcomePictures } from './ui/welcome.ts';
import { workshopPictures } from './ui/workshop.ts';

/** Pictures that load together, because one screen shows them together. What does not fit on one page would load apart. */
export interface Sheet {
  bundle: 'load' | 'game';
  /** Pixels per unit. */
  scale: number;
  pictures: Pictures;
}

const game = (pictures: Pictures, scale = 1.5): Sheet => ({ bundle: 'game', scale, pictures });

/** Everything that is drawn, by the name of its pages; `emojiNames` are icons that design rows take from the emoji set. */
export function sheets(emojiNames: readonly string[] = []): Record<string, Sheet> {
  const common = commonIcons();
  // Where we drew something ourselves, that is what the name means.
  const gear = Object.entries(gearIcons(emojiNames)).filter(([path]) => !(path in common));
  const all: Record<string, Sheet> = {
    load: { bundle: 'load', scale: 1.5, pictures: loadingPictures() },
    load_scene: { bundle: 'load', scale: 1, pictures: loadingScene() },
    ui: game({
      ...below('texture/ui', { ...framePictures(), ...piecePictures() }),
      ...boxPictures(),
      ...shopBoxes(),
      ...numberPictures(),
    }),
    icons: game(common),
    gear: game(Object.fromEntries(gear)),
    scenes: game({ ...scenePictures(), ...headPictures() }),
    rooms: game(roomPictures()),
    workshop: game(workshopPictures()),
    places: game(placeIcons()),
    houses: game(houseRoomPictures()),
    boards: game(boardPictures()),
    gear_scenes: game(gearScenePictures()),
    taproom: game(taproomPictures()),
    shop: game(shopPictures()),
    packs: game({ ...packPictures(), ...packScenePictures() }),
    vip_packs: game(vipPackPictures()),
    offer_scenes: game(offerScenePictures(), 1.25),
    passes: game(passPictures()),
    talents: game(talentPictures()),
    abyss: game(abyssPictures()),
    expedition: game(expeditionPictures()),
    welcome: game(welcomePictures()),
    festival: game(festivalPictures()),
    islands: game(islandPictures(0)),
    travel: game(travelPictures()),
    challenges: game(challengePictures(), 1.25),
    challenge_places: game(challengePlacePictures(), 1.25),
    towers: game({ ...towerPictures(), ...towerScenePictures() }),
    ranking: game(rankingPictures()),
    social: game(socialPictures()),
    // A little smaller, so that all worlds lie on one page.
    worlds: game(worldPictures(), 1.15),
    heroes: game({ ...heroPictures(), ...helperPictures(), ...speechPictures() }),
    effects: game(effectPictures()),
    // A little smaller, so that the whole town lies on one page.
    town: game(townPictures(), 1.375),
    wick: game(wickPictures()),
    field: game({ ...fieldPictures(), ...collectionPictures() }),
  };
  for (const theme of GROUND_THEMES) {
    // A little smaller, because all tiles of a theme have to lie on one page.
    all[`ground_${theme}`] = game(groundPictures(theme), 1.25);
    all[`decor_${theme}`] = game(decorPictures(theme));
    all[`landmarks_${theme}`] = game(landmarkPictures(theme), 1.25);
  }
  // Apart from those of the first world, so that a new player's map opens sooner.
  for (const world of range(1, 10)) all[`islands_${GROUND_THEMES[world]}`] = game(islandPictures(world));
  for (const [world, pictures] of Object.entries(foePictures())) all[`foes_${world}`] = game(pictures);
  return all;
}
