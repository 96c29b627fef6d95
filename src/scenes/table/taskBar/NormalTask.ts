// The bar above the sea with the player's task: what he has to do, how far he is, and the reward. He gets the reward by
// a tap, or automatically after ten seconds. The bar disappears during bounties and while the count-down of a boss is
// shown.
import { getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { PackManager } from '#core/items/PackManager';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { popCongratulationsLayer } from '#core/popups/popRewards';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import { sineInOut } from '#engine/ease';
import { frame, pause } from '#engine/frame';
import { delay, fadeTo, leave, moveTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import { fillIn } from '#engine/text/fillIn';
import type { Label } from '#engine/text/label';
import type { ProgressBar } from '#ui';
import { afterBars, belowBars } from '../effects/BossCountDownBar';
import { addFish } from '../payTable/fishPortrait';
import type { Announcement } from './Announcement';
import { isLesson, lessons } from './lessons';

type Task = Answer<ClientCmd.GAME_TASK_ACCEPT>;
type Progress = Answer<ClientCmd.GAME_TASK_STATUS>;

/** Seconds after which a hand points at the bar of a task that is done. */
const HAND_COMES = 3;
/** Seconds after which its reward is claimed without a tap. */
const CLAIMS_ITSELF = 10;
/** Seconds until the reward appears, in which it pops up, for which it is shown, and in which it flies to the seat. */
const AWARD = { waits: 0.1, pops: 0.6, shows: 1, flies: 0.6 };
/** The room for the picture of a fish. */
const PICTURE = [42, 36] as const;

/** Layouts of the bar, as the server numbers them. The plain one is for a task without a count. */
const WITH_SUM = 1;
const PLAIN = 2;
const WITH_ITEM = 3;
const WITH_FISH = 4;

/** Seconds in which the bar leaves after a claim. */
export const LEAVES = 0.25;
/** The mark for that in `others`. */
const LEAVING = 'leaving';

const sentenceOf = ({ notice, totalVal }: Task) => fillIn(notice, [totalVal]);

export class NormalTask extends MyComponent {
  /** Everything that is visible. */
  readonly bar!: Node;
  /** Plays how the bar "enters" and "leaves". */
  readonly moves!: Animation;
  readonly picture!: Sprite;
  readonly fishPlace!: Node;
  readonly target!: Picture;
  readonly desLabel!: Label;
  readonly progress!: ProgressBar;
  readonly numLabel!: Label;
  readonly awardSprite!: Sprite;
  readonly awardNumLabel!: Label;
  /** Lights up when the task is done. */
  readonly lightNode!: Node;
  readonly handNode!: Node;
  readonly announcement!: Announcement;
  /** The first task is shown. The others wait until its reward has been claimed. */
  private tasks: Task[] = [];
  private readonly counts = new Map<string, Progress>();
  /** The last task whose claim was reported for statistics. A claim may take several taps, but is reported once. */
  private claimed = '';
  /** What keeps the bar away at the moment: a bounty, bosses, the announcement of a new task, or its leaving after a claim. */
  private readonly others = new Set<string>();

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.GAME_TASK_ACCEPT, this.recvTaskAccept);
    this.regCmd(ClientCmd.GAME_TASK_STATUS, this.recvStatus);
    const { START_GOLD_TASK, STOP_GOLD_TASK, START_CHEF_TASK, STOP_CHEF_TASK } = ConstantVals;
    for (const begins of [START_GOLD_TASK, START_CHEF_TASK]) this.regEvent(begins, () => this.makeRoom('bounty'));
    for (const ends of [STOP_GOLD_TASK, STOP_CHEF_TASK]) this.regEvent(ends, () => this.comeBack('bounty'));
    this.regEvent(ConstantVals.BOSS_APPEAR_TASK, (fish: string) => this.makeRoom(`boss ${fish}`));
    this.regEvent(ConstantVals.BOSS_DISAPPEAR_TASK, (fish: string) => {
      afterBars(() => this.comeBack(`boss ${fish}`), this);
    });
    const { instance: sounds } = AudioManager;
    this.moves.on('finished', (clip) => clip === 'enters' && sounds.playEffect(AudioManager.ARENA_PIRATE_SHOW), this);
    this.bar.active = false;
  }

  private get taskData(): Task | undefined {
    return this.others.has(LEAVING) ? undefined : this.tasks[0];
  }

  private isDone(id = this.taskData?.taskId ?? '') {
    return !!this.counts.get(id)?.status;
  }

  // ── what the server says ──

  private recvTaskAccept(task: Task) {
    const known = this.tasks.findIndex(({ taskId }) => taskId === task.taskId);
    if (known >= 0) this.tasks[known] = task;
    else this.tasks.push(task);
    if (!isLesson(task.taskId)) lessons.skip();
    if (known === 0) this.refresh();
    else if (this.taskData === task) void this.begin();
  }

  private recvStatus(progress: Progress) {
    const wasDone = this.isDone();
    this.counts.set(progress.taskId, progress);
    if (progress.taskId !== this.taskData?.taskId) return;
    this.refresh();
    if (!wasDone && this.isDone() && this.bar.active) void this.celebrate();
  }

  // ── coming and going ──

  /** Announces the task before the bar shows it. While something else has the place of the bar, nothing is announced. */
  private async begin() {
    if (this.others.size) return;
    this.others.add('start');
    AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_GO);
    await this.alive(this.announcement.show('gameTask_start', sentenceOf(this.taskData!)));
    this.comeBack('start');
  }

  private makeRoom(who: string) {
    this.others.add(who);
    this.bar.active = false;
    this.unscheduleAll();
  }

  /** Moves the bar below the other bars. */
  override lateUpdate() {
    this.node.y = -belowBars();
  }

  private comeBack(who: string) {
    this.others.delete(who);
    if (this.others.size || !this.taskData || this.bar.active) return;
    this.bar.active = true;
    this.moves.play('enters');
    this.refresh();
    if (this.isDone()) void this.celebrate();
  }

  // ── the bar ──

  private refresh() {
    const { taskData: task } = this;
    if (!task) return;
    const { ShowType: look, IconType, totalVal, awards, taskId } = task;
    const count = Math.min(this.counts.get(taskId)?.count ?? 0, totalVal);
    const isDone = this.isDone();
    this.desLabel.text = sentenceOf(task);
    this.progress.active = look !== PLAIN;
    this.progress.progress = count / totalVal;
    const write = look === WITH_SUM ? getWan : String;
    this.numLabel.text = `${write(count)}/${write(totalVal)}`;
    this.picture.active = look !== WITH_FISH;
    this.fishPlace.active = look === WITH_FISH;
    if (look === WITH_FISH) void addFish(this.fishPlace, Number(IconType), PICTURE);
    else this.picture.picture = look === WITH_ITEM ? PackManager.loadPropSpriteFrame(IconType) : this.target;
    const [award] = awards;
    this.awardSprite.active = this.awardNumLabel.active = !!award;
    if (award) {
      this.awardSprite.picture = PackManager.loadPropSpriteFrame(award.id);
      this.awardNumLabel.text = award.count;
    }
    this.lightNode.active = isDone;
    if (!isDone) this.handNode.active = false;
  }

  private async celebrate() {
    const id = this.taskData!.taskId;
    this.unscheduleAll();
    // the tour waits for the tap, and points at the bar itself
    if (isLesson(id) && !lessons.areOver()) {
      lessons.invite(id, this.bar, () => void this.sendListener());
      return void this.announcement.show('gameTask_done');
    }
    this.scheduleOnce(() => void this.sendListener(true), CLAIMS_ITSELF);
    const isHere = () => this.isValid && this.taskData?.taskId === id && this.bar.active; // not claimed, nor gone for a boss
    // the sum of a prize stands at the same place
    await this.alive(turns.take(() => isHere() && this.announcement.show('gameTask_done')));
    if (isHere()) this.scheduleOnce(() => this.handNode.place({ active: true }), HAND_COMES);
  }

  /**
   * Claims the reward: by a tap, or automatically (`quiet`). If the server does not answer, the next tap tries again.
   */
  sendListener(quiet = false) {
    const task = this.taskData;
    if (!task || !this.isDone()) return;
    if (this.claimed !== task.taskId) {
      this.claimed = task.taskId;
      MySdk.ins.reportData('mission_complete_Battle_Mission', 'mission_id_collected', task.taskId);
    }
    const done = () => {
      if (!this.isValid) popCongratulationsLayer(task.awards);
      else if (this.taskData?.taskId === task.taskId) void this.pay(task);
    };
    void this.ask(ClientCmd.GAME_TASK_RECEIVE, { taskFishId: task.taskId }, { patience: !quiet, done });
  }

  private async pay(task: Task) {
    this.unscheduleAll();
    this.handNode.active = false;
    this.counts.delete(task.taskId);
    this.tasks.shift();
    lessons.claimed(task.taskId);
    this.flyAward(task);
    this.others.add(LEAVING);
    this.moves.play('leaves');
    await pause(LEAVES, this);
    this.others.delete(LEAVING);
    this.bar.active = false;
    if (this.taskData) void this.begin();
  }

  /** The balance shows the reward when it lands, even if no icon can be shown. */
  private flyAward({ awards, taskId }: Task) {
    const { instance } = GameUtil;
    const amounts: Record<number, number> = {};
    for (const { id, count } of awards) amounts[id] = (amounts[id] ?? 0) + count;
    const held = heldBack.hold(instance.myChairId, amounts);
    const { waits, pops, shows, flies } = AWARD;
    frame.after(waits + pops + shows + flies, () => {
      held.release();
      lessons.landed(taskId);
    });
    const [award] = awards;
    if (!award) return;
    AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_SUCCESS);
    const from = this.node.toLocal(this.awardSprite.toWorld(0, 0));
    const to = this.node.toLocal(TableConfig.CHAIRS_CIRCLE_POS[instance.myRelativeChairId]!);
    const piece = this.node.put(new Sprite(PackManager.loadPropSpriteFrame(award.id), [64, 64]));
    piece.at(from.x, from.y, { opacity: 0 });
    const popUp = sequence(fadeTo(0, 255), scaleTo(pops / 2, 0), scaleTo(pops / 2, 1));
    piece.run(sequence(delay(waits), popUp, delay(shows), moveTo(flies, to.x, to.y, sineInOut), leave()));
  }
}
