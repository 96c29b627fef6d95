// Welcome back: a letter for whoever has been away for long, and then the activities of his first days.
import { ClientCmd } from '#core/proto/ClientCmd';
import { StateIdEnum } from '#core/proto/enums';
import { RedPointID } from '#core/proto/RedPointID';
import { feature } from '../../core/feature';
import { sendUnclaimed } from '../../core/mailBox';
import type { Player } from '../../core/player';
import { Refusal } from '../../core/refusal';
import { inChinese } from '../../core/translate';
import type { World } from '../../core/world';
import { activitiesAt, isUnseen } from '../activities/claims';
import { hasReward } from '../tasks';
import { giftsLeft, isOffered, OFFERS } from './activities';
import { arrive, comebackEnds, comebackOf, isBack, noteVisit } from './comebackTime';
import { goods } from './goods';
import { progressOf, startTasks, TASKS, taskRewardsLeft } from './taskList';

/** What letters call it. */
const NAME = inChinese(['老友回归', '老友回歸', 'Welcome Back']);

/** Whether he has read the letter, as clients are told. */
const LETTER = { unread: '0', read: '1' } as const;

/**
 * Reading the letter ends this for the current return; `arrive` clears the flag when the next one
 * begins.
 */
const isLetterDue = (player: Player) => isBack(player) && !comebackOf(player).isLetterRead;

const hasNewOffers = (player: Player) => isBack(player) && isUnseen(player, OFFERS);

/** His days are over: a letter brings what he has reached and not claimed. */
function settle(player: Player, world: World) {
  // `since` is 0 for somebody who has never come back, so there is nothing to settle. `isSettled`
  // keeps later logins from sending the same prizes again, until `arrive` resets it for a new
  // return.
  const comeback = comebackOf(player);
  if (!comeback.since || comeback.isSettled || isBack(player)) return;
  comeback.isSettled = true;
  sendUnclaimed(player, world, NAME, [...giftsLeft(player), ...taskRewardsLeft(player)]);
}

export default feature({
  welcome: ({ player }, world) => {
    // This has to run before `arrive`, which overwrites `since` and `days` when he was away for 14
    // days or more. `giftsLeft` reads both, so in the other order the unclaimed gifts of his
    // former return would be lost.
    settle(player, world);
    if (arrive(player)) startTasks(player);
  },
  // Moves `seen` to the moment he leaves, so the days of absence count from there and not from his
  // login. If midnight passed while he played, the new day counts too.
  goodbye: ({ player }) => noteVisit(player),

  commands: {
    [ClientCmd.OLD_PLAYER_EMAILER]: ({ player }) => {
      comebackOf(player).isLetterRead = true;
      return undefined;
    },
    [ClientCmd.OLD_PLAYER_RETURN]: ({ player, language }) => {
      if (!isBack(player)) throw new Refusal('comeback_over');
      return { LoginQueryActivity: activitiesAt('comeback', language) };
    },
  },

  offers: Object.fromEntries(goods.map(({ id }) => [id, (player: Player) => isOffered(player, id)])),

  taskLists: { [TASKS]: progressOf },

  notices: {
    marks: {
      [RedPointID.RP_OLDPLAYER_ERZHE]: hasNewOffers,
      [RedPointID.RP_OLDPLAYER_BUTTON]: hasNewOffers,
      [RedPointID.RP_OLDPLAYER_PRITASK]: hasReward(TASKS),
    },
    greetings: { [StateIdEnum.State_OldPlayer_Return]: isLetterDue },
    flags: {
      // Whole seconds, rounded up: 1,500 ms left give 2. As `isBack` has just held, the countdown
      // starts from at least 1. Once his days are over the flag is plain `false`, not JSON.
      RD_IsOldPlayerSystem: (player) => {
        if (!isBack(player)) return false;
        const countdownTime = Math.ceil((comebackEnds(player) - player.now()) / 1000);
        return JSON.stringify({ countdownTime, status: isLetterDue(player) ? LETTER.unread : LETTER.read });
      },
    },
  },
});
