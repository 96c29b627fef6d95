// Tips that the Load scene shows on the way to a table, by room. Each is a key of the language tables, or a text from
// the server.

const shared = ['tip_1', 'tip_2', 'tip_3', 'tip_4', 'tip_5', 'tip_6'];

/** The rooms that have tips. */
export const TIP_ROOMS = [1, 2, 3, 4, 10, 13, 14, 15] as const;

export const scene_tips: Record<number, string[]> = Object.fromEntries(
  TIP_ROOMS.map((room) => [room, [...shared, `tip_room${room}`]]),
);
