// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { LinhaRival } from "../../../rules";

/**
 * The rows follow the order in which the scenes send the player from one rival to the next, ending
 * with Lázaro. The dialogue describes some of these cars, such as the green fernao_sedan, the
 * black imperial_rural and the black chevette, so a change of car or paint here needs the same
 * change in the scenes. Lázaro's row is the one that names a motor, and its bloco and kits belong
 * to that same c20xe, so the three should move together. Marta has an ajuste value and no pers,
 * while the other five have a pers and no ajuste.
 */
export const RIVAIS_MADRUGADA: Record<string, LinhaRival> = {
  pacoca: { nome: "Paçoca", char: "pacoca", car: "fernao_sedan", paint: "vermelho", pers: "nervoso",
    pecas: { comando: "c270", turbo: "t50", wg: "m07", bicos: "b60", emb: "ref", pneu: "radial", roda: "raio12" } },
  tati: { nome: "Tati Chuva", char: "tati", car: "fusca", paint: "azul_claro", pers: "calmo",
    pecas: { bloco: "bx1.9", comando: "c270", alim: "carb2", turbo: "t47", wg: "m04", bomba: "eletrica", emb: "ref",
      pneu: "drag_radial", roda: "disco" } },
  pipoca: { nome: "Zé Pipoca", char: "pipoca", car: "fernao_sedan", paint: "verde", pers: "marrento",
    pecas: { bloco: "1.8", comando: "c270", alim: "inj", ecu: "m2", turbo: "t58", wg: "m10", ic: "front", bicos: "b60",
      comb: "etanol", ign: "bobinas", emb: "cer", pneu: "drag_radial", roda: "petala8", visual: "prep", tampa: "aletada" } },
  marta: { nome: "Dona Marta", char: "marta", car: "imperial_rural", paint: "preto", ajuste: { parafuso: 1.6 },
    pecas: { comando: "c270", alim: "carb2", turbo: "t58", wg: "m04", bomba: "alta", ign: "bobinas", emb: "cer",
      pneu: "drag_radial", suspR: "drag", roda: "raio12" } },
  farol: { nome: "Farol Baixo", char: "farol", car: "imperial_cupe", paint: "preto", pers: "nervoso",
    pecas: { comando: "c270", alim: "inj", ecu: "m2", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol",
      ign: "bobinas", emb: "cer", cambio: "curto", pneu: "drag_radial", suspR: "drag", peso: "p60", roda: "turbina5", visual: "prep" } },
  lazaro: { nome: "Lázaro, o Rei da Madrugada", char: "lazaro", car: "chevette", paint: "preto", pers: "cascudo",
    pecas: { motor: "c20xe", bloco: "xe2.0", kits: ["c20xe"], alim: "inj", ecu: "m3", turbo: "t67", wg: "m10", ic: "front",
      bicos: "b8x60", comb: "etanol", ign: "bobinas", emb: "cer", cambio: "curto", pneu: "drag_radial", internos: "forj4",
      suspR: "drag", peso: "p60", roda: "tala7", visual: "prep" } },
};
