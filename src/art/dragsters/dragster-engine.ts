import { part } from "../../catalogue";
import { type Build, clamp, type EstadoDesenho, ganchos, linha, modeloDe } from "../../core";
import { canvasDe, type Contexto, emBranco, K, liberaCanvas, tabelaDeArte, type Tela } from "../../platform";
import type { VariacaoMotor } from "../hooks";
import { img, pxDisco, ready, movReduzidoArv } from "../../shell";
import { type ArteDragster, arteMotor, dadosDrg } from "../art-records";
import { topoDoMotor } from "./dragster-engine-top";
import { pxA } from "../drawing/primitives";

// The dragster's engine stands in the open: a layer over the body, by what feeds it.

/** An engine layer, as large as the car's art. */
export interface CamadaMotor extends Tela {
  variacao?: VariacaoMotor;
  /** Drawn as it is in the art, not completed by code. */
  daArte?: boolean;
}

const CAMADAS_DRG = tabelaDeArte<CamadaMotor>("motores do dragster");
const MAX_CAMADAS = 13;

export function variacaoMotorDrg(_id: string, b: Build | null | undefined): VariacaoMotor {
  if (!b || b.falta?.includes("motor")) return "sem";
  const pedida = ganchos.motorDragsterVis?.(b);
  if (pedida) return pedida;
  const turbo = b.turbo !== "none" && part("turbo", b.turbo);
  if (!turbo) return "aspirado";
  if (turbo.id === "blwsc") return "parafuso";
  if (turbo.tipo === "blower") return "blower";
  if (turbo.tipo === "centr") return "centrifugo";
  return turbo.tipo === "bi" || turbo.tipo === "comp" ? "biturbo" : "turbo";
}

/** The picture that a layer starts from; null while it loads. */
function arteDaVariacao(modelo: string, d: ArteDragster, variacao: VariacaoMotor) {
  const onde = linha(d.motor.artes, variacao);
  if (variacao !== "blower" && onde) {
    const propria = img(arteMotor(modelo, variacao));
    return ready(propria) ? { arte: propria, onde, daArte: true } : null;
  }
  const base = img(arteMotor(modelo, "blower"));
  const { x, y } = d.motor;
  return ready(base) ? { arte: base, onde: [x, y] as const, daArte: variacao === "blower" } : null;
}

/** A taller tyre is never hidden by the engine. */
function recortaPneu(g: Contexto, d: ArteDragster, R: number): void {
  g.globalCompositeOperation = "destination-out";
  pxDisco(g, Math.round(d.rodas[0].cx), Math.round(d.chao - R + 1), R, "#000");
  g.globalCompositeOperation = "source-over";
}

/** The engine of a build behind a rear tyre of that radius (scene units); null without one or while its art loads. */
export function camadaMotorDrg(id: string, b: Build | null | undefined, raioPneu?: number): CamadaMotor | null {
  const d = dadosDrg(id);
  const variacao = variacaoMotorDrg(id, b);
  if (!d || variacao === "sem") return null;
  const modelo = modeloDe(id);
  const fonte = arteDaVariacao(modelo, d, variacao);
  if (!fonte) return null;
  const { arte, onde, daArte } = fonte;
  const R = Math.round((raioPneu || d.rodas[0].r / K) * K) + 1;
  const chave = `${modelo}|${variacao}${daArte ? "" : "~"}|${R}`;
  const pronta = CAMADAS_DRG.get(chave);
  if (pronta) return pronta;

  const [tela, g] = canvasDe(d.w, d.h);
  g.drawImage(arte, onde[0], onde[1]);
  if (!daArte && variacao !== "parafuso") topoDoMotor(g, d, variacao);
  recortaPneu(g, d, R);
  const camada: CamadaMotor = Object.assign(tela, { variacao, daArte });
  if (emBranco(tela)) return camada;
  if (CAMADAS_DRG.size >= MAX_CAMADAS) {
    const [velha, c] = CAMADAS_DRG.entries().next().value!;
    CAMADAS_DRG.delete(velha);
    liberaCanvas(c);
  }
  CAMADAS_DRG.set(chave, camada);
  return camada;
}

const COM_CORREIA: readonly (string | undefined)[] = ["blower", "parafuso", "centrifugo"];
const COM_BORBOLETA: readonly (string | undefined)[] = ["blower", "parafuso"];

/** Teeth that run down the supercharger's belt. */
function dentes(g: Contexto, { motor, escala = 1 }: ArteDragster, variacao: string | undefined, ms: number): void {
  const [x0, y0, x1, y1] = motor.correia;
  const passo = Math.max(3, Math.round(6 * escala));
  const d = Math.max(1, Math.round(2 * escala));
  const yA = variacao === "centrifugo" ? Math.round((y0 + y1) / 2) : y0;
  for (let y = yA + (Math.floor(ms / 30) % passo); y < y1; y += passo) {
    pxA(g, x0 + d, y, x1 - x0 - 2 * d, d, "rgba(8,8,12,.5)");
  }
}

/** The throttle plate in the blower's mouth: upright closed, lying open. */
function borboleta(g: Contexto, [x, y, rx, ry]: [number, number, number, number], pedal: number): void {
  if (clamp(pedal, 0, 1) < 0.5) pxA(g, x - 1, y - ry + 1, 2, 2 * ry - 2, "#c9c9d2");
  else pxA(g, x - rx + 1, y - 1, 2 * rx - 2, 2, "#c9c9d2");
}

/** Draws the dragster's engine; (x, y) is the corner of the car's art. */
export function desenhaMotorDrg(
  g: Contexto,
  id: string,
  b: Build,
  st: EstadoDesenho,
  x: number,
  y: number,
  raioPneu: number,
): boolean {
  const d = dadosDrg(id);
  const camada = d && camadaMotorDrg(id, b, raioPneu);
  if (!camada) return false;
  const ms = st.t === undefined ? performance.now() : st.t * 1000;
  const parado = movReduzidoArv();
  const treme = (st.vib || st.tiro) && !parado && Math.floor(ms / 45) % 2 === 1 ? 0.5 : 0;
  g.drawImage(camada, x, y - treme, d.w / K, d.h / K);
  g.save();
  g.translate(x, y - treme);
  g.scale(1 / K, 1 / K);
  const { variacao } = camada;
  const ligado = st.vib || st.tiro || st.motorLigado;
  if (ligado && !parado && COM_CORREIA.includes(variacao)) dentes(g, d, variacao, ms);
  const pedal = st.tps ?? (st.tiro || (st.v ?? 0) > 1 ? 1 : 0);
  if (COM_BORBOLETA.includes(variacao)) borboleta(g, d.motor.boca, pedal);
  g.restore();
  return true;
}
