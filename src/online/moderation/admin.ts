import type { ArgsDe, NomeDeProcedimento, RespostaDe } from "../../contract";
import { el } from "../../platform";
import { modal, toast } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { chama, type Resultado, semFuncao } from "../account/connection";
import { limpaNumero, primeiros } from "../account/typed-texts";
import { ehConta } from "../window/drivers-times";
import { atualizaAba, recarrega, redesenha } from "../window/window";

type ComDireito<T> = Extract<T, { ok: true }>;
export type ContaMarcada = ComDireito<RespostaDe<"admin_contas_suspeitas">>["contas"][number];
export type PassadaPresa = ComDireito<RespostaDe<"admin_conta_quarentena">>["passadas"][number];

/** Runs of an account that are held: on their way, refused, or here. */
type Presas = { estado: "carregando" } | { estado: "erro"; erro: string } | { estado: "ok"; passadas: PassadaPresa[] };

const novo = (uid: string | null) => ({
  /** Whose rights were last asked for. */
  uid,
  admin: false,
  conferindo: false,
  /** Null until they were read. */
  contas: null as ContaMarcada[] | null,
  /** Accounts that still wait for a decision. */
  pendentes: 0,
  carregando: false,
  erro: "",
  /** This server is older than moderation. */
  semServidor: false,
  /** The account whose held runs are unfolded, and the one that is being released. */
  aberta: null as string | null,
  soltando: null as string | null,
  quarentena: new Map<string, Presas>(),
});

export let AdminOnline = novo(null);

/** What became of a call that belongs to the signed-in administrator; null when somebody else is signed in by now. */
async function pede<N extends NomeDeProcedimento>(nome: N, args: ArgsDe<N>): Promise<Resultado<RespostaDe<N>> | null> {
  const eu = AdminOnline;
  const r = await chama(nome, args);
  return eu === AdminOnline && ESTADO.usuario?.id === eu.uid ? r : null;
}

async function confereDireito(): Promise<void> {
  AdminOnline.conferindo = true;
  const r = await pede("sou_admin", {});
  if (!r) return;
  AdminOnline.conferindo = false;
  AdminOnline.admin = r.data === true;
  if (!AdminOnline.admin) {
    redesenha();
    return;
  }
  recarrega();
  void carregar();
}

/** Asks for the rights of an account that has just signed in. */
export function confere(): void {
  const uid = ESTADO.usuario?.id ?? null;
  if (uid === AdminOnline.uid) return;
  // The bar that is being drawn may be what asks.
  if (AdminOnline.admin) setTimeout(recarrega);
  AdminOnline = novo(uid);
  if (uid) void confereDireito();
}

export function ehAdmin(): boolean {
  confere();
  return AdminOnline.admin;
}

export const rotulo = (): string =>
  AdminOnline.pendentes > 0 ? `Admin (${Math.min(99, AdminOnline.pendentes)})` : "Admin";

function perdeuDireito(): void {
  AdminOnline.admin = false;
  recarrega();
}

export async function carregar(): Promise<void> {
  if (AdminOnline.carregando) return;
  Object.assign(AdminOnline, { carregando: true, erro: "" });
  redesenha(true);
  const r = await pede("admin_contas_suspeitas", { p_limite: 100 });
  if (!r) return;
  AdminOnline.carregando = false;
  if (!r.data) {
    if (semFuncao(r)) AdminOnline.semServidor = true;
    else AdminOnline.erro = r.erro ?? "";
  } else if (!r.data.ok) {
    perdeuDireito();
    return;
  } else {
    AdminOnline.contas = r.data.contas.filter((c) => ehConta(c.user_id));
    AdminOnline.pendentes = r.data.pendentes ?? AdminOnline.contas.filter((c) => !c.liberada).length;
    atualizaAba("admin");
  }
  redesenha(true);
}

/** Everything is asked for anew. */
export function atualizar(): void {
  AdminOnline.quarentena.clear();
  void carregar();
}

function presasDe(r: Resultado<RespostaDe<"admin_conta_quarentena">>): Presas {
  if (semFuncao(r))
    return {
      estado: "erro",
      erro: "O servidor ainda não tem esta lista (falta a migração 20261103160000_admin_suspeitas).",
    };
  if (r.erro !== undefined) return { estado: "erro", erro: r.erro };
  return r.data.ok ? { estado: "ok", passadas: r.data.passadas } : { estado: "erro", erro: "Sem permissão." };
}

/** Unfolds the held runs of an account, or folds them. */
export async function verQuarentena(conta: string): Promise<void> {
  AdminOnline.aberta = AdminOnline.aberta === conta ? null : conta;
  if (!AdminOnline.aberta || AdminOnline.quarentena.has(conta)) {
    redesenha(true);
    return;
  }
  AdminOnline.quarentena.set(conta, { estado: "carregando" });
  redesenha(true);
  const r = await pede("admin_conta_quarentena", { p_user: conta, p_limite: 20 });
  if (!r) return;
  AdminOnline.quarentena.set(conta, presasDe(r));
  redesenha(true);
}

export function nomeDaConta({ apelido, numero }: ContaMarcada): string {
  const n = limpaNumero(numero);
  return `${primeiros(apelido ?? "", 20) || "Piloto sem perfil"}${n ? ` #${n}` : ""}`;
}

async function libera(conta: ContaMarcada): Promise<void> {
  AdminOnline.soltando = conta.user_id;
  redesenha(true);
  const r = await pede("admin_liberar_conta", { p_user: conta.user_id });
  if (!r) return;
  AdminOnline.soltando = null;
  if (!r.data?.ok) {
    toast((!semFuncao(r) && r.erro) || "Não deu para soltar a conta agora.", "pe");
    redesenha(true);
    return;
  }
  const n = Math.max(0, Math.round(r.data.devolvidas || 0));
  toast(`${nomeDaConta(conta)} solta. ${n === 1 ? "1 passada voltou" : `${n} passadas voltaram`} ao ranking.`, "ok");
  AdminOnline.quarentena.delete(conta.user_id);
  await carregar();
}

/** Asks, then lets an account publish again. */
export function soltar(conta: ContaMarcada): void {
  const corpo = el(
    "div",
    { class: "pilha" },
    el("p", null, `Soltar ${nomeDaConta(conta)}?`),
    el(
      "p",
      { class: "mut" },
      "A conta volta a publicar no ranking e as passadas que saíram por causa da marcação voltam com a data de antes. As que estão fora da realidade continuam presas. Se o mesmo problema aparecer de novo no save, a conta não é marcada outra vez pelo mesmo motivo.",
    ),
  );
  modal("Soltar conta", corpo, [{ t: "Cancelar" }, { t: "Soltar a conta", pri: true, fn: () => void libera(conta) }]);
}
