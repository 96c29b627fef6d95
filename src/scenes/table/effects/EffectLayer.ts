// The layer for all effects above the fish. Other code asks for an effect by an event; this file lists which function
// answers each event. The functions are in the files of this folder, or in a boss's own folder. They put their nodes on
// this layer with `show` and `create`.

import { ConstantVals } from '#core/base/ConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Node } from '#engine/node';
import { addGuideLine, playUnlock, unLockCannonListener, useSkill } from '../skills/ownShows';
import { showBadge, showDrillBadge, showGunBadge } from './badges';
import { playBurst, playExcellent, playGotRich, playPrizeWon, recvCollectGoldAct } from './banners';
import {
  playBossArrival,
  playBossWarning,
  playRedLightEffect,
  playSmallBossArrival,
  showBossArrivalWord,
} from './bossScreens';
import { collectBullet, collectDiamond, collectDropOutProp, showDropOutDiamond, showDropOutProp } from './dropFlights';
import { boomBomb, boomSlowEffect, normalBomb } from './explosions';
import { catchGatlingResp, type GatlingReply, playGatlingAnimation, showGatlingScorePanel } from './gatlingFlight';
import { lamp } from './lamp';
import { goldReturnEffect, goldReturnEffectToPosition } from './rings';
import { ShowLayer } from './ShowLayer';
import { showCountDown } from './showCountDown';
import { collectFishTicket } from './tickets';
import { showFishGroupComing } from './tide';

/** Which function answers each event. */
const ANSWERS = {
  [ConstantVals.PLAY_BOOMSLOW_ANIM]: boomSlowEffect,
  [ConstantVals.FINISH_BOMB]: boomBomb,
  [ConstantVals.NORMAL_BOMB]: normalBomb,
  [ConstantVals.GOLD_RETURN_CIRCLE]: goldReturnEffect,
  [ConstantVals.GOLD_RETURN_CIRCLE_TO_POSITION]: goldReturnEffectToPosition,
  [ConstantVals.SHOW_DROP_OUT_PROP]: showDropOutProp,
  [ConstantVals.SHOW_DROP_OUT_DIAMOND]: showDropOutDiamond,
  [ConstantVals.SHOW_PIRANHA_BULLET_DROP]: collectDropOutProp,
  [ConstantVals.COLLECT_DIAMOND]: collectDiamond,
  [ConstantVals.COLLECT_GOLD_ACT]: recvCollectGoldAct,
  [ConstantVals.SHOW_TURNTABLE1]: showBadge,
  [ConstantVals.SHOW_BULLET_TURNTABLE]: showDrillBadge,
  [ConstantVals.SHOW_TORTOISE_TURNTABLE]: showGunBadge,
  [ConstantVals.PLAY_GATLING_TO_BATTERY_ANIM]: playGatlingAnimation,
  [ConstantVals.SHOW_GATLING_SCORE_PANEL]: showGatlingScorePanel,
  [ConstantVals.PLAY_EXCELLENT]: playExcellent,
  [ConstantVals.PLAY_BURST]: playBurst,
  [ConstantVals.PLAY_GOTRICH]: playGotRich,
  [ConstantVals.PLAY_BOSS_WARNING]: playBossWarning,
  [ConstantVals.FISHGROUP_COMING]: showFishGroupComing,
  [ConstantVals.USE_SKILL]: useSkill,
  [ConstantVals.ADD_LOCK_GUIDE_LINE]: addGuideLine,
  [ConstantVals.PLAY_UNLOCK_CANNON]: playUnlock,
  playPrizeWon,
  playSmallBossArrival,
  playBossArrival,
  showBossArrivalWord,
  showSealCountDown: showCountDown,
  playRedLightEffect,
  collectFishTicket,
  collectBullet,
  lamp,

  // Spare: nothing in the game asks for these at present. Every boss opens its bar with `showSealCountDown`.
  [ConstantVals.SHOW_MERMAID_COUNTDOWN]: showCountDown,
  [ConstantVals.SHOW_DRAGONKING_COUNTDOWN]: showCountDown,
  [ConstantVals.SHOW_FURNACE_COUNTDOWN]: showCountDown,
  [ConstantVals.SHOW_UNICORN_COUNTDOWN]: showCountDown,
  [ConstantVals.SHOW_SNAKEKING_COUNTDOWN]: showCountDown,
};

type Answers = typeof ANSWERS;
type Asked = { [Event in keyof Answers]: Parameters<Answers[Event]> };
declare module '#engine/events' {
  interface Payloads extends Asked {}
}

export class EffectLayer extends ShowLayer {
  /** Layer for numbers, coins, explosions and everything that flies. */
  readonly effectNode2!: Node;
  /** Layer for effects that fill the screen. */
  readonly effectNode3!: Node;
  /** Layer for the player's own prize games, above the buttons. */
  readonly prizeNode!: Node;
  /** The panel of buttons at the bottom is open; things above it move up. */
  isFunctionAreaUp = true;
  /** Free guns that have been won but don't fly yet. */
  killFreeBulletFishResp: GatlingReply[] = [];

  override start() {
    for (const [event, answer] of Object.entries(ANSWERS)) this.regEvent(event as keyof Answers, answer as () => void);
    this.regEvent(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, (isUp: boolean) => (this.isFunctionAreaUp = isUp));
    this.regCmd(ClientCmd.KILL_FREEBULLET_FISH, (reply) => catchGatlingResp.call(this, reply));
    for (const cmd of [ClientCmd.GAMESERVER_UNLOCK_CANNON, ClientCmd.CHARGE_CANNON_DIRECTUP] as const) {
      this.regCmd(cmd, (reply) => unLockCannonListener.call(this, reply));
    }
  }
}
