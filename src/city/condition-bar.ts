export { barraCond, tomCond } from "../shell";
