// The base of both contests' results: the score with its bonuses, the rank that it leads to, and the buttons for another match
// and for the hall.

import { ConstantVals } from '#core/base/ConstantVals';
import type { Hours } from '#core/base/hours';
import { MyComponent } from '#core/base/MyComponent';
import { PackManager } from '#core/items/PackManager';
import { PlayerData } from '#core/player/PlayerData';
import { dataOf } from '#core/popups/PopDataLayer';
import { MALL, toMall } from '#core/popups/ways';
import { ClientCmd } from '#core/proto/ClientCmd';
import { NextMatch } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { gotoScene } from '#core/session/changeScene';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { markPrice, setWords, styled, type WordButton, wordsOf } from '#ui';
import { bandAbove } from './bandAbove';
import { STEP, stepsIn } from './countingSteps';
import { enterContestRoom } from './enterContestRoom';
import { nextMatch, whenNext } from './nextMatch';
import { playedContest } from './playedContest';
import { hasMedal, type RankPoster, type Rejoicing } from './RankPoster';

type Result = Pick<Answer<ClientCmd.GAME_ARENA_DJS_RESULT>, 'arenaResultInfo' | 'type' | 'award'>;

/** The number of steps in which the total counts up. */
const STEPS = 60;
/** How much larger the button is that begins a match than the one that only says when. */
const BEGINS = 1.15;
/** x of its words when the price stands beside them. */
const BESIDE_PRICE = -36;
/** Letters of a rank without a medal, and of its prize. */
const PLAIN_RANK = 144;
const PLAIN_PRIZE = 66;

export abstract class ContestResult<Data extends Result> extends MyComponent {
  readonly scoreLabel!: Label;
  readonly totalLabel!: Label;
  readonly bestLabel!: Label;
  /** Whoever leads reads that here. */
  readonly title!: Label;
  readonly rankCaption!: Label;
  /** The rank: words if there is none, otherwise a number. */
  readonly rankLabel!: Label;
  readonly rankNumber!: Label;
  readonly poster!: RankPoster;
  /** On the rank of the first. */
  readonly crown!: Node;
  /** The sign of the rank, beside its number: medals, and the same for all behind them. */
  readonly sign!: Sprite;
  readonly signs!: readonly Picture[];
  readonly noPrize!: Node;
  /** Says that the prize is his if he keeps the rank. */
  readonly keep!: Node;
  readonly prize!: Node;
  readonly prizeIcon!: Sprite;
  readonly prizeLabel!: Label;
  /** What the next better prize takes. */
  readonly nextPrize!: Label;
  readonly tips!: Label;
  readonly priceNode!: Node;
  readonly priceIcon!: Sprite;
  readonly priceLabel!: Label;
  readonly againBtn!: WordButton;
  readonly cheers!: Rejoicing;

  /** The player has too little for the price. */
  private lacks = false;

  protected abstract readonly costsGold: boolean;
  /** What the player reads if his rank wins no prize. */
  protected abstract readonly outside: string;
  protected abstract showBonuses(result: Data): void;
  /** Closes the view and leaves the table. */
  abstract closeBtnListener(): void;

  override start() {
    this.regEvent(ConstantVals.ERROR_SIGN_UP, this.closeBtnListener);
    const result = dataOf<Data | undefined>(this);
    const info = result?.arenaResultInfo;
    if (!result || !info) return;
    this.scoreLabel.text = info.nowIntegral;
    this.showBonuses(result);
    this.countUp(info.taotalIntegral, info.dayIntegral);
    this.showRank(info);
    this.showAgain(result);
    this.schedule(() => this.showAgain(result), 1); // the contest may close while the result is shown
  }

  /** The button for another match, with its price; or when there will be one, if the contest closes too soon. */
  private showAgain({ type, award }: Data) {
    const hours = PlayerData.getMatchData<Hours>();
    const fees = type === NextMatch.forFee ? award : [];
    const { opens, price } = hours ? nextMatch(hours, fees) : { price: fees[0] };
    this.priceNode.active = !!price;
    this.lacks = !!price && PlayerData.getItemByKey(price.id) < price.count;
    this.nextPrize.active = !!this.nextPrize.text && !opens; // today's ranks are settled before the next one
    this.againBtn.node.scale = opens ? 1 : BEGINS;
    if (opens) {
      this.againBtn.color = 'grey';
      this.againBtn.label.text = whenNext(opens);
    } else {
      const begin = price ? 'yellow' : 'green';
      this.againBtn.color = this.lacks ? 'grey' : begin;
      setWords(this.againBtn.label, 'arena_challengeAgain');
    }
    this.againBtn.label.x = price ? BESIDE_PRICE : 0;
    if (!price) return;
    this.priceLabel.text = price.count;
    markPrice(this.priceLabel, !this.lacks);
    this.priceIcon.picture = PackManager.loadPropSpriteFrame(price.id);
  }

  /** His best of the day is told when he has read what he has got now. */
  private countUp(total: number, best: number) {
    let shown = 0;
    this.totalLabel.text = '0';
    const step = (elapsed: number) => {
      shown += (total / STEPS) * stepsIn(elapsed);
      if (shown >= total) {
        shown = total;
        this.unschedule(step);
        this.bestLabel.text = best;
      }
      this.totalLabel.text = Math.floor(shown);
    };
    this.schedule(step, STEP);
  }

  private showRank({ myRankItem: band, taotalIntegral: total }: NonNullable<Result['arenaResultInfo']>) {
    const { minRank = 0, maxRank = 0, award } = band ?? {};
    this.rankLabel.active = this.noPrize.active = !band;
    const isFirst = maxRank === 1;
    this.poster.show(maxRank);
    this.cheers.show(maxRank);
    this.crown.active = isFirst;
    this.rankCaption.active = !isFirst; // the title says it, and the crown stands there
    if (!hasMedal(maxRank)) {
      this.rankNumber.style = styled('white', PLAIN_RANK);
      this.prizeLabel.style = styled('gold', PLAIN_PRIZE);
    }
    this.sign.picture = this.signs[Math.min(maxRank || this.signs.length, this.signs.length) - 1]!;
    this.rankNumber.active = !!band;
    if (isFirst) setWords(this.title, 'arena_leads');
    this.rankLabel.text = '--';
    this.rankNumber.text = minRank === maxRank ? minRank : `${minRank}+`;
    this.prize.active = this.keep.active = !!award;
    const next = band && bandAbove(minRank);
    if (next?.award) this.nextPrize.text = this.promise(next.award, Math.max(1, next.points + 1 - total));
    setWords(this.tips, band ? 'arenaBigAwardResult_award' : this.outside);
    if (!award) return;
    this.prizeIcon.picture = PackManager.loadPropSpriteFrame(award.id);
    this.prizeLabel.text = `+${award.count}`;
  }

  private promise({ id, count }: { readonly id: number; readonly count: number }, points: number) {
    return wordsOf('arena_nextPrize', [count, points, PackManager.getItemName(id)]);
  }

  /**
   * Signs up for another match, which may cost something: further taps are ignored until the server has answered. The player
   * leaves his seat for the new one. Who can't pay is shown where to get what he lacks.
   */
  async btnListener() {
    if (this.lacks) return toMall(MALL.diamonds);
    this.againBtn.interactable = false;
    const place = await this.ask(ClientCmd.GAME_SING_UP, { matchType: playedContest(this.costsGold).type });
    if (place && (await this.alive(enterContestRoom(place.serverId, false)))) return;
    this.againBtn.interactable = true;
  }

  protected toHall = () => void gotoScene(ConstantVals.HALLSCENENAME);
}
