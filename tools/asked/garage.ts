import { CARS, PARTS, soPista } from "../../src/catalogue";
import { deUmaVez } from "../../src/core";
import { conselhosDaPuxada, geraMapaBase, proximoPasso } from "../../src/dyno";
import { aplicarAcertoOficina, impedeAcertoOficina } from "../../src/lessons";
import { bateNoCalor } from "../../src/lessons/next-step/fitted-car";
import {
  avisosNitro,
  instalarCaixa,
  leituraDiesel,
  pecaCurta,
  perigosDoAcerto,
  perigosDoCarro,
  pontoComNitro,
  simNitroEmPartes,
  simulaCaixasEmPartes,
} from "../../src/powertrain";
import { passadaNaPista, soCorre402 } from "../../src/rules";
import { buildOf, chaveDif, receberItem, simAula, tuneOf } from "../../src/save";
import { compostoDe, copia, dynoSweep, nitroInicio, peakPower, previsaoJogador } from "../../src/sim";
import {
  CATS_POTENCIA,
  compraEInstala,
  deltaCv,
  ficha402,
  fichaNovo,
  levaCarroNovo,
  planoInstalar,
  pontoDe,
} from "../../src/workshop";
import { valeHoje, valeHojeEmPartes } from "../../src/workshop/shop/worth-today";
import { fazOQueDiz } from "../card-follower";
import { tira } from "../random-car";
import { carro, type Pergunta } from "./question";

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
  // What only holds on a cool day is worth a few hundredths too.
  const dura = !perigosDoCarro(id, c.b, c.t).length && !bateNoCalor(id, c.b, c.t);
  const antes = naPista(p);
  const feito = aplicarAcertoOficina(id);
  if ("motivo" in feito) return;
  const depois = naPista(p);
  const curta = !!pecaCurta(simAula(id, c.b, c.t));
  for (const { k, txt } of perigosDoAcerto(id, c.b, c.t))
    if (!SO_PECA.includes(k) && !curta) diz(`paid setup leaves ${k}: ${txt}`);
  if (dura && depois > antes + 0.05) diz(`paid setup: ${antes.toFixed(2)} → ${depois.toFixed(2)} s`);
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
  // Nobody feels one in two hundred.
  if (Math.abs(veio - dito) > Math.max(1, antes / 200))
    diz(`${cat}:${peca.id} said ${dito} cv, brought ${veio.toFixed(1)}`);
}

/** Parts that bring time or safety, and no power. */
const DO_TEMPO = ["emb", "volante", "cambio", "dif", "pneu", "suspF", "suspR", "barra", "peso", "fibra", "reserv"];
/** Launch rpm over the car's own that the shop tries too: they cost nothing. */
const LARGADAS = [0, 700, 1400];

/** The shop says what a part changes today: fitted, it does. */
function valeDaLoja(p: Pergunta): void {
  const { diz, r, id } = p;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const longa = soCorre402(id, b, t);
  const melhor = (local: string): number => {
    const ets = LARGADAS.map((mais) => {
      const solta = { ...tuneOf(id), largada: Math.min(tuneOf(id).largada + mais, tuneOf(id).limiter - 300) };
      const q = previsaoJogador(id, buildOf(id), solta, local, longa ? 402 : null);
      return q.broke ? Number.POSITIVE_INFINITY : longa ? q.etFim : q.et;
    });
    return Math.min(...ets);
  };
  const cat = tira(r, [...DO_TEMPO, ...CATS_POTENCIA]);
  const peca = tira(
    r,
    PARTS[cat].filter((q) => !q.oculto),
  );
  const plano = planoInstalar(id, cat, peca.id);
  if (b.falta?.length || plano.erro) return;
  const ponto = pontoDe(id, copia(b), copia(t));
  deUmaVez(valeHojeEmPartes(ponto, [{ cat, id: peca.id }]));
  const dito = valeHoje(ponto, { cat, id: peca.id }).join(" ");
  const antes = { pista: melhor("pista"), rua: longa ? 0 : melhor("rua") };
  const perigos = perigosDoCarro(id, b, t);
  if (!compraEInstala(id, cat, peca.id, plano)) return;
  if (cat === "pneu") tuneOf(id).psi = compostoDe(buildOf(id).pneu).ideal;
  const tempo = (nome: "pista" | "rua"): void => {
    const [, k, s] = new RegExp(`(ganha|perde) (\\d+,\\d+) s${longa ? "" : ` na ${nome}`}`).exec(dito) ?? [];
    const disse = s ? Number(s.replace(",", ".")) * (k === "ganha" ? 1 : -1) : 0;
    const veio = antes[nome] - melhor(nome);
    if (/\d+ m:|não muda o tempo/.test(dito) && Math.abs(veio - disse) > 0.02)
      diz(`${cat}:${peca.id} said ${disse} s, brought ${veio.toFixed(3)} (${nome}): ${dito}`);
  };
  tempo("pista");
  if (!longa) tempo("rua");
  const [, resolve] = /Resolve hoje: ([^.]*)/.exec(dito) ?? [];
  // An engine asks for a new setup after its parts.
  const ficam = perigosDoCarro(id, buildOf(id), tuneOf(id)).filter(({ k }) => k !== "mapa");
  if (resolve && ficam.length >= perigos.length)
    diz(`${cat}:${peca.id} said "${resolve}", left ${ficam.map(({ k }) => k)}`);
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

/**
 * The dyno's next step, with its numbers, is done until there is none: each brings what it says, none sells a part that the
 * next one replaces, and the last leaves a sound setup.
 */
function dinamometro(p: Pergunta): void {
  const { diz, id } = p;
  const c = carro(p);
  if (c.b.falta?.length || chaveDif() !== "facil") return;
  const disse: string[] = [];
  const inteiro = naPista(p) < Number.POSITIVE_INFINITY;
  for (let passo = proximoPasso(c); passo; passo = proximoPasso(c)) {
    const efeito = passo.efeito.join(" ");
    disse.push(`${passo.txt} ${efeito}`);
    const [compra] = /^.+: troque por/.exec(passo.txt) ?? [];
    if (compra && disse.at(-2)?.startsWith(compra)) diz(`dyno sells it twice: ${disse.join(" | ")}`);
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
    // A larger pump or larger injectors ask for a new setup first.
    if (veio < -2 && !compra && !/Protege|Custa/.test(efeito)) diz(`dyno took ${-veio.toFixed(1)} cv: ${disse.at(-1)}`);
  }
  const { E, pts } = simAula(id, c.b, c.t);
  const conselhos = conselhosDaPuxada({ E, pts: [...pts], carro: c }).map(({ txt }) => txt);
  // A blower that no pump feeds is too large for the engine, and the report says so.
  const aberto = conselhos.some((txt) => txt.includes("e não há maior"))
    ? undefined
    : conselhos.find((txt) => /^(?:Mistura pobre|Detonação)/.test(txt) && !/bicos maiores/.test(txt));
  const quebra = inteiro && naPista(p) === Number.POSITIVE_INFINITY;
  if (quebra && !perigosDoCarro(id, c.b, c.t).length) diz(`breaks on the strip after: ${disse.join(" | ")}`);
  if (aberto && !E.diesel) diz(`dyno has no step for: ${aberto} (${c.b.alim}, ${c.b.ecu}, ${c.b.bicos}, ${c.b.comb})`);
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

/** The nitrous page measures the car as it races. */
function nitro(p: Pergunta): void {
  const { diz, id } = p;
  const { b, t } = carro(p);
  if (!b.nitro || b.nitro === "nao" || b.falta?.length) return;
  const { et, dist } = deUmaVez(simNitroEmPartes(id, b, t));
  const corre = naPista(p);
  if (et !== null && Math.abs(et - corre) > 0.005) diz(`nitrous page: ${et} s over ${dist} m, runs ${corre}`);
}

/** The blend of the tank, and what the module's own button makes of it. */
function misturaNova({ diz, r, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.comb !== "nitrometano" || b.falta?.length) return;
  b.nmPct = tira(r, [10, 30, 50, 70, 90]);
  geraMapaBase({ id, b, t, cliente: false }, "");
  if (avisosNitro(id, b, t).some(([, txt]) => txt.includes("com o acerto de"))) diz("the blend of another setup");
}

/** The timing that the nitrous page names for a shot doesn't knock with it. */
function pontoDoShot({ diz, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const n = b.ecu === "none" && !b.falta?.length ? nitroInicio(id, b, t) : null;
  if (!n) return;
  const { alvo, detona } = pontoComNitro(id, b, t, n.shot);
  const bate = dynoSweep(id, b, { ...t, ponto: alvo }, { nitro: true }).some((p) => p.rpm >= n.rpmMin && p.knock > 0.3);
  if (bate !== detona) diz(`timing of ${alvo}° for ${n.shot} cv`);
}

/** A new car does what its card at the dealer's says. */
function concessionaria(p: Pergunta): void {
  const { diz, r } = p;
  const modelo = tira(r, Object.keys(CARS));
  const { et, cv } = fichaNovo(modelo);
  const id = levaCarroNovo(modelo);
  if (!id) return;
  const [b, t] = [buildOf(id), tuneOf(id)];
  const corre = soPista(modelo) ? ficha402(modelo) : et;
  const naOficina = deUmaVez(passadaNaPista(id, b, t));
  if (Math.abs(naOficina.et - corre) > 0.01) diz(`${modelo}: ${corre} s at the dealer's, ${naOficina.et} s`);
  if (Math.abs(peakPower(id, b, t).cv - cv) > 1) diz(`${modelo}: ${cv} cv at the dealer's`);
}

/** The workshop, its shop and the dyno. */
export const OFICINA: readonly ((p: Pergunta) => void)[] = [
  ...[misturaNova, pontoDoShot, nitro, vitrine, valeDaLoja, dinamometro, diesel, cambios, acertoPago, concessionaria],
];
