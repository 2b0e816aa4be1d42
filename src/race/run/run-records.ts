import { CARS } from "../../catalogue";
import { arredonda, ganchos, S, fmt3 } from "../../core";
import { type PassadaFeita, tenta } from "./finished-run";
import { melhorDaSemana } from "../result/ranking-week";

declare module "../../core/records" {
  interface Save {
    /** Best 402 m time by car, s. */
    rec402?: Record<string, number>;
  }
}

const publica = ({ R, s, rt }: PassadaFeita): void => {
  tenta(() => ganchos.Online?.recorde?.(R, s, rt));
};

/** Street and track have a record each: the quicker one isn't beaten by this. */
function doOutroLugar({ s, R }: PassadaFeita, et: number): string[] {
  const naPista = R.local === "pista";
  const la = S.records[`${s.id}:${naPista ? "rua" : "pista"}`];
  if (!la || la >= et) return [];
  return [
    naPista ? `Recorde da pista: na rua ele já fez ${fmt3(la)} s` : `Recorde da rua: na pista ele já fez ${fmt3(la)} s`,
  ];
}

function recordes201(P: PassadaFeita, et: number): void {
  const { R, s, ganhos, rt } = P;
  const chave = `${s.id}:${R.local}`;
  const daCategoria = !!tenta(() => ganchos.recordeCategoria?.(s.id, R.local, et, s.b, s.t));
  const antes = S.records[chave];
  if (!antes || et < antes) {
    S.records[chave] = et;
    P.recorde = true;
    ganhos.push("Novo recorde do carro", ...doOutroLugar(P, et));
    tenta(() => ganchos.salvarFantasma?.(R, s, rt));
  } else if (daCategoria) ganhos.push("Novo recorde do carro na categoria");
  const daSemana = melhorDaSemana(chave, s.b, s.t, et);
  if (P.recorde || daCategoria || daSemana) publica(P);
}

function recorde402(P: PassadaFeita, et: number): void {
  const { R, s, ganhos } = P;
  S.rec402 ??= {};
  const antes = S.rec402[s.id];
  if (antes && et >= antes) return;
  S.rec402[s.id] = arredonda(et, 3);
  P.recorde = true;
  ganhos.push("Novo recorde do carro nos 402 m");
  // The classes of track-only cars rank the quarter mile alone.
  if (CARS[s.id].soPista && !P.segDq && !R.rolando) publica(P);
}

/** Records of the car, its class and the week, and the run's way into the online ranking. */
export function guardaRecordes(P: PassadaFeita): void {
  const { R, s, et, longa } = P;
  if (et === null || R.foul || s.broke) return;
  if (longa) recorde402(P, et);
  else if (P.segDq || R.rolando) return;
  else recordes201(P, et);
  S.vars["et"] = fmt3(et);
}
