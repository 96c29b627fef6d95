// A draw from the prize pool: the six prizes are turned over and shuffled, the player picks a card, and the server says
// what he has won. The other players at the table see that he draws.

import { notices } from '#core/base/notices';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { ask, tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { type Hold, heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { closeOwnView } from '#core/popups/BgLayer';
import { PauseFire } from '#core/popups/PauseFire';
import { dataOf } from '#core/popups/PopDataLayer';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { ClientCmd } from '#core/proto/ClientCmd';
import { AtPool } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { easeIn } from '#engine/ease';
import { frame, pause } from '#engine/frame';
import { call, delay, leave, moveTo, parallel, rotateTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Label } from '#engine/text/label';
import { visitShop } from '#features/exchange/giftShop/visitShop';
import { sendOpenTask } from '#features/guide/guideEvents';
import { setWords, type WordButton, wordsOf } from '#ui';
import { zIndexLevel0 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import type { DrawCard } from './DrawCard';
import { shuffle } from './shuffle';
import type { Stage } from './stages';

declare module '#core/popups/ViewConstantVals' {
  interface ViewData {
    LotteryAwardAnimation: Stage;
  }
}

type Won = Answer<ClientCmd.DRAW_RAFFLE>;

/** Seconds that the player has to look at the prizes, to pick a card, and to look at what he has won. */
const TO_CHOOSE = 10;
/** Seconds for which a late answer of the server is still accepted. */
const LATEST = 30;

/** Seconds between two cards when they are laid out. */
const FOLLOWS = 0.12;
/** Seconds of half a turn of the picked card. */
const OPENS = 0.5;
/** Seconds after which the other cards show what he has missed. */
const OTHERS_AFTER = 2.2;
/** Seconds of half a turn of these. */
const OTHERS_OPEN = 0.2;
/** Seconds for which the winning card stays over the sea. */
const STAYS = 1;
/** Seconds in which it then flies to the seat. */
const FLIES = 0.5;

const { LOTTERY_GOLD, LOTTERY_DIAMOND, LOTTERY_PHONECARD } = AudioManager;
const SOUNDS: Readonly<Record<number, string>> = {
  [ITEM.gold]: LOTTERY_GOLD,
  [ITEM.diamond]: LOTTERY_DIAMOND,
};

/** Where the newcomers' tour stands after the first draw. */
const DREW_STEP = 16;

async function goOnWithTour() {
  if (!PlayerData.checkGuideById(DREW_STEP)) return;
  await visitShop();
  void sendOpenTask('XS_10003', DREW_STEP);
}

const play = (sound: string) => AudioManager.instance.playEffect(sound);

export class LotteryAwardAnimation extends PauseFire {
  readonly cardList!: readonly DrawCard[];
  /** The seconds that are left for what stands above them. */
  readonly timeNode!: Node;
  readonly timeLabel!: Label;
  readonly sureBtn!: WordButton;
  /** Asks the player to pick a card. */
  readonly pickLabel!: Label;
  private rows: Stage = [];
  private prize?: Hold;
  private isDrawing = false;
  /** Ends the current wait for the player, with the card that he has picked. */
  private chosen?: (card?: DrawCard) => void;

  override async start() {
    this.stopFire();
    this.rows = dataOf<Stage | undefined>(this) ?? [];
    this.tellTable(true);
    await this.layOut();
    await this.choice();
    await shuffle(this.cardList, this);
    const card = await this.pick();
    if (!card) {
      notices.sayBriefly(wordsOf('lottery_kept'), 'done'); // nothing has been drawn, so nothing is lost
      return this.close();
    }
    const draw = this.draw();
    this.tellTable(false);
    const won = await this.alive(notices.patient(draw));
    if (!won) return this.close();
    await this.reveal(card, won);
    await this.choice();
    this.takeHome(card);
    this.close();
  }

  /** Even if the window closes early, the prize is counted and the other players are told that the draw is over. */
  override onDestroy() {
    this.tellTable(false);
    this.prize?.release();
    super.onDestroy();
  }

  /**
   * Asks the server for the prize. Null only if it refuses or does not answer at all; a late answer counts, and is told also when
   * this window has gone.
   */
  private draw() {
    return new Promise<Won | null>((resolve) => {
      const done = (won: Won) => {
        if (this.isValid) resolve(won);
        else popCongratulationsLayer([{ id: won.winId, count: won.winCount }]);
      };
      const asked = ask(ClientCmd.DRAW_RAFFLE, { stage: this.rows[0]?.stage ?? 0 }, { quiet: true, done });
      void asked.then((won) => (won === null ? resolve(won) : frame.after(LATEST, () => resolve(null))));
    });
  }

  startGacha() {
    this.chosen?.();
  }

  openItem(card: DrawCard) {
    this.chosen?.(card);
  }

  private close() {
    closeOwnView(this, undefined, true);
  }

  private tellTable(isDrawing: boolean) {
    if (isDrawing === this.isDrawing) return;
    this.isDrawing = isDrawing;
    const { myChairId: chairId } = GameUtil.instance;
    tell(ClientCmd.DRAWRAFFLE_ACTION, { chairId, action: isDrawing ? AtPool.draws : AtPool.isDone });
  }

  /** Waits until the player presses the button, picks a card, or lets the time run out. */
  private async choice(sound?: string) {
    const { timeNode, timeLabel } = this;
    let left = TO_CHOOSE;
    timeLabel.text = left;
    timeNode.active = true;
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
    timeNode.active = this.sureBtn.node.active = false;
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

  private async pick() {
    const { cardList, pickLabel } = this;
    pickLabel.active = true;
    for (const card of cardList) card.canBePicked = true;
    const picked = await this.choice(AudioManager.LOTTERY_BLINK);
    for (const card of cardList) card.canBePicked = false;
    pickLabel.active = false;
    return picked;
  }

  /** The picked card shows what the server has drawn, and the card of that prize what the picked one had. */
  private async reveal(card: DrawCard, { winId, winCount, idx }: Won) {
    this.prize = heldBack.hold(GameUtil.instance.myChairId, { [winId]: winCount });
    play(SOUNDS[winId] ?? LOTTERY_PHONECARD);
    const { cardList, rows } = this;
    const had = rows[cardList.indexOf(card)];
    if (had) cardList[idx]?.show(had.awardId, had.awardCount);
    card.show(winId, winCount);
    card.turn(true, OPENS);
    for (const other of cardList) {
      if (other === card) continue;
      other.cover.active = true;
      other.turn(true, OTHERS_OPEN, OTHERS_AFTER);
    }
    await pause(OPENS, this);
    card.shine.active = true;
    await pause(OPENS * 2, this);
    setWords(this.sureBtn.label, 'lottery_take');
    this.sureBtn.node.active = true;
  }

  /** The winning card flies to the seat, and continues after this window has closed. */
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
      void goOnWithTour();
    });
    node.run(sequence(delay(STAYS), home, landed, leave()));
  }
}
