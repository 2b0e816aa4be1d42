import { type Build, S } from "../../core";

/** This is the very build that the loaded game keeps for the car: only then do its wear and damage count. */
export const ehDonoDoBuild = (id: string, b: Build): boolean => !!S?.builds && S.builds[id] === b;
