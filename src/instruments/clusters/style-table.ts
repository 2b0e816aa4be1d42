import { porModelo } from "../../core/unit-ids";
import type { QuadroEstilo } from "../cluster-record";
import { quadroDiesel } from "./diesel";
import { altair } from "./styles/altair";
import { astra } from "./styles/astra";
import { besouro } from "./styles/besouro";
import { brisa } from "./styles/brisa";
import { chevette } from "./styles/chevette";
import { g3 } from "./styles/g3";
import { impar } from "./styles/impar";
import { kadett } from "./styles/kadett";
import { kensei } from "./styles/kensei";
import { lince } from "./styles/lince";
import { marola } from "./styles/marola";
import { maverick } from "./styles/maverick";
import { opala } from "./styles/opala";
import { padrao } from "./styles/padrao";
import { pareo } from "./styles/pareo";
import { polux } from "./styles/polux";
import { sabia } from "./styles/sabia";
import { santaLuzia } from "./styles/santa_luzia";
import { soberano } from "./styles/soberano";
import { temporal } from "./styles/temporal";
import { varsa } from "./styles/varsa";
import { vwq } from "./styles/vwq";

/** Cluster styles by key. */
export const QUADROS = porModelo<QuadroEstilo>({
  vwq,
  opala,
  kadett,
  astra,
  chevette,
  g3,
  maverick,
  besouro,
  polux,
  altair,
  lince,
  soberano,
  varsa,
  kensei,
  padrao,
  impar,
  pareo,
  temporal,
  marola,
  santa_luzia: santaLuzia,
  jaguatirica: quadroDiesel(
    varsa,
    [0.2, 0.371],
    [
      ["oleo", 0.165, 0.371],
      ["freio", 0.235, 0.371],
    ],
  ),
  boiadeira: quadroDiesel(soberano, [0.66 / 3.1, 0.855]),
  tropeira: quadroDiesel(
    opala,
    [0.58, 0.72],
    [
      ["bat", 0.42, 0.72],
      ["oleo", 0.473, 0.72],
      ["farol", 0.527, 0.72],
    ],
  ),
  brisa,
  sabia,
});
