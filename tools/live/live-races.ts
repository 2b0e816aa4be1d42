import { rng } from "../../src/core";
import { SalaVirtual, type Linha } from "./virtual-line";
import { PilotoVirtual } from "./virtual-racer";
import { RelogioVirtual, TempoVirtual } from "./virtual-time";

export interface SalaCorrida {
  pilotos: [PilotoVirtual, PilotoVirtual];
  /** Both have left, or wait for nobody. */
  acabou: boolean;
}

/** As bad as a line may be, but for its length. */
export const RUIM = { jitter: 20, perde: 0.05, entreQuedas: 30_000, queda: 4000 };

interface Cena {
  tempo: TempoVirtual;
  sorte: () => number;
  piloto(conta: string, linha: Linha): PilotoVirtual;
}

function cena(semente: number): Cena {
  const sorte = rng(semente * 7919 + 17);
  for (let i = 0; i < 8; i++) sorte();
  const tempo = new TempoVirtual();
  const canal = new SalaVirtual(tempo, sorte);
  const piloto = (conta: string, linha: Linha): PilotoVirtual => {
    const relogio = new RelogioVirtual(tempo, 60_000 * 60 * sorte(), 100 * sorte() - 50);
    return new PilotoVirtual(conta, tempo, relogio, canal.liga(conta, linha), sorte);
  };
  return { tempo, sorte, piloto };
}

/** Several start on one tree. `quedas`: breaks of some lines, ms, at any moment of the heat. */
export async function umaRodada(
  semente: number,
  linhas: readonly Linha[],
  quedas: readonly number[] = [],
): Promise<PilotoVirtual[]> {
  const { tempo, sorte, piloto } = cena(semente);
  const contas = linhas.map((_, i) => `p${i}`);
  const pilotos = linhas.map((linha, i) => piloto(contas[i], linha));
  for (const [i, p] of pilotos.entries())
    tempo.em(i * 100, () => p.correRodada({ id: "sala", codigo: "K7M2Q", local: "pista" }, "p0", contas));
  for (const [i, dura] of quedas.entries()) tempo.em(5000 + 60_000 * sorte(), () => pilotos[i].linhaCai(dura));
  await tempo.corre(5 * 60_000);
  return pilotos;
}

/** Breaks of these lengths, ms, on the line of the owner or the guest. */
type Quedas = readonly [dono: readonly number[], convidado: readonly number[]];

/** Two players meet in a room, race as often as they like, and leave. `quedas` come at any moment of the first races. */
export async function umaSala(
  semente: number,
  linhas: [Linha, Linha],
  serie: 1 | 3,
  some = false,
  quedas: Quedas = [[], []],
): Promise<SalaCorrida> {
  const { tempo, sorte, piloto } = cena(semente);
  const sala = { id: "sala", codigo: "K7M2Q", local: "pista", serie } as const;
  const dono = piloto("a", linhas[0]);
  const convidado = piloto("b", linhas[1]);
  [dono.outro, convidado.outro] = [convidado, dono];
  dono.entra(sala, "dono");
  tempo.em(500, () => convidado.entra(sala, "convidado"));
  if (some) tempo.em(5000 + 30_000 * sorte(), () => (sorte() < 0.5 ? dono : convidado).some());
  // Two lines that break together do so within a few seconds.
  const junto = 5000 + 85_000 * sorte();
  for (const [i, p] of [dono, convidado].entries())
    for (const dura of quedas[i]) tempo.em(junto + 8000 * sorte(), () => p.linhaCai(dura));
  await tempo.corre(15 * 60_000);
  const livre = (p: PilotoVirtual): boolean => !p.st || (p.st.fase === "sala" && !p.st.op);
  return { pilotos: [dono, convidado], acabou: livre(dono) && livre(convidado) };
}

/** 80 ms from one to the other, give or take 20. */
export const BOA: Linha = { atraso: 40, jitter: 10, perde: 0.05, entreQuedas: 0, queda: 0 };

/** Greens so close together, ms, are one. */
const JUNTOS = 15;

export interface Comparacao {
  passadas: number;
  /** Runs whose winner isn't the same on both devices; rooms in which somebody waits for ever. */
  discordam: number;
  presos: number;
  /** Share of the runs with one green, and the middle and the hundredth worst difference, ms. */
  verdesJuntos: number;
  verdes: [meio: number, pior: number];
  /** s by which one in a hundred reactions, or more, looks better than it was. */
  ganho: number;
}

const parte = (v: readonly number[], q: number): number => v[Math.floor(v.length * q)] ?? 0;

/** Many rooms, each seen from both devices. */
export async function comparaSalas(salas: number, linha: (i: number) => Linha): Promise<Comparacao> {
  const difs: number[] = [];
  const ganhos: number[] = [];
  const r = { passadas: 0, discordam: 0, presos: 0 };
  for (let i = 1; i <= salas; i++) {
    const sala = await umaSala(i, [linha(i), linha(i + 1)], i % 2 ? 1 : 3, i % 7 === 0);
    const [a, b] = sala.pilotos;
    if (!sala.acabou) r.presos++;
    for (const p of [...a.passadas, ...b.passadas]) if (p.rt && p.rtReal) ganhos.push(p.rtReal - p.rt);
    for (const p of a.passadas) {
      const q = b.passadas.find((outra) => outra.rodada === p.rodada);
      if (!q) continue;
      r.passadas++;
      if (p.vencedor !== q.vencedor) r.discordam++;
      if (p.verde !== null && q.verde !== null) difs.push(Math.abs(p.verde - q.verde));
    }
  }
  difs.sort((x, y) => x - y);
  ganhos.sort((x, y) => x - y);
  return {
    ...r,
    verdesJuntos: difs.filter((d) => d <= JUNTOS).length / difs.length,
    verdes: [parte(difs, 0.5), parte(difs, 0.99)],
    ganho: parte(ganhos, 0.99),
  };
}

export interface Rompidas {
  passadas: number;
  /** Runs, and series, that both devices call won. */
  doisVencedores: number;
  duasSeries: number;
  /** Runs for which one player was paid more than once. */
  pagosDeNovo: number;
  /** Players who waited for somebody who had gone, and rooms in which somebody waits for ever. */
  emVao: number;
  presos: number;
  /** Runs that count for nobody because a line broke. */
  semValor: number;
}

/** Rooms in which a line breaks for 1 to 60 s, at any moment: the owner's, the guest's or both. */
export async function salasRompidas(salas: number): Promise<Rompidas> {
  const r = { passadas: 0, doisVencedores: 0, duasSeries: 0, pagosDeNovo: 0, emVao: 0, presos: 0, semValor: 0 };
  const sorte = rng(20_270_102);
  for (let i = 1; i <= salas; i++) {
    const linha = { atraso: 10 + 90 * sorte(), jitter: 20, perde: 0, entreQuedas: 0, queda: 0, recupera: true };
    const dura = (): number[] => [1000 + 59_000 * sorte()];
    const quem = i % 3;
    const quedas = [quem === 1 ? [] : dura(), quem === 0 ? [] : dura()] as const;
    const sala = await umaSala(i, [linha, linha], i % 2 ? 1 : 3, false, quedas);
    const [a, b] = sala.pilotos;
    if (!sala.acabou) r.presos++;
    r.emVao += a.emVao + b.emVao;
    for (const p of sala.pilotos) {
      const pagas = p.passadas.filter((x) => x.vencedor === p.conta).map((x) => x.rodada);
      r.pagosDeNovo += pagas.length - new Set(pagas).size;
    }
    for (const rodada of a.series) if (b.series.has(rodada)) r.duasSeries++;
    for (const p of a.passadas) {
      const q = b.passadas.find((outra) => outra.rodada === p.rodada);
      r.passadas++;
      if (p.vencedor === a.conta && q?.vencedor === b.conta) r.doisVencedores++;
      if (p.motivo === "conexao" && (!q || q.motivo === "conexao")) r.semValor++;
    }
  }
  return r;
}

/** Heats of 2 to 8 in which up to three lines break for 1 to 60 s: those with two winners, and those that never end. */
export async function rodadasRompidas(rodadas: number): Promise<{ doisVencedores: number; presos: number }> {
  const r = { doisVencedores: 0, presos: 0 };
  const sorte = rng(52);
  for (let i = 1; i <= rodadas; i++) {
    const linha = { atraso: 10 + 90 * sorte(), jitter: 20, perde: 0, entreQuedas: 0, queda: 0, recupera: true };
    const linhas = Array.from({ length: 2 + (i % 7) }, () => linha);
    const quedas = linhas.slice(0, 1 + (i % 3)).map(() => 1000 + 59_000 * sorte());
    const pilotos = await umaRodada(i, linhas, quedas);
    if (pilotos.some((p) => p.st)) r.presos++;
    if (pilotos.filter((p) => p.passadas.some(({ vencedor }) => vencedor === p.conta)).length > 1) r.doisVencedores++;
  }
  return r;
}
