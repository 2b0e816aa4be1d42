import { extensivel, milhar } from "../../core";
import { seno } from "../exact-math";
import { densidadeAr } from "./engine-climate";
import { tr } from "../../i18n/translator";

/** Weather of a game day. */
export interface Clima {
  /** Air in °C (5 lower at night), humidity in %, pressure in hPa. */
  temp: number;
  umid: number;
  pressao: number;
  noite: boolean;
  /** Air density against standard air. */
  dens: number;
  /** Grip of the track, rain included. */
  preparo: number;
  chuva: boolean;
  forte: boolean;
  /** Grip factor of a wet track. */
  molhado: number;
  /** Strength of the drawn rain. */
  chuvaInt: number;
  desc: string;
  /** The track was wetted for the race. */
  pipa?: boolean;
}

/** Rounds the exact value: multiplying first would tip some halves over. */
const tresCasas = (v: number): number => Number(v.toFixed(3));

// Every product below stays under 2^53, so the remainders are exact.
const DOIS32 = 4294967296;

function descricao(chuva: boolean, forte: boolean, temp: number): string {
  if (chuva) return forte ? "chuva forte" : "garoa";
  return temp < 18 ? "frio" : temp > 30 ? "calor" : "ameno";
}

/** The weather of a day follows from its number alone: every device and every reload sees the same. */
export const climaDoDia = extensivel((dia: number): Clima => {
  let h = (dia * 2654435761) % DOIS32;
  const sorteia = (): number => {
    h = (h * 1664525 + 1013904223) % DOIS32;
    return h / DOIS32;
  };
  const calor = Math.round(14 + sorteia() * 20);
  const umid = Math.round(35 + sorteia() * 55);
  const noite = sorteia() < 0.55;
  const preparo = tresCasas(0.96 + sorteia() * 0.08);
  const sorteChuva = sorteia();

  const temp = noite ? calor - 5 : calor;
  const chuva = umid > 72 && sorteChuva < 0.5;
  const forte = chuva && sorteChuva < 0.22;
  const frente = (((dia + 101) * 2246822519) % DOIS32) / DOIS32;
  const pressao = Math.round(1013 + 9 * seno(1.1 * dia) + 8 * (frente - 0.5) - (chuva ? 6 : 0));
  const molhado = forte ? 0.72 : chuva ? 0.86 : 1;
  return {
    temp,
    umid,
    pressao,
    noite,
    dens: tresCasas(densidadeAr(temp, umid, pressao)),
    preparo: preparo * molhado,
    chuva,
    forte,
    molhado,
    chuvaInt: forte ? 1 : chuva ? 0.45 : 0,
    desc: descricao(chuva, forte, temp),
  };
});

const porCento = (fator: number): number => Math.round((fator - 1) * 100) + 0;
const comSinal = (v: number): string => (v >= 0 ? "+" : "") + v;
/** What agrees with "noite" in place of "dia"; the other descriptions are things: a day "de garoa". */
const DA_NOITE: Readonly<Record<string, string>> = { frio: "fria", ameno: "amena", úmido: "úmida" };
function turno({ noite, desc, temp }: Clima): string {
  const dela = DA_NOITE[desc];
  return `${tr(`${noite ? "Noite" : "Dia"} ${dela ? (noite ? dela : desc) : `de ${desc}`}`)}, ${temp} °C`;
}

function estadoPista(c: Clima): string {
  if (c.chuva) return c.forte ? "molhada" : "úmida";
  const aderencia = porCento(c.preparo);
  return aderencia >= 2 ? "emborrachada" : aderencia <= -2 ? "lisa" : "normal";
}

/** The weather in a line: air, and what it does to engine and grip. */
export function textoClima(c: Clima): string {
  const pressao = c.pressao ? `, ${milhar(c.pressao)} hPa` : "";
  const pista = estadoPista(c);
  return (
    `${turno(c)}, ${c.umid}% de umidade${pressao} · motor ${comSinal(porCento(c.dens))}% · ` +
    `pista ${pista === "emborrachada" ? "bem emborrachada" : pista} (${comSinal(porCento(c.preparo))}% de aderência)`
  );
}

export const textoClimaCurto = (c: Clima): string => `${turno(c)}, pista ${estadoPista(c)}`;
