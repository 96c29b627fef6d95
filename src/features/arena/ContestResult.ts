// The base of both contests' results: the score with its bonuses, the rank that it leads to, and the buttons for another match
// and for the hall.

import { ConstantVals } from '#core/base/ConstantVals';
import type { Hours } from '#core/base/hours';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NextMatch } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { setWords, type WordButton } from '#ui';
import { STEP, stepsIn } from './countingSteps';
import { enterContestRoom } from './enterContestRoom';
import { nextMatch } from './nextMatch';
import { playedContest } from './playedContest';

type Result = Pick<Answer<ClientCmd.GAME_ARENA_DJS_RESULT>, 'arenaResultInfo' | 'type' | 'award'>;

/** The number of steps in which the total counts up. */
const STEPS = 60;
/** The first so many ranks have a medal. */
const MEDALS = 3;
/** Of the price above the button, which takes its place when there is none. */
export const PRICE_Y = 45;

export abstract class ContestResult<Data extends Result> extends MyComponent {
  readonly scoreLabel!: Label;
  readonly totalLabel!: Label;
  readonly bestLabel!: Label;
  /** The rank: words if there is none, otherwise a number. */
  readonly rankLabel!: Label;
  readonly rankNumber!: Label;
  readonly noPrize!: Node;
  readonly prizeIcon!: Sprite;
  readonly prizeLabel!: Label;
  readonly tips!: Label;
  readonly priceNode!: Node;
  readonly priceIcon!: Sprite;
  readonly priceLabel!: Label;
  readonly againBtn!: WordButton;
  /** The confetti for the first three. */
  readonly cheers!: Node;

  protected abstract readonly costsGold: boolean;
  /** What the player reads if his rank wins no prize. */
  protected abstract readonly outside: string;
  protected abstract showBonuses(result: Data): void;
  /** Closes the view and leaves the table. */
  abstract override closeBtnListener(): void;

  override start() {
    this.regEvent(ConstantVals.ERROR_SIGN_UP, this.closeBtnListener);
    const result = dataOf<Data | undefined>(this);
    const info = result?.arenaResultInfo;
    if (!result || !info) return;
    this.scoreLabel.text = info.nowIntegral;
    this.bestLabel.text = info.dayIntegral;
    this.showBonuses(result);
    this.countUp(info.taotalIntegral);
    this.showRank(info.myRankItem);
    this.showAgain(result);
  }

  /** The button for another match, with its price. While no match can begin, it is not there. */
  private showAgain({ type, award }: Pick<Result, 'type' | 'award'>) {
    const hours = PlayerData.getMatchData<Hours>();
    const fees = type === NextMatch.forFee ? award : [];
    const { opens, price } = hours ? nextMatch(hours, fees) : { price: fees[0] };
    this.againBtn.node.at(0, price ? 0 : PRICE_Y, { active: !opens });
    this.priceNode.active = !!price;
    this.againBtn.color = price ? 'yellow' : 'green';
    if (!price) return;
    this.priceLabel.text = price.count;
    this.priceIcon.picture = PackManager.loadPropSpriteFrame(price.id);
  }

  private countUp(total: number) {
    let shown = 0;
    this.totalLabel.text = '0';
    const step = (elapsed: number) => {
      shown += (total / STEPS) * stepsIn(elapsed);
      if (shown >= total) {
        shown = total;
        this.unschedule(step);
      }
      this.totalLabel.text = Math.floor(shown);
    };
    this.schedule(step, STEP);
  }

  private showRank(band: NonNullable<Result['arenaResultInfo']>['myRankItem']) {
    const { minRank = 0, maxRank = 0, award } = band ?? {};
    this.rankLabel.active = this.noPrize.active = !band;
    this.cheers.active = !!band && maxRank <= MEDALS;
    this.rankNumber.active = !!band;
    this.rankLabel.text = '--';
    this.rankNumber.text = minRank === maxRank ? minRank : `${minRank}+`;
    this.prizeIcon.active = this.prizeLabel.active = !!award;
    setWords(this.tips, band ? 'arenaBigAwardResult_award' : this.outside);
    if (!award) return;
    this.prizeIcon.picture = PackManager.loadPropSpriteFrame(award.id);
    this.prizeLabel.text = `+${award.count}`;
  }

  /**
   * Signs up for another match, which may cost something: further taps are ignored until the server has answered. The player
   * leaves his seat for the new one. If he has seen his sign-up fail, and it holds all the same, the match costs nothing more.
   */
  async btnListener() {
    this.againBtn.interactable = false;
    const done = (_: unknown, isLate: boolean) =>
      isLate && this.isValid && this.showAgain({ type: NextMatch.free, award: [] });
    const { type: matchType } = playedContest(this.costsGold);
    const place = await this.ask(ClientCmd.GAME_SING_UP, { matchType }, { done });
    if (place && (await this.alive(enterContestRoom(place.serverId)))) return;
    this.againBtn.interactable = true;
  }
}
