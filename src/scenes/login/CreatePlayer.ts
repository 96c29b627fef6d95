// For developers: registers many players on a test server, one for each line of a text file. See `offerPlayers`.
import { GlobalConfig } from '#core/base/GlobalConfig';
import { tell } from '#core/net/requests';
import { osName } from '#core/phone/device';
import { ClientCmd } from '#core/proto/ClientCmd';
import { LoginType } from '#core/proto/enums';
import { Component } from '#engine/component';
import type { Node } from '#engine/node';
import { platform } from '#engine/platform';

const PASSWORD = import.meta.env.VITE_TEST_PASSWORD || 'k555555';
/** Seconds between two players. */
const PACE = 0.2;
/** The most players that are registered at once. */
const MOST = 10_001;

export class CreatePlayer extends Component {
  /** `file` is the text of that file, with a name on each line. */
  constructor(private readonly file: string) {
    super();
  }

  override start() {
    const names = this.file.split('\n').filter(Boolean).values();
    const next = () => {
      const { done, value } = names.next();
      if (done) this.unschedule(next);
      else this.register('', value, PASSWORD, LoginType.account);
    };
    this.schedule(next, PACE, MOST - 1);
  }

  /** Registers a player without logging him in. */
  register(MachineID: string, Account: string, LoginPass: string, loginType: number, thirdId = '') {
    const { channelId: SpreaderID, channelName: ChannelName, resVersion: Version, jsVersion } = GlobalConfig;
    const build = { SpreaderID, ChannelName, Version, jsVersion, Platform: osName() };
    const fields = { Account, MachineID, LoginPass, LoginType: loginType, ...build, ...(thirdId && { thirdId }) };
    tell(ClientCmd.USER_REGISTE, fields, () => console.info(`${Account} has an account`));
  }
}

/**
 * Registers the players of a file that is named in the address of the page: `?players=/tools/players.txt`, with `npm run dev`.
 */
export async function offerPlayers(place: Node) {
  const address = platform.query.get('players');
  if (!address) return;
  const list = await platform.fetch(address);
  if (list.ok && place.isValid) place.addComponent(new CreatePlayer((await list.text()).replaceAll('\r', '')));
}
