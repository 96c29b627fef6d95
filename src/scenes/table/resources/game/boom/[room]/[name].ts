// Rooms with explosions of their own keep them in a folder.
import blastPrefab from '../[name]';

export default (_room: string, name: string) => blastPrefab(name);
