import { modeloDe } from "../../core";
import { ANIM_CENA, animLimpa, animX } from "./stage-animation";
import { CARS } from "../../catalogue";
import { protege } from "../../shell";
import { cenaAtual } from "./current-scene";
import { letreiroCena } from "./scene-caption";
import { type LinhaCena, vars } from "../../characters";

/** How long a command lasts unless it says so, s. */
const DUR = 1.2;
/** A caption stays readable for so much longer than its fade, s. */
const LEITURA = 1.2;
/** Key and fade need a duration to divide by, s: one that takes none began this long ago. */
const INSTANTE = 0.001;
const comecoEDur = (dur: number): { t0: number; dur: number } =>
  dur ? { t0: ANIM_CENA.t, dur } : { t0: ANIM_CENA.t - INSTANTE, dur: INSTANTE };
/** A near car needs the ground line in sight. */
const OY_CARRO = -18;

/** What a command does in a scene; the seconds that it takes, 0 when there was nothing to do. */
type Comando = (L: LinhaCena, dur: number, instantaneo: boolean) => number;

const atorDe = ({ ator }: LinhaCena) =>
  ator !== undefined && Object.hasOwn(ANIM_CENA.atores, ator) ? ANIM_CENA.atores[ator] : null;

const carro: Comando = (L, dur) => {
  const c = L.carro && protege("cena: ator", L.carro);
  if (!c || !L.ator || !CARS[modeloDe(c.id)]) return 0;
  ANIM_CENA.atores[L.ator] = {
    id: c.id,
    b: c.b,
    alt: c.alt,
    x0: L.de ?? -0.5,
    x1: L.ate ?? 0.3,
    t0: ANIM_CENA.t,
    dur,
    faixa: L.faixa ?? "ca",
    farol: L.farol !== false,
    ang: 0,
  };
  if (L.faixa !== "la") ANIM_CENA.oy ??= OY_CARRO;
  return dur;
};

const move: Comando = (L, dur) => {
  const a = atorDe(L);
  if (!a) return 0;
  Object.assign(a, { x0: animX(a, ANIM_CENA.t), x1: L.ate ?? a.x1, t0: ANIM_CENA.t, dur });
  return dur;
};

const farol: Comando = (L, dur, instantaneo) => {
  const a = atorDe(L);
  if (!a) return 0;
  if (!instantaneo) Object.assign(a, { pisca: ANIM_CENA.t, nPisca: L.n ?? 2 });
  return dur;
};

/** Whole numbers name the hands of the cast, who is remembered: the stage may fill up or empty afterwards. */
function maoDe(lugar: number): string | undefined {
  const palco = cenaAtual?.palco ?? [];
  return Number.isInteger(lugar) ? palco[Math.min(lugar, palco.length - 1)] : undefined;
}

const chave: Comando = ({ de = 0, ate = 1 }, dur) => {
  ANIM_CENA.chave = { de, ate, ...comecoEDur(dur), quemDa: maoDe(de), quemPega: maoDe(ate) };
  return dur;
};

const tremor: Comando = (L, dur) => {
  ANIM_CENA.tremor = dur;
  ANIM_CENA.forca = L.forca ?? 1;
  return dur;
};

const fade: Comando = ({ volta, letreiro }, dur, instantaneo) => {
  const some = instantaneo && volta;
  const texto = letreiro && !some ? vars(letreiro) : "";
  ANIM_CENA.fade = some ? null : { ...comecoEDur(dur), volta, letreiro: texto };
  letreiroCena(texto, instantaneo);
  return dur + (letreiro ? LEITURA : 0);
};

const COMANDOS: Readonly<Record<string, Comando>> = {
  camera: (L, dur) => {
    ANIM_CENA.oy = L.oy ?? null;
    return dur;
  },
  carro,
  move,
  farol,
  chave,
  tremor,
  fade,
};

/** Runs the animation command of a line and returns how long the scene waits for it, s. */
export function animCena(L: LinhaCena, instantaneo = false): number {
  if (L.anim === "limpa") animLimpa();
  else if (L.anim === "acao") {
    if (L.fn) protege("cena: ação", L.fn);
  } else if (L.anim && Object.hasOwn(COMANDOS, L.anim)) {
    ANIM_CENA.ativa = true;
    const dur = instantaneo ? 0 : Math.max(0, L.dur ?? DUR);
    const leva = COMANDOS[L.anim](L, dur, instantaneo);
    return L.espera && !instantaneo ? leva : 0;
  }
  return 0;
}
