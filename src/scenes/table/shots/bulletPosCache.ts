// The angle at which each fish was last hit, by fish id: some fish are knocked back that way. `t` is the time of the
// hit.
export const bulletPosCache = new Map<string, { t: number; angle: number }>();
