// The red mark on a button or tab: something new waits there.

import { group, markDot } from '#ui';
import { ConstantVals } from '../base/ConstantVals';
import { MyComponent } from '../base/MyComponent';
import { KIND } from '../items/ids';
import { Packs } from '../items/Packs';
import type { Changes } from '../player/account';
import { PlayerData } from '../player/PlayerData';
import { ClientCmd } from '../proto/ClientCmd';

declare module '#engine/events' {
  interface Payloads {
    CLIENT_CANCEL_RED: [];
  }
}

/** Kinds of items that are worth a look into the bag. */
const NEWS: readonly number[] = [KIND.prop, KIND.otherProp];

export class RedPointNode extends MyComponent {
  constructor(
    /** It lights up for any of these; after a change, `refreshRed` looks again. */
    public redArr: readonly number[],
    /** And for new things in the bag. */
    private readonly ofBag = false,
  ) {
    super();
  }

  override onLoad() {
    super.onLoad();
    this.regCmd(ClientCmd.REDPOINT_ONLINE_SYNC, () => this.refreshRed());
    this.regCmd(ClientCmd.REDPOINT_REFRESH, () => this.refreshRed());
    this.regEvent(ConstantVals.CLIENT_CANCEL_RED, this.refreshRed);
    this.refreshRed();
  }

  override refreshProperty(_changes?: Changes) {
    if (this.ofBag) this.refreshRed();
  }

  refreshRed() {
    const lit = this.redArr.some((id) => PlayerData.getRedDataById(id)?.show) || (this.ofBag && hasNews());
    for (const mark of this.node.children) mark.active = lit;
  }
}

const hasNews = () => [...PlayerData.getRedItem()].some((id) => NEWS.includes(Packs.data[id]?.type ?? -1));

/** A red mark that lights up by itself. Where a screen decides alone, it takes a `markDot` and shows it. */
export function redMark(ids: readonly number[], ofBag = false) {
  const mark = markDot();
  const node = group([mark.width, mark.height], mark).place({ name: 'redPoint' });
  node.addComponent(new RedPointNode(ids, ofBag));
  return node;
}
