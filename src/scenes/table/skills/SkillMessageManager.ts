// Exchanges messages about skills with the server: what they cost in this room, and which skills the player and the
// others have used. It tells everybody else by events.
import { ConstantVals } from '#core/base/ConstantVals';
import { MyComponent } from '#core/base/MyComponent';
import { ITEM } from '#core/items/ids';
import { tell } from '#core/net/requests';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { ClientCmd } from '#core/proto/ClientCmd';
import { SkillStatus } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { bus } from '#engine/events';
import { frame } from '#engine/frame';
import type { Point } from '#engine/geometry';
import { guideEventClose, sendOpenTask } from '#features/guide/guideEvents';
import { keepBalances } from '../sea/CatchReplies';
import { isOwn } from '../sea/caught';

declare module '#engine/events' {
  interface Payloads {
    SKILL_LIST_MESSAGE: [list: Answer<ClientCmd.SKILL_STATUS_LIST>];
    SKILL_LOCK_START: [use: Use];
    SKILL_FROZEN_START: [use: Use];
    SKILL_CRAZY_START: [use: Use];
    LAMP_BULLET_START: [use: Use];
    FISH_SKILL: [chairId: number];
    FISH_BOMB: [use: Pick<Use, 'id'>];
    NORMAL_BOMB: [use: Pick<Use, 'id'>, chairId: number];
    USE_FROZEN_SKILL: [chairId: number];
    END_FROZEN_SKILL: [chairId: number];
    FINISH_BOMB: [place: Point, reply: Answer<ClientCmd.GAMESERVER_CATCH_SPE_FISH>];
    FINISH_NORMAL_BOMB: [hit: Answer<ClientCmd.GAMESERVER_BOMB_FISH>];
    FINISH_NORMAL_BOMB_OTHER: [hit: Answer<ClientCmd.GAMESERVER_BOMB_FISH>];
    CANCEL_EQUIP_STATE: [seat: Pick<Answer<ClientCmd.CANCEL_BOMB_EQUIPED_STATE>, 'chairId'>];
    OTHER_LOCK_SKILL: [chairId: number];
    END_OTHER_LOCK_SKILL: [chairId: number];
    CRAZY_OTHER: [use: Begin];
    CRAZY_OTHER_STOP: [chairId: number];
    FISH_BOMB_OTHER: [use: Begin];
  }
}

type Use = Answer<ClientCmd.SKILL_USE>;
type Begin = Answer<ClientCmd.GAMESERVER_USE_SKILL_OTHER>;
type End = 'END_FROZEN_SKILL' | 'CRAZY_OTHER_STOP' | 'END_OTHER_LOCK_SKILL';

const TOO_EARLY: readonly number[] = [SkillStatus.tooEarly, SkillStatus.alsoTooEarly];

/** The step of the tour that waits for the player's first lamp. */
const FIRST_LAMP = 12;
/** The step that waits for his first lock. */
const FIRST_LOCK = 18;

const { FISH_LOCK, FROZEN_SKILL, CRAZY_SKILL, LAMP_SKILL, FISH_SKILL, BOMB_SKILL } = GameUtil;

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

export class SkillMessageManager extends MyComponent {
  /** By event and seat: cancels the event that will tell the end of a skill. */
  private readonly ends = new Map<string, () => void>();

  override start() {
    this.regCmd(ClientCmd.SKILL_STATUS_LIST, (list) => this.recvSkillList(list));
    this.regCmd(ClientCmd.SKILL_USE, (use) => this.recvUseSkill(use));
    this.regCmd(ClientCmd.GAMESERVER_USE_SKILL_OTHER, (use) => this.recvOtherSkill(use));
    this.regCmd(ClientCmd.GAMESERVER_BOMB_FISH, (hit) => this.recvNormalFish(hit));
    this.regCmd(ClientCmd.GAMESERVER_BOMB_FISH_OTHER, (hit) => bus.emit(ConstantVals.FINISH_NORMAL_BOMB_OTHER, hit));
    this.regCmd(ClientCmd.GAMESERVER_CATCH_SPE_FISH, (reply) => {
      const { bulletId, bombx: x, bomby: y } = reply;
      if (bulletId < 0) bus.emit(ConstantVals.FINISH_BOMB, { x, y }, reply);
    });
    this.regCmd(ClientCmd.CANCEL_BOMB_EQUIPED_STATE, (reply) => bus.emit(ConstantVals.CANCEL_EQUIP_STATE, reply));
    const askForList = () => tell(ClientCmd.SKILL_STATUS_LIST);
    // a player who waited for the match gets his seat only now
    this.regEvent(ConstantVals.EIGHT_MATCH_START, askForList);
    askForList();
  }

  private recvSkillList(list: Answer<ClientCmd.SKILL_STATUS_LIST>) {
    list.items.sort((a, b) => a.sort - b.sort);
    bus.emit(ConstantVals.SKILL_LIST_MESSAGE, list);
  }

  /** Seconds for which a skill works. */
  private runTime(id: string) {
    return room.skillData?.items.find((skill) => skill.id === id)?.cd ?? 0;
  }

  /** Emits an event when a seat's skill is over. If the seat uses it again before that, only the new end counts. */
  private endLater(event: End, chairId: number, skill: string) {
    const key = event + chairId;
    this.ends.get(key)?.();
    this.ends.set(
      key,
      frame.after(this.runTime(skill), () => bus.emit(event, chairId), this),
    );
  }

  // ── the player's own seat ──

  private recvUseSkill(use: Use) {
    if (use.result) return;
    if (TOO_EARLY.includes(use.status)) bus.emit(ConstantVals.SKILL_CD, GameUtil.instance.myChairId);
    if (use.status !== SkillStatus.started) return;
    this.begin(use);
    bus.emit(ConstantVals.USE_SKILL, use);
    // in contests, crazy fire keeps the lock busy, too
    if (use.id === CRAZY_SKILL && room.checkArena()) {
      bus.emit(ConstantVals.USE_SKILL, { ...use, id: FISH_LOCK }, 1);
    }
  }

  private begin(use: Use) {
    const { myChairId } = GameUtil.instance;
    switch (use.id) {
      case FISH_LOCK:
        if (PlayerData.checkGuideById(FIRST_LOCK)) {
          guideEventClose(FIRST_LOCK);
          void sendOpenTask('XS_10004', FIRST_LOCK);
        }
        bus.emit(ConstantVals.SKILL_LOCK_START, use);
        return sound(AudioManager.SKILL_LOCK);
      case FROZEN_SKILL:
        bus.emit(ConstantVals.SKILL_FROZEN_START, use); // the sound comes with the ice
        return this.freeze(myChairId);
      case CRAZY_SKILL:
        return bus.emit(ConstantVals.SKILL_CRAZY_START, use);
      case LAMP_SKILL:
        bus.emit(ConstantVals.LAMP_BULLET_START, use); // Spare: nobody listens
        if (PlayerData.checkGuideById(FIRST_LAMP)) guideEventClose(FIRST_LAMP);
        return;
      case FISH_SKILL:
        return bus.emit(ConstantVals.FISH_SKILL, myChairId);
      case BOMB_SKILL:
        bus.emit(ConstantVals.FISH_BOMB, use);
        return sound(AudioManager.RAGE_ACT);
      default: // all others are warheads
        sound(AudioManager.RAGE_ACT);
        sound(AudioManager.EQUIP_BOMB);
        bus.emit(ConstantVals.NORMAL_BOMB, use, myChairId);
    }
  }

  private freeze(chairId: number) {
    bus.emit(ConstantVals.USE_FROZEN_SKILL, chairId);
    this.endLater(ConstantVals.END_FROZEN_SKILL, chairId, FROZEN_SKILL);
  }

  /** The player has the gold already, but his balance shows it only when the coins have landed. */
  private recvNormalFish(hit: Answer<ClientCmd.GAMESERVER_BOMB_FISH>) {
    const won = hit.gameServerFishFishState?.fishScore;
    if (won && isOwn(hit.chairId)) {
      bus.emit(ConstantVals.RESERVE_ITEM_ADD, { [room.checkEnergyGame() ? ITEM.magicStone : ITEM.gold]: won });
    }
    keepBalances(hit);
    bus.emit(ConstantVals.FINISH_NORMAL_BOMB, hit);
  }

  // ── other seats ──

  private recvOtherSkill(use: Begin) {
    const { id, chairId } = use;
    switch (id) {
      case FISH_LOCK:
        bus.emit(ConstantVals.OTHER_LOCK_SKILL, chairId);
        return this.endLater(ConstantVals.END_OTHER_LOCK_SKILL, chairId, id);
      case FROZEN_SKILL:
        bus.emit(ConstantVals.FROZEN_SKILL_EVENT, this.runTime(id), chairId);
        return this.freeze(chairId);
      case CRAZY_SKILL:
        bus.emit(ConstantVals.CRAZY_OTHER, use);
        return this.endLater(ConstantVals.CRAZY_OTHER_STOP, chairId, id);
      case LAMP_SKILL: // nothing more to do: the lamp flies by another message
        return;
      case FISH_SKILL:
        return bus.emit(ConstantVals.FISH_SKILL, chairId);
      case BOMB_SKILL:
        return bus.emit(ConstantVals.FISH_BOMB_OTHER, use);
      default:
        bus.emit(ConstantVals.NORMAL_BOMB, use, chairId);
    }
  }
}
