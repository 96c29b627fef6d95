// For developers: function keys play prize games and drops, or add a boss, without the server.
import { create } from '@bufbuild/protobuf';
import { ConstantVals } from '#core/base/ConstantVals';
import { random } from '#core/base/chance';
import { TableConfig } from '#core/fish/TableConfig';
import { ITEM } from '#core/items/ids';
import { PackManager } from '#core/items/PackManager';
import { GameUtil } from '#core/player/GameUtil';
import { PlayerData } from '#core/player/PlayerData';
import { room } from '#core/player/room';
import { FishItemProtoSchema, FishStateItemSchema } from '#core/proto/schema';
import { Component } from '#engine/component';
import { bus } from '#engine/events';
import { type Key, onKey } from '#engine/keys';
import { CENTRE } from './effects/heights';
import { prizeRoad } from './effects/prizeRoad';
import { FrameComponent } from './FrameComponent';
import { describe, holdGain } from './sea/caught';
import { FishLayer } from './sea/FishLayer';
import { FishUtil } from './sea/FishUtil';

/** Bosses that the keys use. If a boss has been removed from the game, its key does nothing. */
const BOSS = { dragonKing: 17, snakeKing: 803, furnace: 44, snowMan: 807 };

interface Prize {
  fishScore: number;
  fishDeadMultiple: number;
  fishExtraMul?: number;
  fishDeadSubMuls?: number[];
}

/** Plays the prize of a boss as if it had just been caught. The balance does not change. */
function win(fishType: number, prize: Prize, isOwn = true) {
  const { myChairId } = GameUtil.instance;
  const chair = isOwn ? myChairId : (myChairId + 1) % 4;
  const state = create(FishStateItemSchema, { ...prize, scoreType: 1, catchFishItem: { fishType } });
  prizeRoad.start(describe(state, chair, null, holdGain(state, chair)));
}

const near = (place: number) => place + random(-250, 250);

function drop(item: number, count: number) {
  const to = TableConfig.getChairPos(FishUtil.getRelativeChairId(0));
  for (let i = 0; i < count; i++) {
    const from = { x: near(CENTRE.x), y: near(CENTRE.y) };
    bus.emit(ConstantVals.SHOW_DROP_OUT_PROP, from, to, PackManager.getItemIcon(item), item, false);
  }
}

const HEAP: Prize = { fishScore: 2000, fishDeadMultiple: 90, fishDeadSubMuls: [15, 20, 25, 30] };

const PLAYS: { readonly [key in Key]?: () => void } = {
  F1: () => win(BOSS.dragonKing, { fishScore: 300, fishDeadMultiple: 300, fishExtraMul: 100 }, false),
  F2: () => {
    const prize = { fishScore: 85_000, fishDeadMultiple: 480, fishExtraMul: 400 };
    if (room.checkEnergyGame()) win(BOSS.snakeKing, prize);
  },
  F3: () => win(BOSS.dragonKing, { fishScore: 2000, fishDeadMultiple: 480, fishExtraMul: 400 }),
  F4: () => {
    win(BOSS.furnace, HEAP);
    win(BOSS.furnace, HEAP, false);
  },
  F6: () => {
    drop(ITEM.goldWarhead, 2);
    drop(ITEM.nuke, 19);
    drop(ITEM.platinumWarhead, 1);
  },
  F8: () => {
    const iActFrame = FrameComponent.getInstance().getClientFrame();
    const times = { iActFrame, bornTime: PlayerData.getServerTime(), lifeTime: 60 };
    const boss = { iMainID: 10003, iFishType: BOSS.snowMan, iTrackOrScriptID: 20002, ...times };
    FishLayer.instance.handleFish(create(FishItemProtoSchema, boss));
  },
};

export class FishOffline extends Component {
  override onLoad() {
    for (const [key, play] of Object.entries(PLAYS)) onKey(key as Key, play, this);
  }
}
