import { atritoMotor } from "../../sim";
import type { Puxada } from "../auto/pull-points";
import type { ResultadoDino } from "./pull-record";
import type { DinoMan } from "./run-record";

/** Share of the air's density that a turbo engine feels. */
const COM_TURBO = 0.45;

/** A pull made by hand as the automatic one would tell it: in standard air. */
export function ptsDaPuxada({ E }: Pick<DinoMan, "E">, res: Pick<ResultadoDino, "curva" | "g" | "n">): Puxada {
  const fc = 1 + ((E.dens || 1) - 1) * (E.turbo ? COM_TURBO : 1);
  const pts: Puxada = res.curva.map((p) => {
    const Treal = ((p.motor / 0.986) * 7023) / p.rpm;
    const atrito = atritoMotor(E, p.rpm);
    const T = fc === 1 ? Treal : Math.max(0, (Treal + atrito) / fc - atrito);
    return {
      rpm: p.rpm,
      T,
      cv: ((T * p.rpm) / 7023) * 0.986,
      Treal,
      cvReal: p.motor,
      lam: p.lam,
      boost: p.boost,
      adv: p.adv,
      knock: p.knock || 0,
      lean: p.leanV || 0,
      misfire: p.mf,
      duty: p.duty,
      ms: p.ms,
      bomba: p.bomba,
      restr: p.restr || 1,
      malha: p.malha || 0,
      comp: 1 + (p.comp || 0),
      alvo: p.alvo || null,
    };
  });
  const { tAr: temp, umid, pressao, dens, tMotor } = E;
  return Object.assign(pts, { clima: { temp, umid, pressao, dens, tMotor }, manual: { g: res.g, n: res.n } });
}
