/*
 * Puts the decisions that only the player can make about a sync into a dialog and hands the answer
 * back to the Sincronia. A question first waits for a free screen, is then checked to be still
 * pending, and opens as a choice between device and cloud or as an offer to keep another account's
 * games. The stored texts are read when the dialog opens, so a repeated question shows what is
 * stored by then. No state lives here: the pending question is the one in sinc.decidindo.
 */
import { el, type Filho } from "../../platform";
import { PERFIS_SALVOS, SLOT } from "../../save";
import { modalSemPedido, quandoLivre, toast } from "../../shell";
import { msgErro } from "../account/blocked-page";
import { leRegistro } from "./cloud-form";
import type { Slot } from "./marks";
import { cartaoSave, maisAvancado, quandoTxt, type ResumoDeSave, resumo } from "./save-card";
import type { LinhaDaNuvem, Pergunta, Sincronia } from "./sync";

/** Who turns away from the question meets it again, ms. */
const DE_NOVO = 800;

const nomeDoPerfil = (slot: Slot): string => PERFIS_SALVOS.find(([s]) => s === slot)?.[1] ?? slot;

/**
 * Null and empty parts drop out, so no separator is left hanging: "Ana", null, "dia 3" gives "Ana
 * · dia 3".
 */
const junto = (...partes: (string | null | undefined)[]): string => partes.filter(Boolean).join(" · ");

/** Both sides of one profile, next to each other. */
function comparacao(daqui: ResumoDeSave | null, l: LinhaDaNuvem): Filho {
  // Without a readable game text the row's own columns fill the card. That summary has no ato, so
  // maisAvancado gives 0 and neither side gets the badge.
  const nuvem: ResumoDeSave | null = resumo(leRegistro(l.dados)) ?? { apelido: l.apelido ?? "Piloto", dia: l.dia ?? 1 };
  const avancado = maisAvancado(daqui, nuvem);
  const aqui = `Salvo em ${quandoTxt(daqui?.salvoEm) || "?"} · neste aparelho`;
  const la = junto(`Salvo em ${quandoTxt(l.atualizado_em)}`, l.dispositivo);
  return [
    el(
      "div",
      null,
      el("span", { class: "chip" }, nomeDoPerfil(l.slot)),
      l.slot !== SLOT && " (não é o que você está jogando)",
    ),
    el(
      "div",
      { class: "dois-saves" },
      cartaoSave("Este aparelho", daqui, aqui, avancado > 0),
      cartaoSave("Nuvem", nuvem, la, avancado < 0),
    ),
  ];
}

const simples = (l: LinhaDaNuvem): Filho =>
  el(
    "div",
    { class: "caixa" },
    el("span", { class: "chip" }, nomeDoPerfil(l.slot)),
    el("div", null, junto(l.apelido ?? "Piloto", `dia ${l.dia ?? 1}`, quandoTxt(l.atualizado_em), l.dispositivo)),
  );

/** What the question shows, and what its first button is called. */
function textos(sinc: Sincronia, { linhas }: Pergunta): { corpo: Filho[]; fica: string } {
  const varios = linhas.length > 1;
  const daqui = linhas.map((l) => resumo(leRegistro(sinc.texto(l.slot))));
  // Nothing is stored here for these profiles, so no game can be lost. The first button still ends
  // in ficaDaqui, which skips profiles without a text.
  if (!linhas.some((l) => sinc.texto(l.slot)))
    return {
      corpo: [
        el("p", null, varios ? "Achei jogos salvos na sua conta:" : "Achei um jogo salvo na sua conta:"),
        linhas.map(simples),
        el("p", { class: "mut" }, "Usar neste aparelho?"),
      ],
      fica: "Agora não",
    };
  // One cloud text that was read is enough for the side-by-side view; rows without one fall back
  // to their columns there.
  if (linhas.some((l) => l.dados))
    return {
      corpo: [
        el(
          "p",
          null,
          varios
            ? "Estes perfis mudaram aqui e na sua conta. Qual fica?"
            : "Este perfil mudou aqui e na sua conta. Qual fica?",
        ),
        linhas.map((l, i) => comparacao(daqui[i], l)),
        el("p", { class: "mut" }, "O lado que você escolher fica nos dois: o outro é substituído."),
      ],
      fica: "Ficar com o deste aparelho",
    };
  // Reached when a game is stored here but no cloud text could be read, for example after the wait
  // for it ran out.
  return {
    corpo: [
      el(
        "p",
        null,
        varios
          ? "A sua conta tem jogos mais novos que os deste aparelho:"
          : "A sua conta tem um jogo mais novo que o deste aparelho:",
      ),
      linhas.map(simples),
      el(
        "p",
        { class: "mut" },
        "Usar o da nuvem neste aparelho? Se manter o deste aparelho, ele substitui o da nuvem.",
      ),
    ],
    fica: "Manter o deste aparelho",
  };
}

/**
 * Needed for vemDaNuvem, since baixa throws a failed read again; failed uploads are told through
 * conta instead.
 */
const avisaFalha = (e: unknown): void => toast(msgErro(e), "pe");

function perguntaQualFica(sinc: Sincronia, q: Pergunta, deNovo: () => void): void {
  const { corpo, fica } = textos(sinc, q);
  modalSemPedido(
    "Save na nuvem",
    el("div", { class: "pilha" }, corpo),
    [
      { t: fica, fn: () => void sinc.ficaDaqui(q) },
      { t: "Usar o da nuvem", pri: true, fn: () => void sinc.vemDaNuvem(q).catch(avisaFalha) },
    ],
    deNovo,
  );
}

/**
 * A refusal is stored with the owner entry, so passoDe doesn't ask about that game again;
 * acceptance makes this account its owner and uploads it.
 */
function perguntaAlheios(sinc: Sincronia, q: Pergunta, deNovo: () => void): void {
  const varios = q.alheios.length > 1;
  modalSemPedido(
    "Save na nuvem",
    el(
      "div",
      { class: "pilha" },
      el(
        "p",
        null,
        varios
          ? "Estes jogos foram salvos neste aparelho com outra conta:"
          : "Este jogo foi salvo neste aparelho com outra conta:",
      ),
      q.alheios.map((slot) => {
        const r = resumo(leRegistro(sinc.texto(slot)));
        return cartaoSave(nomeDoPerfil(slot), r, `Salvo em ${quandoTxt(r?.salvoEm) || "?"}`, false);
      }),
      el("p", { class: "mut" }, "Guardar também na sua conta?"),
    ),
    [
      { t: "Não guardar", fn: () => void sinc.respondeAlheios(q, false) },
      { t: "Guardar na minha conta", pri: true, fn: () => void sinc.respondeAlheios(q, true) },
    ],
    deNovo,
  );
}

/** Asks as soon as the screen is free, and again until there is an answer: meanwhile nothing goes up. */
export function perguntar(sinc: Sincronia, q: Pergunta): void {
  quandoLivre(() => {
    // The question may have been answered, or the account left, during the wait. This check also
    // ends the repetition.
    if (!sinc.espera(q)) return;
    const deNovo = (): void => void setTimeout(() => perguntar(sinc, q), DE_NOVO);
    // A question can hold both kinds. The cloud rows go first; ficaDaqui then raises the alheios
    // as a new question with empty linhas.
    if (q.linhas.length) perguntaQualFica(sinc, q, deNovo);
    else perguntaAlheios(sinc, q, deNovo);
  });
}
