/*
 * Turns the saved game into a text code, loads one from such a code, and erases the progress. The
 * field and the module variable codigo hold the same text: typing and generating write both, and a
 * rebuilt panel starts from the variable. Loading and erasing work inside a modal's callback,
 * clear codigo and then leave for the game or the title screen.
 */
import { el, Plataforma } from "../../platform";
import { apagarProgresso, codigoDoSave, instalaSaveDeFora, saveDoCodigo } from "../../save";
import { modal, toast } from "../../shell";
import { entrarJogo } from "../../city";
import { abrirTitulo } from "../../entrance";
import { botao } from "./option-rows";

/** What stands in the field: the panel is rebuilt around it. */
let codigo = "";

async function gera(campo: HTMLTextAreaElement): Promise<void> {
  const novo = codigoDoSave();
  if (!novo) {
    toast("Nenhum jogo salvo ainda");
    return;
  }
  // Setting value from code fires no input event, so codigo has to be written here too, or the
  // next rebuild would lose the new code.
  campo.value = codigo = novo;
  // Selected before the clipboard is tried: if the browser refuses the write, the text is ready to
  // be copied by hand.
  campo.select();
  try {
    await navigator.clipboard.writeText(novo);
    toast("Código copiado", "ok");
  } catch {
    toast("Código gerado: copie o texto");
  }
}

function carrega(campo: HTMLTextAreaElement): void {
  // Decoded before the question, so a bad code never reaches the modal, and the modal can name the
  // pilot and the day about to be loaded.
  const novo = saveDoCodigo(campo.value);
  if (!novo) {
    toast("Código inválido", "pe");
    return;
  }
  modal("Carregar esse jogo?", `${novo.piloto.apelido} · dia ${novo.dia}. O jogo salvo atual será substituído.`, [
    { t: "Cancelar" },
    {
      t: "Carregar",
      pri: true,
      fn: () => {
        // If the install fails, the code stays in the field and the current screen stays open.
        if (!instalaSaveDeFora(novo, "Jogo carregado")) return;
        codigo = "";
        entrarJogo();
      },
    },
  ]);
}

const apaga = (): void =>
  modal("Apagar o progresso?", `Isso apaga a história, o dinheiro e os carros salvos ${Plataforma.ondeSalva}.`, [
    { t: "Cancelar" },
    {
      t: "Apagar",
      pri: true,
      fn: () => {
        apagarProgresso();
        codigo = "";
        toast("Progresso apagado");
        abrirTitulo();
      },
    },
  ]);

/** The game as a text for another device, and the way to a clean start. */
export function jogoSalvo(): HTMLElement[] {
  const campo = el("textarea", {
    class: "cfg-codigo",
    "aria-label": "Código do jogo salvo",
    placeholder: "O código do seu jogo salvo aparece aqui. Para carregar um jogo, cole o código e aperte Carregar.",
    spellcheck: "false",
    autocomplete: "off",
    oninput: () => {
      codigo = campo.value;
    },
  });
  campo.value = codigo;
  return [
    el(
      "p",
      { class: "mut" },
      `O progresso fica salvo ${Plataforma.ondeSalva}. Para levar para outro aparelho, gere o código e cole lá.`,
    ),
    campo,
    el(
      "div",
      { class: "fila cfg-botoes" },
      botao("Gerar código", () => void gera(campo)),
      botao("Carregar código", () => carrega(campo)),
      el("span", { class: "espaco" }),
      botao("Apagar progresso", apaga, { class: "btn pe" }),
    ),
  ];
}
