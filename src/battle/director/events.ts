import type { GD } from '../../base/define/GD.ts';

declare module '../../base/events/GameEvents.ts' {
  interface GameEvents {
    [GD.OnMessage.MapChange]: [mapId: number];
    [GD.OnMessage.ShowMapName]: [name: string];
    [GD.OnMessage.EnterMaze]: [mazeId: number];
    [GD.OnMessage.BossDmgChange]: [total: number];
  }
}
