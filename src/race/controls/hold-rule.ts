import type { Sim } from "../../sim";
import { keys, presoNaMao } from "../input";

/** The driver holds the car on the line: with the clutch, or on a converter box with the brake. */
export const seguraLargada = (s: Sim): boolean => keys.clutch || (!!s.cx.conv && keys.brake);

/** The transbrake is held: it takes the place of the clutch. */
export const travaPresa = (s: Sim): boolean => s.cx.trava && keys.clutch;

/** A converter box without transbrake waits on the foot brake. */
export const seguraNoFreio = (s: Sim): boolean => !!s.cx.conv && !s.cx.trava;

/** The driver's own hand or foot is on what holds the car: until then the game holds it for him. */
export const seguraNaMao = (s: Sim): boolean => presoNaMao(seguraNoFreio(s) ? "brake" : "clutch");
