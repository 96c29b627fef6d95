// A small board that says that a world boss is beaten: what the player has won from him, and then what the others have. The cannon
// fires on meanwhile.
import { GameUtil } from '#core/player/GameUtil';
import type { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { WorldBossWiner } from '#core/proto/schema';
import { Component } from '#engine/component';
import type { Layout } from '#engine/layout';
import type { Prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { wordsOf } from '#ui';
import { fishName } from '../../sea/fishName';
import type { BossFishAwardListItem } from './BossFishAwardListItem';

export type Winners = Answer<ClientCmd.WORLDBOSS_DEATH_ACCOUNT>;

/** More would take too much of the sea. */
const MOST = 3;

export const isMe = ({ userName }: WorldBossWiner) => userName === GameUtil.instance.userInfo.nickName;

export class BossFishAwardList extends Component {
  readonly title!: Label;
  /** The title, and below it the winners. */
  readonly content!: Layout;
  readonly ownRow!: Prefab<BossFishAwardListItem>;
  readonly otherRow!: Prefab<BossFishAwardListItem>;

  fill({ bossType, bossWiners }: Winners) {
    this.title.text = wordsOf('worldBoss_won', [fishName(bossType)]);
    const [killer] = bossWiners; // the server names him first
    const bySum = [...bossWiners].sort((one, other) => other.addScore - one.addScore);
    const placeOf = (winner: WorldBossWiner) => ({ rank: bySum.indexOf(winner), hasKilled: winner === killer });
    const me = bySum.find(isMe);
    if (me) {
      const own = { ...me, userName: wordsOf('worldBoss_share'), vipIcon: 0 };
      this.content.put(this.ownRow()).initItem(own, placeOf(me));
    }
    for (const winner of bySum.filter((one) => one !== me).slice(0, me ? MOST - 1 : MOST)) {
      this.content.put(this.otherRow()).initItem(winner, placeOf(winner));
    }
    this.content.arrangeNow(); // its place depends on its size
  }
}
