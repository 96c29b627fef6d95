// Names of the commands, for logs.
// Spare: nothing in the game uses it at present.
import { ClientCmd } from '#core/proto/ClientCmd';

/** Newer commands, which logs show only by number. */
const nameless: ReadonlySet<string> = new Set<keyof typeof ClientCmd>([
  'DRAW_REDENVELOPES',
  'EXCHANGE_AWARD',
  'GET_EXCHANGE_AWARD_LIST',
  'GET_USERROOM_REDENVELOPES_INFO',
  'USER_REDENVELOPES_INFO',
  'USER_ROOM_REDENVELOPES_LISE',
  'OTHER_ROOM_ENVELOPESITEM_INFO',
  'LOGIN_BEFORE_OPEN',
  'GET_GAME_DOWNLOAD_URL',
  'CHECK_CAN_RECHARGE',
  'SEND_EMAIL_CODE',
  'CHECK_EMAIL_CODE',
  'VERIFY_EMAIL_CODE',
  'USER_FPWD_SENDCODE_EMAIL',
  'USER_FPWD_CHECKCODE_EMAIL',
]);

export const CmdCodeConfig = {
  cmdConfig: Object.fromEntries(
    Object.entries(ClientCmd)
      .filter(([name, cmd]) => typeof cmd === 'number' && !nameless.has(name))
      .map(([name, cmd]) => [cmd, name]),
  ) as Readonly<Record<number, string>>,
};
