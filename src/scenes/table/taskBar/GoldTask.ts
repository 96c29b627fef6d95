// The bounty of the pirate: a panel shows which fish he wants, how many of them the player has caught, and the time
// left. The first player at the table who has caught them all wins.

import { getWan, timeToClock } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { PackManager } from '#core/items/PackManager';
import { countDownTo } from '#core/player/countDown';
import { isOwn } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { call, delay, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import type { Hint } from '#ui/table';
import { tasksBelowBars } from '../effects/BossCountDownBar';
import { isMiddleFree } from '../effects/boardPlaces';
import { Standing } from '../effects/places';
import { FishLayer } from '../sea/FishLayer';
import { FishUtil } from '../sea/FishUtil';
import type { SeatLayer } from '../seats/SeatLayer';
import type { Announcement } from './Announcement';
import type { GivesWay } from './GivesWay';
import { countPrey, type PreySlot, showPrey } from './prey';

declare module '#engine/events' {
  interface Payloads {
    STOP_GOLD_TASK: [];
    START_GOLD_TASK: [];
  }
}

/** A player who sits down with less than so many seconds left gets no announcement. */
const GREETED = 80;
/** Seconds that are left of the hunt at least when it is announced. A prize game may come first, and take more than a minute. */
const WORTH = 20;
/** Seconds from the start of the flying diamonds until the balance shows them. */
const LANDS = 2;
/** Seconds in which the chest of another winner flies to his seat. */
const CHEST_FLIES = 0.6;
/** The sound of the count-down before the hunt. */
const COUNTS = 'sound/pirate_count';
/** The sound that lets everybody go. */
const GOES = 'sound/pirate_off';
/** Seconds that the count-down may wait for the screen. After that, or while anybody fights or wins, the hunt begins without it. */
const COUNTS_LATE = 1;
/** Width and height of its digits. */
const DIGITS = 200;
/** Seconds until the panel, which a dying boss has held up, tries again. */
const LOOKS_AGAIN = 0.3;
/** Seconds for which the sentence stays over the counts. */
const READS = 6;

type Task = Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>;

function sentenceOf({ awards }: Task) {
  const prizes = awards.map(({ id, count }) => wordsOf('common_times', [PackManager.getItemName(id), getWan(count)]));
  return prizes.length ? wordsOf('goldTask_prize', [prizes.join(', ')]) : wordsOf('goldTask_hunt');
}

export class GoldTask extends MyComponent {
  readonly panel!: Node;
  readonly givesWay!: GivesWay;
  readonly enters!: Animation;
  readonly slots!: readonly PreySlot[];
  readonly leftTimeLabel!: Label;
  /** Says whose panel it is and what can be won, when it opens and under a finger. */
  readonly desLabel!: Label;
  readonly sentence!: Hint;
  readonly announcement!: Announcement;
  readonly countDown!: Prefab;
  readonly chest!: Prefab;
  /** Tells who sits where. */
  seats?: SeatLayer;
  private taskData?: Task;
  /** Ends the count-down early, for a boss who takes the stage. */
  private endCount = () => {};

  override onLoad() {
    super.onLoad();
    this.panel.addComponent(new Standing());
    this.panel.active = false;
    this.regCmd(ClientCmd.GAME_OFFER_TASK_ACCEPT, this.recvTaskAccept);
    this.regCmd(ClientCmd.GAME_OFFER_TASK_STATUS, this.recvStatus);
    this.regCmd(ClientCmd.GAME_OFFER_TASK_RECEIVE, this.recvTask);
  }

  override lateUpdate() {
    this.node.y = -tasksBelowBars();
  }

  private async recvTaskAccept(task: Task) {
    if (this.taskData?.time === task.time) return; // who sits down may be told twice
    this.taskData = task;
    bus.emit(ConstantVals.START_GOLD_TASK);
    showPrey(this.slots, task.offerTaskFishItems);
    countDownTo(this.leftTimeLabel, task.time, () => this.taskData === task && this.timeOver(), timeToClock);
    const left = (task.time - PlayerData.getServerTime()) / 1000;
    if (left > GREETED) {
      AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_GO);
      const isOn = () => this.taskData === task;
      await this.alive(
        this.announcement.show('goldTask_title', wordsOf('goldTask_hunt'), {
          patience: left - WORTH,
          isWanted: isOn,
          begins: true,
        }),
      );
      const countIn = () =>
        isOn() && this.isValid && turns.leader() !== 'boss' && isMiddleFree(DIGITS) && this.countIn();
      const giveWay = () => this.endCount();
      await this.alive(turns.take(countIn, { isLarge: true, patience: COUNTS_LATE, giveWay }));
    }
    this.enter(task);
  }

  /** Opens the panel, but not over a dying boss. */
  private enter(task: Task) {
    if (this.taskData !== task) return; // the hunt has been won or is over meanwhile
    if (FishLayer.instance?.isBossParting()) return void frame.after(LOOKS_AGAIN, () => this.enter(task), this);
    this.panel.active = true;
    this.enters.play();
    this.desLabel.text = sentenceOf(task);
    this.sentence.show(READS);
    this.givesWay.atOnce();
  }

  /** Counts down from three before the hunt begins. */
  private countIn() {
    const { instance: sounds } = AudioManager;
    const digits = this.node.put(this.countDown()).node;
    sounds.playEffect(COUNTS);
    const clip = digits.get(Animation)!;
    clip.play();
    return new Promise<void>((over) => {
      this.endCount = () => {
        digits.destroy();
        over();
      };
      clip.once('finished', () => {
        sounds.playEffect(GOES);
        this.endCount();
      });
    });
  }

  private recvStatus({ OfferTaskStatusItem: caught }: Answer<ClientCmd.GAME_OFFER_TASK_STATUS>) {
    countPrey(this.slots, this.taskData?.offerTaskFishItems ?? [], caught);
  }

  private end() {
    this.taskData = undefined;
    this.panel.active = false;
    bus.emit(ConstantVals.STOP_GOLD_TASK);
  }

  private timeOver() {
    AudioManager.instance.playEffect('sound/task_fail');
    void this.announcement.show('goldTask_timeOut'); // before what the other tasks have to say
    this.end();
  }

  private async recvTask({ chairId, addItem }: Answer<ClientCmd.GAME_OFFER_TASK_RECEIVE>) {
    const isMine = isOwn(chairId);
    const amounts = Object.fromEntries(addItem.map(({ id, count }) => [id, count]));
    const held = isMine ? heldBack.hold(chairId, amounts) : undefined;
    const name = this.seats?.getPlayerInfo(chairId)?.userInfo?.nickName ?? '';
    const told = this.announcement.show('goldTask_won', wordsOf('goldTask_winner') + name); // before the task comes back to its place
    this.end();
    AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_SUCCESS);
    await this.alive(told);
    const seat = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    if (isMine) {
      bus.emit(ConstantVals.COLLECT_DIAMOND, seat, amounts);
      frame.after(LANDS, () => held?.release());
    } else {
      this.flyChest(seat);
    }
  }

  /** Lets the chest fly to another player who has won. */
  private flyChest(seat: { readonly x: number; readonly y: number }) {
    const { x, y } = this.node.toLocal(seat);
    const chest = this.node.put(this.chest()).node;
    const leave = call((node) => node.destroy());
    chest.run(sequence(delay(0.4), parallel(moveTo(CHEST_FLIES, x, y), scaleTo(CHEST_FLIES, 0.5)), delay(0.2), leave));
  }
}
