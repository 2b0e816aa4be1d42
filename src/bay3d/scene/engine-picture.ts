import { type Build, deUmaVez, emFatias } from "../../core";
import { emBranco, type Tela } from "../../platform";
import { pecasAosPoucos } from "../engines/engine-model";
import { famArte, ladoEscapeMotor } from "../engines/family/family-rules";
import { camera3, type Imagem3, type Passos, renderAosPoucos, sombraAosPoucos } from "../renderer";
import { soltaCanvas3, telaDePixels } from "./canvas-pixels";
import { chaveMotor } from "./engine-key";

interface Vista {
  /** Model units of a pixel, and the picture's shift in pixels. */
  esc: number;
  x: number;
  y: number;
}

const VISTA_MOTOR: ReadonlyMap<string, Vista> = new Map([
  ["s250", { esc: 0.78, x: 0, y: 0 }],
  ["boxer", { esc: 0.6, x: -2, y: 2 }],
  ["v8", { esc: 0.74, x: 0, y: -14 }],
  ["ea897", { esc: 0.7, x: 0, y: -14 }],
  ["d607", { esc: 0.78, x: 0, y: 0 }],
  ["s4t", { esc: 0.66, x: 0, y: 0 }],
  ["d4bt", { esc: 0.66, x: 0, y: 0 }],
  ["q20b", { esc: 0.66, x: 0, y: 0 }],
]);
const VISTA_COMUM: Vista = { esc: 0.6, x: 0, y: 0 };

const W = 220;
const H = 170;

interface Guardado {
  c: Tela;
  /** Its PNG address, once somebody asked for it. */
  src?: string;
}

/** Engine pictures, the oldest first. */
const CACHE_MOTOR3 = new Map<string, Guardado>();
const MOTOR3_MAX = 12;

export const esqueceMotores = (): void => CACHE_MOTOR3.clear();

/** The engine alone, seen from its exhaust side. */
export function* imagemDoMotor(id: string, b: Build): Passos<Imagem3> {
  const fam = famArte(id, b);
  const { esc, x, y } = VISTA_MOTOR.get(fam) ?? VISTA_COMUM;
  const lado = fam === "boxer" ? -1 : ladoEscapeMotor(fam, b);
  const P = yield* pecasAosPoucos(id, b, null, []);
  yield;
  const sombra = yield* sombraAosPoucos(P);
  return yield* renderAosPoucos(P, camera3(0.75 * lado, 0.5, esc), W, H, 110 - lado * (4 + x), 89 + y, { sombra });
}

const chaveDe = (id: string, b: Build): string => "m3|" + chaveMotor(id, b);

function* motorAosPoucos(chave: string, id: string, b: Build): Passos<Guardado> {
  const { cor } = yield* imagemDoMotor(id, b);
  const motor: Guardado = { c: telaDePixels(cor, W, H) };
  if (emBranco(motor.c)) return motor;
  const [velho] = CACHE_MOTOR3;
  if (velho && CACHE_MOTOR3.size >= MOTOR3_MAX) {
    CACHE_MOTOR3.delete(velho[0]);
    // Without an address its canvas may still be on show.
    if (velho[1].src) soltaCanvas3(velho[1].c);
  }
  CACHE_MOTOR3.set(chave, motor);
  return motor;
}

const motorGuardado = (id: string, b: Build): Guardado => {
  const chave = chaveDe(id, b);
  return CACHE_MOTOR3.get(chave) ?? deUmaVez(motorAosPoucos(chave, id, b));
};

export const motorCanvas = (id: string, b: Build): Tela => motorGuardado(id, b).c;

/** The PNG address of a picture; a blank one has none. */
const srcDe = (m: Guardado): string => {
  if (emBranco(m.c)) return "";
  m.src ??= m.c.toDataURL();
  return m.src;
};

export const motorSrcDe = (id: string, b: Build): string => srcDe(motorGuardado(id, b));

/** Like `motorSrcDe`, drawn in slices between the frames; what was drawn before comes back at once. */
export function pedeMotorSrc(id: string, b: Build, pronto: (src: string) => void): () => void {
  const chave = chaveDe(id, b);
  const feito = CACHE_MOTOR3.get(chave);
  if (!feito) return emFatias(motorAosPoucos(chave, id, { ...b }), (m) => pronto(srcDe(m)), { aVista: true });
  pronto(srcDe(feito));
  return () => {};
}
