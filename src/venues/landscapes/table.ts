/*
 * Maps the key of a landscape to the generator that paints it. Calling an entry paints nothing
 * yet: the work runs step by step as the caller iterates.
 */
import type { PaletaCena } from "../../shell";
import type { Camada, Marco } from "../scenery-records";
import { aerodromo } from "./airfield";
import { arena } from "./arena";
import { roca } from "./countryside";
import { represa } from "./dam";
import { esplanada } from "./esplanade";
import { feira } from "./fairground";
import { mar } from "./harbour";
import { metropole } from "./metropolis";
import { chapada } from "./plateau";
import { refinaria } from "./refinery";
import { pedra } from "./rock";
import { neve } from "./snow";
import { canavial } from "./sugar-cane";
import { valeVerde } from "./valley";

/** What lies between the sky and the paddock of a track, far things first; null is a pause. */
export type Paisagem = (Pal: PaletaCena) => Generator<Camada | Marco | null>;

/**
 * Keys match the generator names except frio and vale. The type accepts any string, but a key
 * without an entry gives undefined.
 */
export const PAISAGENS: Readonly<Record<string, Paisagem>> = {
  frio: neve,
  mar,
  pedra,
  canavial,
  vale: valeVerde,
  represa,
  chapada,
  metropole,
  refinaria,
  aerodromo,
  feira,
  esplanada,
  arena,
  roca,
};
