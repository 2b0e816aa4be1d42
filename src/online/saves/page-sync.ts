import { ganchos, RQ_CONFIG, S } from "../../core";
import { Plataforma, PREFIXO_LOCAL, store } from "../../platform";
import { avisaSemLugar, preparaSave, SLOT } from "../../save";
import { quandoLivre, toast } from "../../shell";
import type { Cliente } from "../client";
import { msgErro } from "../account/blocked-page";
import { diz, ESTADO } from "../account/cloud-state";
import { leRegistro } from "./cloud-form";
import { nomeDoAparelho } from "./device-name";
import { SLOTS } from "./marks";
import { JogoAberto } from "./opened-game";
import { perguntar } from "./question";
import { type Aparelho, type Baixados, type Noticia, Sincronia } from "./sync";
import { AgendaDeEnvio } from "./upload-schedule";

export const CHAVE_MARCAS = "nuvem_sinc";
const CHAVE_DONOS = "nuvem_donos";

const MAIS_NOVA = "a nuvem tem o jogo salvo por uma versão mais nova: atualize o jogo para salvar na nuvem";

let sinc: Sincronia | null = null;
/** The newer version was told since the sign-in. */
let _avisouVersao = false;

const agenda = new AgendaDeEnvio(() => (ESTADO.usuario ? sinc : null));

/** 18:05 */
const hora = (): string => new Date().toLocaleTimeString("pt-BR", { hour: "2-digit", minute: "2-digit" });

function avisaNuvemMaisNova(versao: string | null): void {
  diz(MAIS_NOVA);
  if (_avisouVersao) return;
  _avisouVersao = true;
  const qual = versao ? `pela versão ${versao}` : "por uma versão mais nova";
  toast(
    `Seu jogo na nuvem foi salvo ${qual}. Atualize o jogo para continuar salvando na nuvem; o jogo deste aparelho continua salvo aqui.`,
    "pe",
  );
}

/** What the player reads about it. */
const STATUS: Readonly<Record<Exclude<Noticia["e"], "mais nova">, (n: Noticia) => string>> = {
  salvando: () => "salvando…",
  salvo: () => `salvo na nuvem às ${hora()}`,
  "em dia": () => "nuvem em dia",
  "sem internet": () => "sem internet",
  "nao leu": () => "não deu para ler a nuvem",
  falhou: (n) => `erro ao salvar: ${msgErro("erro" in n ? n.erro : null)}`,
};

const conta = (n: Noticia): void => (n.e === "mais nova" ? avisaNuvemMaisNova(n.versao) : diz(STATUS[n.e](n)));

function chegou({ escritos, maisNovos, mudaram, naoCouberam }: Baixados): void {
  if (naoCouberam) avisaSemLugar();
  if (!escritos.length) {
    if (mudaram || naoCouberam) return;
    toast(
      maisNovos ? "O save da nuvem é de uma versão mais nova do jogo: atualize o jogo." : "Nada para baixar da nuvem.",
      "pe",
    );
    return;
  }
  diz("nuvem em dia");
  // Who has played on meanwhile keeps his game, and his place.
  if (!mudaram || escritos.some((slot) => slot === SLOT)) ganchos.abrirTitulo?.();
  toast(escritos.length > 1 ? `${escritos.length} saves da nuvem carregados` : "Save da nuvem carregado", "ok");
}

/** The games lie in the store as text: read through it, a damaged one would be taken for none. */
const aparelhoDaPagina = (): Aparelho => ({
  le(slot) {
    try {
      return localStorage.getItem(PREFIXO_LOCAL + slot) || null;
    } catch {
      return null;
    }
  },
  grava(slot, texto) {
    try {
      localStorage.setItem(PREFIXO_LOCAL + slot, texto);
    } catch {
      return false;
    }
    Plataforma.espelha(PREFIXO_LOCAL + slot, texto);
    return true;
  },
  marcas: () => store.get(CHAVE_MARCAS, {}),
  poeMarcas: (m) => void store.set(CHAVE_MARCAS, m),
  donos: () => store.get(CHAVE_DONOS, {}),
  poeDonos: (d) => void store.set(CHAVE_DONOS, d),
  versao: RQ_CONFIG.versao ?? "",
  nome: nomeDoAparelho(),
  beta: RQ_CONFIG.beta === true,
  serve: (texto) => !!preparaSave(leRegistro(texto)),
  pergunta: (q) => perguntar(sinc!, q),
  livre: () => new Promise(quandoLivre),
  chegou,
  conta,
  horaDoServidor: (iso) => ganchos.notaHoraServidor?.(iso),
});

export function comecaSincronia(cliente: Cliente): void {
  sinc = new Sincronia(aparelhoDaPagina(), cliente.chama);
}

/** The account is gone: what was waiting to go up is dropped. */
export function paraSincronia(): void {
  agenda.esquece();
  _avisouVersao = false;
  sinc?.sai();
}

/** Compares the profiles with the account's copies, from the first time on that the account may. */
export async function sincronizar(): Promise<void> {
  const { usuario } = ESTADO;
  if (!sinc || !usuario || ganchos.Beta?.esperaNuvem?.()) return;
  sinc.entra(usuario.id);
  await sinc.sincroniza();
}

let aberto: JogoAberto | null = null;
const jogou = (): void => aberto?.joga();

/** The player goes into the active profile's game; the next press is one in it. */
export function abriu(): void {
  aberto ??= new JogoAberto(aparelhoDaPagina());
  aberto.abre(SLOT);
  for (const toque of ["pointerdown", "keydown"]) addEventListener(toque, jogou, { capture: true, once: true });
}

/** The active profile was saved. */
export function agendar(): void {
  if (!aberto?.salvouSemJogar(SLOT)) agenda.agenda(SLOT, S.criado);
}

export const descarregar = (): Promise<boolean> => agenda.descarrega();

/** Sends every profile up that isn't there yet. */
export async function salvarJa(): Promise<boolean> {
  if (!sinc || !ESTADO.usuario) return false;
  agenda.esquece();
  return sinc.subir(SLOTS);
}

/** The player asks for it: games that the account didn't want are offered once more. */
export async function salvarPedido(): Promise<boolean> {
  if (!sinc || !ESTADO.usuario) return false;
  agenda.esquece();
  sinc.esqueceRecusas();
  return sinc.subirTudo();
}

/** Puts the account's games into the profiles of this device. */
export async function baixar(): Promise<boolean> {
  try {
    return !!(await sinc?.baixa())?.escritos.length;
  } catch (e) {
    toast(msgErro(e), "pe");
    return false;
  }
}

export async function copiarParaBeta(): Promise<number> {
  const { usuario } = ESTADO;
  if (!sinc || !usuario) return 0;
  sinc.entra(usuario.id);
  return sinc.copiaParaBeta();
}
