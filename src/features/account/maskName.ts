// Names of players as others read them.

/** The first two letters, and those from the sixth on: enough to know a friend by, and too little to find a stranger. */
export function maskName(name: string) {
  const letters = [...name];
  return `${letters.slice(0, 2).join('')}***${letters.slice(5).join('')}`;
}
