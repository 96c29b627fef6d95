// The bar above the sea with the player's task: what he has to do, how far he is, and the reward. He gets the reward by
// a tap, or automatically after ten seconds. The bar disappears during bounties and while the bar of a
// boss is shown.
import { getWan } from '#core/base/amounts';
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { PackManager } from '#core/items/PackManager';
import { MySdk } from '#core/phone/MySdk';
import { GameUtil } from '#core/player/GameUtil';
import { heldBack } from '#core/player/heldBack';
import { mayAsk } from '#core/popups/asking';
import { turns } from '#core/popups/turns';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import type { Animation } from '#engine/clips';
import { frame, pause } from '#engine/frame';
import { delay, leave, moveTo, parallel, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import type { Picture } from '#engine/picture';
import { Sprite } from '#engine/sprite';
import { fillIn } from '#engine/text/fillIn';
import type { Label } from '#engine/text/label';
import { type ProgressBar, wordsOf } from '#ui';
import type { Hint } from '#ui/table';
import { afterBars, tasksBelowBars } from '../effects/BossCountDownBar';
import { tellBesideBalance } from '../effects/GainNumbers';
import { Standing } from '../effects/places';
import { moneyItem } from '../effects/winnings';
import { addFish } from '../payTable/fishPortrait';
import { SETTLES } from '../settling';
import type { GivesWay } from './GivesWay';
import { isLesson, lessons } from './lessons';

type Task = Answer<ClientCmd.GAME_TASK_ACCEPT>;
type Progress = Answer<ClientCmd.GAME_TASK_STATUS>;

/**
 * A hand points at the bar of a task that is done whenever the player has seen it for so many seconds more, unless somebody leads the eye,
 * or a board is read below it. It lies over fish, and goes again soon.
 */
const HAND = { every: 3, stays: 1 };
/** Seconds for which the player has seen this bar when its reward is claimed without a tap. */
const CLAIMS_ITSELF = 10;
/** Seconds between two looks whether he sees it. */
const READING = 0.5;
/** Seconds in which the server has told how far a new task is: it may be done already. */
const COUNTED = 0.2;
/** Seconds for which a newcomer enjoys what he has done, before the tour shows him the reward. */
const ENJOYED = 1.4;
/** Seconds for which the full text of the task is shown. */
const READS = 4;
/** Seconds between two looks whether somebody is announced: then it waits. */
const LOOKS_UP = 0.2;
/** Seconds for which it waits for what others have caught and play for: it is over by then, or goes on for long. */
const WAITS = 8;
/** Seconds without progress until it is shown again. */
const REMINDS = 15;
/** Seconds for which the reward is shown, and in which it flies to the seat; and its size there. The bar has told how much it is. */
const AWARD = { shows: 0.5, flies: 0.35, lands: 0.4 };
/** The room for the picture of a fish. */
const PICTURE = [42, 36] as const;
/** y of the bar while it stands below a bounty or the bar of a boss. */
const BELOW_OTHERS = -96;

/** Layouts of the bar, as the server numbers them. The plain one is for a task without a count. */
const PLAIN = 2;
const WITH_ITEM = 3;
const WITH_FISH = 4;

const sentenceOf = ({ notice, totalVal }: Task) => fillIn(notice, [getWan(totalVal)]);

export class NormalTask extends MyComponent {
  /** Everything that is visible. */
  readonly bar!: Node;
  readonly givesWay!: GivesWay;
  readonly enters!: Animation;
  readonly picture!: Sprite;
  readonly fishPlace!: Node;
  readonly target!: Picture;
  readonly desLabel!: Label;
  /** Shows the full text of the task for a while, in place of the count and the reward. */
  readonly sentence!: Hint;
  readonly progress!: ProgressBar;
  readonly numLabel!: Label;
  readonly awardSprite!: Sprite;
  readonly awardNumLabel!: Label;
  /** Lights up when the task is done. */
  readonly lightNode!: Node;
  readonly claimLabel!: Node;
  readonly handNode!: Node;
  /** The first task is shown. The others wait until its reward has been claimed. */
  private tasks: Task[] = [];
  private readonly counts = new Map<string, Progress>();
  /** The last task whose claim was reported for statistics. A claim may take several taps, but is reported once. */
  private claimed = '';
  /** Seconds for which the full text has still to be read. */
  private toRead = 0;
  private isTold = false;
  /** The last title over the sea, or what a boss has said last. */
  private title?: Node;
  /** Seconds for which it has waited for what others have caught. */
  private hushed = 0;
  /** The count at the last look. */
  private seen = 0;
  /** What has taken the bar's place at the moment: a bounty, or bosses. */
  private readonly others = new Set<string>();
  /** Until then, the player has something else to read: the table itself, or his last reward. */
  private settledAt = frame.time + SETTLES;

  override onLoad() {
    super.onLoad();
    this.bar.addComponent(new Standing());
    this.regCmd(ClientCmd.GAME_TASK_ACCEPT, this.recvTaskAccept);
    this.regCmd(ClientCmd.GAME_TASK_STATUS, this.recvStatus);
    const { START_GOLD_TASK, STOP_GOLD_TASK, START_CHEF_TASK, STOP_CHEF_TASK } = ConstantVals;
    for (const begins of [START_GOLD_TASK, START_CHEF_TASK]) this.regEvent(begins, () => this.makeRoom('bounty'));
    for (const ends of [STOP_GOLD_TASK, STOP_CHEF_TASK]) this.regEvent(ends, () => this.comeBack('bounty'));
    this.regEvent(ConstantVals.BOSS_APPEAR_TASK, (fish: string) => this.makeRoom(`boss ${fish}`));
    this.regEvent(ConstantVals.BOSS_DISAPPEAR_TASK, (fish: string) => {
      afterBars(() => this.comeBack(`boss ${fish}`), this);
    });
    this.regEvent('titleComes', (title) => {
      this.title = title;
    });
    this.bar.active = false;
  }

  private get taskData(): Task | undefined {
    return this.tasks[0];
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
    if (!wasDone && this.isDone() && this.bar.active) this.celebrate();
  }

  // ── coming and going ──

  /** A new task: its bar drops in, and tells the full text first. */
  private async begin() {
    await pause(Math.max(COUNTED, this.settledAt - frame.time), this);
    if (!this.isDone() && !this.isInTheWay) AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_GO);
    this.comeIn();
  }

  private makeRoom(who: string) {
    this.others.add(who);
    if (!this.isInTheWay) return;
    this.bar.active = false;
    this.unscheduleAll();
  }

  /** Whether the bar has to disappear. Tasks of the tour are always shown, below the others. */
  private get isInTheWay() {
    return this.others.size > 0 && !this.isForLesson();
  }

  /** Whether the task belongs to the tour. */
  isForLesson() {
    return isLesson(this.taskData?.taskId ?? '');
  }

  /** Moves the bar below the other bars. */
  override lateUpdate() {
    this.node.y = this.others.size && !this.isInTheWay ? BELOW_OTHERS : -tasksBelowBars();
  }

  private comeBack(who: string) {
    this.others.delete(who);
    this.comeIn();
  }

  private comeIn() {
    if (this.isInTheWay || !this.taskData || this.bar.active) return;
    this.bar.active = true;
    this.enters.play();
    this.enters.once('finished', () => AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_SHOW));
    this.givesWay.atOnce();
    this.isTold = false;
    this.sentence.hide(); // it may still say what it did when others came
    this.toRead = READS;
    this.tell(0);
    this.schedule(this.tell, LOOKS_UP);
    this.schedule(this.remind, REMINDS);
    this.refresh();
    if (this.isDone()) this.celebrate();
  }

  /** Who has not come on since has forgotten what to do, or never read it. */
  private remind() {
    const count = this.counts.get(this.taskData?.taskId ?? '')?.count ?? 0;
    if (count === this.seen) this.toRead = READS;
    this.seen = count;
  }

  /**
   * Shows the full text for as long as it takes to read, but to nobody's harm: whoever makes his entrance, or has the stage, is looked at
   * and read first.
   */
  private readonly tell = (elapsed: number) => {
    if (this.isTold) this.toRead -= elapsed;
    this.hushed = turns.isHushed ? this.hushed + elapsed : 0;
    const isHushed = turns.isHushed && this.hushed < WAITS;
    const isForOthers = !!this.title?.live || isHushed || turns.isTaken || turns.isStaged() || turns.isLeaderExpected;
    const isTold = this.toRead > 0 && (this.isForLesson() || !isForOthers);
    if (isTold === this.isTold) return;
    this.isTold = isTold;
    if (isTold) this.sentence.show(this.toRead);
    else this.sentence.hide();
  };

  // ── the bar ──

  private refresh() {
    const { taskData: task } = this;
    if (!task) return;
    const { ShowType: look, IconType, totalVal, awards, taskId } = task;
    const count = Math.min(this.counts.get(taskId)?.count ?? 0, totalVal);
    const isDone = this.isDone();
    this.desLabel.text = sentenceOf(task);
    this.progress.active = !isDone;
    this.progress.progress = look === PLAIN ? 0 : count / totalVal;
    // a task for a cannon has no count: the bar shows its multiple instead
    this.numLabel.text =
      look === PLAIN ? wordsOf('common_multiple', [totalVal]) : `${getWan(count)}/${getWan(totalVal)}`;
    this.picture.active = look !== WITH_FISH;
    this.fishPlace.active = look === WITH_FISH;
    if (look === WITH_FISH) void addFish(this.fishPlace, Number(IconType), PICTURE);
    else this.picture.picture = look === WITH_ITEM ? PackManager.loadPropSpriteFrame(IconType) : this.target;
    const [award] = awards;
    this.awardSprite.active = this.awardNumLabel.active = !!award;
    if (award) {
      this.awardSprite.picture = PackManager.loadPropSpriteFrame(award.id);
      this.awardNumLabel.text = getWan(award.count);
    }
    this.lightNode.active = this.claimLabel.active = isDone;
    if (!isDone) this.handNode.active = false;
  }

  private celebrate() {
    const id = this.taskData!.taskId;
    this.unscheduleAll();
    this.sentence.hide(); // the reward comes to its place
    this.scheduleOnce(() => lessons.invite(id, this.bar, () => void this.sendListener()), ENJOYED);
    if (isLesson(id) && !lessons.areOver()) return; // the tour shows its own hand and waits for the tap
    let read = 0;
    this.schedule(() => {
      if (this.givesWay.isClear) read += READING; // the bar says what the reward is for
      const isPointing = read >= HAND.every && read % HAND.every < HAND.stays;
      this.handNode.active = isPointing && !turns.leader() && !turns.isReadAside && mayAsk(this);
      if (read < CLAIMS_ITSELF) return;
      read = 0;
      void this.sendListener(true);
    }, READING);
  }

  isAsking() {
    return this.handNode.live && this.givesWay.isClear;
  }

  /**
   * Claims the reward: by a tap, or automatically (`quiet`). If the server does not answer, the next tap tries again.
   */
  async sendListener(quiet = false) {
    const task = this.taskData;
    if (!task || !this.isDone()) return;
    if (this.claimed !== task.taskId) {
      this.claimed = task.taskId;
      MySdk.ins.reportData('mission_complete_Battle_Mission', 'mission_id_collected', task.taskId);
    }
    const answer = await this.ask(ClientCmd.GAME_TASK_RECEIVE, { taskFishId: task.taskId }, { quiet });
    if (answer && this.taskData?.taskId === task.taskId) this.pay(task);
  }

  private pay(task: Task) {
    this.unscheduleAll();
    this.handNode.active = false;
    this.counts.delete(task.taskId);
    this.tasks.shift();
    lessons.claimed(task.taskId);
    this.flyAward(task);
    this.bar.active = false;
    if (this.taskData) void this.begin();
  }

  /** The balance shows the reward when it lands, even if no icon can be shown. */
  private flyAward({ awards, taskId }: Task) {
    const { instance } = GameUtil;
    const amounts: Record<number, number> = {};
    for (const { id, count } of awards) amounts[id] = (amounts[id] ?? 0) + count;
    const held = heldBack.hold(instance.myChairId, amounts);
    frame.after(AWARD.shows + AWARD.flies, () => {
      held.release();
      const money = amounts[moneyItem()];
      if (money && this.isValid) tellBesideBalance(money, undefined, 'tasks');
      lessons.landed(taskId);
    });
    const [award] = awards;
    if (!award) return;
    this.settledAt = frame.time + AWARD.shows + AWARD.flies;
    AudioManager.instance.playEffect(AudioManager.ARENA_PIRATE_SUCCESS);
    const from = this.node.toLocal(this.awardSprite.toWorld(0, 0));
    const to = this.node.toLocal(TableConfig.CHAIRS_CIRCLE_POS[instance.myRelativeChairId]!);
    const piece = this.node.put(new Sprite(PackManager.loadPropSpriteFrame(award.id), [64, 64]));
    const home = parallel(moveTo(AWARD.flies, to.x, to.y), scaleTo(AWARD.flies, AWARD.lands));
    piece.at(from.x, from.y, { scale: 0 }).run(sequence(scaleTo(0.3, 1.2), delay(AWARD.shows - 0.3), home, leave()));
  }
}
