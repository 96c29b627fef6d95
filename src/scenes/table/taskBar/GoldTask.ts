// The bounty of the pirate: a panel shows which fish he wants, how many of them the player has caught, and the time
// left. The first player at the table who has caught them all wins.
import { timeToClock } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { countDownTo } from '#core/player/countDown';
import { heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { Animation } from '#engine/clips';
import { bus } from '#engine/events';
import { frame, pause } from '#engine/frame';
import { hide, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { belowBars } from '../effects/BossCountDownBar';
import { isOwn } from '../sea/caught';
import { FishUtil } from '../sea/FishUtil';
import type { SeatLayer } from '../seats/SeatLayer';
import type { Announcement } from './Announcement';
import { countPrey, type PreySlot, showPrey } from './prey';

declare module '#engine/events' {
  interface Payloads {
    STOP_GOLD_TASK: [];
    START_GOLD_TASK: [];
  }
}

/** A player who sits down with less than so many seconds left gets no announcement. */
const GREETED = 80;
/** Seconds until the panel comes for him. */
const COMES_LATE = 1;
/** How far the panel slides down into the sea. */
const SLIDES_BY = 150;
/** Seconds of the slide, both ways. */
const SLIDES_IN = 0.5;
/** Seconds from the end of the hunt until it is told. */
const TOLD_AFTER = 1;
/** Seconds from the start of the flying diamonds until the balance shows them. */
const LANDS = 3;
/** Seconds in which the chest of another winner flies to his seat. */
const CHEST_FLIES = 0.3;
/** The sound of the count-down before the hunt. */
const COUNTS = 'sound/pirate_count';
/** The sound that lets everybody go. */
const GOES = 'sound/pirate_off';

type Task = Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>;

export class GoldTask extends MyComponent {
  readonly panel!: Node;
  readonly slots!: readonly PreySlot[];
  readonly leftTimeLabel!: Label;
  readonly announcement!: Announcement;
  readonly countDown!: Prefab;
  /** The chest of the winner, with a clip in which it is shown. */
  readonly chest!: Prefab;
  /** Tells who sits where. */
  seats?: SeatLayer;
  private taskData?: Task;
  /** Height of the panel while it is hidden. */
  private home = 0;

  override onLoad() {
    super.onLoad();
    this.home = this.panel.y;
    this.panel.active = false;
    this.regCmd(ClientCmd.GAME_OFFER_TASK_ACCEPT, this.recvTaskAccept);
    this.regCmd(ClientCmd.GAME_OFFER_TASK_STATUS, this.recvStatus);
    this.regCmd(ClientCmd.GAME_OFFER_TASK_RECEIVE, this.recvTask);
  }

  override lateUpdate() {
    this.node.y = -belowBars();
  }

  private async recvTaskAccept(task: Task) {
    if (this.taskData?.time === task.time) return; // who sits down may be told twice
    this.taskData = task;
    bus.emit(ConstantVals.START_GOLD_TASK);
    showPrey(this.slots, task.offerTaskFishItems);
    const isOn = () => this.taskData === task;
    const over = () => this.scheduleOnce(() => isOn() && this.timeOver(), TOLD_AFTER);
    countDownTo(this.leftTimeLabel, task.time, over, timeToClock);
    if ((task.time - PlayerData.getServerTime()) / 1000 > GREETED) {
      AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_GO);
      await this.alive(this.announcement.show('goldTask_title', wordsOf('goldTask_hunt')));
      if (isOn()) await this.countIn();
    } else await pause(COMES_LATE, this);
    if (!isOn()) return; // the hunt has been won or is over meanwhile
    this.panel.stop();
    this.panel.active = true;
    this.panel.run(moveTo(SLIDES_IN, 0, this.home - SLIDES_BY));
  }

  /** Counts down from three before the hunt begins. */
  private async countIn() {
    const { instance: sounds } = AudioManager;
    const digits = this.node.put(this.countDown()).node;
    sounds.playEffect(COUNTS);
    const clip = digits.get(Animation)!;
    clip.play();
    await this.alive(clip.over());
    sounds.playEffect(GOES);
    digits.destroy();
  }

  private recvStatus({ OfferTaskStatusItem: caught }: Answer<ClientCmd.GAME_OFFER_TASK_STATUS>) {
    countPrey(this.slots, this.taskData?.offerTaskFishItems ?? [], caught);
  }

  private end() {
    this.taskData = undefined;
    this.panel.stop();
    bus.emit(ConstantVals.STOP_GOLD_TASK);
  }

  private timeOver() {
    AudioManager.instance.playEffect(AudioManager.task_fail);
    void this.announcement.show('goldTask_timeOut');
    this.end();
    this.panel.run(sequence(moveTo(SLIDES_IN, 0, this.home), hide()));
  }

  private async recvTask({ chairId, addItem }: Answer<ClientCmd.GAME_OFFER_TASK_RECEIVE>) {
    const isMine = isOwn(chairId);
    const amounts = Object.fromEntries(addItem.map(({ id, count }) => [id, count]));
    const held = isMine ? heldBack.hold(chairId, amounts) : undefined;
    this.end();
    this.panel.at(0, this.home, { active: false });
    const winner = this.seats?.getPlayerInfo(chairId);
    if (!winner && !isMine) return; // he has left
    AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_SUCCESS);
    const name = winner?.userInfo?.nickName ?? '';
    await this.alive(this.announcement.show('goldTask_won', wordsOf('goldTask_winner') + name));
    const chest = this.node.put(this.chest()).node.at(0, -this.node.y);
    const shown = chest.get(Animation)!;
    shown.play();
    await this.alive(shown.over());
    const seat = TableConfig.CHAIRS_CIRCLE_POS[FishUtil.getRelativeChairId(chairId)]!;
    if (isMine) {
      chest.destroy();
      bus.emit(ConstantVals.COLLECT_DIAMOND, seat);
      frame.after(LANDS, () => held?.release());
    } else {
      const { x, y } = this.node.toLocal(seat);
      chest.run(sequence(parallel(moveTo(CHEST_FLIES, x, y), scaleTo(CHEST_FLIES, 0.5)), leave()));
    }
  }
}
