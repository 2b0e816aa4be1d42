/*
 * Takes the player into a group room, by creating one or by its code. Both ways check that he may
 * enter, set mundo.ocupado, ask the server and hand its snapshot to abreSala, which builds the
 * state, shows the room and connects the channel. mundo.ocupado blocks a second attempt meanwhile,
 * so every way out has to clear it. After each wait the room is compared with the current one,
 * since the player may have left.
 */
import type { FotoDaSala } from "../../contract";
import { codigoDoErro, etValido, limpaApelido, limpaNumero, redeErro, type Resultado, semFuncao } from "../../online";
import type { PedidoDeSala } from "../hooks";
import { salvaCarro } from "../park/cars";
import { abreCanal } from "./channel";
import { salaNova } from "./create";
import { VAGAS_GRANDE, VAGAS_PEQUENA } from "../../contract";
import { CLI } from "./drivers";
import { aplica } from "./snapshot";
import type { EstadoSala } from "./state";
import { comecaTique } from "./tick";
import { avisa, ehAtual, type MundoDaSala, redesenha } from "./world";

/** ms that the own car may take to reach the server. */
const CARRO_MS = 4000;

/**
 * The first obstacle wins, so the player reads one reason at a time.
 */
function porQueNao(mundo: MundoDaSala): string | null {
  if (!mundo.conta()) return "Entre na conta para correr online.";
  if (!mundo.temJogo()) return "Comece ou continue um jogo para ter um carro.";
  if (mundo.st) return "Você já está numa sala.";
  return mundo.corridas.st ? "Saia da sala do racha antes." : null;
}

/**
 * An obstacle is announced, but an attempt already under way refuses silently.
 */
function podeEntrar(mundo: MundoDaSala): boolean {
  const motivo = porQueNao(mundo);
  if (motivo) mundo.corridas.avisa(motivo);
  return !motivo && !mundo.ocupado;
}

/** An older server doesn't know the newer arguments; once that was seen they stay away. */
let semCli = false;

/**
 * Tries the newer arguments first and repeats the call without them just when the server lacks
 * such a function. Other errors come back untouched. The second result is returned as it is, so
 * callers can still find that the function is missing altogether.
 */
async function comNovos(chama: (novos: boolean) => Promise<Resultado<FotoDaSala>>): Promise<Resultado<FotoDaSala>> {
  const r = await chama(!semCli);
  if (semCli || !semFuncao(r)) return r;
  semCli = true;
  return chama(false);
}

/** Opens a room for many, and waits in it. */
export async function criar(mundo: MundoDaSala, o: PedidoDeSala & { vagas: 8 | 16 }): Promise<void> {
  if (!podeEntrar(mundo)) return;
  mundo.ocupado = "Criando a sala…";
  const { local, publica, serie } = o;
  const args = {
    p_apelido: mundo.eu().apelido,
    p_carro: mundo.corridas.meuCarro(),
    p_local: local,
    p_publica: publica,
    p_serie: serie,
    p_et: mundo.et(local),
  };
  // Older servers never get this, as it travels with the newer arguments.
  const p_vagas = o.vagas > VAGAS_PEQUENA ? VAGAS_GRANDE : VAGAS_PEQUENA;
  const r = await comNovos((novos) =>
    mundo.chama("criar_sala_grupo", { ...args, ...(novos && { p_vagas, p_cli: CLI }) }),
  );
  if (r.data) await abreSala(mundo, r.data, "Sala criada");
  else
    falhou(mundo, semFuncao(r) ? "As salas com vários pilotos ainda não estão ligadas no servidor." : (r.erro ?? ""));
}

function falhou(mundo: MundoDaSala, texto: string): void {
  mundo.ocupado = "";
  mundo.corridas.avisa(texto, "pe");
}

/** Joins the room of a code, for many or for two. */
export async function entrar(mundo: MundoDaSala, texto: string): Promise<void> {
  // Forgives case, spaces and dashes: "k7m-2q" becomes "K7M2Q".
  const codigo = texto.toUpperCase().replace(/[^A-Z0-9]/g, "");
  if (codigo.length !== 5) {
    mundo.corridas.avisa("O código da sala tem 5 letras.");
    return;
  }
  if (!podeEntrar(mundo)) return;
  mundo.ocupado = "Entrando na sala…";
  const entra = (et: number | null) =>
    comNovos((novos) =>
      mundo.chama("entrar_sala_grupo", {
        p_codigo: codigo,
        p_apelido: mundo.eu().apelido,
        p_carro: mundo.corridas.meuCarro(),
        p_et: et,
        ...(novos && { p_cli: CLI }),
      }),
    );
  // The room's place is known only once the player is in.
  const naPista = mundo.et("pista");
  const r = await entra(naPista);
  if (r.data) {
    const naRua = mundo.et("rua");
    // The first call sent the time for "pista". In a street room a second call corrects it, unless
    // both times are equal; the entrance doesn't wait for it.
    if (r.data.sala.local === "rua" && naRua !== naPista) void entra(naRua);
    await abreSala(mundo, r.data, "Você entrou na sala");
  } else if (semFuncao(r) || codigoDoErro(r.falha) === "P0002") {
    // The code may belong to a room for two, so the same cleaned code is tried there before any
    // error is shown.
    mundo.ocupado = "";
    mundo.entraNoRacha(codigo);
  } else falhou(mundo, r.erro ?? "");
}

/** Wins and times of before the player came. */
async function leTabela(st: EstadoSala): Promise<void> {
  // Adds the server's rows to what the table already holds, since races may end while this loads:
  // 3 wins from the server and 1 counted here make 4, and of 7.2 and 7.0 the best is 7.0.
  const r = await st.mundo.chama("placar_sala", { p_sala: st.sala.id });
  if (!ehAtual(st) || !r.data) return;
  for (const l of r.data) {
    const antes = st.tabela.get(l.user_id);
    // Missing times must go before Math.min, which would take null as 0 and make it the best time.
    const tempos = [antes?.melhor, etValido(l.melhor_et)].filter((t) => typeof t === "number");
    st.tabela.set(l.user_id, {
      id: l.user_id,
      apelido: limpaApelido(l.apelido),
      numero: limpaNumero(l.numero),
      v: l.vitorias + (antes?.v ?? 0),
      d: l.derrotas + (antes?.d ?? 0),
      melhor: tempos.length ? Math.min(...tempos) : null,
    });
  }
  redesenha(st);
}

async function abreSala(mundo: MundoDaSala, foto: FotoDaSala, ola: string): Promise<void> {
  const eu = mundo.conta();
  // The account is read again because it may have gone while the server answered.
  if (!foto.sala?.id || !eu) {
    falhou(mundo, "Não deu para abrir a sala.");
    return;
  }
  const st = salaNova(mundo, foto, eu);
  // The snapshot is applied before the room is shown, so the first drawing already has its
  // drivers.
  aplica(st, foto);
  mundo.st = st;
  mundo.mostraSala();
  if (st.grande) {
    // A big room waits for the player's car to be stored, but 4 s at most; a slow save doesn't
    // keep him out.
    const prazo = new Promise<void>((pronto) => mundo.corridas.depois(CARRO_MS, pronto));
    await Promise.race([salvaCarro(st), prazo]);
  }
  if (!ehAtual(st)) return;
  try {
    await abreCanal(st);
  } catch (e) {
    naoConectou(st, e);
    return;
  }
  if (!ehAtual(st)) return;
  mundo.ocupado = "";
  comecaTique(st);
  void leTabela(st);
  avisa(st, `${ola}: ${st.sala.codigo}`, "ok");
  redesenha(st);
}

/**
 * The channel is closed in any case. The rest is undone just for the current room; otherwise a
 * late failure would wipe the one the player has entered since.
 */
function naoConectou(st: EstadoSala, e: unknown): void {
  const { mundo } = st;
  void st.canal?.fecha();
  if (!ehAtual(st)) return;
  mundo.st = null;
  void mundo.chama("sair_sala", { p_sala: st.sala.id });
  falhou(mundo, `Não deu para conectar na sala. ${redeErro(e) ? "Confira a internet." : "Tente de novo."}`);
}
