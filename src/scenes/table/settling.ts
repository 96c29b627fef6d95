// A player who has just sat down first sees where he sits. So many seconds later, he is told what can wait: his task, and
// what the drawers have for him.
export const SETTLES = 4;
