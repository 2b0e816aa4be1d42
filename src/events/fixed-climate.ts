import { S } from "../core";
import { type Clima, climaDoDia, densidadeAr } from "../sim";

declare module "../sim/engine/day-climate" {
  interface Clima {
    /** A race brought it along. */
    fixo?: true;
  }
}

/** What a race may say of its own weather. */
export type ClimaPedido = Partial<Pick<Clima, "temp" | "umid" | "pressao" | "preparo">>;

const SEM_DIA = { temp: 22, umid: 50, pressao: 1013, noite: false };

function descricao(temp: number, umid: number): string {
  if (temp < 12) return "frio";
  if (temp > 30) return "calor";
  return umid >= 80 ? "úmido" : "ameno";
}

/** Weather that a race brings along: always dry, and the day's where it says nothing. */
export function climaFixo(c: ClimaPedido, noite?: boolean): Clima {
  const dia = S ? climaDoDia(S.dia) : SEM_DIA;
  const { temp = dia.temp, umid = dia.umid, pressao = dia.pressao, preparo = 1 } = c;
  return {
    temp,
    umid,
    pressao,
    noite: noite ?? dia.noite,
    dens: Number(densidadeAr(temp, umid, pressao).toFixed(3)),
    preparo,
    chuva: false,
    forte: false,
    molhado: 1,
    chuvaInt: 0,
    desc: descricao(temp, umid),
    fixo: true,
  };
}
