// The player chooses his table: first a district of the room, then a table there with a free chair. He can also take any free
// seat.
import { Language } from '#core/base/Language';
import { MyComponent } from '#core/base/MyComponent';
import { dataOf } from '#core/popups/PopDataLayer';
import { ClientCmd } from '#core/proto/ClientCmd';
import type { Answer } from '#core/proto/messages';
import type { AreaInfo, TableInfo } from '#core/proto/schema';
import { enterServer } from '#core/rooms/entering';
import type { Layout } from '#engine/layout';
import type { Node } from '#engine/node';
import type { Prefab } from '#engine/prefab';
import type { ListViewCtrl } from '#ui/lists/ListViewCtrl';
import type { DistrictItem } from './DistrictItem';
import type { SeatItem, Tables } from './SeatItem';
import { flagFace } from './tableFaces';

/**
 * The answer to the request in `start` fills the districts, a tap on one fills the list, and a tap
 * on a table asks the server for a seat. The table objects of that answer are shared by all these
 * steps, so a new count written into them is seen everywhere.
 */
export class ChooseSeatLayer extends MyComponent {
  readonly districtLayout!: Layout;
  readonly districtPrefab!: Prefab<DistrictItem>;
  readonly tableList!: ListViewCtrl<SeatItem>;
  /** The words that ask the player to choose a district. They are hidden when one is shown. */
  readonly plz_chooseDistrict!: Node;
  private districts: readonly AreaInfo[] = [];
  private cells: DistrictItem[] = [];
  /**
   * Unset until a district is chosen. Its `tables` is the district's own array, not a copy.
   */
  private shown?: Tables;
  private isChoosing = false;

  private get curRoomType() {
    return Number(dataOf(this));
  }

  override onLoad() {
    super.onLoad();
    // Both handlers are registered before `start` sends the request, so the answer finds
    // `showDistricts` ready.
    this.regCmd(ClientCmd.GAME_SIT_INFO_REQ, this.showDistricts);
    this.regCmd(ClientCmd.GAME_SIT_INFO_SYN_COUNT, this.recount);
    this.tableList.node.active = false;
  }

  override start() {
    void this.ask(ClientCmd.GAME_SIT_INFO_REQ, { type: this.curRoomType });
  }

  private showDistricts({ areaInfos }: Answer<ClientCmd.GAME_SIT_INFO_REQ>) {
    this.districts = areaInfos;
    this.districtLayout.clear();
    this.cells = areaInfos.map((district) => {
      const cell = this.districtLayout.put(this.districtPrefab());
      cell.districtFlag.picture = flagFace(district.type);
      // Both looks carry the number, since `chosen` only switches which of them is visible.
      for (const label of [cell.districtNumB, cell.districtNumR]) {
        label.text = Language.lang('seat_district', '', [district.areaId]);
      }
      cell.districtBtn.onClick = () => this.showTables(cell, district);
      cell.chosen = false;
      return cell;
    });
  }

  private showTables(chosen: DistrictItem, { tableInfos }: AreaInfo) {
    // Exactly one cell ends up chosen, and its button can't be pressed again until another
    // district is taken.
    for (const cell of this.cells) cell.chosen = cell === chosen;
    this.plz_chooseDistrict.active = false;
    this.tableList.node.active = true;
    this.shown = { tables: tableInfos, choose: (table) => this.choose(table) };
    // Each row holds two tables, so 7 tables need 4 rows; `SeatItem` hides the empty half of the
    // last one.
    this.tableList.reloadData({ totalCount: Math.ceil(tableInfos.length / 2), refreshData: this.shown });
  }

  /** Updates how many players sit at the tables of one server. */
  private recount({ tableCountItems: counts }: Answer<ClientCmd.GAME_SIT_INFO_SYN_COUNT>) {
    // The server of the first entry stands for the whole message. Tables are matched by server as
    // well as by id, so an equal id on another server keeps its count.
    const server = counts[0]?.serverId;
    const tables = this.districts.flatMap(({ tableInfos }) => tableInfos).filter(({ serverId }) => serverId === server);
    for (const { tableId, count } of counts) {
      // The count is changed in place, which also updates the tables in `shown`.
      for (const table of tables) if (table.tableId === tableId) table.count = count;
    }
    this.tableList.updateData({ refreshData: this.shown });
  }

  // ── ways to a table, one at a time ──

  private async choose({ serverId, tableId }: TableInfo) {
    // Further taps are ignored while the server's answer is awaited.
    if (this.isChoosing) return;
    this.isChoosing = true;
    const seat = await this.ask(ClientCmd.GAME_SIT_INFO_SELECT, { type: this.curRoomType, tableId, serverId });
    // Released before the answer is looked at, so that the player can try another table if he got
    // no seat.
    this.isChoosing = false;
    if (seat) void enterServer(seat.serverId, { tableId: seat.tableId });
  }

  /** Takes any free seat. */
  clickFastChooseBtn() {
    // Takes the first table of the first district that has any, but only for its server: no table
    // id is sent. Before the districts have come, nothing happens.
    const [table] = this.districts.flatMap(({ tableInfos }) => tableInfos);
    if (table) void enterServer(table.serverId, { quickSit: true });
  }
}
