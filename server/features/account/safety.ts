// What guards an account besides its password: the device that it trusts, and the most that may be paid a day.

import { ClientCmd } from '#core/proto/ClientCmd';
import { SPENDING_LIMITS } from '#features/account/limits';
import { needProof } from '../../core/codes';
import { feature } from '../../core/feature';
import { Refusal } from '../../core/refusal';
import { standingOf } from '../../core/standing';
import { vipLevelOf } from '../../tables/vip';
import { checkContactCode } from './binding';
import { checkIdentity } from './realName';

const TRUST_VIP = 3;
const limits: readonly number[] = SPENDING_LIMITS;

export default feature({
  commands: {
    /** The device is the one that he has logged in on, whatever a request may say. */
    [ClientCmd.USER_BIND_MINCHINE]: ({ player, world, body: { code, status } }) => {
      if (status !== 0 && status !== 1) throw new Refusal('common_serverError');
      if (status && vipLevelOf(player) < TRUST_VIP) throw new Refusal('need_vip3');
      if (code) checkContactCode(player, world, code);
      else needProof(player, world);
      world.accounts.trustDevice(player, !!status);
      return { status };
    },

    [ClientCmd.CHECK_EVERYDAY_MONEY]: async ({ player, world, body: { limitMoneyOfDay, idCard, code } }) => {
      if (!limits.includes(limitMoneyOfDay)) throw new Refusal('common_serverError');
      checkContactCode(player, world, code);
      await checkIdentity(player, idCard);
      standingOf(player).dailyLimit = limitMoneyOfDay;
      return { limitMoneyOfDay };
    },
  },
});
