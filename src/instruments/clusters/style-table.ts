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
  // Each with its glow-plug lamp in a free corner of its base.
  jaguatirica: quadroDiesel(varsa, [0.2 - (0.3 * 0.43) / 2.7, 0.5 + 0.2 * 0.43]),
  boiadeira: quadroDiesel(soberano, [0.69 / 3.1, 0.84]),
  tropeira: quadroDiesel(opala, [0.5, 0.795]),
  brisa,
  sabia,
});
