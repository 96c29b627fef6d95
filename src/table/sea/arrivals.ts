// How the great ones come: with music, with another background, or with the sea to themselves. Each says whether it comes at
// all: a boss whose time is nearly over does not.

import { ConstantVals } from '../../base/ConstantVals';
import { bus } from '../../engine/events';
import { BossWarning, FishConfig } from '../../fish/FishConfig';
import { type ClientFish, fishIdOf } from '../../fish/FishDataTransfer';
import { JDCConfig } from '../../fish/JDCConfig';
import { GameTypeId } from '../../rooms/roomKinds';
import { LoginManger } from '../../session/LoginManger';
import { AudioManager } from '../../sound/AudioManager';
import { secondsLeft } from '../countDown';
import { CENTRE } from '../effects/heights';
import { FrameComponent } from '../FrameComponent';
import type { FishLayer } from './FishLayer';
import { drawnPlace, showShiRenYuGreen } from './piranhas';
import { showEffect } from './seaEffects';

const { fishType, changeGameBg, FramePreSec } = FishConfig;
const { CHANGE_GAME_BG, FIRE_FORBID } = ConstantVals;

/** Seconds; with less to live, nobody is announced. */
const TOO_LATE = 5;

/** The piranha has spoken when it has so many left: from then on it can be shot at. */
const SPOKEN = 198;

/** Seconds that it has still to live. */
const leftOf = ({ lifeTime, bornTime }: ClientFish) => secondsLeft(bornTime, lifeTime);

type Arrival = (sea: FishLayer, fish: ClientFish) => unknown;

/** Comes only when it is worth while. */
const inTime =
  (arrive: Arrival): Arrival =>
  (sea, fish) =>
    leftOf(fish) > TOO_LATE && arrive(sea, fish);

const sound = (clip: string) => AudioManager.instance.playEffect(clip);

/** All others leave; it alone stays known. */
function takesTheSea(sea: FishLayer, fish: ClientFish) {
  sea.clearFish();
  sea.fishDatas.set(fishIdOf(fish), fish);
}

const countDown = (sea: FishLayer, name: 'showBulletCountDown' | 'showGoblinCountDown', fish: ClientFish) =>
  showEffect(sea.effectLayer, name, leftOf(fish), fish.bornTime, fish.lifeTime, fishIdOf(fish));

const withMusic = (music: () => string, ...voices: (() => string)[]) =>
  inTime((sea) => {
    sea.playBossBgm(music());
    for (const voice of voices) sound(voice());
  });

const ARRIVALS: Readonly<Record<number, Arrival>> = {
  [fishType.longWang]: inTime((sea, fish) => {
    takesTheSea(sea, fish);
    sound(AudioManager.room12_appear_42);
    bus.emit(CHANGE_GAME_BG, changeGameBg.longWang, fishIdOf(fish));
    sea.playBossBgm(AudioManager.Boss17_BGM);
  }),
  [fishType.meiRenYu]: withMusic(
    () => AudioManager.bgm_mermaid,
    () => AudioManager.mer_chat_1,
  ),
  [fishType.baiBaoLu]: inTime((sea) => {
    sea.playBossBgm(AudioManager.bgm_baibaolu);
    sound(AudioManager.bbl_appear);
    sea.scheduleOnce(() => sound(AudioManager.bbl_fish_appear), 1.4);
  }),
  [fishType.duJiaoShou]: withMusic(() => AudioManager.bgm_critfish),
  [fishType.orangutan]: withMusic(() => AudioManager.ForestMonkey808_BGM),
  [fishType.snakeKing]: inTime(() => void sound(AudioManager.SNAKEKING_SHOWUP)),
  [fishType.snowMan]: inTime((sea, fish) => {
    takesTheSea(sea, fish);
    bus.emit(CHANGE_GAME_BG, changeGameBg.snowMan, fishIdOf(fish));
    sea.playBossBgm(AudioManager.Snowman807_BGM);
  }),
  [fishType.shuangTouLong]: inTime((sea, fish) => {
    countDown(sea, 'showBulletCountDown', fish);
    takesTheSea(sea, fish);
  }),
  [fishType.Goblin]: (sea, fish) => {
    if (leftOf(fish) > TOO_LATE) countDown(sea, 'showGoblinCountDown', fish);
  },
  // the server has let all others go when it tells of these: whoever stayed could not be caught
  [fishType.egyptQuene]: takesTheSea,
  [fishType.chief]: takesTheSea,
  [fishType.haiShen]: worldBoss,
  [fishType.haiDaoChuan]: worldBoss,

  [fishType.piranha]: (sea, fish) => {
    takesTheSea(sea, fish);
    sea.playBossBgm(AudioManager.PIRANHA_BG);
    bus.emit(FIRE_FORBID, true);
    sea.scheduleOnce(() => bus.emit(FIRE_FORBID, false), Math.max(0, leftOf(fish) - SPOKEN));
    sea.isBigPirnahaDie = false;
    sea.bigPirnahaPos = null;
    void showShiRenYuGreen(CENTRE, 2);
  },
  [fishType.smallPiranha]: (sea, { position }) => {
    sea.piranhaFishLeaveRoom(position);
    const { seat, slot } = drawnPlace(position);
    void showShiRenYuGreen(JDCConfig.PIRANHA_FISH_POS[seat]![slot]!);
  },
  [fishType.yellowPiranha]: (sea, { iMainID, position }) => {
    console.debug('金色食人鱼出场:', iMainID, position);
    sea.piranhaFishLeaveRoom(position);
  },
};

function worldBoss(sea: FishLayer, fish: ClientFish) {
  const { iFishType: type, iActFrame, track, iMainID, maxHP, curHP } = fish;
  const isGod = type === fishType.haiShen;
  const end = iActFrame + track.length - TOO_LATE * FramePreSec;
  if (FrameComponent.getInstance().getClientFrame() >= end || leftOf(fish) <= TOO_LATE) return false;
  if (!sea.isPlayWorldBgm) sea.playWBossBgm(isGod ? AudioManager.bgm_wb : AudioManager.bgm_wb2);
  if (LoginManger.gameTypeId === (isGod ? GameTypeId.abyss : GameTypeId.treasure)) {
    bus.emit(CHANGE_GAME_BG, changeGameBg.haiShenOrHaiDaoChuan);
  }
  showEffect(sea.effectLayer, 'playRedLightEffect');
  if (sea.warnType === BossWarning.arriving && isGod) {
    sound(AudioManager.fish_appear_wb);
    sea.scheduleOnce(() => sound(AudioManager.fish_rand_wb), 5);
  }
  fish.warnType = sea.warnType;
  sea.warnType = -1;
  showEffect(sea.effectLayer, 'showEnergyAnim', isGod ? 0 : 1, maxHP, curHP, iMainID);
  return true;
}

/** Lets a fish make its entrance; false when it does not come. */
export const arrive = (sea: FishLayer, fish: ClientFish) => ARRIVALS[fish.iFishType]?.(sea, fish) !== false;
