// Everything that the guide says, by id: the steps of the tour, the explanations of windows, hints at controls, and offers of
// rooms. The words are in the language tables, the voices in resources/sound/guides.ts.
import { PlayerData } from '#core/player/PlayerData';
import { GameTypeId } from '#core/player/room';

/** How a step looks. A step without a look only keeps the player from tapping while an award flies. */
export enum Look {
  bubble = 1,
  finger,
  /** A hand that moves over the sea. */
  aim,
  /** The step that leads to the shop after the first draw. */
  shop,
}

export interface GuideRow {
  readonly type?: Look;
  /** The key of the words. */
  readonly words?: string;
  /** The sound file of the voice, below "sound/". */
  readonly audio?: string;
  /**
   * If given, the step covers the screen and takes all taps: "dark" with a shade, "clear" without one. Otherwise the player can
   * use the screen freely.
   */
  readonly mask?: 'dark' | 'clear';
  /** Only a tap on the control that the step points at leads on. That control shines above the mask. */
  readonly top?: boolean;
  /** The tap that leads on is also passed to what lies beneath. */
  readonly noSwallow?: boolean;
  /** The bubble has buttons: one to go on, and one to skip the rest of the tour. */
  readonly showGo?: boolean;
  readonly showJump?: boolean;
  /** Where the bubble stands, from the middle of the screen. If missing, it stands beside the control. */
  readonly offset?: readonly [x: number, y: number];
  /** What follows the step: a number is the next step of the tour, a text is the id that is marked as seen. */
  readonly jumpId?: number | string;
}

type Rows = Readonly<Record<number, GuideRow>>;

const { bubble, finger, aim, shop } = Look;
const MIDDLE = [0, -40] as const;
/** The place of the bubble above a chest. */
const HIGH = [0, 214] as const;
/** The place of the bubble that leaves the middle of the screen to the fish, and the badge of a catch beside it free. */
const LOW = [-36, -108] as const;

/** A step that waits while an award flies to the player's seat. */
const flight = (jumpId: number): GuideRow => ({ mask: 'clear', jumpId });
/** A step that points at a button and waits until the player taps it. */
const use = (jumpId: number, words: string, audio: string): GuideRow => ({
  type: bubble,
  words,
  audio: `guide/${audio}`,
  mask: 'dark',
  top: true,
  jumpId,
});
const tell = (jumpId: number, words: string, audio: string, more: Partial<GuideRow> = {}): GuideRow => ({
  type: bubble,
  words,
  audio: `guide/${audio}`,
  mask: 'clear',
  offset: MIDDLE,
  jumpId,
  ...more,
});

/** The tour. The lottery's last step leads to the shop, 22, and from there back to 16. */
const data: Rows = {
  1: { type: bubble, words: 'guideData1', audio: 'guide/XS_01', offset: HIGH, jumpId: 2 },
  2: { type: finger, jumpId: 3 },
  3: tell(4, 'guideData3', 'XS_02', { mask: 'dark', showGo: true, showJump: true }),
  4: { type: aim, words: 'guideData4', audio: 'guide/XS_03', jumpId: 5 },
  5: tell(6, 'guideData5', 'XS_04', { mask: 'dark' }),
  6: use(7, 'guideData6', 'XS_05'),
  7: flight(8),
  8: use(9, 'guideData8', 'XS_06'),
  9: tell(10, 'guideData9', 'XS_07', { offset: [-92, 116] }),
  10: use(11, 'guideData10', 'XS_08'),
  11: flight(12),
  12: use(13, 'guideData12', 'XS_09'),
  13: tell(14, 'guideData13', 'XS_10', { offset: LOW }),
  14: use(15, 'guideData14', 'XS_11'),
  15: { type: finger, mask: 'dark', top: true, jumpId: 16 },
  16: use(17, 'guideData16', 'XS_12'),
  17: flight(18),
  18: use(19, 'guideData18', 'XS_13'),
  19: use(20, 'guideData19', 'XS_14'),
  20: flight(21),
  21: tell(22, 'guideData21', 'XS_15'),
  22: { type: shop, audio: 'guide/XS_22', mask: 'dark' },
};

/** The lowest place at which a bubble can be read. */
const BELOW = [0, -300] as const;

type Words = readonly [id: number, voice: number, more?: Partial<GuideRow>];

/** For explanations that point at a control of the window: only a tap on that control leads on. */
const AT_CONTROL = { top: true, mask: 'dark', noSwallow: false, offset: undefined } as const;
/** For explanations that the player has to close before he can use the window. */
const FIRST = { noSwallow: false } as const;

const WINDOWS: readonly Words[] = [
  [10000, 3], // the bag
  [10001, 1, FIRST], // the exchange shop, and its way out
  [10002, 2, AT_CONTROL],
  [10003, 4, AT_CONTROL], // signing in: the button for everything at once, and the reward of the next day
  [10004, 5, AT_CONTROL],
  [10005, 6, AT_CONTROL], // the daily gifts: the free one, and the packs
  [10006, 7],
  [10007, 8], // the Grand Prix
  [10008, 9],
  [10009, 10, FIRST], // the warehouse
  [10010, 10, FIRST], // the safe box
  [10011, 11],
  [10012, 12], // the tasks of the day, and the growth tasks
  [10013, 13],
  [10014, 14, FIRST], // the forge: what it needs, and its button
  [10015, 15, AT_CONTROL],
  [10016, 16, FIRST], // the second cannon
  [10017, 17, { ...FIRST, mask: 'dark' }], // the exchange of warheads for magic stones
];

const windowRow = ([id, voice, more]: Words): [number, GuideRow] => [
  id,
  {
    type: bubble,
    words: `moduleData${id - 9999}`,
    audio: `guide/MD_${String(voice).padStart(2, '0')}`,
    mask: 'clear',
    noSwallow: true,
    offset: BELOW,
    jumpId: String(id),
    ...more,
  },
];

/** The explanations of windows. 10018 has nothing to say: it only notes that the player has seen the exchange shop. */
const moduleData: Rows = { ...Object.fromEntries(WINDOWS.map(windowRow)), 10018: {} };

/** Hints at controls, and the offers of rooms, whose `jumpId` is the type of the room. */
const triggerData: Rows = {
  20000: { type: bubble, words: 'guide_forge', offset: [0, 54], jumpId: '20000' },
  20001: { type: finger, offset: [12, -30], jumpId: '20001' },
  20002: { type: finger, offset: [16, -34], jumpId: '20002' },
  20003: { jumpId: String(GameTypeId.treasure) },
  20004: { jumpId: String(GameTypeId.dragonPalace) },
  20005: { jumpId: String(GameTypeId.abyss) },
  20006: { jumpId: String(GameTypeId.energy) },
  20007: { jumpId: String(GameTypeId.glacier) },
  20008: { jumpId: String(GameTypeId.tribalWar) },
};

const tables: Readonly<Record<number, Rows>> = { 1: data, 2: moduleData, 3: triggerData };

export const guideData = {
  data,
  moduleData,
  triggerData,
  getDataById: (id: number): GuideRow | undefined => tables[PlayerData.checkGuideTypeById(id) ?? 0]?.[id],
};
