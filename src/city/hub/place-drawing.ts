import { dinoQuebraTela, TELAO } from "../../dyno";
import { climaDoDia } from "../../sim";
import { arteDe } from "../../art";
import { ladoALado } from "../../characters";
import { type Contexto, K } from "../../platform";
import { ganchos, S } from "../../core";
import { g0, janela, VH, VW, ESC_PESSOA, OY_LOCAL, oxC, zoomLugar, ehLugar, type Lugar } from "../../shell";
import { oficinaDeitada } from "../../workshop";
import { alvorada, atrasDaCortina, semCortina } from "../art";
import { carroOficina } from "../bench-car";
import { desenhaClube } from "../club";
import { desenhaFachadaOficina, mangueiraExaustor, ventiladorDino } from "../dyno-shop";
import { desenhaMapa } from "../map";
import { adiantaPessoas, drawChar } from "../person";
import { LAMPADAS } from "../person-light";
import { POSTO_GALERA } from "./places";
import { desenhaSecretaria } from "../race-office";
import { placarDeRecordes } from "../records-board";
import { gaveteiroOficina } from "../tool-chest";

/** Ground line that people stand on, on the stage. */
const CHAO = 268;

/** Draws on the 640 px stage instead of on the screen. */
function noPalco(g: Contexto, desenha: (g: Contexto) => void): void {
  g.save();
  g.translate(oxC(), OY_LOCAL);
  desenha(g);
  g.restore();
}

/** The street racers of the fuel station; the third one comes after the first act. */
export const quemEstaNoPosto = (): string[] => ladoALado(["juninho", "galego", ...(S.flags["ato1"] ? ["rafa"] : [])]);

export function galeraPosto(g: Contexto, ox: number): void {
  for (const [i, id] of quemEstaNoPosto().entries())
    drawChar(g, id, ox + POSTO_GALERA.x[i], OY_LOCAL + POSTO_GALERA.chao, ESC_PESSOA, LAMPADAS.posto);
}

/** A flame at the tail pipe, in about every third frame of a pull. */
function fogoNoEscape(g: Contexto, cx: number): void {
  if (Math.random() >= 0.35) return;
  g.fillStyle = "#ff7a1e";
  g.fillRect(cx - 8, OY_LOCAL + 248, 8, 3);
  g.fillStyle = "#ffd27a";
  g.fillRect(cx - 3, OY_LOCAL + 248, 4, 3);
}

/** The dyno room: the car on the rollers, left of the middle, and what stands around it. */
function desenhaSalaDino(g: Contexto): void {
  const c = carroOficina();
  const { giro, rpm } = ganchos.dinoVivo?.() ?? { giro: 0, rpm: 0 };
  ganchos.desenharCena?.("dyno", { carro: c, giro });
  if (atrasDaCortina()) return;
  const w = arteDe(c.id, c.b)?.size[0] ?? 0;
  const cx = Math.round(VW * 0.3 - w / 2);
  const frente = Math.round(VW * 0.3 + w / 2);
  noPalco(g, (p) => {
    // What stands on the chest would reach over the big screen.
    p.beginPath();
    p.rect(0, TELAO.y + TELAO.h + 2, 2 * VW, VH);
    p.clip();
    gaveteiroOficina(p, Math.max(frente - oxC() + 70, 400));
  });
  mangueiraExaustor(g, cx, OY_LOCAL);
  ventiladorDino(g, frente + 26, OY_LOCAL + 224, OY_LOCAL + CHAO, giro * 1.7);
  if (rpm) fogoNoEscape(g, cx);
  dinoQuebraTela(g);
}

function desenhaAutodromo(g: Contexto): void {
  ganchos.desenharCena?.("autodromo");
  if (atrasDaCortina()) return;
  desenhaSecretaria(g, oxC(), OY_LOCAL);
  noPalco(g, placarDeRecordes);
}

const DESENHA: Readonly<Record<Lugar, (g: Contexto) => void>> = {
  mapa: () => {
    semCortina();
    desenhaMapa();
  },
  garagem: () => ganchos.desenharCena?.("garagem", { zoom: zoomLugar() }),
  oficina: (g) => {
    if (janela === "dyno") desenhaSalaDino(g);
    else desenhaFachadaOficina(g, oxC());
  },
  autodromo: desenhaAutodromo,
  rua: (g) => {
    ganchos.desenharCena?.("posto");
    // People are painted while the curtain is still shut.
    if (atrasDaCortina()) adiantaPessoas(quemEstaNoPosto());
    else galeraPosto(g, oxC());
  },
  desmanche: (g) => {
    ganchos.desenharCena?.("desmanche");
    if (!atrasDaCortina()) drawChar(g, "giovani", oxC() + 510, OY_LOCAL + CHAO, 1, LAMPADAS.desmanche);
  },
};

/** A window that leaves nothing of the scene in sight. */
const coberto = (): boolean => janela === "oficina" && oficinaDeitada();

/** One frame of a place, under the interface. */
export function desenhaLugar(nome: string, _t: number): void {
  if (!ehLugar(nome) || coberto()) return;
  g0.setTransform(K, 0, 0, K, 0, 0);
  if (janela === "clube") {
    desenhaClube(g0);
    return;
  }
  DESENHA[nome](g0);
  alvorada(g0);
}

/** Places of the hub where rain falls on the player. */
const AO_AR_LIVRE = ["rua", "posto", "autodromo", "mapa"];

export function chuvaNoLugar(nome: string, dt: number): void {
  if (!AO_AR_LIVRE.includes(nome) || janela === "clube") return;
  const clima = climaDoDia(S.dia);
  if (clima.chuva) ganchos.chuvaNaTela?.(clima.chuvaInt, dt);
}
