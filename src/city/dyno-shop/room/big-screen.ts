/*
 * Paints the control corner: the screen with its idle curve, the bench and the hanging remote. The
 * screen takes its place and size from `TELAO`, while the stand and the remote sit at fixed
 * coordinates and don't move with it. The screen's face is a step of its own, so the room can
 * paint it again after its lighting.
 */
import type { Contexto } from "../../../platform";
import { TELAO } from "../../../dyno";
import { caixaHD, type Ponto, pxR, pxRets, traco } from "../../art";

/** The screen's dark face with the curve that it shows while no car is measured. */
export function faceDoTelao(g: Contexto): void {
  const { x, y, w, h, borda } = TELAO;
  // The face is the screen without its border on all four sides, so repainting it leaves the frame
  // alone.
  const [fx, fy, fw, fh] = [x + borda, y + borda, w - 2 * borda, h - 2 * borda];
  pxR(g, fx, fy, fw, fh, "#0a0f18");
  for (let i = 1; i < 6; i++) pxR(g, fx, Math.round(2 * (fy + (fh * i) / 6)) / 2, fw, 0.5, "#141c2a");
  // The curve starts at zero, climbs to about 0.75 of `h - 40` near i = 22, and sinks to about
  // 0.53 at the right end. Halfway, at i = 15, it stands at sin(1.3) * 0.7 * 0.85, or about 0.57.
  const curva = Array.from({ length: 31 }, (_, i): Ponto => {
    const sobe = Math.sin((2.6 * i) / 30) * (h - 40) * (i / 30 + 0.2) * 0.85;
    return [x + 14 + (i * (w - 28)) / 30, y + h - 16 - sobe];
  });
  traco(g, "#e2661f", 2, curva);
}

/** The big screen over the control bench, on its stand. */
export function telaoDaSala(g: Contexto): void {
  const { x, y, w, h } = TELAO;
  pxRets(g, [
    [502, 136, 12, 8, "#2a2d36"],
    [482, 142, 52, 3, "#2a2d36"],
    [x + 2, y + 4, w + 4, h + 2, "#00000050"],
    [x - 2, y - 2, w + 4, h + 4, "#050608"],
    [x, y, w, h, "#20232b"],
    [x, y, w, 1, "#3a3e4a"],
  ]);
  // The housing above fills the whole screen area, so the face has to come after it.
  faceDoTelao(g);
  pxR(g, 620, 132, 4, 2, "#e2661f");
  pxR(g, x - 2, y - 4, w + 4, 1.5, "#ff3b30");
}

/** The bench that the dyno is worked from. */
export function bancadaDino(g: Contexto, x: number, w: number): void {
  caixaHD(g, x, 146, w, 50, "#2a2e36");
  pxR(g, x + 1, 147, w - 2, 1, "#4a505c");
  // Each door takes a third of the width inside 4 px margins and leaves 2 px as a gap: with w =
  // 128 the share is 40 and the doors are 38 wide.
  const porta = (w - 8) / 3;
  for (let i = 0; i < 3; i++) {
    const px = x + 4 + i * porta;
    caixaHD(g, px, 152, porta - 2, 40, "#353a44");
    pxR(g, px + 6, 158, porta - 14, 1.5, "#8a909c");
  }
  caixaHD(g, x - 2, 142, w + 4, 5, "#5a606c");
  pxR(g, x - 1, 142.5, w + 2, 0.5, "#8a909c");
  caixaHD(g, x + 6, 124, 14, 18, "#16181c");
  pxR(g, x + 8, 130, 2, 1.5, "#39ff14");
  caixaHD(g, x + 26, 138, 34, 4, "#1e2026");
  for (let i = 0; i < 14; i++) pxR(g, x + 28 + 4.5 * (i % 7), 139 + 1.5 * Math.floor(i / 7), 3, 1, "#4a505c");
  pxR(g, x + 64, 138, 6, 4, "#1e2026");
  pxR(g, x + 64, 138, 6, 0.5, "#4a505c");
  for (const [k, cor] of ["#e2661f", "#e0b02a", "#1f60c8", "#2f9a4a"].entries()) {
    // The bottles are placed from the right end and the things before them from the left, so a
    // bench narrower than 110 px would make them overlap.
    const lx = x + w - 40 + 9 * k;
    caixaHD(g, lx, 130, 7, 12, cor);
    pxR(g, lx + 1, 134, 5, 4, "#f2f0e8");
    pxR(g, lx + 2, 128.5, 3, 2, "#d8dce4");
  }
}

/** The dyno's remote hangs on its cable. */
export function controlePendente(g: Contexto, fio: readonly Ponto[]): void {
  // The cable goes first so that the remote's body can cover its lower end.
  traco(g, "#121216", 1, fio);
  caixaHD(g, 452, 152, 9, 14, "#e0b02a");
  pxR(g, 454, 155, 5, 2, "#2f9a4a");
  pxR(g, 454, 159, 5, 2, "#c8201a");
}
