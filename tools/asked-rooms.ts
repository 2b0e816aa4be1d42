import { agendaSave, contraORivalDaOferta, semanaDe, sortearOfertas, tempoDoCarroEmPartes } from "../src/career";
import { PARTS } from "../src/catalogue";
import { type Corrida, deUmaVez, type Race, S } from "../src/core";
import { conselhosDaPuxada, proximoPasso, refAcerto } from "../src/dyno";
import { aplicarAcertoOficina, impedeAcertoOficina } from "../src/lessons";
import { OPC } from "../src/platform";
import {
  instalarCaixa,
  leituraDiesel,
  pecaCurta,
  perigosDoAcerto,
  perigosDoCarro,
  simNitroEmPartes,
  simulaCaixasEmPartes,
} from "../src/powertrain";
import {
  abrirCorrida,
  avisosPre,
  dicaCorrida,
  etPrevisto,
  type LocalCorrida,
  podeFazer,
  previsaoDaCorrida,
  race,
} from "../src/race";
import { passadaNaPista, soCorre402 } from "../src/rules";
import { buildOf, chaveDif, receberItem, simAula, tuneOf } from "../src/save";
import { copia, LEN, LEN402, peakPower, SEM_TEMPO } from "../src/sim";
import { CATS_POTENCIA, compraEInstala, deltaCv, impedeCorrer, planoInstalar, segDoCarro } from "../src/workshop";
import { fazOQueDiz } from "./card-follower";
import { dirigePassada } from "./driven-run";
import { deixaResultado } from "./played-moments";
import { tira } from "./random-car";

/** Rooms that advise, warn or forecast, each taken at its word: what it promised is done, and measured. */
export interface Pergunta {
  /** Tells what turned out wrong. */
  diz(o: string): void;
  r(): number;
  id: string;
}

const carro = ({ id }: Pergunta) => ({ id, b: buildOf(id), t: tuneOf(id), cliente: false });

/** s on the track over the length that the car races there; endless when it breaks. */
function naPista({ id }: Pergunta): number {
  const { et, broke } = deUmaVez(passadaNaPista(id, buildOf(id), tuneOf(id)));
  return broke ? Number.POSITIVE_INFINITY : et;
}

/** What only a part can end. */
const SO_PECA = ["torque", "bicos", "nitro", "caixa", "escape", "reserv", "rotores"];

/** Who is paid for a setup leaves a car that lasts, and no slower than it came. */
function acertoPago(p: Pergunta): void {
  const { diz, id } = p;
  if (impedeAcertoOficina(id)) return;
  const c = carro(p);
  const [perigos, antes] = [perigosDoCarro(id, c.b, c.t), naPista(p)];
  const feito = aplicarAcertoOficina(id);
  if ("motivo" in feito) return;
  const depois = naPista(p);
  const curta = !!pecaCurta(simAula(id, c.b, c.t));
  for (const { k, txt } of perigosDoAcerto(id, c.b, c.t))
    if (!SO_PECA.includes(k) && !curta) diz(`paid setup leaves ${k}: ${txt}`);
  if (!perigos.length && depois > antes + 0.05) diz(`paid setup: ${antes.toFixed(2)} → ${depois.toFixed(2)} s`);
}

/** The shop says what a part brings: fitted, it does. */
function vitrine({ diz, r, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const cat = tira(r, CATS_POTENCIA);
  const peca = tira(
    r,
    PARTS[cat].filter((q) => !q.oculto),
  );
  const plano = planoInstalar(id, cat, peca.id);
  const dito = plano.erro ? null : deltaCv(id, b, t, cat, peca.id, plano);
  const antes = peakPower(id, b, t).cv;
  if (dito === null || !compraEInstala(id, cat, peca.id, plano)) return;
  const veio = peakPower(id, buildOf(id), tuneOf(id)).cv - antes;
  if (Math.abs(veio - dito) > 1) diz(`${cat}:${peca.id} said ${dito} cv, brought ${veio.toFixed(1)}`);
}

/** The list of gearboxes has the time that the car runs with the one that is bought. */
function cambios(p: Pergunta): void {
  const { diz, r, id } = p;
  const linhas = deUmaVez(simulaCaixasEmPartes(id, buildOf(id), tuneOf(id)));
  const l = tira(r, linhas);
  if (l.k !== "serie") receberItem({ cat: "caixa", id: l.k });
  const longa = soCorre402(id, buildOf(id), tuneOf(id));
  if (!instalarCaixa(id, l.k) || soCorre402(id, buildOf(id), tuneOf(id)) !== longa) return;
  const et = naPista(p);
  if (!l.broke && Math.abs(et - l.et) > 0.01) diz(`gearbox ${l.k}: said ${l.et.toFixed(3)}, runs ${et.toFixed(3)} s`);
}

const PASSOS = 12;

/** The dyno's next step, with its numbers, is done until there is none: each brings what it says, and the last leaves a sound setup. */
function dinamometro(p: Pergunta): void {
  const { diz, id } = p;
  const c = carro(p);
  if (c.b.falta?.length || chaveDif() !== "facil") return;
  const disse: string[] = [];
  for (let passo = proximoPasso(c); passo; passo = proximoPasso(c)) {
    const efeito = passo.efeito.join(" ");
    disse.push(`${passo.txt} ${efeito}`);
    if (/troque por/.test(passo.txt)) return;
    const antes = simAula(id, c.b, c.t).cv;
    if (disse.length > PASSOS || !fazOQueDiz(c, passo.txt)) {
      diz(`dyno leads nowhere: ${disse.join(" | ")}`);
      return;
    }
    const [, rende] = /Rende ≈ (\d+) cv/.exec(efeito) ?? [];
    const veio = simAula(id, c.b, c.t).cv - antes;
    // Of a range the pupil takes the near end, and the gain is that of its best.
    const faixa = /° a \d+°/.test(passo.txt);
    if (rende && !faixa && Math.abs(veio - Number(rende)) > 2)
      diz(`dyno said ${rende} cv, brought ${veio.toFixed(1)}: ${passo.txt}`);
    if (veio < -2 && !/Protege|Custa/.test(efeito)) diz(`dyno took ${-veio.toFixed(1)} cv: ${disse.at(-1)}`);
  }
  const { E, pts } = simAula(id, c.b, c.t);
  const aberto = conselhosDaPuxada({ E, pts: [...pts], carro: c }).find(
    ({ txt }) => /^(?:Mistura pobre|Detonação)/.test(txt) && !/bicos maiores/.test(txt),
  );
  if (aberto && !E.diesel)
    diz(`dyno has no step for: ${aberto.txt} (${c.b.alim}, ${c.b.ecu}, ${c.b.bicos}, ${c.b.comb})`);
}

/** Whoever opens a diesel's pump as long as the report says so never melts its pistons. */
function diesel(p: Pergunta): void {
  const { diz, id } = p;
  const c = carro(p);
  const ar = (): boolean => {
    const { E, pts } = simAula(id, c.b, c.t);
    return conselhosDaPuxada({ E, pts: [...pts], carro: c }).some(({ txt }) =>
      txt.includes("dá para abrir mais o débito"),
    );
  };
  if (!leituraDiesel(id, c.b, c.t)) return;
  let n = 0;
  for (; n < 40 && ar(); n++) c.t.debito = (c.t.debito ?? 100) + 2;
  const depois = leituraDiesel(id, c.b, c.t)!;
  if (n && depois.egt > depois.lim) diz(`diesel: ${depois.egt} °C after ${n} steps`);
  if (n === 40) diz("diesel: no end of it");
}

/** The card before a race names every danger, and a remedy of one press takes its warning away for the price it names. */
function cartaoDaCorrida(p: Pergunta): void {
  const { diz, r, id } = p;
  const c = carro(p);
  const local: LocalCorrida = tira(r, ["rua", "pista"]);
  const dist = soCorre402(id, c.b, c.t) || (local === "pista" && r() < 0.3) ? LEN402 : LEN;
  const dados = () => ({
    ...{ c: { tipo: "treino", local } as Corrida, R: { local, dist } as Race, car: id, b: c.b, t: c.t },
    ...{ dist, longa: dist > LEN, previsao: previsaoDaCorrida(id, c.b, c.t, local, dist) },
  });
  const avisos = avisosPre(dados());
  const ditos = avisos.map(([, txt]) => String(txt));
  for (const { txt } of perigosDoCarro(id, c.b, c.t))
    if (!ditos.some((d) => d.includes(txt))) diz(`the race card doesn't say: ${txt}`);
  const correia = avisos.find(([, , saida]) => saida?.t?.startsWith("Baixar o corte"));
  if (!correia) return;
  const antes = etPrevisto(dados().previsao, dist);
  correia[2]!.fn!();
  const perde = etPrevisto(dados().previsao, dist) - antes;
  const dito = Number(/perde ≈ (\d+,\d+)/.exec(correia[2]!.t!)?.[1].replace(",", ".") ?? 0);
  if (Math.abs(Math.max(0, perde) - dito) > 0.03) diz(`limiter: said ${dito}, lost ${perde.toFixed(3)} s`);
  if (avisosPre(dados()).some(([, txt]) => txt === correia[1])) diz("limiter: the warning stays");
}

/** The nitrous page measures the car as it races. */
function nitro(p: Pergunta): void {
  const { diz, id } = p;
  const { b, t } = carro(p);
  if (!b.nitro || b.nitro === "nao" || b.falta?.length) return;
  const { et, dist } = deUmaVez(simNitroEmPartes(id, b, t));
  const corre = naPista(p);
  if (et !== null && Math.abs(et - corre) > 0.005) diz(`nitrous page: ${et} s over ${dist} m, runs ${corre}`);
}

/** The week's offers were drawn for the car of Monday. */
function agenda(p: Pergunta): void {
  const { diz } = p;
  const A = agendaSave()!;
  for (const of of A.ofertas) {
    const meu = deUmaVez(tempoDoCarroEmPartes(of.local));
    const txt = contraORivalDaOferta(of);
    const folga = of.alvo - meu;
    if (/mais lento/.test(txt) && folga < 0.1) diz(`agenda: ${txt} ${folga.toFixed(2)} s`);
    if (/mais rápido/.test(txt) && folga > 0.05) diz(`agenda: ${txt} ${folga.toFixed(2)} s`);
  }
  A.ofertas = sortearOfertas(semanaDe(S.dia));
}

/** Every room forecasts the same run for the same car. */
function mesmaPrevisao({ diz, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.falta?.length) return;
  const dist = soCorre402(id, b, t) ? 402 : 201;
  const p = deUmaVez(passadaNaPista(id, b, copia(t)));
  const noCartao = etPrevisto(previsaoDaCorrida(id, b, t, "pista", dist === 402 ? LEN402 : LEN), dist);
  const ditos = {
    card: noCartao,
    inspection: segDoCarro(id, b, t, dist).et,
    circuit: deUmaVez(tempoDoCarroEmPartes("pista", null, dist)),
  };
  for (const [onde, et] of Object.entries(ditos))
    if (Math.abs(et - p.et) > 0.002) diz(`${onde} says ${et} s, the workshop ${p.et}`);
  if (p.et >= SEM_TEMPO && !p.broke && !t.limiter) diz("no time, and no reason");
}

/** So far from the forecast, as a share, somebody drives who does nothing wrong: the air of a good day isn't in it. */
const BEM_DIRIGIDA = 0.035;

/** A run driven well: the car does what the card forecast, and what the mentor says of it the dyno says too. */
function passada(p: Pergunta): void {
  const { diz, id } = p;
  const { b, t } = carro(p);
  const dist = soCorre402(id, b, t) ? 402 : 201;
  const firme = !perigosDoCarro(id, b, t).length && !deUmaVez(passadaNaPista(id, b, t)).broke;
  const limpo = refAcerto(id, b, t).linhas.every(({ k, ok }) => ok || k === "psi");
  OPC.cambio = "auto";
  if (impedeCorrer(id)) return;
  abrirCorrida({
    tipo: "treino",
    titulo: "Treino",
    local: "pista",
    regras: "livre",
    rival: null,
    ...(dist === 402 && { dist }),
  });
  if (!race) return;
  race.auto = true;
  dirigePassada({ reacao: 0.2, cedo: 0, burnout: true });
  const { s } = race;
  const et = dist === 402 ? s.tFim : s.t201;
  const podia = etPrevisto(podeFazer(s, race), race.dist);
  const dica = dicaCorrida(s, 0.2);
  const regula = /Isso é pobre|faltou combustível/.test(dica);
  if (firme && limpo && regula) diz(`after the run: ${dica}`);
  if (firme && s.broke) diz(`nobody warned: ${s.broke}`);
  if (firme && et && et > podia * (1 + BEM_DIRIGIDA))
    diz(`forecast ${podia.toFixed(2)} s, driven ${et.toFixed(2)} s: ${dica}`);
  if (firme && et && et < podia * (1 - BEM_DIRIGIDA)) diz(`forecast ${podia.toFixed(2)} s, driven ${et.toFixed(2)} s`);
  deixaResultado();
  Object.assign(S, { quebrado: {}, cxQuebrado: {}, cond: {} });
}

/** Each changes the car: the next one finds another. */
export const SALAS: readonly ((p: Pergunta) => void)[] = [
  ...[passada, mesmaPrevisao, agenda, cartaoDaCorrida, nitro, vitrine, dinamometro, diesel, cambios, acertoPago],
];
