// The page of the match of eight: when it is played, what there is to win, and the way in.
import { hoursOf, opensAt, opensNext } from '#core/base/hours';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { notices } from '#core/base/notices';
import { PackManager } from '#core/items/PackManager';
import { tell } from '#core/net/requests';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { dataOf } from '#core/popups/PopDataLayer';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals as views } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { EightState } from '#core/proto/enums';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import { goOnWithMatch } from './backToMatch';
import { type MatchOfEight, type PrizePlace, showEightPrizes } from './eightPrizes';
import { askToJoin, enterMatchOfEight, signUpForEight } from './enterContestRoom';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    ArenaEightMatchLayer: MatchOfEight | undefined;
  }
}

export class ArenaEightMatch extends MyComponent {
  readonly timeLabel!: Label;
  readonly countLabel!: Label;
  readonly prizes!: readonly PrizePlace[];
  readonly signBtn!: WordButton;
  readonly priceNode!: Node;
  readonly priceIcon!: Sprite;
  readonly priceLabel!: Label;
  readonly freeLabel!: Label;
  /** Tells that there are free tries every day. It is shown when today's have been used up. */
  readonly freeDescription!: Node;
  /** False while the server has not answered yet. */
  private _bSend = true;

  override start() {
    const match = dataOf<MatchOfEight | undefined>(this);
    if (!match) return;
    this.timeLabel.text = hoursOf(match, PlayerData.getServerTime());
    this.countLabel.text = match.manCount;
    showEightPrizes(this.prizes, match);
    this.showPrice(match);
    this.schedule(() => this.showPrice(match), 1); // the match may open or close while the page is shown
  }

  /** A match goes on without the player, since he has left it or lost his line. */
  private get plays() {
    return dataOf<MatchOfEight | undefined>(this)?.type === EightState.plays;
  }

  /** Shows what signing up costs; whoever has a match that still runs goes back to it for nothing. */
  private showPrice(match: MatchOfEight) {
    const { freeCount, signUpItem } = match;
    const isIn = this.plays;
    const isFree = freeCount > 0;
    const opens = isIn ? undefined : opensNext(match, PlayerData.getServerTime());
    this.priceNode.active = this.freeDescription.active = !isIn && !isFree;
    this.freeLabel.text = !isIn && isFree ? Language.lang('ArenaEightMatch_left', '当日还剩{0}次', [freeCount]) : '';
    if (opens) {
      this.signBtn.color = 'grey';
      this.signBtn.label.text = opensAt(opens);
    } else {
      this.signBtn.color = isIn || isFree ? 'green' : 'yellow';
      setWords(this.signBtn.label, isIn ? 'arena_continue' : 'arenaEight_signUp');
    }
    if (!signUpItem) return;
    this.priceLabel.text = signUpItem.count;
    this.priceIcon.picture = PackManager.loadPropSpriteFrame(signUpItem.id);
  }

  signBtnListener() {
    if (!this._bSend) return;
    this._bSend = false;
    const cancel = () => {
      this._bSend = true;
    };
    const join = () => (this.plays ? this.goOn() : void this.sendServer());
    if (room.checkInGame()) askToJoin(join, cancel);
    else join();
  }

  private async sendServer() {
    const place = await this.alive(notices.patient(signUpForEight(this)));
    if (place === undefined) return this.closeBtnListener(); // nobody knows what the next try costs
    const hasEntered = place && (await this.alive(enterMatchOfEight(place.serverId)));
    if (!hasEntered) this._bSend = true;
  }

  /** The page goes: it knows only how the match stood when it was opened. */
  private goOn() {
    this.closeBtnListener();
    goOnWithMatch();
  }

  cancelBtnListener() {
    tell(ClientCmd.GAME_MATCH_CANCEL, {});
  }

  ruleBtnListener() {
    PopLayerManager.popView(views.ArenaEightRule);
  }
}
