import { cofreVivo, destaqueCofre, pedeCofre, COFRE_H, COFRE_W, type Cofre3 } from "../../bay3d";
import { CAT_NOME } from "../../catalogue";
import type { Build } from "../../core";
import { el, type Tela } from "../../platform";
import type { CarroDaBancada } from "../../save";
import { botao } from "../panels/notice";
import { pontoNoDesenho } from "./drawing-box";
import { mostraPane, mostraSistema } from "./navigation";
import { CAT_PICK, DESTAQUE_COFRE } from "./systems";

/** How far around a tap its part is looked for, px of the picture. */
const PERTO = [0, 2, 4, 6];
const MALHA = 2;

/** The bay shown last: it stays on the screen while the changed one is drawn. */
let ultimo: Cofre3 | null = null;

/** The bay that is being drawn, and the picture that waits for it: another system of the same car goes on waiting. */
let obra: { chave: string; desiste(): void; pronta(cofre: Cofre3): void } | null = null;

/** Asks for a car's bay, which is drawn between the frames; the latest who asks gets it. */
export function pedeVao(id: string, b: Build, pronta: (cofre: Cofre3) => void): void {
  const chave = id + JSON.stringify(b);
  if (obra?.chave === chave) {
    obra.pronta = pronta;
    return;
  }
  obra?.desiste();
  const nova = { chave, desiste: (): void => {}, pronta };
  obra = nova;
  nova.desiste =
    pedeCofre(id, b, (cofre) => {
      if (obra === nova) obra = null;
      ultimo = cofre;
      nova.pronta(cofre);
    }) ?? nova.desiste;
}

function sistemaDo({ mapa, cats, W }: Cofre3, x: number, y: number): string | null {
  const cat = cats[mapa[y * W + x] - 1];
  if (!cat) return null;
  const escolhido = Object.hasOwn(CAT_PICK, cat) ? CAT_PICK[cat] : cat;
  return escolhido && Object.hasOwn(CAT_NOME, escolhido) ? escolhido : null;
}

/** The system whose part lies under a point of the engine bay, or next to it. */
export function sistemaNoCofre(cofre: Cofre3, px: number, py: number): string | null {
  const [cx, cy] = [Math.floor(px), Math.floor(py)];
  for (const r of PERTO) {
    for (let y = cy - r; y <= cy + r; y += MALHA) {
      for (let x = cx - r; x <= cx + r; x += MALHA) {
        if (x < 0 || y < 0 || x >= cofre.W || y >= cofre.H) continue;
        const cat = sistemaDo(cofre, x, y);
        if (cat) return cat;
      }
    }
  }
  return null;
}

/** The open engine bay of the car, the chosen system lit up in it. */
export function palcoCofre({ id, b, cliente }: CarroDaBancada, sel: string): HTMLElement {
  const tela: Tela = el("canvas", {
    width: COFRE_W,
    height: COFRE_H,
    role: "img",
    "aria-label": "Cofre do motor: toque numa peça",
  });
  const g = tela.getContext("2d")!;
  g.imageSmoothingEnabled = false;
  let cofre: Cofre3 | null = null;
  let abrindo: HTMLElement | null = null;

  const desenha = (pronto: Cofre3): void => {
    const luz = destaqueCofre(pronto, DESTAQUE_COFRE[sel] ?? sel);
    g.clearRect(0, 0, COFRE_W, COFRE_H);
    if (pronto.c.width) g.drawImage(pronto.c, 0, 0);
    if (luz) g.drawImage(luz, 0, 0);
    cofreVivo(tela, pronto, id, b, luz, "oficina");
  };
  pedeVao(id, b, (pronto) => {
    cofre = pronto;
    abrindo?.remove();
    desenha(pronto);
  });
  if (!cofre && ultimo?.id === id) desenha(ultimo);
  else if (!cofre) abrindo = el("p", { class: "mut" }, "Abrindo o capô…");

  const alvo = (e: MouseEvent): string | null => cofre && sistemaNoCofre(cofre, ...pontoNoDesenho(tela, e));
  tela.addEventListener("click", (e) => {
    const cat = alvo(e);
    if (cat) mostraSistema(cat);
  });
  tela.addEventListener("pointermove", (e) => {
    if (e.pointerType !== "mouse") return;
    const cat = alvo(e);
    tela.title = cat ? CAT_NOME[cat] : "";
    tela.style.cursor = cat ? "pointer" : "";
  });

  const semMotor = !cliente && b.falta?.includes("motor");
  return el(
    "div",
    { class: "ofx-foto" },
    tela,
    abrindo,
    semMotor &&
      el(
        "div",
        { class: "ofx-sem-motor" },
        el("b", null, "SEM MOTOR"),
        botao("Escolher motor", () => mostraPane("swap"), { pri: true }),
      ),
  );
}
