/*
 * Shows the form for a new driver, previews the choices live, and turns them into a saved game
 * that leads into the story. The colour, looks, difficulty and fallback number live in one object
 * kept on renderNovo, so they outlast a rebuild of the screen; the typed fields are read straight
 * from their inputs. A change of colour, looks or text runs one refresh, which cancels unfinished
 * pictures and paints new ones. Submitting checks the name and number, then creates the game,
 * saves it, forgets the choices and starts the opening or the queued scenes.
 */
import { seletorDificuldade } from "../events";
import { buildOf, novoJogo, salvar } from "../save";
import { previewCarroEmPartes } from "../art";
import { CIDADE, mkBuild, PAINT_NAMES } from "../catalogue";
import { aqueceGaragem, entrarJogo } from "../city";
import { abrirTitulo, fundoTitulo, semPerderOutroJogo } from "../entrance";
import { clamp, emFatias, ganchos, S, MAN } from "../core";
import { type Atributos, el } from "../platform";
import type { VisualPersonagem } from "../characters";
import { charImg, RQPalco, temToque, UI } from "../shell";
import { aqueceAbertura } from "../story";

/** Paints that the uncle's car may start in. */
export const CORES_INICIO = ["branco", "prata", "vermelho", "azul", "preto", "laranja"] as const;

/**
 * One object is shared by reference between the preview, the colour buttons, the difficulty picker
 * and the creation of the game; they change or read it in place. A missing dif counts as "normal".
 */
interface Escolhas {
  cor: string;
  visual: VisualPersonagem;
  dif?: string;
  /** For who doesn't choose one. */
  numero: number;
}

/** The opening would play ahead of every browser test; "?abertura=1" asks for it. */
export const aberturaPulaNoTeste = (): boolean =>
  navigator.webdriver && !("RQ_ABERTURA" in window) && !/[?&]abertura=1(?:&|$)/.test(location.search);

/**
 * Compared with the length after spare spaces are removed, so a name of spaces counts as 0 and is
 * refused.
 */
const MINIMO_DO_NOME = 2;
/**
 * Milliseconds between putting the form on screen and focusing the name.
 */
const ANTES_DO_FOCO = 50;
/** The form is read before anybody types, ms. */
const ANTES_DA_GARAGEM = 400;

/**
 * Cuts the ends and reduces inner runs of white space to one space: "  Ana   Maria " becomes "Ana
 * Maria".
 */
const semSobras = (texto: string): string => texto.trim().replace(/\s+/g, " ");
/**
 * An empty name gives an empty string, not undefined, because splitting "" by a space yields one
 * empty piece.
 */
const primeiroNome = (nome: string): string => semSobras(nome).split(" ")[0];

/** The fields as they stand; empty and unreadable numbers are 0. */
interface Campos {
  nome: HTMLInputElement;
  apelido: HTMLInputElement;
  numero: HTMLInputElement;
}

/**
 * Fractions are cut towards zero and the range is not checked here: "7.9" gives 7, "150" stays
 * 150. Callers clamp it, each with its own lower limit.
 */
const numeroDe = ({ numero }: Campos): number => Math.trunc(Number(numero.value)) || 0;
/**
 * A nickname left blank, or made of spaces, falls back to the first word of the name. The preview
 * and the saved game both use this, so the plate shows the nickname that will be stored.
 */
const apelidoDe = ({ nome, apelido }: Campos): string => apelido.value.trim() || primeiroNome(nome.value);

/** Plays what comes before the first day, and enters the game. */
function comecaHistoria(): void {
  // When the opening is installed and not skipped, it takes over completely: the queue below is
  // not filled, and entering the game is left to it.
  if (ganchos.comecarAbertura && !aberturaPulaNoTeste()) {
    ganchos.comecarAbertura();
    return;
  }
  const cartao = ganchos.ATOS?.[0];
  // The first act's card goes ahead of "intro". If there are no acts, "intro" is queued alone.
  ganchos.fila?.push(...(cartao ? [{ cartao }] : []), "intro");
  // The queue player receives entrarJogo as its continuation. Without a player the game is entered
  // at once, so a missing story module cannot leave the user stuck on the form.
  if (ganchos.tocarFila) ganchos.tocarFila(entrarJogo);
  else entrarJogo();
}

/**
 * The order matters. novoJogo comes first because the lines after it write difficulty, paint and
 * car colour into the new game; salvar follows them so that they are part of the save; the story
 * starts last.
 */
function criaJogo(nome: string, campos: Campos, st: Escolhas): void {
  // A number of 0 means that none was typed, so the drawn one is used: an empty field with
  // st.numero 42 gives 42, and the clamp keeps the result within 1 to 99. The looks are
  // deep-copied, so later changes to the form's object cannot reach the saved driver.
  novoJogo({
    nome,
    apelido: apelidoDe(campos),
    numero: clamp(numeroDe(campos) || st.numero, 1, 99),
    visual: structuredClone(st.visual),
  });
  S.dificuldade = st.dif ?? "normal";
  // The starting colour also joins the paints the player has, unless it is there already, which
  // avoids a duplicate.
  if (!S.tintas.includes(st.cor)) S.tintas.push(st.cor);
  buildOf("fernao").paint = st.cor;
  salvar();
  // Drops the finished choices, so the next visit to the form begins with default looks and a
  // newly drawn number.
  renderNovo.st = null;
  comecaHistoria();
}

/** Full-body picture of the driver as the form has them now. */
function* retratoEmPartes(visual: VisualPersonagem, n: number): Generator<void, string> {
  // The try surrounds the whole delegated generator, so an error in a later slice is caught as
  // well as one at the start. It also covers a missing Personagens, since the "!" is a
  // compile-time promise and checks nothing.
  try {
    // yield* passes each pause on to whoever drives the painting and then gives back the finished
    // picture. The number 0 is sent as an empty string, meaning no number.
    return yield* ganchos.Personagens!.urlEmPartes(visual, "corpo", n || "");
  } catch {
    // The ready-made player picture stands in, so the form still shows a driver.
    return charImg("jogador");
  }
}

/** The uncle's car: another colour or number takes longer to paint than a key press may. */
const fernaoEmPartes = (cor: string, numero: number): Generator<void, string> =>
  previewCarroEmPartes("fernao", mkBuild("fernao", { paint: cor, num: numero || " " }));

/** Whoever is new here comes to the form next: its car and its driver are painted behind the title. */
export function aqueceNovoPiloto(): void {
  // Uses the first colour and number 0, the same as an untouched form, so that the work matches
  // the first preview. The driver starts in the car's callback: the two are painted one after the
  // other instead of competing for time.
  emFatias(fernaoEmPartes(CORES_INICIO[0], 0), () => {
    if (ganchos.Personagens) emFatias(retratoEmPartes(ganchos.Personagens.padraoJogador(), 0), () => {});
  });
}

/** The driver in front of the uncle's garage, with the car as it is chosen now. */
function vitrine(campos: Campos, st: Escolhas): { no: HTMLElement; atualiza(): void } {
  const carro = el("img", { alt: "Seu Fernão", draggable: "false" });
  // Hidden until a picture arrives, so no empty image shows while it is painted, or at all if
  // Personagens is absent.
  const piloto = el("img", { class: "nv-piloto", alt: "Seu piloto", draggable: "false", hidden: true });
  const apelido = el("b");
  const numero = el("span", { class: "num" });
  const placa = el("div", { class: "nv-placa", translate: "no" }, apelido, numero);

  // Holds the cancel functions of the paintings started by the last refresh.
  let desiste: (() => void)[] = [];
  function atualiza(): void {
    // The lower limit is 0 here, unlike the 1 used for the save, because the preview must be able
    // to show no number. Typing 150 previews 99, and -5 previews none.
    const n = clamp(numeroDe(campos), 0, 99);
    numero.textContent = n ? `#${n}` : "";
    apelido.textContent = apelidoDe(campos);
    // The plate's text is that of its two children together, so it disappears when both nickname
    // and number are empty.
    placa.hidden = !placa.textContent;
    // Older paintings are dropped before new ones begin. Otherwise a slow picture of the previous
    // colour could arrive last and cover the current one.
    for (const larga of desiste) larga();
    const poe = (onde: HTMLImageElement, partes: Generator<void, string>): (() => void) =>
      emFatias(
        partes,
        (imagem) => {
          // An empty result hides the image; a later good one shows it again.
          onde.hidden = !imagem;
          if (imagem) onde.src = imagem;
        },
        { aVista: true },
      );
    desiste = [poe(carro, fernaoEmPartes(st.cor, n))];
    // Added to the same list, so the next refresh cancels the driver's painting along with the
    // car's.
    if (ganchos.Personagens) desiste.push(poe(piloto, retratoEmPartes(st.visual, n)));
  }

  // The scene is built once. Refreshing changes the sources and texts of elements already in
  // place, so the background is not loaded again at each key press.
  const cena = el(
    "div",
    { class: "nv-cena" },
    el("img", { class: "t2-arte", src: "assets/v2/titulo/garagem_vazia_p.jpg", alt: "", draggable: "false" }),
    el("div", { class: "t2-carro" }, el("i", { class: "t2-sombra" }), carro),
  );
  // Returns the node together with its refresh function. Nothing is painted until the caller runs
  // atualiza for the first time.
  return {
    no: el(
      "div",
      { class: "nv-vitrine" },
      el("div", { class: "nv-quadro" }, cena, piloto, placa),
      el(
        "p",
        null,
        "Seu tio deixou a garagem e este Fernão 1.6 parado. Daqui pra frente, quem monta e quem pilota é você.",
      ),
    ),
    atualiza,
  };
}

/**
 * The input sits inside its label, which ties the two together without an id: clicking the text
 * focuses the field.
 */
const campo = (rotulo: string, entrada: HTMLInputElement, ajuda?: string): HTMLElement =>
  el("label", { class: "campo" }, el("span", null, rotulo, ajuda && el("small", null, ajuda)), entrada);

/**
 * Needs the manifest to be loaded, because the swatch colours are read from MAN while the buttons
 * are built.
 */
function cores(st: Escolhas, aoMudar: () => void): HTMLElement {
  const botoes = CORES_INICIO.map((cor, i) =>
    el("button", {
      class: "nv-cor",
      type: "button",
      title: PAINT_NAMES[cor],
      "aria-label": PAINT_NAMES[cor],
      "aria-pressed": String(cor === st.cor),
      style: { "--tinta": MAN!.paints[cor] },
      // The choice is stored before aoMudar runs, since the preview reads st.cor. All the buttons
      // are then updated, which leaves exactly one marked as pressed.
      onclick: () => {
        st.cor = cor;
        ganchos.somUi?.("mover");
        for (const b of botoes) b.setAttribute("aria-pressed", String(b === botoes[i]));
        aoMudar();
      },
    }),
  );
  return el(
    "div",
    { class: "campo", role: "group", "aria-label": "Cor do Fernão" },
    el("span", null, "Cor do Fernão"),
    el("div", { class: "nv-cores" }, botoes),
  );
}

/**
 * The picker writes straight into st and needs no refresh, as difficulty does not appear in the
 * preview.
 */
const dificuldade = (st: Escolhas): HTMLElement | undefined => {
  const seletor = seletorDificuldade(st.dif ?? "normal", (chave) => {
    st.dif = chave;
  });
  // When there is no picker to show, the whole field is left out instead of leaving a lone label.
  return seletor && el("div", { class: "campo" }, el("span", null, "Dificuldade"), seletor);
};

/** Enter starts the story from any field: the phone's key for it says so. */
const entrada = (id: string, atributos: Atributos): HTMLInputElement =>
  el("input", { id, autocomplete: "off", spellcheck: "false", enterkeyhint: "go", ...atributos });

export function renderNovo(): void {
  // Reuses the choices of an earlier visit, if any. The fallback number is drawn once with them,
  // from 1 to 98: Math.random stays below 1, so the floor is at most 97, and 1 is added.
  const st = (renderNovo.st ??= {
    cor: CORES_INICIO[0],
    visual: ganchos.Personagens?.padraoJogador() ?? {},
    numero: 1 + Math.floor(Math.random() * 98),
  });
  // The inputs are new at each rebuild, so typed text does not come back with st. The limits on
  // the number do not block submitting, because the form is novalidate; they feed the validity
  // check in comeca.
  const campos: Campos = {
    nome: entrada("n-nome", { type: "text", maxlength: 24, autocapitalize: "words" }),
    apelido: entrada("n-apelido", { type: "text", maxlength: 16 }),
    numero: entrada("n-numero", { type: "number", inputmode: "numeric", min: 1, max: 99, step: 1 }),
  };
  const erro = el("span", { class: "pe-txt", role: "alert" });
  const mostra = vitrine(campos, st);
  // Any change also clears the error message, so it does not linger once the player starts
  // correcting the field.
  const atualiza = (): void => {
    mostra.atualiza();
    erro.textContent = "";
  };
  // The editor gets st.visual itself, the object that the preview and criaJogo read, not a copy.
  // Without an editor that section is left out and the default looks stand.
  const editor = ganchos.editorVisual?.(st.visual, { compacto: true, aoMudar: atualiza });

  // Checks the name first, then the number, and focuses the field at fault. Creating the game is
  // passed on as a callback, so it happens when semPerderOutroJogo runs it, not directly on
  // submit.
  function comeca(e: Event): void {
    // Stops the browser's own form submission, which would reload the page.
    e.preventDefault();
    const nome = semSobras(campos.nome.value);
    if (nome.length < MINIMO_DO_NOME) {
      erro.textContent = "Escreva o seu nome para começar.";
      campos.nome.focus();
    } else if (!campos.numero.validity.valid) {
      // Reached for 0, 100, 2.5 or unreadable text. An empty field is valid, because it is not
      // required, and falls back to the drawn number later.
      erro.textContent = "Escolha um número de 1 a 99.";
      campos.numero.focus();
    } else semPerderOutroJogo(() => criaJogo(nome, campos, st));
  }

  // Measured while it is alone: the whole form would have to be laid out for it.
  UI.append(fundoTitulo({ desfoca: true, semCarro: true }));
  RQPalco.todos();
  // The start button stands in the footer, outside the form, and is tied to it by the id "n-form";
  // renaming one without the other would stop it from submitting. Typing in any field bubbles up
  // to the form's single input handler, while the colour buttons need their own callback because a
  // click fires no input event.
  UI.append(
    el(
      "div",
      { class: "cartao novo" },
      el("header", null, el("small", null, `${CIDADE} · garagem do tio Beto`), el("h2", null, "Novo piloto")),
      el(
        "div",
        { class: "nv-corpo" },
        el(
          "form",
          { id: "n-form", class: "pilha", novalidate: true, oninput: atualiza, onsubmit: comeca },
          campo("Seu nome", campos.nome),
          el(
            "div",
            { class: "nv-par" },
            campo("Apelido na pista", campos.apelido, "Vai no placar"),
            campo("Número", campos.numero, "1 a 99"),
          ),
          cores(st, atualiza),
          dificuldade(st),
        ),
        editor && el("section", { class: "campo nv-visual" }, el("span", null, "Visual do piloto"), editor),
        mostra.no,
      ),
      el(
        "footer",
        { class: "fila" },
        el("button", { class: "btn", type: "button", onclick: abrirTitulo }, "Voltar"),
        erro,
        el("span", { class: "espaco" }),
        el("button", { id: "n-comecar", class: "btn pri", type: "submit", form: "n-form" }, "Começar a história ▶"),
      ),
    ),
  );
  // The first refresh paints the car and driver and fills the plate; until then the preview is
  // blank.
  atualiza();
  // Touch devices are left out, because focusing a field there may bring up the on-screen keyboard
  // over the form.
  if (!temToque()) setTimeout(() => campos.nome.focus(), ANTES_DO_FOCO);
  // Prepares what follows the form while the player is still reading it. The opening is not warmed
  // up when a test is going to skip it, but the garage is in both cases, with the drawn number.
  setTimeout(() => {
    if (!aberturaPulaNoTeste()) aqueceAbertura();
    aqueceGaragem(st.numero);
  }, ANTES_DA_GARAGEM);
}

/** What was chosen so far, kept while the screen is rebuilt and for the next visit. */
renderNovo.st = null as Escolhas | null;
