/** The room's second door, for runs driven again: what the workshop lets on the track, without its windows. */
export { montavel } from "./fit/buildable";
export { faltaSegPassada } from "./inspection/safety-bands";
