/*
 * Turns a published run into the rival that a race can take: it checks the run, rebuilds the car
 * from its summary, finds a tune and has the trace replayed into rows. A run that fails the checks
 * gives null, so callers must handle that.
 */
import { carroPronto } from "../../art";
import { CARS } from "../../catalogue";
import type { Passada } from "../../contract";
import { type Build, clamp, linha, type Tune } from "../../core";
import { CATEGORIAS, type RivalDoTicket, rivalTune } from "../../rules";
import { defaultTune } from "../../sim";
import { primeiros } from "../account/typed-texts";
import { buildDoResumo } from "../summary/read-summary";
import { avatar } from "../window/portraits";
import { FANTASMAS, fantasmaOk } from "./ghost-trace";

/** What a ghost needs of a published run, whoever keeps it. */
type PassadaGravada = Pick<Passada, "carro" | "build" | "fantasma" | "et" | "vel"> &
  Partial<Pick<Passada, "pintura" | "numero" | "apelido" | "categoria" | "sessenta" | "user_id" | "rt">>;

/**
 * Reaction in seconds for a run that carries none.
 */
const REACAO = 0.15;

function acerto(carro: string, b: Build): Tune {
  try {
    return rivalTune(carro, b);
  } catch {
    // A build that rivalTune throws on still gets a tune, so the ghost isn't lost.
    return defaultTune(carro, b);
  }
}

/** The driver of a recorded run, as a race takes its rival; null for a run that this game can't show. */
export function rivalFantasma(p: PassadaGravada | null | undefined): RivalDoTicket | null {
  // Written as !(et > 0) so that NaN is refused along with zero and negative times.
  if (!p || !linha(CARS, p.carro) || !carroPronto(p.carro) || !fantasmaOk(p.fantasma) || !(p.et > 0)) return null;
  const { carro, et, rt, vel, sessenta, categoria } = p;
  const b = buildDoResumo(carro, p.build, p.pintura, p.numero, p.apelido);
  if (categoria && linha(CATEGORIAS, categoria)) b.catFixa = categoria;
  const nome = primeiros(p.apelido ?? "", 20) || "Fantasma";
  // A reaction of -0.2 becomes 0, and a speed of 180 km/h becomes 50 m/s.
  return {
    nome,
    car: carro,
    b,
    t: acerto(carro, b),
    tr: FANTASMAS.tracoRival(p.fantasma, carro, b),
    et,
    rt: clamp(rt ?? REACAO, 0, 5),
    vmax: (vel || 0) / 3.6,
    ...(sessenta && { t60: sessenta }),
    avatar: avatar(p.user_id ?? nome),
  };
}
