// biome-ignore-all format: a car's parts stand grouped as a mechanic would read them out.
import type { Build, Tune } from "../../core";

/** Four cylinders for the free class. */
export const FL4_H6: Partial<Build> = {
  bloco: "2.1r", cabecote: "v16", comando: "c310", alim: "inj", ecu: "m3", wg: "m20", ic: "front", bicos: "b720",
  bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet4",
  gaiola: "b", para: "duplo", peso: "p150", visual: "prep",
};
/** Six in line. */
export const FL6_H6: Partial<Build> = {
  bloco: "4.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", wg: "m20", ic: "front", bicos: "b720",
  bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet6",
  suspF: "regulavel", suspR: "ladder", barra: "ajustavel", gaiola: "b", para: "duplo", peso: "p150", visual: "prep",
};
/** V8; wastegate and intercooler depend on what blows into it. */
export const V8_H6: Partial<Build> = {
  bloco: "v5.8r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", bicos: "b720",
  bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet8",
  suspF: "regulavel", suspR: "ladder", barra: "ajustavel", gaiola: "b", para: "duplo", peso: "p150", visual: "prep",
};

/** The light rear-engined one only gets there with another engine, and with something that holds its nose down. */
const MOTOR_DO_FUSCA: Partial<Build> = { motor: "ap", kits: ["ap"], barra: "ajustavel" };

interface CarroDeRival {
  car: string;
  pecas: Partial<Build>;
}

/** A model in free-class trim; `o` goes over the preset. */
export const fl4H6 = (car: string, o: Partial<Build>): CarroDeRival => ({
  car, pecas: { ...FL4_H6, ...(car === "fusca" && MOTOR_DO_FUSCA), ...o },
});
export const fl6H6 = (car: string, o: Partial<Build>): CarroDeRival => ({ car, pecas: { ...FL6_H6, ...o } });

/** Boost in first gear, in second and from third on, bar. */
export const pressaoH6 = (a: number, b: number, c: number): Partial<Tune> => ({ boostGear: [a, b, c, c, c] });
