import { cilDe, CARS, ehRacing, famDe, MOTORES, rotorDe, temIC, tipoSobre, valvDoCabecote } from "../../catalogue";
import type { Build } from "../../core";
import type { LadoCat } from "./car-class-table";
import { slickAlto } from "./race-class-checks";

/** What of a car decides when its power alone leaves it just below the next step. */
export interface Desempate {
  /** Compressor wheel, mm; 0 without one. */
  rotor: number;
  cab: string;
  cil: number;
  ic: boolean;
  pneu: string;
  fibra: boolean;
  barra: boolean;
  /** The engine isn't of the family that the car left the factory with. */
  trocado: boolean;
  dupla?: string;
  racing?: string;
  slickAlto: boolean;
}

function multivalvulas(id: string, b: Build): boolean {
  const { motor, serie } = CARS[id];
  const cab = b.cabecote;
  if (valvDoCabecote(cab) && cab !== serie?.cabecote) return true;
  const fam = famDe(id, b);
  return fam !== motor && (MOTORES[fam]?.valv ?? 2) > 2;
}

function racingDe(id: string, b: Build): string | undefined {
  if (ehRacing(b)) return "bloco racing";
  if (b.cabecote === "racing") return "cabeçote racing";
  if (multivalvulas(id, b)) return "motor multiválvulas";
  return b.internos?.startsWith("billet") ? "pistões e bielas billet" : undefined;
}

function duplaDe(b: Build): string | undefined {
  const tipo = tipoSobre(b);
  if (tipo === "bi") return "bi-turbo";
  return tipo === "blower" || tipo === "centr" ? "compressor por correia" : undefined;
}

export function desempateDe(id: string, b: Build): Desempate {
  const { motor, pos } = CARS[id];
  return {
    rotor: rotorDe(b),
    cab: b.cabecote || "serie",
    cil: cilDe(id, b),
    ic: temIC(b),
    pneu: b.pneu,
    fibra: b.fibra === "frente",
    // Behind a rear engine the bar belongs to the car.
    barra: !!b.barra && b.barra !== "nao" && pos !== "traseira",
    trocado: !!motor && famDe(id, b) !== motor,
    dupla: duplaDe(b),
    racing: racingDe(id, b),
    slickAlto: slickAlto(id, b, 25),
  };
}

type Regra = (d: Desempate) => string | false | undefined;

const turbina =
  (mm: number): Regra =>
  ({ rotor }) =>
    rotor > mm && `turbina de ${rotor} mm`;

const DRAG_RADIAL: Regra = ({ pneu }) => pneu === "drag_radial" && "drag radial";
const SLICK: Regra = ({ pneu }) => pneu === "slick" && "slick";
const FIBRA: Regra = ({ fibra }) => fibra && "frente de fibra";
const BARRA: Regra = ({ barra }) => barra && "wheelie bar";
const RACING: Regra = ({ racing }) => racing;
const DUPLA: Regra = ({ dupla }) => dupla;

/** For every step of a ladder but the last: what lifts a car near its top to the next one, the weightiest first. */
export const DESEMPATE_CAT: Readonly<Record<LadoCat, readonly (readonly Regra[])[]>> = {
  D: [
    [
      ({ cab }) => cab === "preparado" && "cabeçote trabalhado",
      ({ trocado }) => trocado && "motor trocado",
      turbina(50),
    ],
    [RACING, SLICK, DRAG_RADIAL, turbina(72)],
    [DUPLA, (d) => d.slickAlto && 'slick acima de 25"', turbina(88)],
    [FIBRA, BARRA, turbina(98)],
  ],
  T: [
    [
      ({ cil }) => (cil >= 8 ? "V8" : cil >= 6 && "seis cilindros"),
      ({ ic }) => ic && "intercooler",
      DRAG_RADIAL,
      DUPLA,
      turbina(58),
    ],
    [RACING, turbina(80)],
    [SLICK, FIBRA, BARRA, turbina(98)],
  ],
};

/** Why the car belongs one step higher; null when nothing speaks for it. */
export function sobePor(lado: LadoCat, degrau: number, id: string, b: Build): string | null {
  const d = desempateDe(id, b);
  for (const regra of DESEMPATE_CAT[lado][degrau]) {
    const motivo = regra(d);
    if (motivo) return motivo;
  }
  return null;
}
