import type { GD } from '../base/define/GD.ts';

declare module '../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.RefreshItem]: [item: number];
    [GD.OnMessage.ChangeItem]: [item: number, change: number];
    [GD.OnMessage.ShowGetResToast]: [type: GD.ResType, id: number, count: number];
    [GD.OnMessage.RefreshEquipLock]: [kind: GD.ResType, uuid: number];
    [GD.OnMessage.RefreshHero]: [hero: number];
    [GD.OnMessage.GetNewHero]: [hero: number];
    [GD.OnMessage.RefreshWeaponSkin]: [hero: number];
    [GD.OnMessage.PowerChange]: [before: number, now: number];
    [GD.OnMessage.TeamLevelUp]: [level: number];
    [GD.OnMessage.UnlockFunc]: [func: GD.FuncId];
    [GD.OnMessage.CompleteMainTask]: [world: number, difficulty: number, task: number];
    [GD.OnMessage.OpenIa]: [object: number];
  }
}
