// From where each fish was hit last, by its id: some die along that way. `t` is when.
export const bulletPosCache = new Map<string, { t: number; angle: number }>();
