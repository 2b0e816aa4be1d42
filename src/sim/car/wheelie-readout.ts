import { arredonda, clamp } from "../../core";
import type { Sim } from "./record";
import { cmDoPx, EMPINA, LIM_PX } from "./wheelie-tables";

/** The front lift as instruments, car drawer and messages read it. */
export interface EstadoEmpinada {
  /** Pitch beyond the wheelie height. */
  graus: number;
  cm: number;
  px: number;
  fase: "chao" | "flutua" | "ar" | "caindo" | "raspa" | "bateu";
  /** A wheelie bar bears on the ground, with a load of 0..1. */
  barra: boolean;
  cargaBarra: number;
  /** Strength of the last landing, 0..1. */
  pancada: number;
  quebrou: boolean;
  /** The wheelie height, cm; the run went over it; its highest lift, cm. */
  limite: number;
  acima: boolean;
  maxCm: number;
  /** Pitch at which the rear bumper touches the road, degrees. */
  batente: number | null;
  /** The front won't come down by itself. */
  alivia: boolean;
  /** Front-drive bar: lift of the rear wheels, cm, and whether it stands on the ground. */
  traseira: number;
  encostada: boolean;
}

const GRAU = Math.PI / 180;

function faseDe({ emp, wheelie }: Sim): EstadoEmpinada["fase"] {
  if (emp && emp.bateuT > 0) return "bateu";
  if (emp?.raspa) return "raspa";
  if (emp && emp.ang > 0) return emp.vel < -0.02 ? "caindo" : "ar";
  return wheelie > 0.5 ? "flutua" : "chao";
}

export function estadoEmpinada(s: Sim | null | undefined): EstadoEmpinada | null {
  if (!s?.b) return null;
  const { emp, barraF } = s;
  const px = Math.max(0, s.wheelie);
  const maior = Math.max(s.whMax || 0, px);
  const graus = arredonda((emp?.ang ?? 0) / GRAU, 2);
  const encostada = !!barraF?.encostada;
  return {
    graus,
    cm: arredonda(cmDoPx(px), 1),
    px: arredonda(px, 1),
    fase: faseDe(s),
    barra: s.barHit > 0 || encostada,
    cargaBarra: arredonda(barraF ? barraF.carga : clamp(s.barHit / 8, 0, 1), 2),
    pancada: arredonda(emp?.pancada ?? 0, 2),
    quebrou: !!emp?.quebrou,
    limite: EMPINA.limite,
    acima: maior > LIM_PX + 0.05,
    maxCm: arredonda(cmDoPx(maior), 1),
    batente: emp?.batente ?? null,
    alivia: graus > EMPINA.alivia,
    traseira: arredonda(barraF?.cm ?? 0, 1),
    encostada,
  };
}
