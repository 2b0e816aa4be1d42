/*
 * Sets out the situations in which the player may stand when something arrives. For each place
 * `vai` drives the game into the situation and hands back what `fica` recorded there, so that
 * `ainda` can later name what no longer holds; `sai` leaves again. `tenta` calls `vai` after the
 * late thing has begun and before it arrives, and `sai` once the losses have been read. The places
 * lean on the stage's helpers, so `armaPalco` must have run in the page before.
 */
import type { Lugar } from "./stage";

/** Runs in the page: wherever a player may be when something arrives. */
export function poeLugares(): void {
  const { rq, rqAtrasos } = window;
  const tempo = window.rqTempo!;
  const { ganchos, ESTADO } = rq;
  const { palco } = rqAtrasos;
  const { fica, dedo, mostraPagina } = palco;

  // `faz` moves on from the lobby to the wanted moment before `fica` is called, so mode, window
  // and money are recorded there and not in the lobby.
  const naCorrida = (faz: () => void): Lugar => ({
    vai() {
      const [car, b, t] = ["fernao", rq.defaultBuild("fernao"), rq.tuneOf("fernao")];
      const rival = { nome: "Rui", car, b, t, etAlvo: 15 };
      rq.abrirCorrida({ tipo: "racha", local: "rua", titulo: "Racha", premio: 800, apostaLivre: true, rival });
      rq.apostaDaCorrida(rq.corrida, 1000);
      faz();
      // Compared by identity: another race of the same kind in its place counts as lost too.
      const bilhete = rq.corrida;
      return fica(() => ({ "a corrida": rq.corrida === bilhete && !!rq.race }));
    },
    sai() {
      rq.fechaCorrida();
      rq.irModo("hub");
    },
  });

  /** Holds down a button that has to be there when it is let go. */
  const segura = (botao: Element): ReturnType<Lugar["vai"]> => {
    // No pointerup follows until `solta`. A redraw that puts an identical button in its place
    // still shows, because this element is then no longer connected.
    botao.dispatchEvent(dedo("pointerdown"));
    return fica(() => ({ "o botão": botao.isConnected }));
  };
  // Let go on the body, which is there even if the held button is gone.
  const solta = (): void => void document.body.dispatchEvent(dedo("pointerup"));

  /** Writes on in a field: letter by letter, never for long without one. */
  const escreve = (campo: HTMLInputElement): ReturnType<Lugar["vai"]> => {
    campo.focus();
    campo.value = "turb";
    campo.dispatchEvent(new Event("input", { bubbles: true }));
    // The value stays "turb" and only the event is repeated. The timer ends itself at the first
    // tick after the focus has left, so the blur in `para` is enough to stop it.
    const relogio = setInterval(() => {
      if (document.activeElement === campo) campo.dispatchEvent(new Event("input", { bubbles: true }));
      else clearInterval(relogio);
    }, 500);
    return fica(() => ({ "o texto": campo.isConnected && document.activeElement === campo && campo.value === "turb" }));
  };
  const para = (): void => (document.activeElement as HTMLElement).blur();

  const lugares: Record<string, Lugar> = {
    lobby: naCorrida(() => {}),
    burnout: naCorrida(() => rq.irBurnout()),
    arvore: naCorrida(() => rq.irStage()),
    passada: naCorrida(() => {
      rq.irStage();
      Object.assign(rq.race!, { fase: "run", greenAt: 2, released: 2.131 });
    }),
    resultado: naCorrida(() => {
      rq.irStage();
      Object.assign(rq.race!, { fase: "run", greenAt: 2, released: 2.131 });
      // The run has to have its figures before `fimDaPassada` closes it.
      Object.assign(rq.race!.s, { launched: true, x: 210, v: 2, t60: 2.41, t201: 9.874, v201: 36, vmax: 36 });
      rq.fimDaPassada();
    }),
    "modo livre": {
      vai() {
        rq.entrarLivre();
        const R = rq.race;
        return fica(() => ({ "o passeio": rq.race === R }));
      },
      // Borrows the way out of a race; nothing is opened by this, since that happens in `vai`.
      sai: () => naCorrida(() => {}).sai(),
    },
    cena: {
      vai() {
        rq.fila.push([{ q: "seu_ze", t: "Olha esse motor." } as never, { q: "seu_ze", t: "Bonito, viu?" } as never]);
        rq.tocarFila();
        const cena = rq.cenaAtual;
        return fica(() => ({ "a cena": rq.cenaAtual === cena }));
      },
      sai: () => rq.pularCena(),
    },
    dinamometro: {
      async vai() {
        const [id, enc] = Object.entries(ganchos.ENCOMENDAS!)[0];
        rq.aceitarEnc(id, enc as never, false);
        rq.abrir("dyno");
        await tempo.passa(100);
        // A missing button is passed over silently; then only `puxando` can tell, when `ainda` is
        // read.
        document.querySelector<HTMLElement>(".dino-puxar, [data-aula=puxar]")?.click();
        await tempo.passa(100);
        return fica(() => ({ "a puxada": ganchos.puxando!() }));
      },
      sai: () => rq.fecharJanela(),
    },
    digitando: {
      vai() {
        rq.abrir("loja");
        return escreve(rq.UI.appendChild(document.createElement("input")));
      },
      sai() {
        para();
        rq.fecharJanela();
      },
    },
    "novo piloto": {
      vai() {
        rq.irModo("novo");
        return escreve(rq.UI.querySelector("input")!);
      },
      sai() {
        para();
        rq.irModo("hub");
      },
    },
    "novo piloto parado": {
      vai() {
        rq.irModo("novo");
        return fica();
      },
      sai: () => rq.irModo("hub"),
    },
    título: {
      vai() {
        rq.abrirTitulo();
        return fica();
      },
      sai: () => rq.entrarJogo(),
    },
    segurando: { vai: () => segura(rq.UI.querySelector("button")!), sai: solta },
    "janela online": {
      vai() {
        rq.abrirOnline("racha");
        return segura(rq.UI.querySelector(".onl-corpo button")!);
      },
      sai() {
        solta();
        rq.fecharJanela();
      },
    },
    pergunta: {
      vai() {
        rq.modal("Comprar?", "Custa R$ 900.", [{ t: "Agora não" }, { t: "Comprar", pri: true }]);
        const titulo = document.querySelector("#modal-tit")!;
        // These entries are spread last in `fica`, so "sem pergunta" replaces the check that no
        // dialog is open. Instead the dialog must still be there with its own title.
        return fica(() => ({
          "sem pergunta": true,
          "a pergunta": rq.modalAberto() && titulo.textContent === "Comprar?",
        }));
      },
      sai: () => rq.dispensaModal(),
    },
    "outra aba": {
      vai() {
        mostraPagina(false);
        return fica();
      },
      sai: () => mostraPagina(true),
    },
    "outra conta": {
      vai() {
        palco.dentro["esqueceConta"]();
        // `fica` comes after the change, so the new account is what gets compared. `sai` has
        // nothing to undo: `recomeca` puts the first user back before the next try.
        ESTADO.usuario = { ...ESTADO.cliente!.usuario!, id: palco.conta(3) };
        return fica();
      },
      sai() {},
    },
    "outro perfil": {
      vai() {
        // The slot is changed before the new game is made, and `fica` then remembers both:
        // something meant for the first profile shows if it switches the slot or replaces the
        // game.
        rq.setSlotAtivo("save_2");
        rq.novoJogo({ nome: "Caio", apelido: "Caio", numero: 8, visual: {} });
        rq.S.flags["ato1"] = true;
        rq.esqueceCenas();
        rq.irModo("hub");
        return fica();
      },
      sai() {},
    },
  };
  // Filled in place, because `tenta` holds on to this very object and would not see a new one.
  Object.assign(rqAtrasos.lugares, lugares);
}
