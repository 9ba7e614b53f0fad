import { CCTools } from '../../base/utils/CCTools.ts';
import type { Platform } from '../../engine/index.ts';
import { secureDigits } from '../../engine/index.ts';
import { askKeptLogin } from '../server/keptLogin.ts';
import type { HostTools } from './createBrowserHost.ts';

const ACCOUNT = 'browser_host_account';
const ID_DIGITS = 32;

interface Account {
  id: string;
  name: string;
}

function storedAccount(): Account | null {
  const { id, name } = CCTools.loadRecord<Account>(ACCOUNT) ?? {};
  return id && name ? { id, name } : null;
}

/** The account of this browser. It outlives a logout, since nobody could log in to it again otherwise. */
export const readAccount = (platform: Platform): Account => storedAccount() ?? keepAccount(platform);

function keepAccount(platform: Platform, id = secureDigits(ID_DIGITS)): Account {
  const account = { id, name: `user${10000 + Math.floor(platform.random() * 90000)}` };
  CCTools.saveRecord(account, ACCOUNT);
  return account;
}

/** Gets the account back that the server has this browser keep, if the browser has cleared the one that was stored. */
export async function restoreAccount(platform: Platform): Promise<void> {
  if (storedAccount()) return;
  const { account = '' } = await askKeptLogin(platform);
  // Logins of stores have the store's name before the id.
  const id = account.slice(-ID_DIGITS);
  if (id.length === ID_DIGITS) keepAccount(platform, id);
}

/** Logins of all stores; each knows the player by a token of its own, which stays the same. */
export function loginFunctions({ platform, answer }: HostTools) {
  const logIn = (store: string, callback: string) => {
    const { id, name } = readAccount(platform);
    answer(callback, `${store}_${id}`, encodeURIComponent(name), '');
  };
  // This login needs both calls, in either order.
  const asked = new Set<string>();
  const tap = (part: 'wait' | 'start') => () => {
    asked.add(part);
    if (asked.size < 2) return;
    asked.clear();
    logIn('tap', 'jsCbLoginTap');
  };
  return {
    jsWaitLoginTap: tap('wait'),
    jsInitTap: tap('start'),
    jsWaitLoginHykb: () => logIn('hykb', 'jsCbLoginHykb'),
    jsWaitLoginGoogle: () => logIn('google', 'jsCbLoginGoogle'),
    jsWaitLoginFacebook: () => logIn('facebook', 'jsCbLoginGoogle'),
    jsWaitLoginQoo: () => logIn('qoo', 'jsCbLoginQoo'),
    jsWaitLoginBramor() {
      const { id, name } = readAccount(platform);
      answer('jsCbLoginBramor', id, `bramor_${id}`, encodeURIComponent(name), '');
    },
    jsLogoutTap() {},
    jsLogoutGoogle() {},
    jsLogoutQoo() {},
    getUserName: () => readAccount(platform).name,
    getUserType: () => 'visitor',
  };
}
