// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build } from "../../core";
import type { LinhaRival } from "../../rules";
import { fl4H6, fl6H6, pressaoH6, V8_H6 } from "./free-class-builds";

/**
 * Has to be spread after the preset. `FL6_H6` and `V8_H6` both set `suspR: "ladder"`, and the
 * later spread wins, so `{ ...V8_H6, ...TUBS }` ends with `link4` while the reverse order would
 * bring `ladder` back and keep only the `tubs`. In the `fl6H6` rows the helper sees to this by
 * laying its second argument over the preset. The V8 rows have no helper: they write `car` and
 * `pecas` themselves, and must also give `ic`, plus `wg` where there is a turbo, because `V8_H6`
 * leaves both out. `nara16` takes `link4` alone, without the `tubs`.
 */
const TUBS: Partial<Build> = { suspR: "link4", caixaAr: "tubs" };
/**
 * Laid over `FL4_H6` for the two `chevette` rows. It swaps the block from `2.1r` to `xe2.2r` and
 * the head from `v16` to `racing`, and adds the rear suspension and bar that the four-cylinder
 * preset lacks; the rest, such as `billet4` and `metanol`, stays. `motor` and `kits` name the same
 * engine and should change together. Arrays are replaced whole by a spread, so a row that passed
 * its own `kits` would lose `c20xe`. In `caique16`, `wg: "m10"` then replaces the preset's `m20`,
 * and `pressaoH6(1.8, 2.1, 2.2)` gives 1.8, 2.1, 2.2, 2.2, 2.2 bar by gear.
 */
const COMETA_16V: Partial<Build> = {
  motor: "c20xe", kits: ["c20xe"], bloco: "xe2.2r", cabecote: "racing", suspR: "ladder", barra: "ajustavel",
};

/** The champions of the regions, the Capital's team and the crowd of the closed avenue. */
export const rivaisDaForcaLivre = (): Record<string, LinhaRival> => ({
  tuca15: { nome: "Tuca Serrano", char: "tuca", paint: "laranja", pers: "calmo", ajuste: pressaoH6(2.2, 2.6, 2.8),
    ...fl4H6("fusca", { turbo: "t88", roda: "drag5p" }) },
  dario15: { nome: "Dário Neblina", char: null, paint: "cinza", pers: "nervoso", ajuste: pressaoH6(2.2, 2.6, 2.8),
    ...fl4H6("fernao_sedan", { turbo: "t88", suspF: "regulavel", roda: "estrela5" }) },
  lia15: { nome: "Lia Geada", char: null, paint: "branco", pers: "calmo", ajuste: pressaoH6(1.8, 2.2, 2.4),
    ...fl6H6("imperial_rural", { turbo: "t98", roda: "beadlock" }) },
  nara15: { nome: "Nara Litoral", char: "nara", paint: "azul_claro", pers: "calmo", ajuste: pressaoH6(2, 2.5, 2.7),
    ...fl6H6("imperial_rural", { turbo: "t98", roda: "beadlock" }) },

  nara16: { nome: "Nara Litoral", char: "nara", paint: "azul_claro", pers: "calmo", ajuste: pressaoH6(2.2, 2.7, 2.9),
    ...fl6H6("imperial_rural", { turbo: "t98", suspR: "link4", roda: "beadlock" }) },
  caique16: { nome: "Caíque Maré", char: null, paint: "verde", pers: "nervoso", ajuste: pressaoH6(1.8, 2.1, 2.2),
    ...fl4H6("chevette", { ...COMETA_16V, turbo: "t80", wg: "m10", roda: "tala7" }) },
  iara16: { nome: "Iara do Cais", char: null, paint: "vinho", pers: "cascudo", ajuste: pressaoH6(1.5, 1.7, 1.8),
    ...fl6H6("imperial_cupe", { turbo: "t88", wg: "m14", roda: "raio12" }) },

  marcao17: { nome: "Marcão Turbo", char: "marcao", paint: "vermelho", pers: "marrento", ajuste: pressaoH6(2, 2.4, 2.6),
    ...fl6H6("imperial_cupe", { turbo: "bi62", roda: "raio12", tampa: "competicao" }) },

  tati18: { nome: "Tati Chuva", char: "tati", paint: "azul_claro", pers: "calmo", ajuste: pressaoH6(1.4, 1.7, 1.8),
    ...fl4H6("fusca", { turbo: "t67", comb: "nitrometano", nmPct: 10, roda: "disco" }) },
  kelly18: { nome: "Kelly Nitro", char: "kelly", paint: "vermelho", pers: "nervoso", ajuste: pressaoH6(2.6, 3, 3.3),
    ...fl4H6("chevette", { ...COMETA_16V, turbo: "t98", nitro: "direto", aqNitro: "manta", roda: "estrela5" }) },

  vitor19: { nome: "Vítor Calibre", char: "vitor", car: "bravio", paint: "azul", pers: "calmo", ajuste: pressaoH6(1.6, 1.8, 2),
    pecas: { ...V8_H6, ...TUBS, turbo: "bi67", wg: "m14", ic: "front", fibra: "frente", roda: "beadlock" } },
  bia19: { nome: "Bia Lambda", char: "bia", paint: "roxo", ajuste: pressaoH6(2, 2.4, 2.6),
    ...fl6H6("imperial_cupe", { turbo: "t98", roda: "colmeia", polias: "regulavel", corPolia: "roxo" }) },
  bras19: { nome: "Comandante Brás", char: "bras", paint: "cinza", pers: "cascudo", ajuste: pressaoH6(2.4, 2.8, 3),
    ...fl6H6("imperial_cupe", { ...TUBS, turbo: "t106", fibra: "frente", roda: "beadlock" }) },

  lazaro20: { nome: "Lázaro", char: "lazaro", car: "bravio", paint: "preto", pers: "cascudo",
    pecas: { ...V8_H6, turbo: "blw871", ic: "none", roda: "tala7" } },
  rafa20: { nome: "Rafa Turbina", char: "rafa", paint: "preto", pers: "nervoso", ajuste: pressaoH6(2, 2.4, 2.6),
    ...fl4H6("fernao", { turbo: "t80", pneu: "drag_radial", suspF: "regulavel", roda: "estrela5", tampa: "aletada" }) },
  marta20: { nome: "Dona Marta", char: "marta", paint: "preto", pers: "cascudo", ajuste: pressaoH6(1.6, 2, 2.2),
    ...fl6H6("imperial_rural", { turbo: "t88", pneu: "drag_radial", internos: "forj6", cabecote: "preparado",
      comando: "c290", roda: "raio12" }) },
  farol20: { nome: "Farol Baixo", char: "farol", paint: "preto", pers: "nervoso", ajuste: pressaoH6(1.8, 2.2, 2.4),
    ...fl6H6("imperial_cupe", { turbo: "t88", pneu: "drag_radial", roda: "turbina5" }) },
  pacoca20: { nome: "Paçoca", char: "pacoca", paint: "vermelho", pers: "nervoso", ajuste: pressaoH6(1.8, 2.2, 2.4),
    ...fl4H6("fernao_sedan", { turbo: "t80", pneu: "drag_radial", cabecote: "racing", roda: "raio12" }) },
  pipoca20: { nome: "Zé Pipoca", char: "pipoca", paint: "verde", pers: "marrento", ajuste: pressaoH6(2, 2.4, 2.6),
    ...fl4H6("fernao_sedan", { turbo: "t88", pneu: "drag_radial", cabecote: "racing", roda: "petala8", tampa: "aletada" }) },

  tuca21: { nome: "Tuca Serrano", char: "tuca", paint: "laranja", pers: "calmo", ajuste: pressaoH6(1.5, 1.8, 2),
    ...fl4H6("fusca", { turbo: "t88", comb: "nitrometano", nmPct: 15, roda: "drag5p" }) },
  nara21: { nome: "Nara Litoral", char: "nara", paint: "azul_claro", pers: "calmo", ajuste: pressaoH6(2.2, 2.6, 2.8),
    ...fl6H6("imperial_rural", { ...TUBS, turbo: "bi72", roda: "beadlock" }) },
  sam21: { nome: "Sam Tração", char: "sam", paint: "laranja", pers: "cascudo", ajuste: pressaoH6(2.8, 3.2, 3.4),
    ...fl6H6("imperial_rural", { turbo: "bi72", tracao: "awd", pneuL: "drag_radial", barra: "nao", suspR: "regulavel",
      roda: "beadlock" }) },
  vitor21: { nome: "Vítor Calibre", char: "vitor", car: "bravio", paint: "azul", pers: "calmo", ajuste: pressaoH6(1.6, 1.8, 1.9),
    pecas: { ...V8_H6, ...TUBS, turbo: "bi76", wg: "m14", ic: "front", fibra: "frente", roda: "beadlock" } },
  valdir21: { nome: "Doutor Valdir", char: "valdir", car: "bravio", paint: "azul", pers: "marrento", ajuste: pressaoH6(1.6, 2, 2.2),
    pecas: { ...V8_H6, ...TUBS, turbo: "cp88", wg: "m14", ic: "front", roda: "estrela5", polias: "regulavel",
      corPolia: "dourado" } },
});
