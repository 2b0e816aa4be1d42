import { $, el, type Filho } from "../../platform";

/** What drivers can say to each other with one press; it travels as its place in this list. */
export const FRASES = [
  "Boa sorte!",
  "Bora!",
  "Boa corrida!",
  "Revanche?",
  "Foi por pouco!",
  "Esse carro anda!",
  "GG",
  "Vou acertar o carro e já volto",
  "Câmbio, na escuta?",
  "Tô chegando na pista",
  "Bora pra fila?",
  "Que ronco!",
  "Abre o capô aí!",
  "Carro lindo!",
  "Mais uma?",
  "Pista tá boa hoje",
  "Quebrei, volto já",
  "Valeu, câmbio final",
] as const;

export const fraseValida = (i: unknown): i is number => Number.isInteger(i) && (i as number) in FRASES;

/** ms between two phrases of one driver. */
export const FRASE_MS = 2000;
const BALAO_MS = 4000;
const BALOES = 4;

function areaDeBaloes(): HTMLElement {
  const area = $("#baloes") ?? el("div", { id: "baloes", "aria-live": "polite" });
  if (!area.isConnected) document.body.append(area);
  return area;
}

/** Somebody speaks, on the own side or on the other. */
export function balao(nome: string, texto: string, lado: "eu" | "ele"): void {
  const area = areaDeBaloes();
  const b = el("div", { class: `balao ${lado}` }, el("b", null, nome), " ", texto);
  area.append(b);
  while (area.children.length > BALOES) area.firstElementChild!.remove();
  setTimeout(() => b.remove(), BALAO_MS);
}

let travadasAte = 0;
let destrava: ReturnType<typeof setTimeout> | undefined;

const botoes = (): HTMLButtonElement[] => [...document.querySelectorAll<HTMLButtonElement>(".frase")];

/** The player just spoke: every phrase on the screen rests. */
export function travaFrases(): void {
  travadasAte = performance.now() + FRASE_MS;
  for (const b of botoes()) b.disabled = true;
  clearTimeout(destrava);
  destrava = setTimeout(() => {
    for (const b of botoes()) b.disabled = false;
  }, FRASE_MS);
}

/** Opens and closes the list of all phrases; a press beside it closes it too. */
function abreEFecha(barra: HTMLElement): HTMLElement {
  const poe = (aberta: boolean): void => {
    barra.classList.toggle("aberta", aberta);
    botao.setAttribute("aria-expanded", String(aberta));
    if (aberta) document.addEventListener("pointerdown", fora);
    else document.removeEventListener("pointerdown", fora);
  };
  const fora = (e: Event): void => {
    if (!barra.isConnected || !barra.contains(e.target as Node)) poe(false);
  };
  const botao = el(
    "button",
    {
      class: "btn icone frases-abre",
      type: "button",
      "aria-expanded": "false",
      "aria-label": "Todas as frases",
      onclick: () => poe(!barra.classList.contains("aberta")),
    },
    "▲",
  );
  barra.addEventListener("click", (e) => {
    if (e.target instanceof Element && e.target.matches(".frase")) poe(false);
  });
  return botao;
}

/** All phrases: as many as fit in one row, the others behind the last button. */
export function barraFrases(diz: (i: number) => void, ...mais: Filho[]): HTMLElement {
  const off = performance.now() < travadasAte;
  const frases = FRASES.map((texto, i) =>
    el("button", { class: "btn frase", type: "button", disabled: off, onclick: () => diz(i) }, texto),
  );
  const lista = el("div", { class: "frases-lista" }, frases, mais);
  const barra = el("div", { class: "frases", role: "group", "aria-label": "Frases rápidas" }, lista);
  barra.append(abreEFecha(barra));
  return barra;
}
