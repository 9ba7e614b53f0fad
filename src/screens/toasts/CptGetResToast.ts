import { ResManager } from '../../base/assets/ResManager.ts';
import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { Component, type RichText, type Sprite } from '../../engine/index.ts';
import { showAndVanish } from './CptToast.ts';

const GAINED = '#2dcc94';

/** The toast for a gained resource: its icon, its name in the colour of its rarity, and the count. */
export class CptGetResToast extends Component {
  m_rtContent!: RichText;
  m_spIcon!: Sprite;

  initCptGetResToast(type: GD.ResType, id: number, count: number): void {
    const row = ResManager.getResDb({ type, id });
    if (row) {
      const name = DictManager.addColor(DictManager.getString(row.name), GD.RARE_COLORS_STR[row.rare]);
      this.m_rtContent.text = name + DictManager.addColor(`+${count}`, GAINED);
      VeskAssetManager.setIcon(this.m_spIcon, row.icon);
    }
    showAndVanish(this.node, 1);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    CptGetResToast: CptGetResToast;
  }
}
