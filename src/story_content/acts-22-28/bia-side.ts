import { temFlag } from "../guards";

// Where the answer of that Sunday took Bia.

export const biaCapitalH7 = (): boolean => temFlag("h19_bia_capital");
/** In the player's team; leaving for the Capital counts for more than having joined before. */
export const biaEquipeH7 = (): boolean => !biaCapitalH7() && (temFlag("h19_bia_fica") || temFlag("bia_equipe"));
