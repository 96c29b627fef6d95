// The chef's bounty in a contest: a panel shows which fish he wants. A player who catches them in time gets points.
// Meanwhile, nobody can use the freeze skill.
import { timeToClock } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { countDownTo } from '#core/player/countDown';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { Animation } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import { call, delay, fadeTo, forever, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { stage } from '#engine/stage';
import type { Label } from '#engine/text/label';
import { countPrey, type PreySlot, showPrey } from '../taskBar/prey';
import { ArenaShowProgress } from './ArenaShowProgress';

declare module '#engine/events' {
  interface Payloads {
    START_CHEF_TASK: [];
    STOP_CHEF_TASK: [];
  }
}

/** How far the panel slides down into the sea. */
const SLIDES_BY = 150;
/** Seconds of the slide, both ways. */
const SLIDES_IN = 0.5;
/** Seconds from the start until the panel comes. */
const COMES_AFTER = 3;
/** Seconds from the end of the time until the bounty has failed. */
const FAILS_AFTER = 1;
/** Seconds in which the chef's sign flies to the progress panel. */
const SIGN_FLIES = 2;
/** How large it is on arrival. */
const SIGN_GROWS = 1.3;
/** Seconds from its start until the points are counted. */
const COUNTED_AFTER = 3;
/** The time left is green above so many seconds. */
const GREEN_ABOVE = 60;
/** It is yellow above so many, and below red. */
const YELLOW_ABOVE = 30;
/** With fewer seconds left it also blinks. */
const BLINKS_BELOW = 5;
const GREEN = 0x00ff00;
const YELLOW = 0xffff00;
const RED = 0xff0000;
/** Seconds for which it is gone, and then there again. */
const BLINK = 0.2;

export class CookTask extends MyComponent {
  readonly panel!: Node;
  readonly slots!: readonly PreySlot[];
  /** Label of the points that the chef pays. */
  readonly timeLabel!: Label;
  readonly leftTimeLabel!: Label;
  readonly completeNode!: Node;
  readonly banners!: Readonly<Record<'start' | 'failed' | 'done', Prefab>>;
  private taskData?: Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>;
  /** Height of the panel while it is hidden. */
  private home = 0;
  private blinks = false;

  override onLoad() {
    super.onLoad();
    this.home = this.panel.y;
    this.regCmd(ClientCmd.GAME_OFFER_TASK_ACCEPT, (task) => this.recvTaskAccept(task));
    this.regCmd(ClientCmd.GAME_OFFER_TASK_STATUS, ({ OfferTaskStatusItem: caught }) => this.recvStatus(caught));
    this.regCmd(ClientCmd.GAME_ARENA_TAKE_OFFER_TASK_REWARD, (reward) => void this.recvTask(reward));
  }

  private recvTaskAccept(task: Answer<ClientCmd.GAME_OFFER_TASK_ACCEPT>) {
    if (!room.checkArena()) return;
    this.taskData = task;
    bus.emit(ConstantVals.START_CHEF_TASK);
    showPrey(this.slots, task.offerTaskFishItems);
    this.timeLabel.text = task.awards[0]?.count ?? 0;
    void this.show('start', AudioManager.ARENA_PIRATE_SHOW);
    const comes = call(() => AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_GO));
    this.panel.stop();
    // a tall window also shows what is above the sea, so the panel is transparent up there
    const way = moveTo(SLIDES_IN, this.panel.x, this.home - SLIDES_BY);
    this.panel.run(sequence(delay(COMES_AFTER), comes, fadeTo(0, 255), way));
    const over = () => this.scheduleOnce(() => this.taskData === task && this.fail(), FAILS_AFTER);
    countDownTo(this.leftTimeLabel, task.time, over, (seconds) => this.writeTime(seconds));
  }

  private recvStatus(caught: Answer<ClientCmd.GAME_OFFER_TASK_STATUS>['OfferTaskStatusItem']) {
    if (this.taskData) countPrey(this.slots, this.taskData.offerTaskFishItems, caught);
  }

  private writeTime(seconds: number) {
    const label = this.leftTimeLabel;
    label.tint = colourOf(seconds);
    const blinks = !!this.taskData && seconds < BLINKS_BELOW;
    if (blinks !== this.blinks) {
      this.blinks = blinks;
      label.stop();
      label.opacity = 255;
      if (blinks) label.run(forever(sequence(fadeTo(0, 0), delay(BLINK), fadeTo(0, 255), delay(BLINK))));
    }
    return timeToClock(seconds);
  }

  private end() {
    this.taskData = undefined;
    this.panel.stop();
    this.panel.run(sequence(moveTo(SLIDES_IN, this.panel.x, this.home), fadeTo(0, 0)));
    bus.emit(ConstantVals.STOP_CHEF_TASK);
  }

  private fail() {
    this.end();
    void this.show('failed', AudioManager.task_fail);
  }

  /** Shows a banner in the middle of the sea. Resolves when it has gone. */
  private async show(banner: keyof CookTask['banners'], sound: string) {
    AudioManager.instance.playEffect(sound);
    const { node } = this.node.put(this.banners[banner]());
    await this.alive(node.getBelow(Animation)!.over());
    node.destroy();
  }

  private async recvTask({ chairId, integral, addIntegral }: Answer<ClientCmd.GAME_ARENA_TAKE_OFFER_TASK_REWARD>) {
    bus.emit(`${ConstantVals.REFRESH_PLAYER_TREASURE}${chairId}`, { integral });
    if (chairId !== GameUtil.instance.myChairId) return;
    const held = heldBack.hold(chairId, { integralAdd: addIntegral });
    this.end();
    await this.show('done', AudioManager.ARENA_PIRATE_SUCCESS);
    this.flyBadge();
    frame.after(COUNTED_AFTER, () => held.release());
  }

  /** The sign flies to the progress panel, whose counter waits for it. */
  private flyBadge() {
    const progress = stage.scene?.findBelow('arenaShowProgress')?.get(ArenaShowProgress);
    if (!progress) return;
    const { x, y } = this.node.toLocal(progress.light.node.toWorld(0, 0));
    progress.waitAnimation();
    const sign = this.completeNode;
    sign.stop();
    sign.at(0, 90, { active: true, scale: 1 });
    const landed = call(() => {
      sign.active = false;
      AudioManager.instance.playEffect(AudioManager.ARENA_ACHIEVEGOAL);
      if (progress.isValid) progress.continueAnimation();
    });
    const flight = parallel(scaleTo(SIGN_FLIES, SIGN_GROWS), moveTo(SIGN_FLIES, x, y, sineInOut));
    sign.run(sequence(flight, landed));
  }
}

function colourOf(seconds: number) {
  if (seconds > GREEN_ABOVE) return GREEN;
  return seconds > YELLOW_ABOVE ? YELLOW : RED;
}
