// Gift codes: each player has the gift of a code once, and whoever only guesses is stopped for the day.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../../core/feature';
import { lookUp } from '../../core/guesses';
import { FROM, sendMail } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import type { World } from '../../core/world';
import { itemList } from '../../tables/amounts';
import { GIFT_CODES, MAGAZINE_CODE } from './giftCodes';

const usedBy = (player: Player) => player.keep('giftCodes', () => ({ codes: [] as string[], hasMagazine: false }));
const takenOf = (world: World) => world.shared.keep('giftCodes', () => ({}) as Record<string, number>);

export default feature({
  on: {
    /** After his first task, a player is sent a magazine, with a code on its cover. */
    finishedTask: (player, _task, world) => {
      const own = usedBy(player);
      if (own.hasMagazine) return;
      own.hasMagazine = true;
      sendMail(player, world, { words: 'mail_magazine', params: [MAGAZINE_CODE], from: FROM.event });
    },
  },
  commands: {
    [ClientCmd.EXCNANGE_CODE_PACK]: ({ player, world, body: { exchangeCoding } }) => {
      const code = exchangeCoding.trim().toUpperCase();
      const found = lookUp(player, code, (one) => GIFT_CODES.get(one));
      const { gives, most = Number.POSITIVE_INFINITY, until = Number.POSITIVE_INFINITY } = found;
      const { codes } = usedBy(player);
      const taken = takenOf(world);
      if (codes.includes(code)) throw new Refusal('giftCode_used');
      if (world.now() > until) throw new Refusal('giftCode_over');
      if ((taken[code] ?? 0) >= most) throw new Refusal('giftCode_allTaken');
      codes.push(code);
      taken[code] = (taken[code] ?? 0) + 1;
      return { rewards: itemList(gives), tr: player.give(gives) };
    },
  },
});
