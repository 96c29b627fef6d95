// The tile for automatic fire. It shows whether it is on, and how long the player may use it: the days of his monthly
// card, or today's free trial as a count-down.

import { timeToClock } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import { BulletType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';

declare module '#engine/events' {
  interface Payloads {
    REFRESH_AUTOFIRE: [];
    AUTO_FIRE_OPEN: [];
  }
}

/** The free trial of a day is counted in shots. All of them are shown as so many seconds. */
const ALLOWANCE = 300;
/** So many seconds are urgent: their number is red. */
const LAST_SECONDS = 60;
/** So many days of the monthly card are urgent, too. */
const LAST_DAYS = 3;
const PLAIN = '#ffffff';
const URGENT = '#ff6a55';

export class AutoFire extends MyComponent {
  readonly autoFireLight!: Node;
  /** Pictures of the tile: with a monthly card, and during the free trial. */
  readonly lightPictures!: readonly [Picture, Picture];
  readonly lightSprite!: Sprite;
  /** Says that automatic fire can be tried for free. */
  readonly freeNode!: Node;
  readonly timeNode!: Node;
  readonly timeLabel!: Label;
  private isUrgent = false;

  override start() {
    this.regEvent(ConstantVals.AUTO_FIRE_OPEN, this.refresh);
    this.refresh();
    this.regCmd(ClientCmd.GAMESERVER_FISHFIRE, this.receiveFishFire);
    this.regEvent(ConstantVals.REFRESH_AUTOFIRE, this.refresh);
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => void this.beginDay()); // at midnight
  }

  /** Everybody has the whole trial again, and the card has a day less: it may have ended. */
  private async beginDay() {
    const { myChairInfo: seat } = GameUtil.instance;
    if (seat) seat.tiyanLeftBullet = seat.tiyanMaxBullet;
    await this.ask(ClientCmd.USER_PROFILE_DISPLAY, null, { quiet: true });
    this.refresh();
  }

  /** The server's number does not count shots that are on their way; the client has taken them off already. */
  private receiveFishFire({ bulletType, tiyanLeftBullet }: Answer<ClientCmd.GAMESERVER_FISHFIRE>) {
    const seat = GameUtil.instance.myChairInfo;
    if (bulletType !== BulletType.auto || !seat) return;
    seat.tiyanLeftBullet = Math.min(seat.tiyanLeftBullet, tiyanLeftBullet);
    this.refresh();
  }

  private refresh() {
    const { isInAutoFire: isOn, myChairInfo: seat } = GameUtil.instance;
    const hasCard = PlayerData.checkMouthCard();
    const shots = Math.max(0, seat?.tiyanLeftBullet ?? 0);
    this.autoFireLight.active = isOn;
    const isTrial = !hasCard && (isOn || shots > 0);
    this.lightSprite.picture = this.lightPictures[isTrial ? 1 : 0];
    this.freeNode.active = !isOn && !hasCard;
    const hasDays = hasCard && !isOn;
    const hasClock = isTrial && isOn;
    this.timeNode.active = hasDays || hasClock;
    if (hasDays) this.showDays(PlayerData.getTimeOfNoble());
    if (hasClock) this.showClock(Math.ceil((shots / (seat?.tiyanMaxBullet || Number.POSITIVE_INFINITY)) * ALLOWANCE));
  }

  private showDays(days: number) {
    this.write(`${days}${Language.lang('common_day')}`, days <= LAST_DAYS);
  }

  private showClock(seconds: number) {
    this.write(timeToClock(seconds).replace(':', '：'), seconds <= LAST_SECONDS);
  }

  private write(words: string, isUrgent: boolean) {
    if (isUrgent !== this.isUrgent) this.timeLabel.color = isUrgent ? URGENT : PLAIN;
    this.isUrgent = isUrgent;
    this.timeLabel.text = words;
  }
}
