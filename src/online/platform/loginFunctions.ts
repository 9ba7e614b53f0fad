import { CCTools } from '../../base/utils/CCTools.ts';
import type { Platform } from '../../engine/index.ts';
import { secureDigits } from '../../engine/index.ts';
import type { HostTools } from './createBrowserHost.ts';

const ACCOUNT = 'browser_host_account';

interface Account {
  id: string;
  name: string;
}

/** The account of this browser. It outlives a logout, since nobody could log in to it again otherwise. */
export function readAccount(platform: Platform): Account {
  const { id, name } = CCTools.loadRecord<Account>(ACCOUNT) ?? {};
  if (id && name) return { id, name };
  const account = { id: secureDigits(32), name: `user${10000 + Math.floor(platform.random() * 90000)}` };
  CCTools.saveRecord(account, ACCOUNT);
  return account;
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
