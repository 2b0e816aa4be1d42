import { NPC_APELIDOS, NPC_NOMES, nomeNPC, PERSONALIDADES } from "../../rules";
import { PINTURAS } from "../../catalogue";
import { arredonda, pick, rng, S } from "../../core";
import { moldesGc } from "./moulds";
import { anoCatGc, type PilotoGc } from "./season-record";
import { type CatGc, distCatGc } from "./season-tables";

// biome-ignore format: a list of names.
export const NOMES_GC: readonly string[] = [
  "Zé Coletor", "Lia Wheelie", "Duda Paraquedas", "Nando Billet", "Rô do Metanol", "Cris Slick", "Tito 60 Pés", "Neca Blower",
  "Vera Ladder", "Gui Corte-Giro", "Paulão do Dino", "Mari Turbina", "Juca Wastegate", "Bel Lambda", "Ciço da Retífica",
  "Dani Cola", "Fausto Árvore", "Kátia Bicos", "Baiano do 2-Step", "Lelo Fibra", "Sônia Coroa", "Amaral Pistão",
  "Tuti Parafuso", "Ruivo do Tubular", "Gina Linha", "Pepe Embreagem",
];

const RODAS_GC = [
  ...["estrela5", "colmeia", "malha", "petala8", "disco", "drag5p", "furos5p", "furos8", "trama", "beadlock"],
];

/** Drivers of a class in a year. */
const ELENCO_GC = 23;
/** Base time of a field without any car, s. */
const SEM_MOLDE = 8;

/** Different names: those of the list first, then made-up ones. */
export function nomesElencoGc(r: () => number, n: number): string[] {
  const lista = [...NOMES_GC];
  const nomes = new Set<string>();
  const inventa = (): string => nomeNPC(pick(r, NPC_NOMES), pick(r, NPC_APELIDOS));
  while (nomes.size < n) {
    const nome = lista.length ? lista.splice(Math.floor(r() * lista.length), 1)[0] : inventa();
    nomes.add(nomes.has(nome) ? inventa() : nome);
  }
  return [...nomes];
}

const semente = (ano: number, cat: CatGc): number =>
  ano * 104729 + cat.length * 7907 + cat.charCodeAt(0) * 31 + ((S.criado || 0) % 9973);

/** Draws the cast: the order of the draws decides who comes. Low numbers are the fast ones. */
function sorteia(ano: number, cat: CatGc): PilotoGc[] {
  const moldes = moldesGc(cat);
  const r = rng(semente(ano, cat));
  const nomes = nomesElencoGc(r, ELENCO_GC);
  const temperamentos = Object.keys(PERSONALIDADES);
  return nomes.map((nome, k) => {
    const m = moldes.length ? k % moldes.length : 0;
    const base = moldes.length ? moldes[m].et201 : SEM_MOLDE;
    const f = 0.97 + 0.11 * ((k + 2.5 * r()) / 25.5);
    return {
      k,
      nome,
      av: `gc|${ano}|${cat}|${k}`,
      m,
      et: arredonda(base * f, 3),
      cons: arredonda(0.012 + 0.03 * r(), 3),
      rt: arredonda(0.05 + 0.11 * r(), 3),
      pers: pick(r, temperamentos),
      paint: pick(r, PINTURAS),
      roda: pick(r, RODAS_GC),
      num: 1 + Math.floor(98 * r()),
      adere: r() < 0.6,
    };
  });
}

/** The drivers of a class in a year: drawn once, then they stay. */
export function elencoGc(ano: number, cat: CatGc): PilotoGc[] {
  const T = anoCatGc(ano, cat);
  return (T.pilotos ??= sorteia(ano, cat));
}

/** The quarter mile of a driver whose car never got there, as a share of the eighth. */
const SEM_402 = 1.6;

/** What a driver runs over the distance of the class, s. */
export function etNaDistGc(cat: CatGc, { et, m }: PilotoGc): number {
  if (distCatGc(cat) !== 402) return et;
  const molde = moldesGc(cat).at(m);
  return arredonda(et * (molde?.et402 ? molde.et402 / molde.et201 : SEM_402), 3);
}
