// A draw from the prize pool: the six prizes are turned over and shuffled, the player picks a card, and the server says what
// he has won. The others at the table see that he draws.
import { notices } from '../../../core/base/notices';
import { TableConfig } from '../../../core/fish/TableConfig';
import { ITEM } from '../../../core/items/ids';
import { tell } from '../../../core/net/requests';
import { GameUtil } from '../../../core/player/GameUtil';
import { type Hold, heldBack } from '../../../core/player/heldBack';
import { PlayerData } from '../../../core/player/PlayerData';
import { PauseFire } from '../../../core/popups/PauseFire';
import { dataOf } from '../../../core/popups/PopDataLayer';
import { PopLayerManager } from '../../../core/popups/PopLayerManager';
import { ViewConstantVals } from '../../../core/popups/ViewConstantVals';
import { ClientCmd } from '../../../core/proto/ClientCmd';
import type { Answer } from '../../../core/proto/messages';
import { AudioManager } from '../../../core/sound/AudioManager';
import { easeIn } from '../../../engine/ease';
import { frame, pause } from '../../../engine/frame';
import {
  call,
  delay,
  leave,
  type Motion,
  moveTo,
  parallel,
  repeat,
  rotateTo,
  scaleTo,
  sequence,
} from '../../../engine/motion';
import type { Label } from '../../../engine/text/label';
import { guideEventClose, guideEventTrigger, sendOpenTask } from '../../../features/guide/guideEvents';
import { showGiftShopLayer } from '../../../features/shop/openShops';
import { setWords, type WordButton } from '../../../ui';
import { zIndexLevel0 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import type { DrawCard } from './DrawCard';
import type { Stage } from './stages';

declare module '../../../core/popups/ViewConstantVals' {
  interface ViewData {
    LotteryAwardAnimation: Stage;
  }
}

type Won = Answer<ClientCmd.DRAW_RAFFLE>;

/** What the table is told. */
const [DRAWS, IS_DONE] = [1, 2];
/** So long the player may look, pick, and enjoy what he has won. */
const PATIENCE = 10;
/** Seconds for which an answer that is overdue may still come. */
const LATEST = 30;

/** Seconds between the cards when they are laid out, and for half a turn: all of them face down, the picked one, the others. */
const [FOLLOWS, TURNS, OPENS, OTHERS_TURN] = [0.12, 0.3, 0.5, 0.2];
/** The others show what they hid so long after the picked one has begun to turn. */
const OTHERS_AFTER = 2.2;
/** Units in a second, on the way to the middle and back. */
const [GATHERS, DEALS] = [500, 1500];
/** The shuffle: how far to each side, how often, and who follows whom; the first two cards stay in the middle. */
const [ASIDE, ROUNDS, SHUFFLED] = [300, 3, [5, 4, 3, 2]] as const;
/** Seconds that the won card is seen, and in which it flies to the seat. */
const [STAYS, FLIES] = [1, 0.5];

const { LOTTERY_GOLD, LOTTERY_DIAMOND, LOTTERY_PHONECARD } = AudioManager;
const SOUNDS: Readonly<Record<number, string>> = {
  [ITEM.gold]: LOTTERY_GOLD,
  [ITEM.diamond]: LOTTERY_DIAMOND,
};

const play = (sound: string) => AudioManager.instance.playEffect(sound);

export class LotteryAwardAnimation extends PauseFire {
  readonly cardList!: readonly DrawCard[];
  readonly timeLabel!: Label;
  readonly sureBtn!: WordButton;
  /** Asks for a pick. */
  readonly pickLabel!: Label;
  private rows: Stage = [];
  private prize?: Hold;
  private isDrawing = false;
  /** Ends what the player is being waited for. */
  private chosen?: (card?: DrawCard) => void;

  override async start() {
    this.stopFire();
    this.rows = dataOf<Stage | undefined>(this) ?? [];
    this.tellTable(true);
    await this.layOut();
    await this.choice();
    await this.shuffle();
    const card = await this.pick();
    if (!card) return this.close(); // nothing has been drawn, and nothing is lost
    const won = await this.alive(notices.patient(this.draw()));
    this.tellTable(false);
    if (!won) return this.close();
    await this.reveal(card, won);
    await this.choice();
    this.takeHome(card);
    this.close();
  }

  /** However the draw ends, its prize is shown, and the table knows. */
  override onDestroy() {
    this.tellTable(false);
    this.prize?.release();
    super.onDestroy();
  }

  /** Null only when the server refuses or stays silent: what has been won is shown, also when the answer comes late. */
  private draw() {
    return new Promise<Won | null>((resolve) => {
      this.regCmd(ClientCmd.DRAW_RAFFLE, resolve); // this is how an answer comes that nobody waits for any more
      const giveUp = () => frame.after(LATEST, () => resolve(null));
      tell(ClientCmd.DRAW_RAFFLE, { stage: this.rows[0]?.stage ?? 0 }, resolve, giveUp);
    });
  }

  startGacha() {
    this.chosen?.();
  }

  openItem(card: DrawCard) {
    this.chosen?.(card);
  }

  private close() {
    PopLayerManager.closeView(ViewConstantVals.LotteryAwardAnimation, null, true);
  }

  private tellTable(isDrawing: boolean) {
    if (isDrawing === this.isDrawing) return;
    this.isDrawing = isDrawing;
    const { myChairId: chairId } = GameUtil.instance;
    tell(ClientCmd.DRAWRAFFLE_ACTION, { chairId, action: isDrawing ? DRAWS : IS_DONE });
  }

  /** Until the player presses the button or a card, or his time is over. */
  private async choice(sound?: string) {
    const { timeLabel } = this;
    let left = PATIENCE;
    timeLabel.text = left;
    timeLabel.active = true;
    const card = await this.alive(
      new Promise<DrawCard | undefined>((resolve) => {
        const tick = () => {
          if (!left) return resolve(undefined);
          timeLabel.text = --left;
          if (sound) play(sound);
        };
        this.chosen = (chosen) => {
          this.unschedule(tick);
          resolve(chosen);
        };
        this.schedule(tick, 1);
      }),
    );
    this.chosen?.();
    this.chosen = undefined;
    timeLabel.active = this.sureBtn.node.active = false;
    return card;
  }

  private async layOut() {
    this.cardList.forEach((card, i) => {
      const row = this.rows[i];
      if (row) card.show(row.awardId, row.awardCount);
      card.node.scale = 0;
      const sound = call(() => play(AudioManager.LOTTERY_SEND_CARD));
      card.node.run(sequence(delay(FOLLOWS * i), sound, scaleTo(0.2, 1.08), scaleTo(0.1, 1)));
    });
    await pause(FOLLOWS * this.cardList.length + 0.3, this);
    this.sureBtn.node.active = true;
  }

  private async shuffle() {
    const { cardList } = this;
    const slots = cardList.map(({ node }) => node.x);
    const y = cardList[0]!.node.y;
    const to = (seconds: number, x: number) => moveTo(seconds, x, y);
    const all = async (motionOf: (i: number) => readonly [seconds: number, motion: Motion]) => {
      const motions = cardList.map((_, i) => motionOf(i));
      motions.forEach(([, motion], i) => cardList[i]!.node.run(motion));
      await pause(Math.max(...motions.map(([seconds]) => seconds)), this);
    };

    for (const card of cardList) card.turn(false, TURNS);
    await pause(TURNS * 2 + 0.2, this);
    await all((i) => {
      const seconds = Math.abs(slots[i]!) / GATHERS;
      return [seconds, to(seconds, 0)];
    });

    play(AudioManager.LOTTERY_WASH);
    await all((i) => {
      const turn = SHUFFLED.indexOf(i as (typeof SHUFFLED)[number]);
      if (turn < 0) return [0, to(0, 0)];
      const side = turn % 2 ? -ASIDE : ASIDE;
      const round = sequence(to(0.2, side), to(0.4, -side), to(0.2, 0));
      return [0.8 * ROUNDS + 0.1 * turn, sequence(delay(0.1 * turn), repeat(ROUNDS, round))];
    });

    // those in the middle first
    await all((i) => {
      const after = 0.2 * Math.floor(Math.abs(i - (cardList.length - 1) / 2));
      const seconds = Math.abs(slots[i]!) / DEALS;
      return [after + seconds, sequence(delay(after), to(seconds, slots[i]!))];
    });
  }

  private async pick() {
    const { cardList, pickLabel } = this;
    pickLabel.active = true;
    for (const card of cardList) card.canBePicked = true;
    const picked = await this.choice(AudioManager.LOTTERY_BLINK);
    for (const card of cardList) card.canBePicked = false;
    pickLabel.active = false;
    return picked;
  }

  /** The picked card shows what has been won; what it would have had lies where that was. */
  private async reveal(card: DrawCard, { winId, winCount, idx }: Won) {
    this.prize = heldBack.hold(GameUtil.instance.myChairId, { [winId]: winCount });
    play(SOUNDS[winId] ?? LOTTERY_PHONECARD);
    const { cardList, rows } = this;
    const instead = rows[cardList.indexOf(card)];
    if (instead) cardList[idx]?.show(instead.awardId, instead.awardCount);
    card.show(winId, winCount);
    card.turn(true, OPENS);
    for (const other of cardList) {
      if (other === card) continue;
      other.cover.active = true;
      other.turn(true, OTHERS_TURN, OTHERS_AFTER);
    }
    await pause(OPENS, this);
    card.shine.active = true;
    await pause(OPENS * 2, this);
    setWords(this.sureBtn.label, 'lottery_take');
    this.sureBtn.node.active = true;
  }

  /** It flies on when this view has closed. */
  private takeHome({ node, shine }: DrawCard) {
    const { prize } = this;
    this.prize = undefined;
    shine.active = false;
    FishLayer.instance.effectLayer.adopt(node.place({ z: zIndexLevel0 }));
    const { x, y } = TableConfig.CHAIRS_CIRCLE_POS[GameUtil.instance.myRelativeChairId]!;
    const ease = easeIn(0.5);
    const home = parallel(moveTo(FLIES, x, y, ease), rotateTo(FLIES, 90, ease), scaleTo(FLIES, 0.5, 0.5, ease));
    const landed = call(() => {
      prize?.release();
      leadToShop();
    });
    node.run(sequence(delay(STAYS), home, landed, leave()));
  }
}

/** The steps of the tour after the first draw: what it has won can be spent. */
const [DREW_STEP, SHOP_STEP, SHOP_GUIDE] = [16, 22, 10001];

function leadToShop() {
  if (!PlayerData.checkGuideById(DREW_STEP)) return;
  const goOn = () => void sendOpenTask('XS_10003', DREW_STEP);
  if (!PlayerData.checkModuleGuideById(SHOP_GUIDE)) return goOn(); // he has been there
  const goFunc = async () => {
    guideEventClose(SHOP_STEP);
    await showGiftShopLayer(0);
    await PopLayerManager.gone(ViewConstantVals.GiftShopLayer);
    goOn();
  };
  guideEventTrigger({ id: SHOP_STEP, goFunc });
}
