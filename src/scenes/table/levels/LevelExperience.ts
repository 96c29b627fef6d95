// Shows a window when the player reaches a new level, or a small board while anybody leads the eye. His balance shows the rewards when
// it has gone. Several levels at once share one. If the player leaves the table first, the window comes in the hall.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { type Hold, heldBack } from '#core/player/heldBack';
import { PlayerData } from '#core/player/PlayerData';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { turns } from '#core/popups/turns';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LevelUpSourceType } from '#core/proto/enums';
import type { Answer } from '#core/proto/messages';
import { AudioManager } from '#core/sound/AudioManager';
import { easeIn } from '#engine/ease';
import { bus } from '#engine/events';
import { distance } from '#engine/geometry';
import { call, delay, leave, moveBy, moveTo, scaleTo, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { stage } from '#engine/stage';
import { endReading } from '../effects/boardPlaces';
import { zIndexLevel0 } from '../effects/heights';
import { FishLayer } from '../sea/FishLayer';
import type { LevelUpData } from './awards';
import { showLevelNote } from './LevelNote';

type LevelUp = Answer<ClientCmd.GAME_SERVER_LEVEL_UP>;

const { LevelExpLayer } = ViewConstantVals;
/** The usual window has room for so many items. More are shown as a list, in a window with the same name. */
const ROOM = 5;
const LIST = { ...LevelExpLayer, path: 'game/levelExp/levelUpAward' };

/** Seconds until the coins of the catch that has brought the level have landed. */
const COINS_HOME = 3;
/** Seconds after which the table has gone that the player is leaving: a window of its own would go with it. */
const NEXT_SCENE = 0.5;
/** Seconds between two items that fly to the seat. */
const FOLLOWS = 0.2;
/** How far an item moves back before it flies. */
const RUN_UP = 10;
/** How far below the ring of light the items land. */
const BELOW = 67.5;

interface Reached extends LevelUp {
  /** Keeps the rewards out of the shown balance. */
  readonly hold: Hold;
}

/** Levels whose window has not been shown yet. */
let waiting: Reached[] = [];

export class LevelExperience extends MyComponent {
  /** Levels that were reached by a bomb that is still falling. */
  private flying: Reached[] = [];

  override start() {
    this.regCmd(ClientCmd.GAME_SERVER_LEVEL_UP, (news) => {
      if (!isOwn(news)) return;
      const level = { ...news, hold: heldBack.hold(GameUtil.instance.myChairId, amountsOf(news.awards)) };
      if (news.sourceType === LevelUpSourceType.Normal_FishDie) reach(level, COINS_HOME);
      else this.flying.push(level);
    });
    this.regEvent(ConstantVals.LEVEL_UP_MSG_KILL_FISH, (_: number, news: LevelUp) => isOwn(news) && this.landed());
  }

  private landed(after?: number) {
    for (const level of this.flying) reach(level, after);
    this.flying = [];
  }

  /** Bombs that still fall win their levels, too. */
  override onDestroy() {
    this.landed(NEXT_SCENE);
    super.onDestroy();
  }
}

const amountsOf = (awards: LevelUp['awards']) => {
  const amounts: Record<number, number> = {};
  for (const { id, count } of awards) amounts[id] = (amounts[id] ?? 0) + count;
  return amounts;
};

function reach(level: Reached, after?: number) {
  waiting.push(level);
  if (waiting.length > 1) return;
  const small = () => celebrate(showNote);
  const wish = { isLarge: true, small, giveWay: endReading, waitsFor: 'calm', outlasts: true, after } as const;
  void turns.take(() => celebrate(showWindow), wish);
}

/** Shows all levels that are waiting at once. None comes after a logout, since the next player may be another one. */
async function celebrate(show: (reached: LevelUpData) => Promise<unknown>) {
  const levels = stage.sceneName === ConstantVals.LOGINSCENENAME ? [] : waiting.filter(isOwn);
  waiting = [];
  const awards = Object.entries(amountsOf(levels.flatMap((level) => level.awards)));
  if (awards.length) {
    const level = Math.max(...levels.map(({ newLevel }) => newLevel));
    AudioManager.instance.playEffect(AudioManager.LEVEL_UP);
    await show({
      item: awards.map(([id, count]) => ({ itemId: Number(id), count })),
      title: Language.lang('levelExp_award', '', [level]),
      level,
      closeCallBack: (cells) => flyHome(cells.map(({ propSprite }) => propSprite)),
    });
  }
  for (const { hold } of levels) hold.release();
}

function showWindow(reached: LevelUpData) {
  const view = reached.item.length > ROOM ? LIST : LevelExpLayer;
  PopLayerManager.popView(view, reached);
  return PopLayerManager.gone(view);
}

const showNote = async (reached: LevelUpData) => flyHome(await showLevelNote(reached));

const isOwn = ({ userid }: LevelUp) => userid === PlayerData.userId;

/** Lets the items fly to the seat, one after the other. */
function flyHome(things: readonly Node[]) {
  if (!(FishLayer.instance as FishLayer | undefined)) return; // the player has left the table
  const { myChairId, myRelativeChairId } = GameUtil.instance;
  const seat = TableConfig.CHAIRS_CIRCLE_POS[myRelativeChairId]!;
  const home = { x: seat.x, y: seat.y - BELOW };
  things.forEach((thing, i) => {
    FishLayer.instance.effectLayer.adopt(thing.place({ z: zIndexLevel0 }));
    const back = RUN_UP / Math.max(1, distance(thing, home));
    const landed = call(() => bus.emit(ConstantVals.GOLD_RETURN_CIRCLE, myChairId));
    thing.run(
      sequence(
        scaleTo(0.2, 1.2),
        scaleTo(0.2, 1),
        delay(i * FOLLOWS),
        moveBy(0.2, (thing.x - home.x) * back, (thing.y - home.y) * back),
        moveTo(0.5, home.x, home.y, easeIn(0.8)),
        landed,
        leave(),
      ),
    );
  });
}
