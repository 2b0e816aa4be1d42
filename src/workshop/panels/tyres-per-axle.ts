import { marcaPago, pagoQueSai } from "../fit/paid-values";
import { bloqueioInstalar } from "../fit/fitting-order";
import { buildOf, tuneOf, condDe, type ItemEstoque, SERIE, salvar, setCond, pneuNovo } from "../../save";
import { type Lado, ladoDoEixo, part, pneuSeparado } from "../../catalogue";
import { type Build, ganchos, type Tune, S } from "../../core";
import { toast } from "../../shell";
import { compostoDe, type EixoPneu, psiEixoL } from "../../sim";
import { doLado, naLado } from "./second-axle";
import { enumera } from "../../i18n";

export type AlvoPneu = EixoPneu | "ambos";

/** What fitting a tyre does to a four-wheel-drive car. */
export interface PlanoPneu {
  /** Compound of the driven axle afterwards, and the second one; null with one on both. */
  T: string;
  L: string | null;
  /** Nothing changes. */
  igual: boolean;
  /** A new set is taken. */
  consome: boolean;
  /** Tyres that go to the stock. */
  sai: { id: string; de: EixoPneu }[];
  /** Tyres that change places: the second compound to the driven axle, or the other way. */
  move: "LT" | "TL" | null;
}

const nomeDoPneu = (id: string): string => part("pneu", id)?.nome ?? id;

/** Plans the fitting of tyre `novo`; changes nothing. */
export function simulaPneuEixo(b: Build, novo: string, alvo: AlvoPneu): PlanoPneu {
  const T0 = b.pneu;
  const L0 = pneuSeparado(b) ? b.pneuL! : null;
  const T = alvo === "L" ? T0 : novo;
  const L = alvo === "T" ? (L0 ?? T0) : novo;
  const plano: PlanoPneu = { T, L: null, igual: false, consome: false, sai: [], move: null };
  const tira = (id: string | null, de: EixoPneu): void => {
    if (id && !SERIE("pneu", id)) plano.sai.push({ id, de });
  };

  if (T === L) {
    if (T0 === novo) tira(L0, "L");
    else if (L0 === novo) {
      tira(T0, "T");
      plano.move = "LT";
    } else {
      plano.consome = true;
      tira(T0, "T");
      tira(L0, "L");
    }
  } else {
    plano.L = L;
    plano.consome = true;
    if (alvo === "L") tira(L0, "L");
    else if (L0) tira(T0, "T");
    else plano.move = "TL";
  }
  if (plano.T !== T0 || plano.L !== L0) return plano;
  return { ...plano, igual: true, consome: false, sai: [], move: null };
}

/** A set leaves the stock; a factory tyre is always at hand. Null when there is none. */
function pegaJogo(id: string, cond?: number): Pick<ItemEstoque, "cond" | "pago"> | null {
  if (SERIE("pneu", id)) return { cond: 100 };
  const i = S.estoque.findIndex(
    (item) => item.cat === "pneu" && item.id === id && (cond === undefined || item.cond === cond),
  );
  return i < 0 ? null : S.estoque.splice(i, 1)[0];
}

/** Under which category the car keeps wear and paid value of an axle's tyres. */
const CAT_DO_EIXO = { T: "pneu", L: "pneuL" } as const;

/** Takes the paid value off an axle whose tyres move to the other one. */
const pagoDoEixo = (id: string, b: Build, de: EixoPneu): number =>
  pagoQueSai(id, CAT_DO_EIXO[de], b[CAT_DO_EIXO[de]] ?? "").pago ?? 0;

/** The chosen size of the other axle goes with the compound that it was chosen for. */
function esqueceMedL(b: Build): void {
  if (b.medL?.c) delete b.medL;
}

/** Fits a tyre to one axle or to both of a four-wheel-drive car; true on success. */
export function instalarPneuEixo(
  id: string,
  pneu: string,
  o: { eixo?: AlvoPneu; cond?: number; quieto?: boolean } = {},
): boolean {
  const b = buildOf(id);
  const t = tuneOf(id);
  const alvo = o.eixo === "T" || o.eixo === "L" ? o.eixo : "ambos";
  const recusa = bloqueioInstalar(id, "pneu", part("pneu", pneu) ?? { id: pneu }, b);
  if (recusa) {
    toast(recusa, "pe");
    return false;
  }
  const plano = simulaPneuEixo(b, pneu, alvo);
  const onde = alvo === "ambos" ? "nos dois eixos" : naLado(ladoDoEixo(id, alvo));
  if (plano.igual) {
    if (!o.quieto) toast(`${nomeDoPneu(pneu)} já está ${onde}.`);
    return true;
  }

  const vida = { T: condDe(id, "pneu"), L: condDe(id, pneuSeparado(b) ? "pneuL" : "pneu") };
  const jogo = plano.consome ? pegaJogo(pneu, o.cond) : { cond: 100 };
  if (!jogo) {
    toast("Essa peça não está no estoque", "pe");
    return false;
  }
  for (const { id: saiu, de } of plano.sai) {
    S.estoque.push({ cat: "pneu", id: saiu, cond: vida[de], ...pagoQueSai(id, CAT_DO_EIXO[de], saiu) });
  }
  trocaPneus(id, b, t, plano, {
    vida,
    cond: jogo.cond,
    pago: jogo.pago ?? 0,
  });

  if (b.falta) b.falta = b.falta.filter((item) => item !== "pneu");
  S.temp[id] = 0;
  pneuNovo(id);
  ganchos.conquistaEvento?.("peca", { cat: "pneu", id: pneu });
  if (!o.quieto) {
    const saiu = enumera(
      plano.sai.map((p) => nomeDoPneu(p.id)),
      "e",
    );
    toast(`${nomeDoPneu(pneu)} instalado ${onde}${saiu && ` (${saiu} para o estoque)`}.`, "ok");
  }
  salvar();
  ganchos.progresso?.("estado", {});
  return true;
}

/** Writes a plan into build, tune and wear; tyres that change places take size, pressure and life with them. */
function trocaPneus(
  id: string,
  b: Build,
  t: Tune,
  plano: PlanoPneu,
  novo: { vida: Record<EixoPneu, number>; cond: number; pago: number },
): void {
  const T0 = b.pneu;
  const L0 = pneuSeparado(b) ? b.pneuL! : null;
  const medT = b.medT?.c === T0 ? b.medT : undefined;
  const medL = b.medL?.c ? b.medL : undefined;
  const psiT = t.psi;
  const pagoMove = plano.move ? pagoDoEixo(id, b, plano.move === "TL" ? "T" : "L") : 0;
  const psiL = L0 ? psiEixoL(b, t) : t.psi;

  if (plano.T !== T0) {
    if (plano.move === "LT") {
      if (medL?.c === plano.T) b.medT = medL;
      t.psi = psiL;
      setCond(id, "pneu", novo.vida.L);
    } else {
      t.psi = compostoDe(plano.T).ideal + 4;
      setCond(id, "pneu", novo.cond);
    }
    marcaPago(id, "pneu", plano.T, plano.move === "LT" ? pagoMove : novo.pago);
    b.pneu = plano.T;
  }

  if (!plano.L) {
    tiraSegundo(id, b, t);
    return;
  }
  b.pneuL = plano.L;
  if (plano.move === "TL") {
    esqueceMedL(b);
    if (medT && plano.L !== "rua") b.medL = medT;
    t.psiL = psiT;
    setCond(id, "pneuL", novo.vida.T);
    marcaPago(id, "pneuL", plano.L, pagoMove);
  } else if (plano.L !== L0) {
    esqueceMedL(b);
    t.psiL = compostoDe(plano.L).ideal + 4;
    setCond(id, "pneuL", novo.cond);
    marcaPago(id, "pneuL", plano.L, novo.pago);
  }
}

/** Nothing is left of a second compound. */
function tiraSegundo(id: string, b: Build, t: Tune): void {
  delete b.pneuL;
  delete t.psiL;
  esqueceMedL(b);
  delete S.cond[id]?.["pneuL"];
}

/** The four-wheel-drive kit comes off: the free axle goes back to street tyres. */
export function tiraPneuEixoL(id: string, b: Build, t: Tune): void {
  if (!pneuSeparado(b)) return;
  const pneu = b.pneuL!;
  if (!SERIE("pneu", pneu)) {
    S.estoque.push({ cat: "pneu", id: pneu, cond: condDe(id, "pneuL"), ...pagoQueSai(id, "pneuL", pneu) });
    toast(
      `${nomeDoPneu(pneu)} ${doLado(ladoDoEixo(id, "L"))} foi para o estoque: sem o 4x4 o eixo livre volta ao pneu de rua.`,
    );
  }
  tiraSegundo(id, b, t);
  pneuNovo(id, "L");
}

/** The fitted tyres of a car with one compound an axle, or null. */
export function rotuloPneusEixos(id: string, b: Build): { nome: string; ef: string } | null {
  if (!pneuSeparado(b)) return null;
  const nome = (lado: Lado): string => part("pneu", ladoDoEixo(id, "T") === lado ? b.pneu : b.pneuL!)?.nome ?? "—";
  return {
    nome: `Frente: ${nome("frente")} · Trás: ${nome("tras")}`,
    ef: "Um pneu em cada eixo (4x4): o eixo que escorrega primeiro segura o carro.",
  };
}

/** Heading of the size controls. */
export const tituloMedidaPneu = (id: string, b: Build): string =>
  pneuSeparado(b) ? `Medida do pneu ${doLado(ladoDoEixo(id, "T"))}` : "Medida do pneu";
