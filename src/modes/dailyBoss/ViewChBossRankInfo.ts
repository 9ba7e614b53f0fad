import { DBManager } from '../../base/data/DBManager.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Label, Node } from '../../engine/index.ts';
import type { ChallengeRankEntry } from '../../online/server/protocol.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import type { CptHeroBoxRank } from '../../screens/heroes/CptHeroBoxRank.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { Avatar } from '../../screens/ranking/Avatar.ts';
import { playerName } from '../../screens/ranking/RankLine.ts';

const LARGEST_TEAM = 10;

/** The known heroes in the team text that another player has sent. */
export function teamIn(info: string): HeroData[] {
  try {
    const ids: unknown = JSON.parse(info || '{}')?.heros;
    if (!Array.isArray(ids)) return [];
    return ids.flatMap((id) => (Number.isInteger(id) && DBManager.getHeroData(id)) || []).slice(0, LARGEST_TEAM);
  } catch (error) {
    CCTools.error('Unreadable team', info, error);
    return [];
  }
}

/** A player of the boss ranking, with the team of the best run. */
export class ViewChBossRankInfo extends GameScreen {
  avatar!: Avatar;
  playerName!: Label;
  damage!: Label;
  tile!: Part<CptHeroBoxRank>;
  team!: Node;

  initView(entry: ChallengeRankEntry): void {
    this.avatar.show(entry);
    this.playerName.text = playerName(entry);
    this.damage.text = JSTools.numWithComma(entry.score);
    const heroes = teamIn(entry.info);
    this.team.active = heroes.length > 0;
    showParts(this.tile, this.team, heroes, (tile, hero) => {
      tile.node.scale = 0.8;
      tile.initCptHeroBox(hero);
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChBossRankInfo: ViewChBossRankInfo;
  }
}
