import type { Lugar, Sala, Serie } from "../../contract";
import { ganchos, modeloDe, S } from "../../core";
import { abrirOnline, apelido, chama, ESTADO, limpaApelido, meuEt, redeErro, temJogo } from "../../online";
import { motivo201 } from "../../race";
import { modo, toast } from "../../shell";
import { ativas, tocaAberturaPendente } from "../../story";
import { impedeCorrer } from "../../workshop";
import { entrarNaPista } from "../live/track";
import type { Desafio, EstadoRacha } from "../live/state";
import { textoIncompat } from "../live/versions";
import { sai, voltaParaSala } from "../live/leave";
import { ehAtual } from "../live/world";
import { MUNDO } from "../page-world";
import type { PedidoDeSala } from "../hooks";
import { ocupado, poeOcupado } from "./busy";
import { entrarNaSala } from "./enter-room";
import { despedida } from "./leave-room";

/** How long a challenge waits for its answer, ms. */
const DESAFIO_MS = 60_000;
/** Open rooms that a quick match tries, and ms after which whoever is still alone looks once more. */
const TENTA = 10;
const DE_NOVO = 3000;

/** Why the player can't enter a room now, and how it is said; null when nothing is in the way. */
function impede(): [texto: string, tipo?: "pe"] | null {
  if (!ESTADO.usuario) return ["Entre na conta para correr online."];
  if (!temJogo()) return ["Comece ou continue um jogo para ter um carro."];
  const carro = impedeCarro();
  if (carro) return [carro, "pe"];
  if (MUNDO.st) return ["Você já está numa sala."];
  return ganchos.SalaOnline?.st ? ["Saia da sala com vários pilotos antes."] : null;
}

function podeEntrar(): boolean {
  const motivo = impede();
  if (motivo) toast(...motivo);
  return !motivo && !ocupado;
}

/** The last farewell is over: its late word to the server must not undo what begins now. */
async function comeca(texto: string): Promise<void> {
  poeOcupado(texto);
  await despedida;
}

function falhou(erro: string): void {
  poeOcupado("");
  toast(erro, "pe");
}

const novaSala = ({ local, publica, serie }: PedidoDeSala) =>
  chama("criar_sala", {
    p_apelido: apelido(),
    p_carro: modeloDe(S.cur),
    p_local: local,
    p_publica: publica,
    p_serie: serie,
    p_et: meuEt(local),
  });

const naSala = (codigo: string) =>
  chama("entrar_sala", { p_codigo: codigo, p_apelido: apelido(), p_carro: modeloDe(S.cur) });

/** A mission that asks for an online win has its first scene before the race; true when it plays now. */
function cenaAntes(vai: () => unknown): boolean {
  const missao = ativas().find(({ obj }) => obj.some(({ tipo }) => tipo === "online"));
  return (
    modo === "hub" &&
    tocaAberturaPendente(missao, () => {
      abrirOnline("racha");
      vai();
    })
  );
}

/** Opens a room and waits in it. No scene comes first where somebody waits for the room (`esperam`). */
export async function criar(o: PedidoDeSala, esperam = false): Promise<void> {
  if (!podeEntrar() || (!esperam && cenaAntes(() => criar(o)))) return;
  await comeca("Criando a sala…");
  const r = await novaSala(o);
  if (r.data === undefined) falhou(r.erro);
  else await entrarNaSala(r.data, "dono");
}

/** Joins the room of a code. */
export async function entrar(texto: string): Promise<void> {
  const codigo = texto.toUpperCase().replace(/[^A-Z0-9]/g, "");
  if (codigo.length !== 5) {
    toast("O código da sala tem 5 letras.");
    return;
  }
  if (!podeEntrar()) return;
  await comeca("Entrando na sala…");
  const r = await naSala(codigo);
  if (r.data === undefined) falhou(r.erro);
  else await entrarNaSala(r.data, "convidado");
}

/** The first public room that still takes somebody. */
async function salaLivre(salas: readonly Sala[]): Promise<Sala | null> {
  const eu = ESTADO.usuario?.id;
  for (const s of salas.filter((sala) => sala.publica && sala.criador !== eu)) {
    const r = await naSala(s.codigo);
    if (r.data) return r.data;
  }
  return null;
}

const sozinho = (st: EstadoRacha): boolean => ehAtual(st) && st.fase === "sala" && !st.op && !ocupado;

/** Two who began at the same moment each opened a room: the later one goes to the older. */
async function procuraMaisVelha(st: EstadoRacha): Promise<void> {
  await new Promise((pronto) => setTimeout(pronto, DE_NOVO));
  if (!sozinho(st)) return;
  const { data: salas = [] } = await chama("salas_le", { p_limite: TENTA });
  const velhas = salas.slice(
    0,
    Math.max(
      0,
      salas.findIndex((s) => s.id === st.sala.id),
    ),
  );
  if (!velhas.length || !sozinho(st)) return;
  poeOcupado("Procurando adversário…");
  const livre = await salaLivre(velhas);
  if (livre && ehAtual(st)) {
    sai(st);
    await entrarNaSala(livre, "convidado");
    return;
  }
  poeOcupado("");
  if (livre) void chama("sair_sala", { p_sala: livre.id });
}

/** Joins whoever waits, or waits for whoever comes. */
export async function rapido(local: Lugar, serie: Serie): Promise<void> {
  if (!podeEntrar() || cenaAntes(() => rapido(local, serie))) return;
  await comeca("Procurando adversário…");
  const salas = await chama("salas_le", { p_limite: TENTA });
  if (salas.data === undefined && redeErro(salas.falha)) {
    falhou(salas.erro);
    return;
  }
  const livre = await salaLivre(salas.data ?? []);
  if (livre) {
    await entrarNaSala(livre, "convidado");
    return;
  }
  const nova = await novaSala({ local, publica: true, serie });
  if (nova.data === undefined) falhou(nova.erro);
  else if (await entrarNaSala(nova.data, "dono")) void procuraMaisVelha(MUNDO.st!);
}

const SEM_DESAFIO = "Não deu para mandar o desafio. Tente de novo.";

const respostas = {
  ocupado: (apelido: string) => `${apelido} está ocupado agora.`,
  fechado: (apelido: string) => `${apelido} não está recebendo desafios.`,
  recusou: (apelido: string) => `${apelido} recusou o desafio.`,
} as const;

/** Opens a private room and asks one driver into it. */
export async function desafiar(
  quem: { id: string; apelido: string; numero?: number },
  local: Lugar,
  serie: Serie,
): Promise<void> {
  if (!quem.id || !ESTADO.usuario || quem.id === ESTADO.usuario.id || !podeEntrar()) return;
  const nome = limpaApelido(quem.apelido);
  await comeca(`Desafiando ${nome}…`);
  const r = await novaSala({ local, publica: false, serie });
  if (r.data === undefined) {
    falhou(r.erro);
    return;
  }
  const ate = MUNDO.agora() + DESAFIO_MS;
  const desafio: Desafio = { id: quem.id, apelido: nome, numero: quem.numero ?? 0, ate, enviado: false, aceito: false };
  if (!(await entrarNaSala(r.data, "dono", desafio))) return;
  const st = MUNDO.st!;
  const { id, codigo } = r.data;
  const foi = await ganchos.Online?.mandarPara?.(quem.id, { k: "desafio", sala: id, codigo });
  if (!ehAtual(st)) return;
  if (foi !== "ok") {
    const motivo = foi === "limite" ? "Muitas tentativas. Espere um pouco." : SEM_DESAFIO;
    voltaParaSala(st, motivo, "pe");
    return;
  }
  desafio.enviado = true;
  MUNDO.avisa(`Desafio enviado para ${nome}. Esperando a resposta…`, "ok");
  MUNDO.redesenha();
}

/** The challenged driver said no, or couldn't say anything. */
export function respostaDesafio({ de, sala, motivo }: { de: string; sala?: string; motivo?: string }): void {
  const { st } = MUNDO;
  const d = st?.desafio;
  if (!st || !d || d.aceito || st.sala.id !== sala || de !== d.id || st.op?.oi) return;
  const resposta = respostas[motivo as keyof typeof respostas] ?? respostas.recusou;
  voltaParaSala(st, resposta(d.apelido));
}

/** Why the own car can't go to the track. */
export const impedeCarro = (): string | null => impedeCorrer(S.cur) ?? motivo201(S.cur);

/** The same, or why this opponent can't. */
export const impedePista = ({ op }: EstadoRacha): string | null =>
  impedeCarro() ?? (op?.incompat ? textoIncompat(op) : null);

/** To the track for the next run. */
export function pronto(): void {
  const { st } = MUNDO;
  if (!st || st.grupo || !st.op?.oi || st.fase !== "sala") return;
  if (!MUNDO.canalOk(st.canal)) {
    toast("Sem conexão: espere reconectar para ir para a pista.");
    return;
  }
  const motivo = impedePista(st);
  if (motivo) toast(motivo, "pe");
  else entrarNaPista(st);
}
