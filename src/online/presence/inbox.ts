import { type Canal, canalDe, type MensagemDeCaixa } from "../../contract";
import { ganchos } from "../../core";
import { ocupado } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { chama, conectar } from "../account/connection";
import { ehConta, temJogo } from "../window/drivers-times";
import { aceitaDesafios } from "./accepts";
import { cancelouConvite, conviteDe, fechaConvite, mostraConvite, temConvite } from "./invitation";
import { pulso } from "./pulse";

/** The player's own channel, on which others leave challenges and answers; null while it is closed. */
let caixa: Canal<"piloto"> | null = null;
let caixaOk = false;

/** A challenge would reach the player now. */
export const recebeDesafios = (): boolean => aceitaDesafios() && caixaOk;

export const temCaixa = (): boolean => caixa !== null;

export function caixaLiga(): void {
  const { usuario, cliente } = ESTADO;
  if (caixa || !usuario || !cliente) return;
  const minha = cliente.canal<"piloto">(canalDe.piloto(usuario.id));
  caixa = minha;
  minha
    .aoReceber((m) => {
      if (caixa === minha) void recebeCaixa(m);
    })
    .entra((estado) => {
      if (caixa !== minha) return;
      caixaOk = estado === "SUBSCRIBED";
      // Whoever looks at the list sees at once whether a challenge gets through.
      void pulso(true);
    });
}

export function caixaDesliga(): void {
  void caixa?.fecha();
  caixa = null;
  caixaOk = false;
  fechaConvite();
}

/** Leaves a message in another driver's inbox; "limite": the next one to him must wait. */
export async function mandarPara(conta: string, m: Omit<MensagemDeCaixa, "de">): Promise<"ok" | "erro" | "limite"> {
  const cliente = await conectar();
  const eu = ESTADO.usuario?.id;
  if (!cliente || !eu || !ehConta(conta) || conta === eu) return "erro";
  return cliente.canal<"piloto">(canalDe.piloto(conta)).enviaAvulso({ ...m, de: eu });
}

/** A challenge is looked up at most this often, and one driver's next one later still; ms. */
const CONFERE_MS = 1_000;
const MESMO_MS = 3_000;

let conferindo = false;
let conferiuEm = Number.NEGATIVE_INFINITY;
const ultimoDe = new Map<string, number>();

function insiste(de: string, agora: number): boolean {
  const ha = agora - (ultimoDe.get(de) ?? Number.NEGATIVE_INFINITY);
  if (conferindo || agora - conferiuEm < CONFERE_MS || ha < MESMO_MS) return true;
  for (const [quem, quando] of ultimoDe) if (agora - quando >= MESMO_MS) ultimoDe.delete(quem);
  ultimoDe.set(de, agora);
  conferiuEm = agora;
  return false;
}

const CODIGO = /^[A-Z2-9]{5}$/;

export async function recebeCaixa(m: MensagemDeCaixa): Promise<void> {
  const eu = ESTADO.usuario?.id;
  if (!eu || !ehConta(m?.de) || m.de === eu) return;
  if (m.k === "recusa") ganchos.RachaOnline?.respostaDesafio(m);
  else if (m.k === "cancela") cancelouConvite(m.sala, m.de);
  else if (m.k === "desafio" && CODIGO.test(m.codigo ?? "") && ehConta(m.sala) && !insiste(m.de, performance.now()))
    await confere(m.codigo!, m.sala, m.de, eu);
}

/** Only the server knows whose room it is. */
async function confere(codigo: string, sala: string, de: string, eu: string): Promise<void> {
  conferindo = true;
  const r = await chama("desafio_info", { p_codigo: codigo });
  conferindo = false;
  const info = r.data;
  if (!info || info.criador !== de || info.sala_id !== sala || ESTADO.usuario?.id !== eu || !caixa) return;
  const motivo = porQueNao();
  if (motivo) void mandarPara(de, { k: "recusa", sala, motivo });
  else mostraConvite(conviteDe(info));
}

function porQueNao(): "fechado" | "ocupado" | null {
  if (!aceitaDesafios()) return "fechado";
  const { RachaOnline, SalaOnline } = ganchos;
  const numaSala = !RachaOnline || RachaOnline.st || RachaOnline.ocupado || SalaOnline?.st || SalaOnline?.ocupado;
  return !temJogo() || numaSala || temConvite() || ocupado() ? "ocupado" : null;
}
