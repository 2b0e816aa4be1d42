import { ganchos, RQ_CONFIG } from "../../core";
import { Plataforma } from "../../platform";
import { modo, quandoLivre, renderUI, semDedo } from "../../shell";
import { convidado, ESTADO, ouvir } from "../account/cloud-state";
import { conectar } from "../account/connection";
import { redeErro } from "../account/error-texts";
import { copiarParaBeta, sincronizar } from "../saves/page-sync";
import { avisaBetaAberta, avisaBetaFechada } from "./first-notices";
import { telaDoPortao } from "./gate-screen";

type Fase = "inicio" | "conferindo" | "ok" | "fora" | "erro";

export const MSG = {
  rede: "Sem internet. A beta precisa conferir a sua conta cada vez que abre: conecte o aparelho e toque em Tentar de novo.",
  fora: "Esta conta não está na lista do teste fechado. Se você foi convidado, confira se entrou com o mesmo e-mail do convite.",
  convidado: "A beta precisa de uma conta com e-mail. Saia da conta de convidado e entre com o e-mail do convite.",
  servidor: "O servidor não respondeu direito. Tente de novo daqui a pouco.",
} as const;

/** How far the account has come at the gate; nothing of it is stored. */
export const PORTAO = { fase: "inicio" as Fase, msg: "" };

/** The account that was let in. */
let quemPassou: string | null = null;
let conferencia: Promise<boolean> | null = null;
let ouvindo = false;

const ligada = (): boolean => RQ_CONFIG.beta === true;
const aberta = (): boolean => ligada() && RQ_CONFIG.betaAberta === true;

/** The account's games stay where they are until it has been let in. */
const esperaNuvem = (): boolean => ligada() && PORTAO.fase !== "ok";

const redesenhaTitulo = (): void => {
  if (modo === "titulo") renderUI();
};

function para(fase: Fase, msg = ""): false {
  PORTAO.fase = fase;
  PORTAO.msg = msg;
  return false;
}

/** Back to the beginning, for another account. */
export function recomeca(): void {
  quemPassou = null;
  para("inicio");
}

/** Lets the signed-in account in, if it may. */
export function conferir(): Promise<boolean> {
  if (!ligada()) return Promise.resolve(true);
  conferencia ??= confere().finally(() => {
    conferencia = null;
    redesenhaTitulo();
  });
  return conferencia;
}

const OLHA_MS = 50;
const TENTATIVAS = 40;

async function esperaConta(): Promise<boolean> {
  for (let i = 0; i < TENTATIVAS && !ESTADO.usuario; i++) await new Promise((pronto) => setTimeout(pronto, OLHA_MS));
  return !!ESTADO.usuario;
}

/** Why a closed beta keeps this account out; "" when it doesn't. */
async function recusa(): Promise<{ fase: Fase; msg: string } | null> {
  if (convidado()) return { fase: "fora", msg: MSG.convidado };
  try {
    const convidada = await ESTADO.cliente!.chama("sou_beta", {});
    return convidada === true ? null : { fase: "fora", msg: MSG.fora };
  } catch (e) {
    return { fase: "erro", msg: redeErro(e) ? MSG.rede : MSG.servidor };
  }
}

async function confere(): Promise<boolean> {
  const jaConferia = PORTAO.fase === "conferindo";
  para("conferindo");
  if (!jaConferia) redesenhaTitulo();
  if (!Plataforma.online()) return para("erro", MSG.rede);
  try {
    if (!(await conectar()) || !(await esperaConta())) return para("inicio");
    const conta = ESTADO.usuario!.id;
    const nao = aberta() ? null : await recusa();
    // Somebody else may have signed in while the server was asked.
    if (ESTADO.usuario?.id !== conta) return para("inicio");
    if (nao) return para(nao.fase, nao.msg);
    const copiados = await copiarParaBeta().catch((e) => {
      console.warn("[beta]", e);
      return 0;
    });
    if (ESTADO.usuario?.id !== conta) return para("inicio");
    quemPassou = conta;
    para("ok");
    // Every other way back to the title reads them.
    if (copiados) semDedo(() => modo === "titulo" && ganchos.abrirTitulo?.());
    void sincronizar();
    if (aberta()) avisaBetaAberta();
    else avisaBetaFechada();
    return true;
  } catch (e) {
    console.warn("[beta]", e);
    return aberta() ? para("inicio") : para("erro", MSG.servidor);
  }
}

function aoMudarConta(): void {
  const conta = ESTADO.usuario?.id ?? null;
  if (PORTAO.fase === "ok" && conta !== quemPassou) {
    recomeca();
    if (!aberta()) quandoLivre(() => PORTAO.fase !== "ok" && ganchos.abrirTitulo?.());
  }
  if (!conta || PORTAO.fase !== "inicio") return;
  if (!aberta()) {
    para("conferindo");
    redesenhaTitulo();
  }
  setTimeout(() => void conferir());
}

function comeca(): void {
  if (!ouvindo) {
    ouvindo = true;
    ouvir(aoMudarConta);
    void conectar();
  } else if (PORTAO.fase === "inicio" && ESTADO.usuario) aoMudarConta();
}

/** Asked at every drawing of the title: true when the gate stands in the menu's place. */
function noTitulo(): boolean {
  if (!ligada()) return false;
  if (aberta()) {
    comeca();
    avisaBetaAberta();
    return false;
  }
  if (PORTAO.fase === "ok") return false;
  comeca();
  telaDoPortao();
  return true;
}

export const Beta = { conferir, esperaNuvem, noTitulo };
