// Accounts and their tokens, kept in one file that is written safely. Secrets are kept as hashes only.
import { createHash, randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import {
  closeSync,
  existsSync,
  fsyncSync,
  lstatSync,
  mkdirSync,
  openSync,
  readFileSync,
  readlinkSync,
  realpathSync,
  renameSync,
  statfsSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname, isAbsolute } from 'node:path';
import { promisify } from 'node:util';
import { DAY } from '#core/base/days';
import { ITEM } from '#core/items/ids';
import { ClientCmd } from '#core/proto/ClientCmd';
import { expFor } from '../tables/levels';
import { STARTING_BALANCES, STARTING_CANNONS } from '../tables/start';
import { pointsForVip } from '../tables/vip';
import { holdFile } from './hold';
import type { Options } from './options';
import { type Home, Player, type Saved } from './player';
import { Records } from './records';
import type { Line } from './table';

interface File {
  nextId: number;
  players: Saved[];
  /** Hash of the token → player. */
  tokens: Record<string, { userId: number; since: number }>;
  /** What features remember of all players together. */
  shared: Record<string, unknown>;
}

/** What accounts use of the world that they are in. */
interface Surroundings extends Pick<Home, 'now' | 'heard'> {
  readonly options: Options;
  every(ms: number, fn: () => void): void;
  /** The connection of a player who is online; it ends when his account is opened elsewhere. */
  sessionOf(player: Player): (Line & { dismiss(): void }) | undefined;
}

/** Slow on purpose, against guessing; so it runs in the background. */
const derive = promisify<string, Buffer, number, Buffer>(scrypt);
/** How tokens, devices and other random secrets are written down. */
export const hash = (text: string) => createHash('sha256').update(text).digest('hex');
/** A token that has not been used for so long is forgotten. */
const TOKEN_LIFE = 30 * DAY;
/** Milliseconds after which changes are saved that no answer has waited for. */
const SAVED_EVERY = 500;
/** Tokens that are kept for a device: the one that it has used last, and the newest, some of which it may never have received. */
const MOST_TOKENS = 7;
/** Devices that open an account by themselves: the last ones. A browser that forgets everything is another one each time. */
const MOST_DEVICES = 20;

export class Accounts {
  private readonly file: File = { nextId: 10001, players: [], tokens: {}, shared: {} };
  private readonly players = new Map<number, Player>();
  private readonly byName = new Map<string, Player>();
  private readonly byDevice = new Map<string, Player>();
  readonly shared: Records;
  /** What the file says, and its length in bytes. */
  private written = '';
  private size = 0;
  private trouble = '';
  private readonly letGo: () => void = () => {};
  /** Where the file lies, if anything is to be saved. */
  private readonly place?: string;

  constructor(private readonly world: Surroundings) {
    const { save } = world.options;
    if (save) {
      mkdirSync(dirname(save), { recursive: true });
      this.place = placeOf(save);
      this.letGo = holdFile(this.place);
      if (existsSync(this.place)) Object.assign(this.file, read(this.place));
      world.every(SAVED_EVERY, () => this.saveLater());
    }
    this.shared = new Records(this.file.shared, world.now);
    for (const saved of this.file.players) this.enter(saved);
    for (const [key, token] of Object.entries(this.file.tokens)) {
      if (world.now() - token.since > TOKEN_LIFE) delete this.file.tokens[key];
    }
  }

  get all() {
    return [...this.players.values()];
  }

  get(userId: number) {
    return this.players.get(userId);
  }

  named(nickName: string) {
    return this.byName.get(nickName.toLowerCase());
  }

  /** The visitor whose device it is. */
  onDevice(machineId: string) {
    return this.byDevice.get(hash(machineId));
  }

  /** The account that was opened with that secret of its player's. */
  openedWith(secret: string) {
    const device = hash(secret); // once, however many accounts there are
    return this.all.find(({ saved }) => saved.device === device);
  }

  /** Whether the account was opened on that device, as a visitor's. */
  cameFrom({ saved }: Player, machineId: string) {
    return saved.device === hash(machineId);
  }

  /** The password comes `sealed`. */
  create(nickName: string, { password, machineId }: { password?: string; machineId?: string }) {
    const { cannon, vip, level = 1, away = 0 } = this.world.options;
    const paid = pointsForVip(vip ?? 0);
    const saved: Saved = {
      userId: this.file.nextId++,
      nickName,
      password,
      device: machineId && hash(machineId),
      faceIcon: '0',
      created: this.world.now() - away * DAY,
      items: { ...STARTING_BALANCES, ...this.world.options.balances },
      topScore: 0,
      exp: expFor(level),
      payAmountSum: paid,
      payPointSum: paid,
      ...STARTING_CANNONS,
      ...(cannon && { unlockedCannon: cannon, unlockedSecondaryCannon: cannon }),
      curSkin: 0,
      curSecondarySkin: 0,
      features: {},
    };
    saved.items[ITEM.gold] ??= 0;
    saved.items[ITEM.diamond] ??= 0;
    saved.topScore = saved.items[ITEM.gold]!;
    this.file.players.push(saved);
    return this.enter(saved);
  }

  rename(player: Player, nickName: string) {
    this.byName.delete(player.name.toLowerCase());
    player.saved.nickName = nickName;
    this.byName.set(nickName.toLowerCase(), player);
  }

  /** The password comes `sealed`. Devices that were logged in have to log in anew. */
  setPassword({ saved }: Player, password: string) {
    if (saved.device && !saved.password) this.byDevice.delete(saved.device);
    Object.assign(saved, { password, loginTokens: {} });
  }

  async checkPassword(player: Player, password: string) {
    const { password: kept } = player.saved;
    return !!kept && opens(kept, password);
  }

  /**
   * Gives the player's device a token that it keeps in place of the password; it works on that device only. The former token
   * stays valid until this one has been used, since the answer may never arrive.
   */
  remember({ saved }: Player) {
    const token = randomBytes(24).toString('hex');
    const device = saved.playsOn ?? '';
    const tokens = [...tokensOn(saved, device), hash(token)];
    if (tokens.length > MOST_TOKENS) tokens.splice(1, 1); // the first one is in use
    const { [device]: _, ...others } = saved.loginTokens ?? {};
    const latest = Object.entries(others).slice(1 - MOST_DEVICES);
    saved.loginTokens = { ...Object.fromEntries(latest), [device]: tokens };
    return token;
  }

  /** Whether the token is right. Using one shows that it has arrived, so older ones end. */
  remembers({ saved }: Player, machineId: string, token: string) {
    const device = hash(machineId);
    const tokens = tokensOn(saved, device);
    const used = tokens.indexOf(hash(token));
    if (!token || used < 0) return false;
    saved.loginTokens = { ...saved.loginTokens, [device]: tokens.slice(used) };
    return true;
  }

  /** Whether his last login was there. */
  wasOn({ saved }: Player, machineId: string) {
    return saved.playsOn === hash(machineId);
  }

  /** A player who has named a trusted device can log in on that one only. */
  mayPlayOn({ saved }: Player, machineId: string) {
    return !saved.trusted || saved.trusted === hash(machineId);
  }

  trustDevice({ saved }: Player, isTrusted: boolean) {
    saved.trusted = isTrusted ? saved.playsOn : undefined;
  }

  /**
   * A new token for a player who has shown who he is. The newer login wins: the former token and its connection end, so that
   * whoever holds the other device has nothing from it.
   */
  admit(player: Player, machineId: string) {
    const token = randomBytes(24).toString('hex');
    this.endLogins(player);
    this.world.sessionOf(player)?.dismiss();
    this.file.tokens[hash(token)] = { userId: player.id, since: this.world.now() };
    player.saved.playsOn = hash(machineId);
    player.saved.logins = player.logins + 1;
    return token;
  }

  endLogins(player: Player) {
    for (const [key, { userId }] of Object.entries(this.file.tokens)) {
      if (userId === player.id) delete this.file.tokens[key];
    }
  }

  byToken(token: string | undefined) {
    const known = token ? this.file.tokens[hash(token)] : undefined;
    if (!known) return undefined;
    if (this.world.now() - known.since > DAY) known.since = this.world.now();
    return this.players.get(known.userId);
  }

  close() {
    this.save();
    this.letGo();
  }

  /** What nobody waits for. The log tells once why nothing can be saved, and once that it can be again. */
  private saveLater() {
    let trouble = this.hasRoom() ? '' : 'its disk has no room, or is not there';
    try {
      this.save();
    } catch (error) {
      trouble ||= (error as Error).message;
    }
    if (trouble !== this.trouble)
      console.error(trouble ? `${this.place} cannot be saved: ${trouble}` : `${this.place} can be saved again`);
    this.trouble = trouble;
  }

  /** Saves what has changed. The new file takes the old one's place, so that a crash never leaves half a file. */
  save() {
    const { place } = this;
    const text = place && JSON.stringify(this.file);
    if (!text || text === this.written) return;
    writeFileSync(`${place}.new`, text, { mode: 0o600, flush: true });
    renameSync(`${place}.new`, place);
    flushFolder(dirname(place));
    this.written = text;
    this.size = Buffer.byteLength(text);
    for (const player of this.players.values()) player.savedAt = player.countedAt;
  }

  /** Whether the disk has room for what changes next: the new file lies beside the old one for a moment. */
  hasRoom() {
    if (!this.place) return true;
    try {
      const { blocks, bavail, bsize } = statfsSync(dirname(this.place));
      return !blocks || bavail * bsize > 2 * this.size; // some disks name no sizes
    } catch {
      return false;
    }
  }

  private readonly given: Home['given'] = (player, treasure) =>
    this.world.sessionOf(player)?.push(ClientCmd.TREASURE_UPDATE_NOTIFY, treasure);

  private enter(saved: Saved) {
    const { now, heard } = this.world;
    const player = new Player(saved, { now, heard, given: this.given });
    this.players.set(saved.userId, player);
    this.byName.set(saved.nickName.toLowerCase(), player);
    if (saved.device && !saved.password) this.byDevice.set(saved.device, player);
    return player;
  }
}

/** Hashes, the oldest first. */
const tokensOn = ({ loginTokens }: Saved, device: string) => loginTokens?.[device] ?? [];

/** Where a file lies, or will lie: there may be a link in its place. */
function placeOf(file: string): string {
  // the system follows the path: `realpathSync` and `resolve` would lose their way where ".." comes after a linked folder
  if (statSync(file, { throwIfNoEntry: false })) return realpathSync.native(file);
  const isLink = lstatSync(file, { throwIfNoEntry: false }); // to a file that is not there yet
  if (!isLink) return file;
  const target = readlinkSync(file);
  return placeOf(isAbsolute(target) ? target : `${dirname(file)}/${target}`);
}

/** Writes down which names its files have: until then, a power cut brings the former file back. Not every disk or system can. */
function flushFolder(folder: string) {
  try {
    const handle = openSync(folder, 'r');
    try {
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
  } catch {}
}

/** A damaged file stops the start and is left as it is: somebody may want to mend it. The same for one that is not for the server. */
function read(save: string): Partial<File> {
  try {
    return JSON.parse(readFileSync(save, 'utf8'));
  } catch (error) {
    const isDamaged = error instanceof SyntaxError;
    const what = isDamaged ? 'is damaged' : 'cannot be read';
    const cure = isDamaged ? 'Mend it, move it away' : 'Let the server read it';
    throw new UnreadableFile(`${save} ${what} (${(error as Error).message}). ${cure}, or start with --save=…`);
  }
}

export class UnreadableFile extends Error {}

/** Passwords and other secrets of players, salted. */
export async function sealed(secret: string) {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${(await derive(secret, salt, 32)).toString('hex')}`;
}

/** Whether it is the secret that was sealed. */
export async function opens(kept: string, secret: string) {
  const [salt = '', key = ''] = kept.split(':');
  return timingSafeEqual(await derive(secret, Buffer.from(salt, 'hex'), 32), Buffer.from(key, 'hex'));
}
