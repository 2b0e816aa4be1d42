import { RQErro } from "../../core";
import type { Sim } from "./record";
import { PASSO } from "./working";

/** Fields that go back to 0 when they are no numbers any more. */
const ZERAVEIS = [
  "carga",
  "wheelie",
  "boost",
  "cargaMotor",
  "slip",
  "pitch",
  "pitchV",
  "zF",
  "zR",
  "zFv",
  "zRv",
  "sinceLaunch",
  "riscoBloco",
  "wheelAng",
  "frontAng",
  "litros",
  "gasto",
  "patinou",
  "smoke",
  "gEf",
  "aeroT",
  "aeroF",
  "pComb",
  "usoComb",
] as const;

const LISTA_MAX = 12;

/** Names of the record's numbers that are not finite, at most 12. */
export function camposEstragados(s: Sim): string[] {
  const achados: string[] = [];
  const confere = (nome: string, v: unknown): void => {
    if (typeof v === "number" && !Number.isFinite(v) && achados.length < LISTA_MAX) achados.push(nome);
  };
  const registros: [prefixo: string, registro: object | null | undefined][] = [
    ["", s],
    ["susp.", s.susp],
    ["tire.", s.tire],
    ["cx.", s.cx],
    ["eixoL.", s.eixoL],
    ["rolo.", s.rolo],
    ["t.", s.t],
    ["E.", s.E],
    ["E.turbo.", s.E?.turbo],
  ];
  for (const [prefixo, registro] of registros) {
    for (const [campo, v] of Object.entries(registro ?? {})) {
      const itens = Array.isArray(v) ? v : null;
      if (!itens) confere(prefixo + campo, v);
      for (let i = 0; itens && i < itens.length; i++) confere(`${prefixo}${campo}[${i}]`, itens[i]);
    }
  }
  return achados;
}

const texto = (v: number | null | undefined): string => (Number.isFinite(v) ? v!.toFixed(3) : String(v));

function relata(s: Sim, acc: number, estragados: string[]): void {
  const valores: Record<string, number> = {
    Te: PASSO.Te,
    rpm: PASSO.rpm,
    thr: PASSO.thr,
    Troda: PASSO.Troda,
    Tin: PASSO.Tin,
    Ndrv: PASSO.Ndrv,
    slip: s.slip,
    muEf: s.mu,
    transfer: PASSO.transfer,
    boost: s.boost,
    nos: s.nos?.ativo ?? 0,
    carga: s.carga,
  };
  const linha =
    `velocidade não finita na física · carro ${s.id || "?"} · marcha ${s.gear} · câmbio ${s.b?.cambio || "?"}` +
    ` · acc ${texto(acc)} · Fx ${texto(PASSO.Fx)} · arrasto ${texto(PASSO.arrasto)} · dt ${texto(PASSO.dt)}` +
    ` · we ${texto(s.we)} · ww ${texto(s.ww)} · embreagem ${texto(s.clutch)}` +
    Object.entries(valores)
      .map(([nome, v]) => ` · ${nome} ${texto(v)}`)
      .join("") +
    (estragados.length ? ` · estragados: ${estragados.join(", ")}` : "");
  try {
    RQErro.relatar(new Error(linha), "física");
  } catch {
    // The run matters more than its report.
  }
}

const ou = (v: number, reserva: number): number => (Number.isFinite(v) ? v : reserva);

/** The speed stopped being a number: repairs the record, so that the run goes on, and reports it once. */
export function velocidadeEstragada(s: Sim, vAntes: number, acc: number): void {
  const estragados = s.relatouNaN ? [] : camposEstragados(s);
  s.v = Math.max(0, ou(vAntes, 0));
  s.a = 0;
  s.folgaComb = ou(s.folgaComb, 1);
  s.x = ou(s.x, 0);
  s.ww = ou(s.ww, s.r > 0 ? s.v / s.r : 0);
  s.we = ou(s.we, Math.max(ou(s.ww * PASSO.g, 0), (900 * 2 * Math.PI) / 60));
  s.clutch = ou(s.clutch, 1);
  for (const campo of ZERAVEIS) s[campo] = ou(s[campo], 0);
  s.risk = ou(s.risk, s.risco0);
  if (!s.relatouNaN) {
    s.relatouNaN = true;
    relata(s, acc, estragados);
  }
  // The next step reads both from the record: downforce and tyres would fall ill again.
  PASSO.Te = ou(PASSO.Te, 0);
  PASSO.Fx = ou(PASSO.Fx, 0);
}
