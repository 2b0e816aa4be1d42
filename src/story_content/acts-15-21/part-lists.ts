/** One turbo of 88 mm or more, or something that moves as much air. */
export const TURBO_88_H6 = ["t88", "t98", "t106", "bi72", "bi76", "bi88", "bi98", "cp88", "cp118"];

/** Everything that a belt drives. */
export const BLOWER_H6 = ["blower", "centr", "centr2", "centr3", "blw871", "blw1471", "blwsc"];

/** Two turbos, or a supercharger. */
export const BI_COMP_H6 = [
  ...["bi50", "bi58", "bi67", "bi62", "bi72", "bi76", "bi88", "bi98"],
  ...["blower", "centr", "centr2", "centr3", "blw871", "blw1471", "blwsc"],
];
