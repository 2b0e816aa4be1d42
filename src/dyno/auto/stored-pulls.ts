import { arredonda, type Build, ganchos, linha, S, type Tune } from "../../core";
import {
  ralo,
  retratoDoCarro,
  type CarroDaBancada,
  type Encomenda,
  salvar,
  assinaturaPuxada,
  chavePuxada,
} from "../../save";
import { fila } from "../../characters";
import { bate, picoCv, type Puxada, puxadaLimpa } from "./pull-points";

/** An earlier curve, as the chart dashes it. */
export interface PuxadaAnterior {
  pts: { rpm: number; cv: number }[];
}

declare module "../../core/records" {
  interface Save {
    /** By the key of the stored pull: the last three curves, the newest first. */
    puxHist?: Record<string, PuxadaAnterior[]>;
    /** Latest pull of any car: engine cv, and whether it was clean. */
    lastDyno?: { cv: number; limpo: boolean };
  }
}

const GUARDADAS = 3;

/** The last curves of the car on the bench, the newest first. */
export function puxadasAnteriores(chave = chavePuxada()): readonly PuxadaAnterior[] {
  const lista = linha(S.puxHist, chave);
  return Array.isArray(lista) ? lista.filter((h) => h?.pts?.length) : [];
}

/** Everything measured of a car that leaves the bench for good. */
export function esquecePuxadas(chave: string): void {
  for (const lista of [S.puxada, S.puxHist, S.puxadaInfo, S.dinoLog]) if (lista) Reflect.deleteProperty(lista, chave);
}

/** What storing a pull found out. */
export interface PuxadaGravada {
  /** Whose pull it is. */
  chave: string;
  /** Peak cv of the pull before it. */
  antes: number | null;
  /** A scene was queued by it and waits to be played. */
  cena: boolean;
}

function guarda(chave: string, pts: Puxada, b: Build, t: Tune): void {
  S.puxHist ??= {};
  const curva = ralo(pts, 3).map(({ rpm, cv }) => ({ rpm, cv: arredonda(cv, 1) }));
  S.puxHist[chave] = [{ pts: curva }, ...puxadasAnteriores(chave)].slice(0, GUARDADAS);
  S.puxada[chave] = ralo(pts, 2).map((p) => ({
    rpm: p.rpm,
    cv: arredonda(p.cv, 1),
    lam: arredonda(p.lam, 3),
    adv: arredonda(p.adv, 1),
    boost: arredonda(p.boost, 2),
    kn: bate(p),
    lean: arredonda(p.lean, 3),
    duty: arredonda(p.duty || 0, 3),
    ms: arredonda(p.ms || 0, 2),
    bomba: !!p.bomba,
    malha: arredonda(p.malha || 0, 3),
  }));
  const { clima } = pts;
  S.puxadaInfo ??= {};
  S.puxadaInfo[chave] = {
    dia: S.dia,
    clima: clima ? { temp: clima.temp, umid: clima.umid, pressao: clima.pressao, dens: clima.dens } : null,
    assin: assinaturaPuxada(b, t),
    ...(pts.manual && { manual: retratoDoCarro(b, t) }),
  };
}

const alcancaAlvo = ({ alvo }: Pick<Encomenda, "alvo">, cv: number, limpo: boolean): boolean =>
  cv >= alvo.cv && (!alvo.limpo || limpo);

/** Stores a pull of the car on the bench and tells everybody who waits for one. */
export function guardaPuxada({ id, b, t, cliente }: CarroDaBancada, pts: Puxada): PuxadaGravada {
  const { cv } = picoCv(pts);
  const limpo = puxadaLimpa(pts);
  const chave = chavePuxada();
  const anterior = puxadasAnteriores(chave)[0];
  const antes = anterior ? picoCv(anterior.pts).cv : null;
  guarda(chave, pts, b, t);
  S.vars["cv"] = Math.round(cv);
  S.lastDyno = { cv: Math.round(cv), limpo };
  if (cliente && S.cliente) S.cliente.ok = alcancaAlvo(S.cliente, cv, limpo);
  salvar();
  ganchos.progresso?.("dyno", { cv, limpo, cliente, car: cliente ? null : id });
  ganchos.diarioEvento?.("dyno", {});
  ganchos.ganharXp?.(10, "dino");
  if (!cliente) ganchos.conquistaEvento?.("dyno", { cv });
  return { chave, antes, cena: fila.length > 0 };
}
