import { arredonda, ganchos, rng, S, brl } from "../../core";
import { salvar, difAtual } from "../../save";
import { oa } from "../../characters";
import { lutaIAGc } from "./bracket";
import { nomePilotoGc } from "./field";
import { pontosGc, premioTituloGc } from "./prizes";
import { chaveEvGc, fechaGc } from "./season-days";
import { anoCatGc, CHAVE_EU, EU_GC, gcSave, type InscritoGc, type TemporadaGc } from "./season-record";
import { CAL_GC, type CatGc, ehCatGc, type EventoDoAno, nomeCatGc } from "./season-tables";
import { tr } from "../../i18n";

const FAMA_DO_TITULO = 25;
const DIAMANTES_DO_TITULO = 30;

export const chaveDePontos = (k: InscritoGc): string => (k === EU_GC ? CHAVE_EU : String(k));
const inscritoDe = (chave: string): InscritoGc => (chave === CHAVE_EU ? EU_GC : Number(chave));

export interface LinhaPontos {
  chave: string;
  nome: string;
  pontos: number;
}

export const nomeNaTemporada = (ano: number, cat: CatGc, chave: string): string =>
  nomePilotoGc({ ano, cat, cidades: null, rivais: [] }, inscritoDe(chave));

/** The table of a season. Of equal points a driver of the cast comes first, the lower number before the higher. */
export const tabelaGc = (ano: number, cat: CatGc, { pontos }: TemporadaGc): LinhaPontos[] =>
  Object.keys(pontos)
    .sort((a, b) => pontos[b] - pontos[a] || (inscritoDe(a) >>> 0) - (inscritoDe(b) >>> 0))
    .map((chave) => ({ chave, nome: nomeNaTemporada(ano, cat, chave), pontos: pontos[chave] }));

export function somaPontos(
  T: TemporadaGc,
  d: EventoDoAno,
  ordem: readonly InscritoGc[],
  naChave: (k: InscritoGc) => boolean,
) {
  ordem.forEach((k, i) => {
    const chave = chaveDePontos(k);
    T.pontos[chave] = (T.pontos[chave] ?? 0) + pontosGc(d, i, naChave(k));
  });
}

function pagaTitulo(ano: number, cat: CatGc): string {
  const v = premioTituloGc(cat);
  S.money += v;
  S.stats.ganhos += v;
  S.famaPista += FAMA_DO_TITULO;
  const titulo = `${oa("Campeão", "Campeã")} da Sprintol Cup`;
  gcSave()!.trofeus.push({ ano, id: "temporada", titulo, cat, pos: 1, premio: v, dia: S.dia });
  ganchos.ganharDiamantes?.(DIAMANTES_DO_TITULO, undefined, true);
  return ` ${oa("CAMPEÃO", "CAMPEÃ")} DA SPRINTOL CUP NA ${tr(nomeCatGc(cat)).toUpperCase()}! + ${brl(v)}`;
}

/** Decides the title of a season, once; what it has to say, or "". */
export function fechaTemporadaGc(ano: number, cat: CatGc): string {
  const T = anoCatGc(ano, cat);
  const [campeao] = tabelaGc(ano, cat, T);
  if (T.campeao !== null || !campeao) return "";
  T.campeao = campeao.chave;
  return campeao.chave === CHAVE_EU ? pagaTitulo(ano, cat) : ` Título da ${nomeCatGc(cat)}: ${campeao.nome}.`;
}

/** Runs a stage that nobody of the player's garage was at. */
function correSemVoce(T: TemporadaGc, ano: number, cat: CatGc, d: EventoDoAno): void {
  const r = rng(ano * 977 + d.dia * 31 + cat.length);
  const D = difAtual();
  const tempos = T.pilotos!.slice(0, d.inscritos - 1).map(({ k, et, cons }) => {
    const tempo = et * (1 + (r() - 0.35) * cons * D.cons);
    return { k, et: tempo + (r() < 0.05 ? 50 : 0) };
  });
  tempos.sort((a, b) => a.et - b.et);
  const quali = tempos.map(({ k, et }) => ({ k, et: arredonda(et, 3) }));
  const onde = { ano, cat, indice: null, quali };
  let vivos = tempos.slice(0, d.chave).map(({ k }) => k);
  const chave = new Set(vivos);
  const cairam: InscritoGc[] = [];
  while (vivos.length > 1) {
    const passam: InscritoGc[] = [];
    for (let i = 0; i < vivos.length / 2; i++) {
      const [a, b] = [vivos[i], vivos[vivos.length - 1 - i]];
      const v = lutaIAGc(onde, a, b, r) ?? a;
      passam.push(v);
      cairam.unshift(v === a ? b : a);
    }
    vivos = passam;
  }
  const fora = tempos.map(({ k }) => k).filter((k) => !chave.has(k));
  somaPontos(T, d, [...vivos, ...cairam, ...fora], (k) => chave.has(k));
  T.etapas[d.id] = { voce: null, vencedor: vivos[0], faltou: true };
}

/** The events that score points, in the order of the year. */
export const ETAPAS_GC: readonly EventoDoAno[] = CAL_GC.filter(({ pontos }) => pontos);

/** Runs the stages of a season that closed without the player; true when it then lacks none. */
export function correEtapasPerdidas(ano: number, cat: CatGc): boolean {
  const T = anoCatGc(ano, cat);
  const ev = gcSave()!.ev;
  if (!T.pilotos) return false;
  for (const d of ETAPAS_GC) {
    const falta = !Object.hasOwn(T.etapas, d.id) && ev?.k !== chaveEvGc(ano, d);
    if (falta && S.dia > fechaGc(ano, d)) correSemVoce(T, ano, cat, d);
  }
  return ETAPAS_GC.every((d) => Object.hasOwn(T.etapas, d.id) && (!d.final || S.dia > fechaGc(ano, d)));
}

/** Brings a season up to date; what its title has to say, once it is decided. */
export function atualizaTemporadaGc(ano: number, cat: CatGc): string {
  return correEtapasPerdidas(ano, cat) ? fechaTemporadaGc(ano, cat) : "";
}

/** What a title has to say, and whether it is the player's. */
export interface TituloGc {
  texto: string;
  seu: boolean;
}

/** Does so for every season without a champion, of past years too: a title that was won is never lost. */
export function atualizaTemporadasGc(): TituloGc[] {
  const titulos: TituloGc[] = [];
  let mudou = false;
  for (const [ano, { cats }] of Object.entries(gcSave()!.anos)) {
    for (const [cat, T] of Object.entries(cats)) {
      if (!ehCatGc(cat) || T.campeao !== null || !T.pilotos) continue;
      const corridas = Object.keys(T.etapas).length;
      const texto = atualizaTemporadaGc(Number(ano), cat).trim();
      if (texto) titulos.push({ texto, seu: anoCatGc(Number(ano), cat).campeao === CHAVE_EU });
      mudou ||= !!texto || Object.keys(T.etapas).length > corridas;
    }
  }
  if (mudou) salvar();
  return titulos;
}
