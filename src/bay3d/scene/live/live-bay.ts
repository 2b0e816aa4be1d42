import { type Build, clamp, emFatias } from "../../../core";
import type { Tela } from "../../../platform";
import type { Cofre3, FonteVivo } from "../../hooks";
import { pedeCofre } from "../bay-picture";
import { quadroVivo3, soltaTremor } from "./live-frame";
import { type Camadas3, prepCamadas3, soltaCamadas3 } from "./live-layers";
import { type AlvoVivo, estadoVivo3, parado3 } from "./live-state";

/** The live bays of the page. */
const VIVO3 = {
  alvos: [] as AlvoVivo[],
  /** One bay at a time is taken apart. */
  cam: null as Camadas3 | null,
  prep: null as { chave: string; desiste(): void } | null,
  raf: 0,
  ultimo: 0,
};

/** The bay whose pictures are in use. */
export const chaveViva = (): string | null => VIVO3.cam?.chave ?? null;

export function soltaVivo3(): void {
  if (VIVO3.cam) soltaCamadas3(VIVO3.cam);
  VIVO3.prep?.desiste();
  VIVO3.cam = VIVO3.prep = null;
  soltaTremor();
}

/** Takes a bay apart; the one in use goes first. */
function preparaVivo3(cf: Cofre3): void {
  if (VIVO3.prep?.chave === cf.chave) return;
  soltaVivo3();
  const desiste = emFatias(prepCamadas3(cf), (cam) => {
    VIVO3.prep = null;
    VIVO3.cam = cam;
  });
  VIVO3.prep = { chave: cf.chave, desiste };
}

/** The still picture, with the highlight over it. */
function desenhaParado3({ g, cv, cf, extra }: AlvoVivo): void {
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.clearRect(0, 0, cv.width, cv.height);
  if (cf.c.width) g.drawImage(cf.c, 0, 0);
  if (extra) g.drawImage(extra, 0, 0);
}

/** The device took the canvases away: the pictures on the page are made again. */
export function refazVivo3(): void {
  soltaVivo3();
  for (const alvo of VIVO3.alvos) {
    pedeCofre(alvo.id, alvo.cf.b, (cf) => {
      alvo.cf = cf;
      if (!alvo.animado) desenhaParado3(alvo);
    });
  }
}

function lacoVivo3(agora: number): void {
  VIVO3.raf = 0;
  VIVO3.alvos = VIVO3.alvos.filter((a) => a.cv.isConnected);
  if (!VIVO3.alvos.length) {
    soltaVivo3();
    return;
  }
  const dt = clamp((agora - VIVO3.ultimo) / 1000, 0.001, 0.05);
  VIVO3.ultimo = agora;
  // One after the other, however many bays wait for it.
  let preparou = false;
  for (const alvo of VIVO3.alvos) {
    const e = estadoVivo3(alvo);
    if (!e) {
      if (!alvo.animado) continue;
      desenhaParado3(alvo);
      alvo.animado = false;
      alvo.s = parado3();
    } else if (VIVO3.cam?.chave === alvo.cf.chave) quadroVivo3(alvo, VIVO3.cam, e, dt);
    else if (!preparou) {
      preparaVivo3(alvo.cf);
      preparou = true;
    }
  }
  VIVO3.raf = requestAnimationFrame(lacoVivo3);
}

/** Keeps a canvas moving that already shows the bay, while the engine behind it runs. */
export function cofreVivo(
  cv: Tela | null,
  cf: Cofre3 | null,
  id: string,
  b: Build,
  extra: Tela | null = null,
  fonte: FonteVivo = "oficina",
): void {
  const g = cv?.getContext("2d");
  if (!cv || !cf || !g) return;
  VIVO3.alvos = VIVO3.alvos.filter((a) => a.cv !== cv && a.cv.isConnected);
  VIVO3.alvos.push({ cv, g, cf, id, b, extra, fonte, animado: false, s: parado3() });
  if (VIVO3.raf || typeof requestAnimationFrame !== "function") return;
  VIVO3.ultimo = performance.now();
  VIVO3.raf = requestAnimationFrame(lacoVivo3);
}
