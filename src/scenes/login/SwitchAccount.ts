// The list of accounts that this device remembers. The player chooses one, or adds another.

import { ConstantVals } from '#core/base/ConstantVals';
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { checkIsAgree, fastLogin } from '#core/line/road';
import { closeOwnView } from '#core/popups/BgLayer';
import { askPlayer } from '#core/popups/messageBox';
import { PopLayerManager } from '#core/popups/PopLayerManager';
import { ViewConstantVals } from '#core/popups/ViewConstantVals';
import { LoginType } from '#core/proto/enums';
import { checkLoginRecord, deleteLoginRecord, type LoginHistoryEntry, readHistory } from '#core/session/history';
import { bus } from '#engine/events';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import { whenOpen } from './checked';
import type { SwitchAccountItem } from './SwitchAccountItem';

/**
 * Turns the login history into one row for each account and keeps the chosen entry in selectItem
 * until the player confirms. The rows only pass taps on through the callbacks set here, so
 * choosing, removing and logging in are all decided in SwitchAccount. A removal changes the
 * history first and then draws every row anew.
 */
declare module '#engine/events' {
  interface Payloads {
    DELETE_LOGIN_RECORD: [];
  }
}

export class SwitchAccount extends MyComponent {
  readonly mContent!: Node;
  readonly itemPrefab!: Prefab<SwitchAccountItem>;
  private items: SwitchAccountItem[] = [];
  private selectItem?: LoginHistoryEntry;

  override onLoad() {
    super.onLoad();
    this.dateSetChanged();
  }

  /** Draws the list anew, with the newest account chosen. */
  private dateSetChanged() {
    this.mContent.clear();
    const entries = readHistory();
    this.items = entries.map((entry) => {
      const item = this.itemPrefab();
      item.initItem(entry, entries.length > 1); // the last account can't be removed
      item.onChoose = () => this.select(entry);
      item.onDelete = () => this.askDelete(entry);
      return this.mContent.put(item);
    });
    // With an empty history this is undefined: no row is chosen, and sureBtnClick does nothing.
    this.select(entries[0]);
  }

  private select(entry?: LoginHistoryEntry) {
    this.selectItem = entry;
    // Compares references, so entry must come from the same readHistory() result that filled the
    // rows.
    for (const item of this.items) item.selected = item.itemInfo === entry;
  }

  private askDelete({ userId, loginType }: LoginHistoryEntry) {
    const comesBack = loginType !== String(LoginType.device); // the player can log in again with its name and password
    const remove = () => {
      // Must come before the event: LoginScene answers it by reading the history again, and would
      // otherwise still offer the removed account.
      deleteLoginRecord(userId);
      bus.emit(ConstantVals.DELETE_LOGIN_RECORD);
      this.dateSetChanged();
    };
    const words = Language.lang(comesBack ? 'login_scene_tip2' : 'login_scene_tip3');
    askPlayer(words, ['login_remove', remove], ['common_keep']);
  }

  sureBtnClick() {
    const { selectItem } = this;
    if (!selectItem) return;
    // The window closes only when whenOpen lets the login through; during maintenance it stays,
    // with the choice kept.
    whenOpen(() => {
      this.closeBtnClick();
      fastLogin(selectItem);
    });
  }

  createAccountClick() {
    if (!checkLoginRecord()) return;
    // Without agreement next is undefined: this window still closes, but the one for a new account
    // doesn't open.
    const next = checkIsAgree() ? () => PopLayerManager.popView(ViewConstantVals.CreateAccountLayer) : undefined;
    closeOwnView(this, next);
  }

  btnCloseClick() {
    this.closeBtnClick();
  }
}
