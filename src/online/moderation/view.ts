/*
 * Draws the moderation tab out of `AdminOnline` and keeps no state of its own. `vista` first
 * settles who may see the tab, then puts a counter, the refresh button and `lista`, which makes
 * one `cartao` per account; an unfolded card gets its held runs from `presas`. Presses go to the
 * functions of admin.ts, which change the shared state and ask for a new drawing, so nothing here
 * edits the page afterwards.
 */
import { brl, ehNumero, fmt3, milhar } from "../../core";
import { el, type Filho } from "../../platform";
import { ESTADO } from "../account/cloud-state";
import { primeiros } from "../account/typed-texts";
import { quandoTxt } from "../saves/save-card";
import { nomeCarro } from "../window/drivers-times";
import { aviso, bt } from "../window/pieces";
import {
  AdminOnline,
  atualizar,
  carregar,
  confere,
  type ContaMarcada,
  nomeDaConta,
  type PassadaPresa,
  soltar,
  verQuarentena,
} from "./admin";

const dia = (data: string | null): string => quandoTxt(data ?? "") || "—";

/**
 * Accepts whatever the server sent: a string or number goes through `primeiros` with the limit
 * `max`, anything else becomes an empty string, which the joined lines filter out.
 */
const texto = (v: unknown, max = 60): string => (typeof v === "string" || ehNumero(v) ? primeiros(String(v), max) : "");

/** What the server saw in the game. */
function noSave({ detalhe: d }: ContaMarcada): string {
  // Each part of the detail may be missing or of another type. A failed check leaves false or an
  // empty string, and the filter drops it before the parts are joined, so no stray separators
  // appear. The slot is told only when it isn't the one called "save".
  const slot = texto(d.slot, 20);
  return [
    ehNumero(d.dinheiro) && `Dinheiro ${brl(d.dinheiro)}`,
    ehNumero(d.diamantes) && `${milhar(Math.round(d.diamantes))} 💎`,
    texto(d.versao) && `versão ${texto(d.versao, 20)}`,
    texto(d.dispositivo, 40),
    slot && slot !== "save" && `slot ${slot}`,
  ]
    .filter(Boolean)
    .join(" · ");
}

function passada(p: PassadaPresa): HTMLElement {
  // The first piece begins with a space because it follows the bold time directly. Without a
  // distance it says 201 m: no distance and a speed of 118.6 give " nos 201 m a 119 km/h".
  const resto = [
    ` nos ${p.distancia || 201} m${ehNumero(p.vel) ? ` a ${Math.round(p.vel)} km/h` : ""}`,
    primeiros(nomeCarro(p.carro), 32),
    ehNumero(p.cv) && `${Math.round(p.cv)} cv`,
    texto(p.local, 10),
  ];
  return el(
    "li",
    null,
    el("b", null, ehNumero(p.et) ? `${fmt3(p.et)} s` : "—"),
    resto.filter(Boolean).join(" · "),
    el("small", null, [texto(p.motivo, 200), dia(p.criado_em || p.movida_em)].filter(Boolean).join(" · ")),
  );
}

function presas({ user_id }: ContaMarcada): Filho {
  const q = AdminOnline.quarentena.get(user_id);
  if (!q || q.estado === "carregando") return el("p", { class: "mut" }, "Carregando as passadas…");
  if (q.estado === "erro") return el("p", { class: "pe-txt" }, q.erro);
  if (!q.passadas.length) return el("p", { class: "mut" }, "Nenhuma passada presa desta conta.");
  return el("ul", { class: "adm-passadas" }, q.passadas.map(passada));
}

function cartao(c: ContaMarcada): HTMLElement {
  const aberta = AdminOnline.aberta === c.user_id;
  const soltando = AdminOnline.soltando === c.user_id;
  const save = noSave(c);
  // A missing count becomes 0, and so does a negative one.
  const n = Math.max(0, c.passadas || 0);
  const ver = bt(aberta ? "Esconder passadas" : "Ver passadas", () => void verQuarentena(c.user_id));
  ver.setAttribute("aria-expanded", String(aberta));
  return el(
    "article",
    { class: "cartao adm-conta" },
    el(
      "header",
      null,
      el(
        "div",
        null,
        el("b", { translate: "no" }, nomeDaConta(c)),
        c.liberada ? el("span", { class: "chip ok" }, "solta") : el("span", { class: "chip pe" }, "fora do ranking"),
        el("small", { class: "mut" }, c.liberada ? `solta em ${dia(c.liberada_em)}` : `marcada em ${dia(c.criada_em)}`),
      ),
      ver,
      !c.liberada &&
        bt(soltando ? "Soltando…" : "Soltar conta", () => soltar(c), {
          // One accent a screen: the first that waits.
          pri: c === AdminOnline.contas?.find((outra) => !outra.liberada),
          off: soltando,
        }),
    ),
    el("p", null, texto(c.motivo, 200)),
    save && el("p", { class: "mut" }, `No save: ${save}`),
    el("p", { class: "mut" }, n === 1 ? "1 passada na quarentena" : `${n} passadas na quarentena`),
    aberta && presas(c),
  );
}

function lista(): Filho {
  // The order matters: an error hides even a list that was read before. Null means that nothing
  // was read yet, while an empty array is an answer, namely that no account is marked.
  if (AdminOnline.erro) return el("p", { class: "pe-txt" }, AdminOnline.erro);
  if (!AdminOnline.contas) return el("p", { class: "vazio carregando" }, "Carregando as contas…");
  if (!AdminOnline.contas.length) return el("p", { class: "vazio" }, "Nenhuma conta marcada. O ranking está limpo.");
  return AdminOnline.contas.map(cartao);
}

/** Accounts that the server keeps out of the ranking, for who decides about them. */
export function vista(): Filho {
  // This may put a fresh object into `AdminOnline` when the account has changed, so it has to run
  // before the state is read below.
  confere();
  if (!ESTADO.usuario || !AdminOnline.admin)
    return aviso(
      "Admin",
      AdminOnline.conferindo ? "Conferindo a conta…" : "Esta parte é só da conta de administração.",
    );
  if (AdminOnline.semServidor)
    return el(
      "p",
      { class: "mut" },
      "O servidor ainda não tem a lista de contas suspeitas (migração 20261103140000_antitrapaca).",
    );
  // Nothing was read, nothing is on its way and nothing failed: the list is asked for. It waits
  // for a timeout because `carregar` asks for a redraw at once, which would fall into the drawing
  // that is still being made. If another read has begun by then, `carregar` just returns.
  if (!AdminOnline.contas && !AdminOnline.carregando && !AdminOnline.erro) setTimeout(() => void carregar());
  // This is the server's own count when it sends one, so it can be higher than the number of cards
  // below, for which at most 100 accounts are asked.
  const { pendentes } = AdminOnline;
  return [
    el(
      "div",
      { class: "fila adm-topo" },
      el(
        "span",
        { class: pendentes > 0 ? "chip pe" : "chip ok" },
        pendentes === 1 ? "1 conta para conferir" : `${pendentes} contas para conferir`,
      ),
      bt(AdminOnline.carregando ? "Atualizando…" : "Atualizar", atualizar, { off: AdminOnline.carregando }),
    ),
    lista(),
    el(
      "p",
      { class: "mut" },
      "O servidor marca a conta quando o save chega mexido fora do jogo ou com dinheiro e diamantes impossíveis. Soltar devolve as passadas que saíram por causa da marcação; as fora da realidade continuam presas.",
    ),
  ];
}
