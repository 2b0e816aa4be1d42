import { previewCarroEmPartes } from "../../art";
import { part } from "../../catalogue";
import { emFatias } from "../../core";
import { el } from "../../platform";
import { revelaFoto } from "../garage/car-photo";
import { carroComKit, iconeEmPartes, iconeParte, mostraOCarro } from "../icons/part-icon";

/** Most time that pictures take from one frame, ms. */
const FATIA_MS = 8;

const fila: (() => void)[] = [];
/** End of the slice that runs; 0 between two. */
let fim = 0;

function temTempo(): boolean {
  const agora = performance.now();
  if (!fim) {
    fim = agora + FATIA_MS;
    setTimeout(() => {
      fim = 0;
      while (fila.length && temTempo()) fila.shift()!();
    });
  }
  return agora < fim;
}

/** Draws a picture now, or in one of the next frames when this one has no time left; in the order of the calls. */
function quandoDer(mostra: () => void): void {
  if (!fila.length && temTempo()) mostra();
  else fila.push(mostra);
}

const esperam = new WeakMap<Element, () => void>();
let vigia: IntersectionObserver | null = null;

function chegaram(vistas: readonly IntersectionObserverEntry[]): void {
  for (const { target, isIntersecting } of vistas) {
    if (!isIntersecting) continue;
    vigia?.unobserve(target);
    quandoDer(esperam.get(target)!);
  }
}

/** Draws a picture once it comes into view: a long list costs no more than what is seen of it. */
export function quandoAparecer(foto: Element, mostra: () => void): void {
  vigia ??= new IntersectionObserver(chegaram);
  esperam.set(foto, mostra);
  vigia.observe(foto);
}

/** Icons that have been shown: they are there again at once. */
const mostrados = new Set<string>();

/** Hands over the icon of a part, "" while its art loads. One that was never shown is drawn between the frames. */
export function pedeIcone(cat: string, id: string, car: string, poe: (endereco: string) => void): void {
  const chave = `${cat}|${id}|${car}`;
  const chega = (endereco: string): void => {
    if (endereco) mostrados.add(chave);
    poe(endereco);
  };
  if (mostrados.has(chave)) quandoDer(() => chega(iconeParte(cat, id, car)));
  else emFatias(iconeEmPartes(cat, id, car), chega, { aVista: true });
}

/** The art that a picture is drawn from is still on its way: it is looked for again, ms, for some seconds. */
const ESPERA_ARTE = 200;
const TENTATIVAS = 50;

/** Picture of a part. Some are drawn on the spot: a long list gets its later ones in the next frames. */
export function fotoDaPeca(cat: string, id: string, car: string): HTMLImageElement {
  const foto = el("img", { alt: "" });
  if (mostraOCarro(cat)) {
    revelaFoto(foto, () => previewCarroEmPartes(car, carroComKit(id, car)));
    return foto;
  }
  let faltam = TENTATIVAS;
  // What stands for doing without a part shows it faded; drawn pictures tell by themselves.
  const sem = !!part(cat, id)?.nome.startsWith("Sem ");
  const poe = (endereco: string): void => {
    if (endereco) {
      foto.src = endereco;
      foto.classList.toggle("sem-peca", sem && endereco.startsWith("assets/"));
    } else if (faltam-- > 0) setTimeout(() => foto.isConnected && pedeIcone(cat, id, car, poe), ESPERA_ARTE);
  };
  pedeIcone(cat, id, car, poe);
  return foto;
}
