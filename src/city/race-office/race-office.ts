/*
 * Puts the race office together as one sprite and draws it beside the track. The palette comes
 * from the track drawn just before, so the track has to be drawn first for the two to match. By
 * night, glows are added on top of the sprite.
 */
import type { Contexto, Tela } from "../../platform";
import type { PaletaCena } from "../../shell";
import { brilhoEm, poligono, pxR, rngCena, SECRETARIA, sprHD } from "../art";
import { arCondicionado, bandeira, guiche, letreiro, muralDeAvisos, paredes, porta } from "./building";
import { type CenaDaSecretaria, luzDaPista } from "./light";

function cone({ g, A }: CenaDaSecretaria, x: number): void {
  pxR(g, x - 4, 198, 9, 2, "#0c0b10");
  poligono(g, "#0c0b10", [
    [x - 3.5, 198],
    [x, 186],
    [x + 1, 186],
    [x + 4.5, 198],
  ]);
  poligono(g, A("#e2661f"), [
    [x - 2.5, 197.5],
    [x, 187],
    [x + 1, 187],
    [x + 3.5, 197.5],
  ]);
  pxR(g, x - 1.5, 192, 4, 1.5, A("#f2f0e8"));
}

/** The race office in the light of a palette. */
export function sprSecretaria(Pal: PaletaCena): Tela {
  const { x, y, w, h } = SECRETARIA;
  const noite = Pal.ehNoite;
  return sprHD(`secretaria|${Pal.periodo}|${Pal.chuva}`, w, h, (g) => {
    // Moves the scene's origin so that the painters can use track coordinates inside a sprite only
    // as large as the office.
    g.translate(-x, -y);
    const A = (cor: string): string => Pal.c(cor);
    // At night the sign asks the palette for its colours with an extra 1; by day it is tinted like
    // the rest.
    const cena: CenaDaSecretaria = { g, noite, A, S: noite ? (cor) => Pal.c(cor, 1) : A, R: rngCena(201) };
    bandeira(cena);
    paredes(cena);
    letreiro(cena);
    guiche(cena);
    muralDeAvisos(cena);
    porta(cena);
    arCondicionado(cena);
    cone(cena, 136);
    cone(cena, 15);
  });
}

/** The office at the left of the track, right after the track itself. */
export function desenhaSecretaria(g: Contexto, ox: number, oy: number): void {
  const Pal = luzDaPista();
  const { x, y, w, h } = SECRETARIA;
  g.drawImage(sprSecretaria(Pal), ox + x, oy + y, w, h);
  if (!Pal.ehNoite) return;
  // The glows sit on the window, the lamp above the door and the sign: the glass starts at 33 and
  // is 40 wide, which puts its middle at 53.
  brilhoEm(g, ox + 53, oy + 156, "#ffe0a0", 26, 0.5);
  brilhoEm(g, ox + 111, oy + 139, "#fff0c8", 16, 0.7);
  brilhoEm(g, ox + 80, oy + 100, "#ff9a4a", 40, 0.25);
}
