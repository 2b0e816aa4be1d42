import { type Canal, canalDe, type MensagemDeEquipe } from "../../contract";
import { $ } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { apelido, numero } from "../account/profile";
import { balao, FRASE_MS, FRASES, fraseValida, travaFrases } from "../phrases/phrases";
import { ehConta } from "../window/drivers-times";
import { aba, aberta } from "../window/window";
import { carregar, EQ } from "./own-team";

/** Where members meet while they look at their team's page. */
let canal: Canal<"equipe"> | null = null;
let canalEq: string | null = null;
export let online: ReadonlySet<string> = new Set();

/** The page was drawn last, ms. */
let vistoEm = Number.NEGATIVE_INFINITY;
let recarregouEm = Number.NEGATIVE_INFINITY;
const RECARREGA_MS = 3_000;
const OCIOSO_MS = 15_000;

let fraseEm = Number.NEGATIVE_INFINITY;
const fraseDe = new Map<string, number>();
/** A member's phrases may come a little closer together than they were sent, ms. */
const DELE_MS = 1_500;

export const fraseDescansa = (): boolean => performance.now() - fraseEm < FRASE_MS;

export function abreCanal(): void {
  vistoEm = performance.now();
  const id = EQ.minha?.equipe.id;
  const { cliente, usuario } = ESTADO;
  if (!id || !cliente || !usuario || (canal && canalEq === id)) return;
  fechaCanal();
  const este = cliente.canal<"equipe">(canalDe.equipe(id));
  canal = este;
  canalEq = id;
  este
    .aoReceber((m) => {
      if (canal === este) recebeFrase(m);
    })
    .aoMudarPresenca((presentes) => {
      if (canal === este) mudouPresenca(Object.keys(presentes).filter(ehConta));
    })
    .entra((estado) => {
      if (canal !== este || estado !== "SUBSCRIBED") return;
      void este.marca({ apelido: apelido(), numero: numero(), em: Date.now() });
    });
}

export function fechaCanal(): void {
  const este = canal;
  canal = null;
  canalEq = null;
  online = new Set();
  void este?.fecha();
}

/** Nobody has looked at the team for a while. */
export function fechaSeOcioso(agora: number): void {
  if (canal && !(aberta() && aba === "equipe") && agora - vistoEm > OCIOSO_MS) fechaCanal();
}

/** With the player himself. */
export function textoOnline(): string {
  const n = new Set([...online, ESTADO.usuario?.id]).size;
  return n === 1 ? "só você online agora" : `${n} online agora`;
}

function mudouPresenca(ids: string[]): void {
  online = new Set(ids);
  const novo = ids.some((id) => !EQ.minha?.membros.some((m) => m.id === id));
  const agora = performance.now();
  if (novo && agora - recarregouEm > RECARREGA_MS) {
    recarregouEm = agora;
    void carregar(true);
  }
  const conta = $("#eq-online");
  if (conta) conta.textContent = textoOnline();
  for (const luz of document.querySelectorAll<HTMLElement>(".eq-luz"))
    luz.classList.toggle("acesa", estaOnline(luz.dataset["conta"] ?? ""));
}

export const estaOnline = (conta: string): boolean => conta === ESTADO.usuario?.id || online.has(conta);

/** Says a phrase to the team; true when it went out. */
export function frase(i: number): boolean {
  const eu = ESTADO.usuario?.id;
  if (!canal || !eu || !fraseValida(i) || fraseDescansa()) return false;
  fraseEm = performance.now();
  void canal.envia({ k: "frase", i, de: eu });
  balao("Você", FRASES[i], "eu");
  travaFrases();
  return true;
}

function recebeFrase({ k, i, de }: MensagemDeEquipe): void {
  if (k !== "frase" || !fraseValida(i) || de === ESTADO.usuario?.id) return;
  const membro = EQ.minha?.membros.find((m) => m.id === de);
  const agora = performance.now();
  if (!membro || agora - (fraseDe.get(de) ?? Number.NEGATIVE_INFINITY) < DELE_MS) return;
  fraseDe.set(de, agora);
  balao(membro.apelido, FRASES[i], "ele");
}
