import { S } from "../../core";

/** She went to the Capital. */
export const biaCapitalH8 = (): boolean => !!S?.flags["h19_bia_capital"];
