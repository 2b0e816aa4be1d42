import { temFlag } from "../guards";

/** That Sunday she went to the Capital. */
export const biaCapitalH7 = (): boolean => temFlag("h19_bia_capital");
