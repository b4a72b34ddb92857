/** A record's id, which the back end gives now as a number and now as a text. */
export type Id = number | string;
