// The mail box: the player reads his letters and takes what is in them, and the game keeps a log book for him.
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { MailItems } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../core/feature';
import { boxOf, FROM, type Mail, sendMail, waits } from '../core/mailBox';
import type { Player } from '../core/player';
import { type Language, Refusal, wordsIn } from '../core/refusal';
import { say } from '../core/translate';
import type { World } from '../core/world';
import { type Items, itemList, itemText, merged } from '../tables/amounts';

function written({ words, params = [], items = [] }: Mail, language: Language) {
  const filled = params.map((param) => (typeof param === 'string' ? say(param, language) : param));
  const part = (name: string, otherwise: string) => {
    const key = `${words}_${name}`;
    const found = wordsIn(language, key, filled);
    return found === key ? wordsIn(language, otherwise) : found;
  };
  return JSON.stringify({
    title: part('title', words),
    head: part('head', 'mail_anyone_head'),
    txt: part('txt', ''),
    sender: part('sender', 'mail_anyone_sender'),
    ...(items.length && { accessory: itemText(items) }),
  });
}

/** Whether there are items in it, and whether they have been taken. */
function itemsOf(mail: Mail) {
  if (waits(mail)) return MailItems.wait;
  return mail.taken ? MailItems.taken : MailItems.none;
}

/** The mails that a request names; what is no longer there is left out. */
function named(player: Player, ids: string) {
  const wanted = new Set(ids.split(',').map(Number));
  return boxOf(player).mails.filter(({ id }) => wanted.has(id));
}

// ── the log book: a player who comes back on another day reads what he has caught on the last one ──

const LOG_GIFT: Items = [
  [ITEM.gold, 1000],
  [ITEM.lock, 2],
];

const logOf = (player: Player, world: World) =>
  player.today(
    'logBook',
    () => ({ fish: 0, best: 0 }),
    ({ fish, best }) => {
      if (fish) sendMail(player, world, { words: 'mail_log', params: [fish, best], items: LOG_GIFT, from: FROM.event });
    },
  );

export default feature({
  notices: {
    marks: { [RedPointID.RP_Email]: (player) => boxOf(player).mails.flatMap(({ id, read }) => (read ? [] : id)) },
  },
  welcome: ({ player }, world) => void logOf(player, world),
  on: {
    caught: (player, { score }, world) => {
      const log = logOf(player, world);
      log.fish++;
      log.best = Math.max(log.best, score);
    },
  },
  commands: {
    [ClientCmd.USER_EMAIL_INFO]: ({ player, language }) => ({
      item: boxOf(player).mails.map((mail) => ({
        userEmailId: mail.id,
        content: written(mail, language),
        isRead: mail.read ? 1 : 0,
        isItemReceived: itemsOf(mail),
        mailType: mail.from ?? FROM.system,
        sendTime: mail.sent,
      })),
    }),

    [ClientCmd.READ_USER_EMAIL]: ({ player, body }) => {
      for (const mail of named(player, String(body.userEmailId))) mail.read = true;
      return undefined;
    },

    [ClientCmd.GET_USER_EMAIL_ACCESSORY]: ({ player, body }) => {
      const mails = named(player, body.userEmailId).filter(waits);
      if (!mails.length) throw new Refusal('mail_nothingLeft');
      const awards = merged(mails.flatMap(({ items = [] }) => items));
      for (const mail of mails) mail.taken = mail.read = true; // nothing is left in it to look for
      return { awards: itemList(awards), tr: player.give(awards) };
    },

    /** Letters with items that have not been taken are kept. */
    [ClientCmd.DEL_USER_EMAIL]: ({ player, body }) => {
      const leaving = new Set(named(player, body.userEmailId).filter((mail) => !waits(mail)));
      const box = boxOf(player);
      box.mails = box.mails.filter((mail) => !leaving.has(mail));
      return undefined;
    },
  },
});
