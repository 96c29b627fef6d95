// Watches whether the player at a seat can still pay for a shot. A broke one gets a sign over his cannon; for the player
// himself, the server is told, too, which then offers him free gold: the relief.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { tell } from '#core/net/requests';
import { umCounter } from '#core/phone/counter';
import type { Treasure } from '#core/player/account';
import { getRelativeChairId, isAcross } from '#core/player/chairs';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { MOST_RELIEFS, ReliefData } from '#core/player/ReliefMgr';
import { ClientCmd } from '#core/proto/ClientCmd';
import { ReliefState } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { scaleTo } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import type { RelieveTip } from './RelieveTip';

type Seat = Answer<ClientCmd.GAME_SIT_DOWN>;

/**
 * If the server hasn't reacted to a report after so many seconds, it is sent again: the first one may have come while shots
 * were still in the air.
 */
const REPORT_AGAIN = 10;
/** How often the relief is checked without any news, in seconds: after midnight, there may be new ones. */
const LOOK = 60;
/** The seconds for which the player reads how much he has got. */
const CONFIRMED = 2;
/** The lower right seat, as this screen shows it. */
const RIGHT = 0;
/** There, the panels stand so far to the left: at the edge are those of contests and of invitations. */
const ASIDE = 76;
/** The fountain of coins is as large as for this much gold. */
const FOUNTAIN = 10_000;

export class BankruptcyObserve extends MyComponent {
  /** The sign over the cannon. */
  readonly outNode!: Node;
  readonly tipsNode!: RelieveTip;
  readonly relieveSuccess!: Node;
  readonly label_success!: Label;
  private _resp?: Seat;
  /** The gold of another player. */
  private _gold = 0;
  private reported = false;
  private broke = false;
  /** A free gun needs no gold: meanwhile the sign would be wrong. */
  private hasFreeGun = false;
  /** -1 for seats at the upper edge: their cannons stand upside down, and the words have to be turned back. */
  private upright = 1;

  /** The seat calls this once. */
  init(resp: Seat) {
    this._resp = resp;
    if (isAcross(resp.chairId)) this.upright = -1;
    this.regEvent(`FREE_GUN${resp.chairId}`, this.armed);
    if (this.isOwn) {
      if (getRelativeChairId(resp.chairId) === RIGHT) {
        for (const panel of [this.tipsNode.node, this.relieveSuccess]) panel.x -= ASIDE;
      }
      this.regCmd(ClientCmd.SYNC_RELIEFFUND_INFO, () => this.refreshBtn());
      this.regCmd(ClientCmd.RET_GET_RELIEFFUND, ({ awardScore }) => this.claimed(awardScore));
      this.schedule(() => this.refreshBtn(), LOOK);
      this.refreshBtn();
      return;
    }
    const { REFRESH_PLAYER_TREASURE, REFRESH_PLAYER_TREASURE_BYUUID } = ConstantVals;
    this.showOtherBtn(resp.userInfo?.userScore);
    this.regEvent(`${REFRESH_PLAYER_TREASURE}${resp.chairId}`, ({ gold }: { gold?: number }) =>
      this.showOtherBtn(gold),
    );
    this.regEvent(REFRESH_PLAYER_TREASURE_BYUUID, ({ uid, score }: Treasure) => {
      if (uid === resp.userInfo?.userId) this.showOtherBtn(score);
    });
  }

  override refreshProperty() {
    if (this.isOwn) this.refreshBtn();
  }

  private get isOwn() {
    return this._resp?.chairId === GameUtil.instance.myChairId;
  }

  private isBroke(gold: number) {
    return gold < this._resp!.minCanoon;
  }

  private showOtherBtn(gold = this._gold) {
    this._gold = gold;
    this.showBadge(this.isBroke(gold));
  }

  private refreshBtn() {
    const { state, daytimes } = ReliefData.instance.reliefFundInfo;
    const broke = this.isBroke(PlayerData.getGold());
    const isOffered = state === ReliefState.State_POCHAN;
    const noneLeft = state === ReliefState.State_RERICH && daytimes >= MOST_RELIEFS;
    this.showBadge(broke);
    if (broke && !isOffered && !noneLeft) this.report();
    else this.forgetReport();

    const tip = this.tipsNode;
    if (isOffered || (broke && noneLeft)) tip.node.active = true;
    else if (state === ReliefState.State_NORMAL || !broke) tip.node.active = false;
    if (tip.node.active) tip.refresh();
  }

  private armed(isFree: boolean) {
    this.hasFreeGun = isFree;
    this.showBadge();
  }

  private showBadge(broke = this.broke) {
    this.broke = broke;
    const { outNode } = this;
    const isShown = broke && !this.hasFreeGun;
    if (isShown === outNode.active) return;
    outNode.active = isShown;
    outNode.stop();
    outNode.scale = 5 * this.upright;
    outNode.run(scaleTo(0.1, this.upright));
  }

  private report() {
    if (this.reported) return;
    this.reported = true;
    tell(ClientCmd.RELIEFFUND_HAPPEN, { uid: PlayerData.userId });
    this.scheduleOnce(this.reportAgain, REPORT_AGAIN);
  }

  private readonly reportAgain = () => {
    this.reported = false;
    this.refreshBtn();
  };

  private forgetReport() {
    this.reported = false;
    this.unschedule(this.reportAgain);
  }

  private claimed(awardScore: number) {
    umCounter('A_GetReliefSuccess', '新恭喜您成功领取提示次数');
    ReliefData.instance.reliefFundInfo.state = ReliefState.State_RERICH;
    this.label_success.text = Language.lang('relieve_notify').replace(/\d+/, String(awardScore));
    this.relieveSuccess.active = true;
    this.scheduleOnce(this.confirmed, CONFIRMED);
    bus.emit(ConstantVals.COLLECT_EFFECT, FOUNTAIN);
    AudioManager.instance.playEffect(AudioManager.LEVELUP_AWARDS);
    this.refreshBtn();
  }

  private readonly confirmed = () => {
    this.relieveSuccess.active = false;
  };
}
