// Real names: who has shown an identity card, and when the young have to go to bed.
import { hourOf, MINUTE } from '#core/base/days';
import { isIdNumber, isRealName } from '#core/base/texts';
import { ClientCmd } from '#core/proto/ClientCmd';
import { RealNameNotice } from '#core/proto/enums';
import type { Request } from '#core/proto/messages';
import { opens, sealed } from '../../core/accounts';
import { feature } from '../../core/feature';
import type { Player } from '../../core/player';
import { type Language, Refusal, wordsIn } from '../../core/refusal';
import type { Session } from '../../core/session';
import { standingOf } from '../../core/standing';
import type { World } from '../../core/world';
import { nameAccount } from './passwords';

const ADULT = 18;
// the hours between which children may play
const MORNING = 8;
const EVENING = 22;
/** The same in words. The client writes them by the player's clock. */
const PLAYTIME = [MORNING, EVENING].map((hour) => `{${String(hour).padStart(2, '0')}:00}`);
/** Seconds until somebody who may not play is sent out. */
const BEDTIME = 60;
/** Seconds that a visitor has to verify his name. */
const TO_VERIFY = 300;

/** Of the card, only what is needed to recognise it, and the day of birth. */
const cardOf = (player: Player) => player.keep('identity', () => ({ number: '', born: 0 }));

/** The date of birth in an identity number, if there is such a date. */
function birthOf(idNumber: string) {
  const [, year, month, day] = /^\d{6}(\d{4})(\d\d)(\d\d)/.exec(idNumber)!.map(Number);
  const date = new Date(Date.UTC(year!, month! - 1, day));
  return date.getUTCMonth() === month! - 1 && date.getUTCDate() === day ? date.getTime() : undefined;
}

/** The weights of the first 17 digits, from which the last character is computed. */
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

function hasCheckDigit(idNumber: string) {
  const sum = WEIGHTS.reduce((before, weight, i) => before + weight * Number(idNumber[i]), 0);
  return '10X98765432'[sum % 11] === idNumber[17];
}

/** Whether he may play now. */
function mayPlay(player: Player, now: number) {
  const { born, number } = cardOf(player);
  if (!number) return true;
  const comesOfAge = new Date(born);
  comesOfAge.setUTCFullYear(comesOfAge.getUTCFullYear() + ADULT);
  const hour = hourOf(now);
  return now >= comesOfAge.getTime() || (hour >= MORNING && hour < EVENING);
}

function noticeFor(player: Player, world: World, language: Language) {
  const notice = (code: number, words: string, countdown: number) => ({
    code,
    msg: wordsIn(language, words, PLAYTIME),
    countdown,
  });
  if (!mayPlay(player, world.now())) return notice(RealNameNotice.night, 'realName_night', BEDTIME);
  const { realName: asked } = world.options;
  if (!asked || standingOf(player).realName) return { code: RealNameNotice.goOn };
  return notice(asked, 'realName_asked', asked === RealNameNotice.remind ? 0 : TO_VERIFY);
}

/** Refuses another identity than the one that the account belongs to, if it is known. */
export async function checkIdentity(player: Player, idNumber: string) {
  const { number } = cardOf(player);
  if (number && !(await opens(number, idNumber))) throw new Refusal('id_error');
}

/** Verifies an identity card, which can't be changed later. The form may also give a visitor's account its name. */
async function verify(player: Player, world: World, form: Request<ClientCmd.REALNAME_PORT>) {
  const { realName, idNumber, newAccount, loginPass } = form;
  if (!isRealName(realName)) throw new Refusal('name_limit');
  const born = isIdNumber(idNumber) && hasCheckDigit(idNumber) ? birthOf(idNumber) : undefined;
  if (born === undefined || born > world.now()) throw new Refusal('id_error');
  await checkIdentity(player, idNumber);
  const loginToken = newAccount ? await nameAccount(player, world, newAccount.trim(), loginPass) : '';
  const number = await sealed(idNumber);
  Object.assign(cardOf(player), { number, born });
  standingOf(player).realName = true;
  return { loginToken };
}

/** Connections whose players have been told that it is too late to play. */
const told = new WeakSet<Session>();

function sendToBed(world: World) {
  for (const session of world.sessions.values()) {
    const { player, language } = session;
    if (!player || told.has(session) || mayPlay(player, world.now())) continue;
    told.add(session);
    session.push(ClientCmd.REALNAME_ALERT, noticeFor(player, world, language));
  }
}

export default feature({
  start: (world) => world.every(MINUTE, () => sendToBed(world)),
  commands: {
    [ClientCmd.REALNAME_ALERT]: ({ player, world, language }) => noticeFor(player, world, language),
    [ClientCmd.REALNAME_ENTER_GUEST]: () => undefined,
    [ClientCmd.REALNAME_PORT]: async ({ player, world, body }) => ({
      ...(await verify(player, world, body)),
      flag: true,
      canGame: mayPlay(player, world.now()),
    }),
    [ClientCmd.USER_VERIFIED]: ({ player, world, body }) => verify(player, world, body),
  },
});
