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
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Sprite } from '#engine/sprite';
import type { Label } from '#engine/text/label';
import { markPrice, setWords, styled, type WordButton, wordsOf } from '#ui';
import { bandAbove, bandOf, closingTime } from './bandAbove';
import { STEP, stepsIn } from './countingSteps';
import { enterContestRoom } from './enterContestRoom';
import { clockAndDay, nextMatch } from './nextMatch';
import { playedContest } from './playedContest';
import { hasMedal, type RankPoster, type RankSign, type Rejoicing } from './RankPoster';
import { triumph } from './triumph';

type Result = Pick<Answer<ClientCmd.GAME_ARENA_DJS_RESULT>, 'arenaResultInfo' | 'type' | 'award'>;

/** The number of steps in which the total counts up. */
const STEPS = 60;
/** How much larger the button is that most will press. */
const MAIN = 1.15;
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
  /** Rank and prize, on their poster. */
  readonly rank!: Node;
  readonly poster!: RankPoster;
  /** On the rank of the first. */
  readonly crown!: Node;
  readonly sign!: RankSign;
  readonly noPrize!: Node;
  /** Until when he has to keep the rank for the prize, or when he gets it. */
  readonly condition!: Label;
  readonly conditionNode!: Node;
  readonly prize!: Node;
  readonly prizeIcon!: Sprite;
  readonly prizeLabel!: Label;
  /** How much was missing to the next better prize: told beside the points, when they have been counted. */
  readonly nextPrize!: Label;
  readonly tips!: Label;
  readonly priceNode!: Node;
  readonly priceIcon!: Sprite;
  readonly priceLabel!: Label;
  readonly againBtn!: WordButton;
  /** In its place when no match can begin. */
  readonly nextTime!: Label;
  readonly hallBtn!: WordButton;
  readonly cheers!: Rejoicing;
  /** The points, what follows from them, and the buttons: they fill this height, however many of them are shown. */
  readonly side!: Layout;
  readonly sideHeight!: number;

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

  /** The button for another match, with its price. If the contest closes too soon, it only says when there will be one. */
  private showAgain({ type, award }: Data) {
    const hours = PlayerData.getMatchData<Hours>();
    const fees = type === NextMatch.forFee ? award : [];
    const { opens, price } = hours ? nextMatch(hours, fees) : { price: fees[0] };
    this.priceNode.active = !!price;
    this.lacks = !!price && PlayerData.getItemByKey(price.id) < price.count;
    this.againBtn.node.place({ active: !opens, scale: MAIN });
    this.nextTime.active = !!opens;
    if (opens) this.nextTime.text = wordsOf('arena_next', [clockAndDay(opens)]);
    this.hallBtn.color = opens ? 'yellow' : 'blue';
    this.hallBtn.node.scale = opens ? MAIN : 1;
    this.fillSide();
    const begin = price ? 'yellow' : 'green';
    this.againBtn.color = this.lacks ? 'grey' : begin;
    this.againBtn.label.x = price ? BESIDE_PRICE : 0;
    if (!price) return;
    this.priceLabel.text = price.count;
    markPrice(this.priceLabel, !this.lacks);
    this.priceIcon.picture = PackManager.loadPropSpriteFrame(price.id);
  }

  private fillSide() {
    const heights = this.side.children.filter(({ active }) => active).map(({ height, scaleY }) => height * scaleY);
    const free = heights.reduce((left, height) => left - height, this.sideHeight);
    this.side.gap = free / (heights.length - 1);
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
        this.nextPrize.opacity = 255;
      }
      this.totalLabel.text = Math.floor(shown);
    };
    this.schedule(step, STEP);
  }

  private showRank({ myRankItem: band, nowIntegral: points }: NonNullable<Result['arenaResultInfo']>) {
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
    this.sign.show(maxRank);
    this.rankNumber.active = !!band;
    const isFinal = closingTime() <= PlayerData.getServerTime();
    if (isFirst) setWords(this.title, isFinal ? 'arenaEight_won' : 'arena_leads');
    if (isFinal) setWords(this.rankCaption, 'arena_resultFinal');
    this.rankLabel.text = '--';
    this.rankNumber.text = minRank === maxRank ? minRank : `${minRank}+`;
    this.prize.active = !!award;
    const next = band && bandAbove(minRank);
    this.nextPrize.place({ active: !!next?.award, opacity: 0 });
    if (next?.award) this.nextPrize.text = this.promise(next.award, Math.max(1, next.points - points));
    if (!band) setWords(this.tips, this.outside);
    this.conditionNode.active = !!award;
    if (!award) return;
    this.condition.text = isFinal ? wordsOf('arena_claimFrom') : conditionFor(bandOf(maxRank)?.maxRank ?? maxRank);
    this.prizeIcon.picture = PackManager.loadPropSpriteFrame(award.id);
    this.prizeLabel.text = award.count;
    if (isFirst) triumph(this.node, this.rank, this.conditionNode);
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

/** The prize of those up to this rank is his if he is still among them when the contest closes. */
function conditionFor(last: number) {
  return wordsOf(last === 1 ? 'arena_stayFirst' : 'arena_stayAmong', [clockAndDay(closingTime()), last]);
}
