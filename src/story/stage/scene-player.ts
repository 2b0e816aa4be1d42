import { oyCenaZardel } from "../ladder/member-look";
import { placar } from "../rivals/scoreboard";
import { ANIM_CENA, animAdianta } from "./stage-animation";
import { protege } from "../../shell";
import { type CenaAtual, cenaAtual } from "./current-scene";
import {
  digitando,
  escondeCartao,
  escondeFala,
  mostraFalaInteira,
  mostrarCartao,
  mostrarFala,
  paraDigitar,
} from "./dialogue-box";
import { animCena } from "./scene-animation";
import { tocarFila, type LinhaCena } from "../../characters";

/** The line counts now. A test that fails counts as false. */
export function cenaSe({ se }: LinhaCena): boolean {
  return !se || !!protege("cena: condição", () => se(placar));
}

/** A backdrop line, and the camera that its car asks for. */
function poeFundo(c: CenaAtual, L: LinhaCena): void {
  c.cena = L.cena!;
  c.palco = L.palco ?? [];
  c.carro = L.carro && (protege("cena: carro", L.carro) ?? null);
  c.cenario = L.cenario;
  c.periodo = L.periodo;
  if (c.oyCarro) {
    ANIM_CENA.oy = null;
    c.oyCarro = false;
  }
  const oy = c.carro?.oy ?? oyCenaZardel(c);
  if (oy == null) return;
  animCena({ anim: "camera", oy });
  c.oyCarro = true;
}

export function cancelaEspera(): void {
  if (!cenaAtual?.espera) return;
  clearTimeout(cenaAtual.espera);
  cenaAtual.espera = null;
}

/** The stage plays alone for so many seconds. */
function esperaAnim(c: CenaAtual, s: number): void {
  escondeFala();
  cancelaEspera();
  c.espera = setTimeout(() => {
    c.espera = null;
    if (cenaAtual === c) passo();
  }, s * 1000);
}

/** Plays one line; true when the scene rests on it. */
function toca(c: CenaAtual, L: LinhaCena): boolean {
  if (L.anim) {
    const s = animCena(L);
    if (s > 0 && cenaAtual === c) esperaAnim(c, s);
    return s > 0;
  }
  if (L.cena) poeFundo(c, L);
  else if (L.cartao) {
    mostrarCartao(L.cartao);
    return true;
  }
  if (!L.q && !L.escolha) return false;
  mostrarFala(L);
  return true;
}

/** Plays the scene up to the next line that waits for the player or for the stage. */
export function passo(): void {
  const c = cenaAtual;
  if (!c) return;
  escondeCartao();
  while (c.i < c.linhas.length) {
    const L = c.linhas[c.i++];
    if (cenaSe(L) && toca(c, L)) return;
    // An action of the stage may have led elsewhere.
    if (cenaAtual !== c) return;
  }
  tocarFila();
}

/** The player goes on: first past an animation, then past the typing, then to the next line. */
export function avancarDialogo(): void {
  const c = cenaAtual;
  if (!c || c.esperandoEscolha) return;
  if (c.espera) {
    cancelaEspera();
    animAdianta();
    passo();
  } else if (digitando) mostraFalaInteira();
  else passo();
}

/** Goes to the next choice, or to the end of the scene. A choice on the screen has to be made. */
export function pularCena(): void {
  const c = cenaAtual;
  if (!c || c.esperandoEscolha) return;
  paraDigitar();
  cancelaEspera();
  for (; c.i < c.linhas.length; c.i++) {
    const L = c.linhas[c.i];
    if (!cenaSe(L)) continue;
    if (L.escolha) break;
    if (L.anim) animCena(L, true);
    else if (L.cena) poeFundo(c, L);
    if (cenaAtual !== c) return;
  }
  passo();
}
