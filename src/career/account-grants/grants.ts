import { type Ganchos, ganchos, milhar, RQ_CONFIG, S } from "../../core";
import { ehRegistro } from "../../core/kinds";
import { salvarDaConta } from "../../save";
import { quandoLivre, refresh, toast } from "../../shell";
import { diamantes } from "../wallet/diamonds";
import { idJogo, idNoServidor } from "./save-id";

type ClienteNuvem = NonNullable<NonNullable<Ganchos["Nuvem"]>["sb"]>;

export type IdDireito = number;

/** One grant, as the server gives it to the account. */
export interface Direito {
  id: IdDireito;
  /** "unico": for one save of the account only; any other value: for each of them. */
  escopo?: string;
  diamantes?: number;
  /** The save that a one-time grant is bound to, and the same for beta builds. */
  aplicado_save?: string | null;
  aplicado_beta?: string | null;
  /** Withdrawn. */
  estornado?: boolean | null;
}

declare module "../../core/records" {
  interface Save {
    direitos?: {
      /** Grants that this save has received. */
      aplicados: IdDireito[];
      /** One-time grants that the server was asked to bind: an answer that gets lost must not cost them. */
      ligando?: IdDireito[];
    };
  }
}

export interface ResultadoDireitos {
  ok: boolean;
  /** What each grant of this call brought. */
  novos: string[];
}

const NADA: ResultadoDireitos = { ok: false, novos: [] };

/** Save and account that a sync belongs to. */
interface Quem {
  jogo: string;
  usuario: string;
  sb: ClienteNuvem;
}

function quem(): Quem | null {
  const { usuario, sb } = ganchos.Nuvem ?? {};
  return S && !S.abertura && usuario && sb ? { jogo: idJogo(), usuario: usuario.id, sb } : null;
}

/** Every wait may end in another game or account. */
const aindaE = ({ jogo, usuario }: Quem): boolean =>
  !!S && !S.abertura && S.idJogo === jogo && ganchos.Nuvem?.usuario?.id === usuario;

function doSave(): NonNullable<typeof S.direitos> {
  if (!Array.isArray(S.direitos?.aplicados)) S.direitos = { aplicados: [] };
  return S.direitos!;
}

/** Applies a grant to the loaded save; says what it brought. */
export function aplicar({ diamantes: n }: Pick<Direito, "diamantes">): string {
  if (!Number.isSafeInteger(n) || n! <= 0) return "";
  S.diamantes = diamantes() + n!;
  return `${milhar(n!)} 💎`;
}

const ehDireito = (v: unknown): v is Direito => ehRegistro(v) && typeof v["id"] === "number";

/**
 * Binds a one-time grant to this save. True: it is to be paid. The mark goes into the stored save before the server is
 * asked, so that a bound grant whose answer was lost is still paid, once.
 */
async function liga(q: Quem, { id }: Direito): Promise<boolean> {
  const marcado = doSave().ligando?.includes(id);
  if (!marcado) {
    const D = doSave();
    D.ligando = [...(D.ligando ?? []), id];
    if (!salvarDaConta()) {
      D.ligando.pop();
      return false;
    }
  }
  const resposta = await q.sb.chama("direito_aplicar", { p_id: id, p_save: idNoServidor() });
  if (!aindaE(q)) return false;
  const D = doSave();
  D.ligando = D.ligando?.filter((outro) => outro !== id);
  if (!resposta.ok) return false;
  if (resposta.novo || marcado) return true;
  // An older copy of this save had received it.
  D.aplicados.push(id);
  return false;
}

/** Applies one row; its text when it brought something, null when it wasn't applied. */
async function recebe(q: Quem, d: Direito): Promise<string | null> {
  const unico = d.escopo === "unico";
  if (unico) {
    const dono = RQ_CONFIG.beta ? d.aplicado_beta : d.aplicado_save;
    if ((dono && dono !== idNoServidor()) || !(await liga(q, d))) return null;
  }
  const texto = aplicar(d);
  doSave().aplicados.push(d.id);
  if (unico) salvarDaConta();
  return texto;
}

async function sincronizaAgora({ quieto }: { quieto?: boolean }): Promise<ResultadoDireitos> {
  const novos: string[] = [];
  const q = quem();
  if (!q) return NADA;
  try {
    const lidos: unknown[] = await q.sb.chama("direitos_le", {});
    if (!aindaE(q)) return NADA;
    const antes = doSave().aplicados.length;
    let recebeu = false;
    for (const d of lidos) {
      if (!ehDireito(d) || d.estornado || doSave().aplicados.includes(d.id)) continue;
      const texto = await recebe(q, d);
      if (!aindaE(q)) return { ok: false, novos };
      if (texto === null) continue;
      recebeu = true;
      if (texto) novos.push(texto);
    }
    if (doSave().aplicados.length > antes) salvarDaConta();
    if (recebeu) conta(novos, quieto);
    return { ok: true, novos };
  } catch (e) {
    console.warn("[direitos]", e);
    return { ok: false, novos };
  }
}

function conta(novos: readonly string[], quieto?: boolean): void {
  ganchos.Nuvem?.salvarJa?.()?.catch(() => {});
  if (!quieto && novos.length) {
    ganchos.somUi?.("vitoria");
    toast(`Da sua conta: ${novos.join(" · ")}`, "ok");
  }
  quandoLivre(refresh);
}

/** The sync under way; later ones wait for it. */
let emCurso: Promise<ResultadoDireitos> | null = null;

/** Reads what was granted to the account, and applies each new grant once. */
export function sincronizar(o: { quieto?: boolean } = {}): Promise<ResultadoDireitos> {
  if (!quem()) return Promise.resolve(NADA);
  const minha = (emCurso ?? Promise.resolve()).then(() => sincronizaAgora(o));
  emCurso = minha;
  void minha.then(() => {
    if (emCurso === minha) emCurso = null;
  });
  return minha;
}

const DEPOIS_DE_ENTRAR = 600;

/** Account of the last sync that a sign-in asked for. */
let vista: string | null = null;

function mudouDeConta(): void {
  const id = ganchos.Nuvem?.usuario?.id ?? null;
  if (id === vista) return;
  vista = id;
  if (id) setTimeout(() => void sincronizar(), DEPOIS_DE_ENTRAR);
}

/** After the account's room. */
export function instalaDireitos(): void {
  ganchos.Direitos = { sincronizar };
  ganchos.Nuvem?.ouvir?.(mudouDeConta);
}
