import { CARS, PINTURAS } from "../../catalogue";
import { type Build, deUmaVez, rng, S } from "../../core";
import { ehNumero, ehRegistro, ehTexto, type Registro } from "../../core/kinds";
import { type PilotoCBA, pilotoCBAEmPartes, preparaCBA, sorteiaCBA } from "./series-drivers";
import { MOLDES_CBA } from "./series-moulds";
import { NOMES_CBA, RODAS_CBA } from "./series-tables";
import { type TemporadaCBA, temporadaAberta } from "./stage-record";

/** Drivers of a class besides the player. */
export const PILOTOS_CBA = 7;

/** Different names are drawn as long as enough are free. */
const NOMES_DEMAIS = 15;

/** Draws the season of a class and sets its cars up, in parts; `passou` hears of every driver who is ready. */
export function* novaTemporada(
  cat: string,
  dia: number,
  passou?: (nome: string) => void,
): Generator<void, TemporadaCBA> {
  const r = rng(cat.length * 977 + dia * 13 + 7);
  const usados = new Set<string>();
  const pilotos: PilotoCBA[] = [];
  for (let k = 0; k < PILOTOS_CBA; k++) {
    let sorteado = sorteiaCBA(cat, k, r);
    while (usados.has(sorteado.nome) && usados.size < NOMES_DEMAIS) sorteado = sorteiaCBA(cat, k, r);
    usados.add(sorteado.nome);
    pilotos.push(yield* preparaCBA(cat, sorteado));
    passou?.(sorteado.nome);
  }
  return { etapa: 1, pontos: {}, pilotos, historico: [] };
}

// ── seasons that were stored in their short form ──

const temCarro = (p: unknown): p is PilotoCBA =>
  ehRegistro(p) && ehRegistro(p["b"]) && ehRegistro(p["t"]) && ehTexto(p["car"]) && Object.hasOwn(CARS, p["car"]);

/** Every driver of a stored season has a car. */
export const temporadaInteira = ({ pilotos }: TemporadaCBA): boolean =>
  Array.isArray(pilotos) && pilotos.length === PILOTOS_CBA && pilotos.every(temCarro);

function sementeDoReparo(cat: string, k: number, nome: string): number {
  let semente = cat.length * 977 + k * 131 + 7;
  for (let i = 0; i < nome.length; i++) semente = (semente * 31 + nome.charCodeAt(i)) % 2 ** 32;
  return semente;
}

/** A stored driver in a new car: who it is and how it drives stays. */
function noCarroNovo({ paint, roda, ...p }: Registro, novo: PilotoCBA): PilotoCBA {
  const b: Build = { ...novo.b };
  if (ehTexto(paint) && PINTURAS.includes(paint)) b.paint = paint;
  if (ehTexto(roda) && RODAS_CBA.includes(roda)) b.roda = roda;
  const numero = (campo: "cons" | "reacao"): number => (ehNumero(p[campo]) ? p[campo] : novo[campo]);
  return {
    nome: ehTexto(p["nome"]) ? p["nome"] : novo.nome,
    char: null,
    car: novo.car,
    b,
    t: novo.t,
    et: ehNumero(p["et"]) && p["et"] > 2 && p["et"] < 60 ? p["et"] : novo.et,
    cons: numero("cons"),
    reacao: numero("reacao"),
  };
}

/** Gives the drivers of a stored season their cars back, in parts. */
export function* hidrataTemporadaEmPartes(cat: string, tp: TemporadaCBA): Generator<void, TemporadaCBA> {
  if (!Object.hasOwn(MOLDES_CBA, cat) || temporadaInteira(tp)) return tp;
  const velhos: unknown[] = Array.isArray(tp.pilotos) ? tp.pilotos : [];
  const guardados = velhos.filter(ehRegistro).slice(0, PILOTOS_CBA);
  const pilotos: PilotoCBA[] = [];
  for (let k = 0; k < PILOTOS_CBA; k++) {
    const velho: Registro | undefined = guardados[k];
    if (temCarro(velho)) {
      pilotos.push(velho);
      continue;
    }
    const nome = ehTexto(velho?.["nome"]) ? velho["nome"] : "";
    const novo = yield* pilotoCBAEmPartes(cat, k, rng(sementeDoReparo(cat, k, nome)));
    if (velho) pilotos.push(noCarroNovo(velho, novo));
    else {
      const usados = [...pilotos, ...guardados].map((p) => p.nome);
      const livre = usados.includes(novo.nome) && NOMES_CBA.find((n) => !usados.includes(n));
      pilotos.push({ ...novo, nome: livre || novo.nome });
    }
  }
  if (!ehRegistro(tp.pontos)) tp.pontos = {};
  if (!Array.isArray(tp.historico)) tp.historico = [];
  if (!ehNumero(tp.etapa) || tp.etapa < 1) tp.etapa = 1;
  tp.pilotos = pilotos;
  return tp;
}

export const hidrataTemporada = (...o: Parameters<typeof hidrataTemporadaEmPartes>): TemporadaCBA =>
  deUmaVez(hidrataTemporadaEmPartes(...o));

/** The season of a class, in parts: the stored one with all its cars, else a new one, which isn't stored yet. */
export function* temporadaEmPartes(cat: string, passou?: (nome: string) => void): Generator<void, TemporadaCBA> {
  const salva = temporadaAberta(cat);
  return salva ? yield* hidrataTemporadaEmPartes(cat, salva) : yield* novaTemporada(cat, S.dia, passou);
}

/** The season of a class, made and stored when there is none. */
export function temporadaDe(cat: string): TemporadaCBA {
  const tp = deUmaVez(temporadaEmPartes(cat));
  S.temporada ??= {};
  S.temporada[cat] = tp;
  return tp;
}
