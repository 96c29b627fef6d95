// The look of the table and of what is won there: its own entry, since the login and the hall do without.

// ── cannons, what they fire and what that does ──

export * from './blasts';
export * from './cannons';
export * from './casings';
export * from './drill';
export * from './figures/ahead';
export * from './figures/characters';
export * from './figures/heads';
export * from './figures/puppets';
export * from './hints';
export * from './sea/lids';
export * from './serpents/Serpent';
export * from './shots';
export * from './tableSigns';

// ── what is won, and how that is celebrated ──

export * from './prizes/bigWin';
export * from './prizes/cabinet';
export * from './prizes/cards';
export * from './prizes/chests';
export * from './prizes/coins';
export * from './prizes/covering';
export * from './prizes/flyers';
export * from './prizes/honours';
export * from './prizes/rollers';
export * from './prizes/showers';
export * from './prizes/wheel';
