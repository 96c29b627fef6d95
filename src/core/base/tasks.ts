// The lists and kinds of tasks, as the game and its server name them.

/** What the ids of a list's tasks begin with. Features have others for theirs. */
export const LISTS = { daily: 'MR', growth: 'CZ', lessons: 'XS' } as const;
/** Which list a task is on. */
export const listOf = (id: string) => id.slice(0, 2);

/** What a task counts: `tasktype` of its row. */
export enum TaskType {
  daysSigned = 1,
  daysInRow = 2,
  paid = 3,
  skillsUsed = 4,
  fishCaught = 5,
  goldWon = 6,
  contests = 7,
  contestScore = 8,
  bestCatch = 9,
  bigFish = 10,
  draws = 11,
  cannon = 12,
  tasksDone = 13,
  packsBought = 14,
  hoursOnline = 15,
  dayChest = 16,
  goldHeld = 17,
  diamondsSpent = 18,
  freeGifts = 20,
  growthChest = 21,
}

/** The `Status` of a task that is finished, but its reward needs a higher cannon. */
export const LOCKED = 2;
