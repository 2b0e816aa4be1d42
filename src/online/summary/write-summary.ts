/*
 * Copies a build field by field into a fresh record, and each field passes its own check, cut or
 * default before it gets in. What fails is left out, so a reader must expect missing keys; only
 * `reserv` and `num` are always written. The two helpers serve the single export: one strips a
 * tyre size to three fields, the other turns a throwing label lookup into null.
 */
import { capaceteDoPiloto, corGaiolaValida, plotCompacta } from "../../art";
import { part, rotuloFamilia, saidaDoEscape, saidaXYValida, type TamanhoPneu } from "../../catalogue";
import { type Build, modeloDe, S } from "../../core";
import { ehRegistro, type Registro } from "../../core/kinds";
import { RESERV_ORDEM } from "../../sim";
import { CATS_RESUMO, CORES_RESUMO, medOk, pontaDoResumo, type ResumoBuild } from "./summary-checks";

/** Characters of a sticker map's JSON that still travel. */
const ADESIVOS_MAX = 600;

const medida = ({ larg, perfil, aro }: TamanhoPneu): Registro => ({ larg, perfil, aro });

function motorEscrito(id: string, b: Build): string | null {
  try {
    return rotuloFamilia(id, b).slice(0, 40);
  } catch {
    return null;
  }
}

/** The car of the player as other players need it: to draw it, to hear it and to race its ghost. */
export function resumoBuild(id: string, b: Build): ResumoBuild {
  const r: ResumoBuild = {};
  const pecas = b as unknown as Registro;
  for (const campo of [...CATS_RESUMO, "rodaL", "pneuL", "corRoda", "motor", "paint", ...CORES_RESUMO]) {
    const v = pecas[campo];
    // Anything but a string leaves no key at all, and a long string is cut to 32 characters.
    if (typeof v === "string") r[campo] = v.slice(0, 32);
  }
  if (saidaDoEscape(b).fim === "lateral" && saidaXYValida(b.saidaXY)) r["saidaXY"] = b.saidaXY;
  if (b.wgSaida !== "junto" && part("wgSaida", b.wgSaida)) r["wgSaida"] = b.wgSaida.slice(0, 16);
  const ponta = pontaDoResumo(b.saidaPonta);
  if (ponta !== undefined) r["saidaPonta"] = ponta;
  if (medOk(b.medT)) r["medT"] = { c: String(b.medT.c ?? b.pneu).slice(0, 16), ...medida(b.medT), diam: b.medT.diam };
  if (medOk(b.medL)) r["medL"] = medida(b.medL);
  r["reserv"] = RESERV_ORDEM.includes(b.reserv) ? b.reserv : "serie";
  if (corGaiolaValida(b.corGaiola)) r["corGaiola"] = b.corGaiola;
  r["num"] = b.num ?? S?.piloto?.numero ?? 0;
  // The limit is on the JSON text: 599 characters still go, 600 do not, and a longer map is
  // dropped whole, not cut.
  if (ehRegistro(b.adesivos) && JSON.stringify(b.adesivos).length < ADESIVOS_MAX) r["adesivos"] = b.adesivos;
  if (b.nomePorta) r["nomePorta"] = true;
  const plot = plotCompacta(b);
  if (plot) r["plot"] = plot;
  // The helmet goes along only for a car of the same model as the current one.
  const capacete = S && modeloDe(id) === modeloDe(S.cur) ? capaceteDoPiloto() : null;
  if (capacete) r["capacete"] = capacete;
  const motor = motorEscrito(id, b);
  if (motor) r["motorTxt"] = motor;
  return r;
}
