import { ServerTool } from '../server/ServerTool.ts';

/** The player and the server area, as publishers want them with orders and reports. */
export const playerRole = () => ({
  roleId: String(ServerTool.uid),
  roleName: ServerTool.nickname || `uid:${ServerTool.uid}`,
  serverId: String(ServerTool.areaId),
  serverName: ServerTool.areaName || '1区',
});
