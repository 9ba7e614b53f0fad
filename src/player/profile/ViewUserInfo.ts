import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Label, Node, ProgressBar } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptHeroBoxRank } from '../../screens/heroes/CptHeroBoxRank.ts';
import { type Part, showParts, writeOneLine } from '../../screens/kit/index.ts';

const PORTRAIT_SCALE = 0.87;

/** The player's profile: name, id, server area, level, power and team. */
export class ViewUserInfo extends GameScreen {
  uid!: Label;
  copyButton!: Node;
  renameButton!: Node;
  area!: Label;
  level!: Label;
  power!: Label;
  experience!: ProgressBar;
  experienceText!: Label;
  team!: Node;
  portraitPart!: Part<CptHeroBoxRank>;

  protected override start(): void {
    const hasId = ServerTool.uid >= 0;
    this.uid.text = hasId ? String(ServerTool.uid) : '-';
    this.copyButton.active = hasId;
    // Every TapTap login restores the platform's name, so a paid one would not last.
    this.renameButton.active = ChannelConfig.platform !== CD.PlatformType.TapTap;
    writeOneLine(this.area, ServerTool.areaName || '-');
    this.power.text = JSTools.numWithComma(MainHeroManager.getTeamPower());
    this.showLevel();
    const heroes = MainHeroManager.getSelectedHero().flatMap((id) => DBManager.getHeroData(id) ?? []);
    showParts(this.portraitPart, this.team, heroes, (portrait, hero) => {
      portrait.node.scale = PORTRAIT_SCALE;
      portrait.initCptHeroBox(hero);
    });
  }

  private showLevel(): void {
    const level = GRecord.getUserLv();
    const needed = DBManager.getLevelData(level)?.exp ?? 0;
    const experience = GRecord.getResItemCount(GD.ItemId.Exp);
    this.level.text = DictManager.getFormatString('hero_level', level);
    this.experience.progress = needed > 0 ? experience / needed : 1;
    this.experienceText.text =
      needed > 0 ? `${Math.floor((100 * experience) / needed)}%` : DictManager.getString('lb_exp_max');
  }

  onClickCopy(): void {
    Channel.instance.setClipboardData(this.uid.text, () => GViewTop.showDictToast('toast_copy'));
  }

  onClickRename(): void {
    GViewTop.loadView(AD.CptName.ViewChangeName);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewUserInfo: ViewUserInfo;
  }
}
