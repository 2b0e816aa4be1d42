/*
 * Builds the window where the player switches, deletes, backs up and restores saved games.
 * modalPerfis draws a row for each entry of PERFIS_SALVOS, and the row's buttons lead to seleciona
 * or apaga. The backup buttons lead to the export or, through a hidden file input, to restaura.
 * The slot string ties these together: it marks the active row, finds the summary and is the key
 * in the store. Deleting a profile or replacing its game waits for the answer to a second modal.
 */
import {
  exportarSaveLocal,
  importarSaveLocal,
  PERFIS_SALVOS,
  perfilInfo,
  progressoSemGravar,
  salvar,
  saveDoTexto,
  setSlotAtivo,
  SLOT,
} from "../save";
import { ganchos, brl } from "../core";
import { el, Plataforma, store } from "../platform";
import { dispensaModal, modal, renderUI, toast } from "../shell";

/**
 * The slot changes before renderUI, so the redraw already runs with the new profile active.
 */
function troca(slot: string, nome: string): void {
  setSlotAtivo(slot);
  ganchos.somUi?.("ok");
  toast(`Perfil ativo: ${nome}`, "ok");
  renderUI();
  dispensaModal();
}

function seleciona(slot: string, nome: string): void {
  // salvar runs only when progress is pending, and its success lets the switch go on without a
  // question. The modal is left for one case: progress is pending and could not be saved.
  if (!progressoSemGravar() || salvar()) {
    troca(slot, nome);
    return;
  }
  modal("Trocar de perfil?", "O jogo atual não foi salvo. Sem um backup, o que você fez desde então se perde.", [
    { t: "Cancelar", pri: true },
    { t: "Trocar", fn: () => troca(slot, nome) },
  ]);
}

function apaga(slot: string, nome: string): void {
  modal(`Apagar ${nome}?`, "Esta ação é irreversível.", [
    { t: "Cancelar" },
    {
      t: "Apagar",
      pri: true,
      fn: () => {
        // The slot is also the store key. Opening the window again reads the row afresh after the
        // deletion.
        store.del(slot);
        toast("Perfil apagado", "al");
        modalPerfis();
      },
    },
  ]);
}

/** Null only for an empty profile: one whose game can't be read isn't free. */
function resumo(slot: string): string | null {
  const p = perfilInfo(slot);
  if (p) return `${p.piloto} · ${p.carro} · Dia ${p.dia} · ${brl(p.money)} · ${p.diamantes} 💎`;
  return store.tem(slot) ? "Jogo salvo que não abre nesta versão" : null;
}

function caixaPerfil(slot: string, nome: string): HTMLElement {
  // The active row gets neither button, so the game being played can't be deleted from here. A
  // null summary shows the free-profile text and also leaves out the delete button. A game that
  // can't be read still has a summary, so it can be deleted.
  const ativo = slot === SLOT;
  const guardado = resumo(slot);
  return el(
    "div",
    { class: ativo ? "linha sel" : "linha" },
    el(
      "div",
      { class: "linha-txt" },
      el("b", null, nome, ativo && el("span", { class: "chip" }, "ATIVO")),
      el("small", null, guardado ?? "Vazio (perfil livre)"),
    ),
    !ativo && el("button", { class: "btn", type: "button", onclick: () => seleciona(slot, nome) }, "Selecionar"),
    !ativo &&
      guardado &&
      el(
        "button",
        {
          class: "btn icone pe",
          type: "button",
          title: "Apagar save",
          "aria-label": `Apagar save: ${nome}`,
          onclick: () => apaga(slot, nome),
        },
        "🗑",
      ),
  );
}

function restaura(texto: string): void {
  // Both paths below end here. The import takes the raw text again; the parsed save only decides
  // whether to ask and fills in the question.
  const importa = (): void => {
    if (importarSaveLocal(texto)) renderUI();
  };
  const novo = saveDoTexto(texto);
  // The import itself says what is wrong with it.
  if (!novo) {
    importa();
    return;
  }
  modal(
    "Carregar esse jogo?",
    `${novo.piloto.apelido} · dia ${novo.dia}. O jogo salvo neste perfil será substituído.`,
    [{ t: "Cancelar" }, { t: "Carregar", pri: true, fn: importa }],
  );
}

async function leEscolhido(seletor: HTMLInputElement): Promise<void> {
  const arquivo = seletor.files?.[0];
  if (!arquivo) return;
  // An unreadable file is refused like any other that holds no game.
  const texto = await arquivo.text().catch(() => "");
  // The same file can be chosen again.
  seletor.value = "";
  restaura(texto);
}

function botoesDeBackup(): HTMLElement {
  const seletor = el("input", {
    type: "file",
    accept: ".json",
    hidden: true,
    // The handler names seletor inside its own initializer, which works because it runs on a later
    // change event, when the constant is set.
    onchange: () => void leEscolhido(seletor),
  });
  return el(
    "div",
    { class: "fila" },
    el(
      "button",
      { class: "btn estica", type: "button", onclick: () => void exportarSaveLocal() },
      "📥 Baixar backup (arquivo)",
    ),
    el("button", { class: "btn estica", type: "button", onclick: () => seletor.click() }, "📤 Restaurar backup"),
    seletor,
  );
}

/** The three saved games of the device, and the backup file of the active one. */
export function modalPerfis(): void {
  const corpo = el(
    "div",
    { class: "pilha perfis" },
    el(
      "p",
      null,
      `Gerencie perfis de jogo independentes ${Plataforma.ondeSalva}, exporte backup em arquivo ou transfira seu progresso:`,
    ),
    ganchos.Nuvem?.painel?.(),
    el(
      "div",
      { class: "lista" },
      PERFIS_SALVOS.map(([slot, nome]) => caixaPerfil(slot, nome)),
    ),
    botoesDeBackup(),
  );
  modal("Perfis e backup", corpo, [{ t: "Fechar", pri: true }]);
}
