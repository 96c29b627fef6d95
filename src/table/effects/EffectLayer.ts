// The hub of all effects at the table: it answers whoever wants to show something above the fish. What it can show lies in
// the files beside it, by subject. A feature with effects of its own adds them to `ANSWERS`, by the event that asks for
// them; what others call directly is an operation of the hub.

import { ConstantVals } from '../../base/ConstantVals';
import type { Handler } from '../../engine/events';
import type { Node } from '../../engine/node';
import { ClientCmd } from '../../proto/ClientCmd';
import { showBulletTurntable, showGatlingTortoiseTurntable, showTurntable1 } from './badges';
import { playBaoCangLe, playBaoFuLe, playExcellent, playZhongJiangLe, recyCollectGoldAct } from './banners';
import {
  playBosslx,
  playBossWarning,
  playRedLightEffect,
  playSmallBossLx,
  showBossCountDown,
  showBosslxWord,
} from './bossScreens';
import { showBulletCountDown, showCountDown } from './countDowns';
import { collectBullet, collectDiamond, collectDropOutProp, showDropOutDiamond, showDropOutProp } from './dropFlights';
import { boomBomb, boomSlowEffect, normalBomb } from './explosions';
import { catchGatlingResp, type GatlingReply, playGatlingAnimation, showGatlingScorePanel } from './gatlingFlight';
import { lamp } from './lamp';
import { goldHsEffect, goldHsEffectToPosition } from './rings';
import { ShowLayer } from './ShowLayer';
import { addGuideLine, playUnlock, unLockCannonListener, useSkill } from './skills';
import { collectFishTicket } from './tickets';
import { showFishGroupComing } from './tide';

type EventName = keyof typeof ConstantVals;

const ANSWERS: { readonly [event in EventName]?: (this: EffectLayer, ...args: never[]) => unknown } = {
  PLAY_BOOMSLOW_ANIM: boomSlowEffect,
  FINISH_BOMB: boomBomb,
  NORMAL_BOMB: normalBomb,
  GOLD_HUISHOU_CIRCLE: goldHsEffect,
  GOLD_HUISHOU_CIRCLE_TO_POSITION: goldHsEffectToPosition,
  SHOW_DROP_OUT_PROP: showDropOutProp,
  SHOW_DROP_OUT_DIAMOND: showDropOutDiamond,
  SHOW_PIRANHA_BULLET_DROP: collectDropOutProp,
  COLLECT_DIAMOND: collectDiamond,
  COLLECT_GOLD_ACT: recyCollectGoldAct,
  SHOW_TURNTABLE1: showTurntable1,
  SHOW_BULLET_TURNTABLE: showBulletTurntable,
  SHOW_TORTOISE_TURNTABLE: showGatlingTortoiseTurntable,
  PLAY_GATLING_TO_BATTERY_ANIM: playGatlingAnimation,
  SHOW_GATLING_SCORE_PANEL: showGatlingScorePanel,
  PLAY_EXCELLENT: playExcellent,
  PLAY_BAO_FU_LE: playBaoFuLe,
  PLAY_BAO_CANG_LE: playBaoCangLe,
  PLAY_BOSS_WARNING: playBossWarning,
  FISHGROUP_COMING: showFishGroupComing,
  SHOW_MRY_COUNTDOWN: showCountDown,
  SHOW_LONGWANG_COUNTDOWN: showCountDown,
  SHOW_BAIBAOLU_COUNTDOWN: showCountDown,
  SHOW_DUJIAOSHOU_COUNTDOWN: showCountDown,
  SHOW_SNAKEKING_COUNTDOWN: showCountDown,
  USE_SKILL: useSkill,
  ADD_LOCK_GUIDE_LINE: addGuideLine,
  PLAY_UNLOCK_CANNON: playUnlock,
};

export class EffectLayer extends ShowLayer {
  /** Numbers, coins, explosions and whatever flies. */
  readonly effectNode2!: Node;
  /** Effects that are a scene of their own. */
  readonly effectNode3!: Node;
  /** The panel of buttons below is unfolded; what stands above it makes room. */
  isFunctionAreaUp = true;
  /** Free guns that have been won and are not on their way yet. */
  killFreeBulletFishResp: GatlingReply[] = [];

  playExcellent = playExcellent;
  playZhongJiangLe = playZhongJiangLe;
  collectBullet = collectBullet;
  collectFishTicket = collectFishTicket;
  lamp = lamp;
  playSmallBossLx = playSmallBossLx;
  playBosslx = playBosslx;
  showBosslxWord = showBosslxWord;
  showBossCountDown = showBossCountDown;
  playRedLightEffect = playRedLightEffect;
  showBulletCountDown = showBulletCountDown;
  showSealCountDown = showCountDown;

  override start() {
    for (const [event, answer] of Object.entries(ANSWERS)) {
      this.regEvent(ConstantVals[event as EventName] as string, answer as Handler);
    }
    this.regEvent(ConstantVals.CHANGE_GATLING_SCORE_PANEL_Y, (isUp: boolean) => (this.isFunctionAreaUp = isUp));
    this.regCmd(ClientCmd.KILL_FREEBULLET_FISH, (reply) => catchGatlingResp.call(this, reply));
    for (const cmd of [ClientCmd.GAMESERVER_UNLOCK_CANNON, ClientCmd.CHARGE_CANNON_DIRECTUP] as const) {
      this.regCmd(cmd, (reply) => unLockCannonListener.call(this, reply));
    }
  }
}
