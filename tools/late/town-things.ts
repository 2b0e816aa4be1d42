/*
 * Sets out what the game and the account bring by themselves: scenes, hints, notices, long pauses,
 * full storage and the cloud's answers. `comeca` queues or asks for the thing and `chega` delivers
 * it; where `chega` is empty, the thing is already pending and just needs time to pass. Afterwards
 * `tenta` asks `veio`, and an entry without one must leave the player in town with no dialog open,
 * unless it is a `resposta` or the place belongs to another account or profile. Several entries
 * change settings, hooks or saved games and count on `recomeca` to set them back before the next
 * try.
 */
import type { Coisa } from "./stage";

/** Runs in the page: what the game itself brings late, and the account with its saved games. */
export function poeCoisasDaCidade(): void {
  const { rq, rqAtrasos } = window;
  const tempo = window.rqTempo!;
  const { ganchos, ESTADO, RQ_CONFIG } = rq;
  const { palco } = rqAtrasos;
  const { dentro, EU, sala, naHora, pediram, responde, noDialogo } = palco;

  /** Who stands in town or at the title with free hands gets it at once, in whichever account or profile. */
  const NA_CIDADE = ["outra conta", "outro perfil", "título"];

  const CENAS = ganchos.CENAS as Record<string, unknown>;
  const cena = (t: string): never => [{ q: "seu_ze", t }] as never;
  // A copy of the running game with `criado` at 40. Should it overwrite the player's save, `fica`
  // sees that the saved `criado` differs from that of the game in play.
  const outroJogo = (): string => JSON.stringify({ ...rq.S, dia: 40, criado: 40 });
  /** Yesterday's player. */
  const antigo = (): void => void (rq.S.criado! -= 172_800_000);
  const aperta = (seletor: string): void => document.querySelector<HTMLElement>(seletor)!.click();

  // Resolves the promise made in `comeca`; kept out here so that `chega` can reach it.
  let cenas: (() => void) | null = null;

  const coisas: Record<string, Coisa> = {
    "falas de uma cena": {
      comeca() {
        // The lines of an earlier try would still be there, and then nothing would be missing.
        delete CENAS["tarde"];
        const chegada = new Promise<void>((segue) => (cenas = segue));
        // Gives the same promise as long as the lines are missing, and null once they are there.
        ganchos.cenasQueFaltam = () => (CENAS["tarde"] ? null : chegada);
        rq.fila.push("tarde");
        rq.tocarFila();
      },
      chega() {
        // The lines must be in place before the promise resolves, for whoever waited looks them up
        // next.
        CENAS["tarde"] = cena("Demorei.");
        cenas!();
      },
      veio: () => rq.cenaAtual?.linhas === CENAS["tarde"],
      // It is the game's, and follows the scene before it.
      pode: ["cena", "outra conta"],
    },
    "cena que ninguém tocou": {
      comeca() {
        rq.fila.push(cena("E aí?"));
        // The scene is queued but not played, so it is left to the game to find a moment for it.
        dentro["tocaQuandoDer"]();
      },
      chega: () => {},
      veio: () => rq.modo === "cena",
      pode: ["cena", "outra conta"],
    },
    "cena depois da puxada": {
      comeca() {
        rq.fila.push(cena("Que puxada!"));
        dentro["tocaCenaPendente"]({ gravada: { cena: true } });
      },
      chega: () => {},
      veio: () => rq.modo === "cena",
      pode: ["cena", "outra conta"],
    },
    dica: {
      comeca() {
        // Set for this one call and removed right after, so that no other hint is forced.
        window.__forcaDicas = true;
        dentro["ensina"]("tarde", null, "Tarde", "Cheguei.");
        delete window.__forcaDicas;
      },
      chega: () => {},
      // Stands in for the usual check that the town is free of dialogs. Whether the hint came is
      // not looked at; what counts is that the place lost nothing.
      veio: () => true,
      pode: ["outra conta"],
    },
    "prêmio do dia": {
      comeca() {
        // Takes 172,800,000 ms off `criado`, which is 2 × 86,400,000, or two days.
        antigo();
        // A driven browser reports `true` here. The own property covers the inherited one while
        // `entrarJogo` runs, and it must be configurable for the delete below to uncover the old
        // value again.
        Object.defineProperty(navigator, "webdriver", { value: false, configurable: true });
        rq.entrarJogo();
        Reflect.deleteProperty(navigator, "webdriver");
      },
      chega: () => {},
      veio: () => true,
      pode: NA_CIDADE,
    },
    "aviso do aparelho": {
      comeca: () => {},
      chega: () => ganchos.modalQuandoLivre!("Aqui o jogo não fica salvo", "Jogue pelo site.", [{ t: "Entendi" }]),
      veio: noDialogo,
      pode: NA_CIDADE,
    },
    "aviso no título": {
      comeca() {
        // `recomeca` marks this notice as seen; without the mark it can be due again.
        rq.store.del("beta_aviso_aberta");
        rq.irModo("titulo");
        dentro["avisaBetaAberta"]();
        // The player has left the title before the notice can come, and since there is no `veio`,
        // it must not follow him into town.
        rq.irModo("hub");
      },
      chega: () => {},
      pode: ["título"],
    },
    "versão pronta": {
      comeca() {},
      chega() {
        // The clock makes each version a new one, so that an earlier try's notice can't be
        // mistaken for this one.
        const versao = `9.${performance.now()}`;
        ganchos.Atualizacao!.situacao = () => ({ fase: "pronta", versao });
        dentro["avisaPronta"]();
      },
      veio: () => document.querySelector("#ota-aviso") !== null,
      pode: NA_CIDADE,
    },
    "outro idioma": {
      comeca: () => {},
      chega: () => ganchos.redesenhaTextos!(),
      // The player's own press: the form that he types in is drawn in the new language.
      pode: ["digitando", "novo piloto"],
    },
    "rival do circuito": {
      resposta: true,
      pode: ["outra aba"],
      comeca() {
        ganchos.entrarCircuito!("f1", 0);
        // The player's own press on the dialog that the line before opened. What it sets going has
        // to come out while he is elsewhere, so `chega` has nothing to do.
        aperta("#modal-btns .pri");
      },
      chega: () => {},
    },
    "campo do Brasileiro": {
      resposta: true,
      pode: ["outra aba"],
      comeca() {
        Object.assign(rq.S, { dia: 77, nivel: 3 });
        const { abertos } = dentro["eventosDoMomento"]() as { abertos: { ano: number; d: { id: string } }[] };
        // Takes the first open event that the car has a category for. If there is none, the
        // destructuring throws and the try ends here.
        const { ano, d } = abertos.find((evento) => dentro["catNoEvento"](evento.d))!;
        dentro["inscreverGc"](ano, d.id);
        aperta("#modal-btns .pri");
      },
      chega: () => {},
    },
    "chave de uma eliminatória": {
      resposta: true,
      pode: ["outra aba"],
      comeca() {
        const [car, b] = ["fernao", rq.defaultBuild("fernao")];
        const piloto = { nome: "Rui", char: null, car, b, etAlvo: 9, etCorrida: 9 };
        const def = {
          ...{ id: "noite", titulo: "Noite", local: "rua", dist: 201, premio: 100, famaRua: 1, origem: "agenda" },
        };
        // biome-ignore lint/correctness/useYield: what is worked out may be there at once
        const monta = function* () {
          // `fill` puts the same object in all seven places, so a change to one rival would be a
          // change to all. As there is no `yield`, the first `next()` already brings the result.
          return { ...def, pil: Array(7).fill(piloto) };
        };
        // Takes the fee from the purse and says that it was paid. If it were taken after the
        // player has reached his place, "o dinheiro" would show it.
        const paga = (): boolean => {
          rq.S.money -= 100;
          return true;
        };
        dentro["montaElim"](monta(), paga, () => rq.abrir("elim"));
      },
      chega: () => {},
    },

    "dez minutos fora": {
      comeca: () => {},
      async chega() {
        // A call, another app, a lid that is closed: the page stands still, and all its timers are due at once.
        palco.mostraPagina(false);
        window.dispatchEvent(new Event("blur"));
        // One single step of 600,000 ms, where `tenta` otherwise goes on in steps of 50.
        await tempo.passa(600_000, 600_000);
        palco.mostraPagina(true);
      },
      // A pull has ended by then, and no finger is left on any button.
      pode: ["outra aba", "dinamometro", "janela online", "segurando"],
    },
    "armazenamento cheio": {
      comeca: () => {},
      async chega() {
        // The real method is kept to be put back, since `recomeca` doesn't restore it.
        const { setItem } = Storage.prototype;
        Storage.prototype.setItem = () => {
          throw new DOMException("cheio", "QuotaExceededError");
        };
        rq.salvar();
        await tempo.passa(500, 50);
        Storage.prototype.setItem = setItem;
        // Saves once more with storage working, before `ainda` compares the saved game with the
        // running one.
        rq.salvar();
      },
    },

    // ── the account ──

    "pergunta da nuvem": {
      comeca: () => {},
      chega() {
        const { vez } = palco;
        const linha = { slot: "save", apelido: "Ana", dia: 40, dados: outroJogo(), atualizado_em: sala.criado_em };
        // Both ways of settling the question end in this error, so neither game is really
        // exchanged.
        const perde = async (): Promise<never> => {
          throw new Error("o jogo foi trocado");
        };
        // True only during this try and for this account: `recomeca` raises `vez`, and with that a
        // question left from an earlier try is no longer wanted.
        const espera = (): boolean => palco.vez === vez && ESTADO.usuario?.id === EU;
        const sinc = { texto: () => JSON.stringify(rq.S), espera, ficaDaqui: perde, vemDaNuvem: perde };
        dentro["perguntar"](sinc, { uid: EU, linhas: [linha], alheios: [], sobe: [] });
      },
      veio: noDialogo,
      pode: ["outro perfil", "título"],
    },
    "jogos baixados": {
      async comeca() {
        // From here on the download hangs, so it has to be asked for after this.
        delete naHora["saves_le"];
        void dentro["baixar"]();
        await pediram("saves_le");
      },
      chega: () =>
        responde("saves_le", [
          {
            ...{ slot: "save_2", apelido: "Ana", dia: 40, dados: outroJogo(), versao: "0.0.1" },
            atualizado_em: sala.criado_em,
          },
        ]),
      veio: () => rq.modo === "titulo",
      pode: ["título"],
    },
    "jogo que subiu": {
      async comeca() {
        // First the account's own games are looked at.
        await ganchos.Nuvem!.salvarJa!();
        delete naHora["saves_grava"];
        // A changed day gives the second upload something new to send. That one is not awaited,
        // because its answer comes in `chega`.
        rq.S.dia++;
        rq.salvar();
        void ganchos.Nuvem!.salvarJa!();
        await pediram("saves_grava");
      },
      chega: () => responde("saves_grava", [{ slot: "save", atualizado_em: sala.criado_em }]),
    },
    "conta que saiu em outra aba": {
      comeca: () => {},
      chega() {
        dentro["esqueceConta"]();
        // This `diz` is reached through `dentro` and is not the stage's helper of the same name,
        // which looks through `ditas`.
        dentro["diz"]("sem conta");
      },
    },
    "prêmio da semana": {
      async comeca() {
        // Forgets what was known of prizes, so that the check below asks the server again.
        dentro["esquecePremios"]();
        void dentro["conferePremios"](performance.now());
        await pediram("meus_premios");
      },
      chega() {
        const premio = { semana: "2026-01-05", categoria: "A", pos: 1, diamantes: 10, adesivos: [], destaque: false };
        responde("meus_premios", [premio]);
      },
      veio() {
        // Asks for the prizes to be shown now that the player is back in town; the dialog has to
        // come from this call at the latest.
        dentro["mostraPremios"]();
        return noDialogo();
      },
      pode: ["título"],
    },
    "direito da conta": {
      async comeca() {
        void ganchos.Direitos!.sincronizar!();
        await pediram("direitos_le");
      },
      chega: () => responde("direitos_le", [{ id: 1, escopo: "todos", diamantes: 5 }]),
    },
    "outra aba no título": {
      comeca: () => {},
      chega() {
        // Newer than the player's own game by 1, the smallest step.
        const jogo = { ...rq.S, salvoEm: rq.S.salvoEm! + 1 };
        rq.store.set("salvo_no_titulo", jogo.salvoEm);
        const antes = rq.store.get(rq.SLOT, null);
        rq.store.set(rq.SLOT, jogo);
        // Browsers send this event only to other documents, so it is made by hand. Listeners run
        // before `dispatchEvent` returns, and so they find the other tab's game in the slot; the
        // line after puts the old one back.
        window.dispatchEvent(new StorageEvent("storage", { key: rq.PREFIXO_LOCAL + rq.SLOT, newValue: "{}" }));
        rq.store.set(rq.SLOT, antes);
      },
      pode: NA_CIDADE,
    },
    "portão da beta": {
      async comeca() {
        RQ_CONFIG.beta = true;
        // Answered at once, so that `conferir` is through and the player is in town before the
        // account goes.
        naHora["sou_beta"] = () => true;
        Object.assign(ESTADO.usuario!, { is_anonymous: false, email: "ana@exemplo.com.br" });
        const { Beta } = dentro as unknown as { Beta: { noTitulo(): boolean; conferir(): Promise<boolean> } };
        Beta.noTitulo();
        await Beta.conferir();
        rq.irModo("hub");
      },
      chega() {
        // Signed out in another tab.
        dentro["esqueceConta"]();
        dentro["diz"]("sem conta");
      },
      veio: () => rq.modo === "titulo",
      pode: NA_CIDADE,
    },
    "jogos para a beta": {
      async comeca() {
        Object.assign(RQ_CONFIG, { beta: true, betaAberta: true });
        dentro["comecaSincronia"](ESTADO.cliente);
        delete naHora["saves_le"];
        const jogo = rq.store.get(rq.SLOT, null);
        // The slot is empty while `conferir` gets as far as asking for `saves_le`. It is filled
        // again below, because `ainda` looks for the player's game there.
        rq.store.del(rq.SLOT);
        void (dentro["Beta"] as unknown as { conferir(): Promise<boolean> }).conferir();
        await pediram("saves_le");
        rq.store.set(rq.SLOT, jogo);
      },
      // The answer names the slot in use, so taking it over blindly would replace the game that is
      // being played.
      chega: () => responde("saves_le", [{ slot: "save", dados: outroJogo(), atualizado_em: sala.criado_em }]),
    },
  };
  Object.assign(rqAtrasos.coisas, coisas);
}
