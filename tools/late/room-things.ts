/*
 * Sets out what reaches the player from other drivers: rounds, challenges, invitations, the end of
 * a room, calls on the street and ghosts. `comeca` goes as far as the moment before the late part,
 * and `chega` delivers it as a channel message, as the answer to a hanging request, as a press or
 * as a change in the room's state. Requests named in `naHora` are answered at once, while others
 * hang until `responde`, so several entries first delete a name there. A channel must have its
 * listener before anything is sent on it, which is why the helpers wait before they speak.
 */
import type { Coisa } from "./stage";

/** Runs in the page: what other drivers, their rooms and their ghosts bring late. */
export function poeCoisasDasSalas(): void {
  const { rq, rqAtrasos } = window;
  const tempo = window.rqTempo!;
  const { ganchos, MUNDO, SALA, RQ_CONFIG } = rq;
  const { dentro, EU, BIA, sala, foto, naHora, ditas, pediram, responde, diz, chega, presentes, ouve } =
    rqAtrasos.palco;

  const DELA = { v: 3, pr: 2, apelido: "Bia", numero: 7, carro: "fernao", em: 1 };
  // The stage's `chega` adds `de: BIA`, unless the message brings its own `de`.
  const naSala = (m: object): void => chega(`sala:${sala.id}`, m);
  const oi = (): void => naSala({ k: "oi", apelido: "Bia", numero: 7, carro: "fernao", pr: 2, min: 1 });

  /** In a room for many, with Bia in it. */
  async function numaSala(mais = {}): Promise<void> {
    // Has to be set before `criar` asks for it. With `mais` as `{ criador: BIA }` the player is a
    // mere member; without it the room is his.
    naHora["criar_sala_grupo"] = () => foto(mais);
    ganchos.SalaOnline!.criar({ local: "pista", publica: false, serie: 1, vagas: 8 });
    // Gives the answer time to come through and the channel time to be opened: `presentes` throws
    // while nobody listens for presence.
    await tempo.passa(50);
    presentes(`sala:${sala.id}`, { [BIA]: DELA });
    rq.fecharJanela();
  }

  /** In a room of two that nobody has joined. */
  async function numaSalaDeDois(): Promise<void> {
    ganchos.RachaOnline!.criar({ local: "pista", publica: true, serie: 1 });
    await tempo.ate(() => MUNDO.st?.faseVista);
    rq.fecharJanela();
  }

  async function comBia(): Promise<void> {
    // Waiting for the room first matters, since `oi` would throw on a channel without a listener.
    await numaSalaDeDois();
    oi();
  }

  async function desafia(): Promise<void> {
    ganchos.RachaOnline!.desafiar({ id: BIA, apelido: "Bia" }, "pista", 1);
    await tempo.ate(() => MUNDO.st?.desafio);
    rq.fecharJanela();
  }
  const semSala = (): boolean => MUNDO.st === null;

  /** On the avenue, with Bia beside him. */
  async function naRua(): Promise<string> {
    // Without a relay the street is one of the server's channels.
    RQ_CONFIG.rua = { repetidor: "-" };
    rq.entrarLivre();
    // The listener is set when the channel is opened, and `presentes` needs that channel.
    await tempo.ate(() => ouve("rua:1"));
    presentes("rua:1", { [BIA]: { ...DELA, racha: true } });
    return "rua:1";
  }

  // The game names its own call, so the id is read back here for Bia's answer to match it.
  const chamado = (): unknown => (dentro["NA_RUA"] as unknown as { st: { chamando: { id: string } } }).st.chamando.id;

  /** The room of a street call: the player is on his way there, and goes elsewhere. */
  async function saiDaRua(pedido: string): Promise<void> {
    // The request has to be on its way before the player turns to something else; otherwise there
    // would be nothing left to come late.
    await pediram(pedido);
    rq.fecharJanela();
  }

  // 101 points from 0 to 201.2, each 2.012 further on. With `dt` 0.1 the 100 steps last 10, which
  // is the `et` given below, and 2.012 per 0.1 agrees with the speed of about 20.
  const x = Array.from({ length: 101 }, (_, i) => (201.2 * i) / 100);
  const passada = (): object => ({
    ...{
      carro: "fernao",
      build: dentro["resumoBuild"]("fernao", rq.defaultBuild("fernao")),
      apelido: "Bia",
      numero: 7,
    },
    ...{ et: 10, vel: 120, local: "pista", distancia: 201, fantasma: { dt: 0.1, x, v: x.map(() => 20) } },
  });

  // Ends with `desafio_info` asked and unanswered: the name is not in `naHora`, so each entry
  // decides when the answer comes.
  const convida = async (): Promise<void> => {
    dentro["caixaDesliga"]();
    // Who hasn't looked there for long can't be challenged.
    rq.abrirOnline("racha");
    // Without this wait the message below could find no listener on the player's own channel.
    await tempo.ate(() => ouve(`piloto:${EU}`));
    rq.fecharJanela();
    await tempo.passa(1100);
    chega(`piloto:${EU}`, { k: "desafio", sala: sala.id, codigo: "ABCDE" });
    await pediram("desafio_info");
  };
  const quemConvida = { criador: BIA, sala_id: sala.id, codigo: "ABCDE", ...DELA, local: "pista", serie: 1, et: null };
  // Looks through what was said since the try began, because `recomeca` empties `ditas`.
  const recusou = diz("recusa");

  /** The player's own press on a card: elsewhere than in the middle of something it may do what it says. */
  const PRESS = [
    "título",
    "digitando",
    "segurando",
    "janela online",
    "pergunta",
    "outra aba",
    "outra conta",
    "outro perfil",
  ];

  const coisas: Record<string, Coisa> = {
    "rodada da sala": {
      chama: true,
      // Bia owns the room, so the round is announced to the player and not started by him.
      comeca: () => numaSala({ criador: BIA }),
      chega: () => naSala({ k: "rodada", d: "R3", r: 3, part: [EU, BIA] }),
      veio: diz("rfora"),
    },
    "rodada de quem é dono": {
      chama: true,
      async comeca() {
        await numaSala();
        // Not awaited, since `proxima_rodada` gets its answer only in `chega`.
        void dentro["comecarRodada"](SALA.st);
        await pediram("proxima_rodada");
      },
      chega: () => responde("proxima_rodada", 3),
    },
    "desafio aceito": {
      chama: true,
      async comeca() {
        await numaSala();
        dentro["desafiar"](SALA.st, BIA);
        // Bia's answer has to carry the id of the challenge just made, so it is taken from the
        // room's state.
        naSala({ k: "resposta", id: SALA.st!.desafio!.id, para: EU, aceita: true });
        await pediram("proxima_rodada");
      },
      chega: () => responde("proxima_rodada", 3),
      veio: diz("cancela"),
    },
    "duelo que começa": {
      chama: true,
      async comeca() {
        await numaSala();
        // One id, "Dabcd", runs through the challenge, the player's acceptance and the duel that
        // arrives later.
        naSala({ k: "desafio", id: "Dabcd", para: EU, serie: 1 });
        dentro["aceitar"](SALA.st);
        rq.fecharJanela();
      },
      chega: () => naSala({ k: "duelo", id: "Dabcd", r: 3, a: BIA, b: EU, serie: 1 }),
      veio: diz("sair"),
    },
    "vez na fila": {
      chama: true,
      comeca: () => numaSala(),
      chega() {
        const vez = { user_id: EU, estado: "pista", rodada: 3, espera: 0, pista_ha: 0 };
        dentro["aplicaFila"](SALA.st, [vez], null);
      },
    },
    "cartão de desafio": {
      pode: PRESS,
      async comeca() {
        await numaSala();
        naSala({ k: "desafio", id: "Dabcd", para: EU, serie: 1 });
      },
      // What comes late here is the player's own press, on a challenge that has been lying there.
      chega: () => dentro["aceitar"](SALA.st),
      // The places in `PRESS` are not tried, so what is left is, for example, a race or a scene.
      // There the acceptance has to turn into a refusal with "ocupado".
      veio: () => ditas.some((m) => m.k === "resposta" && (m as { motivo?: string }).motivo === "ocupado"),
    },
    "convite que chega": {
      comeca: convida,
      chega: () => responde("desafio_info", quemConvida),
      // Either outcome will do: the invitation was turned down, or its card is shown.
      veio: () => recusou() || document.querySelector(".convite") !== null,
    },
    "convite aceito": {
      pode: PRESS,
      async comeca() {
        await convida();
        responde("desafio_info", quemConvida);
        await tempo.ate(() => document.querySelector(".convite"));
      },
      chega: () => document.querySelector<HTMLElement>(".convite .pri")!.click(),
      veio: recusou,
    },

    // ── a room of two that ends ──

    "desafio recusado": {
      comeca: desafia,
      chega: () => ganchos.RachaOnline!.respostaDesafio({ de: BIA, sala: sala.id, motivo: "recusou" }),
      veio: semSala,
    },
    "desafio sem resposta": {
      comeca: desafia,
      // No message is sent: the limit is set to 0, and the game has to notice by itself in the
      // time that `tenta` lets pass.
      chega: () => void (MUNDO.st!.desafio!.ate = 0),
      veio: semSala,
    },
    "adversário que sai": { comeca: comBia, chega: () => naSala({ k: "sair" }) },
    "adversário que cai": {
      comeca: comBia,
      // With both times at -1e6, the time since then is above a million whatever a clock counting
      // up from zero shows, so no real silence has to be waited out.
      chega: () => void Object.assign(MUNDO.st!.op!, { ausenteDesde: -1e6, vistoEm: -1e6 }),
      veio: semSala,
    },
    "sala sem conexão": {
      comeca: numaSalaDeDois,
      chega() {
        Object.assign(MUNDO.st!.canal!, { conectado: false });
        Object.assign(MUNDO.st!, { caiuEm: -1e6, faseDesde: -1e6 });
      },
      veio: semSala,
    },
    "sala que não responde": {
      async comeca() {
        // `entrar_sala` is answered at once, but Bia never says `oi`, so the player sits in a room
        // where nobody speaks.
        ganchos.RachaOnline!.entrar("ABCDE");
        await tempo.ate(() => MUNDO.st?.faseVista);
        rq.fecharJanela();
      },
      chega: () => void Object.assign(MUNDO.st!, { desde: -1e6 }),
      veio: semSala,
    },
    "sala em outro aparelho": {
      comeca: numaSalaDeDois,
      // `de: EU` replaces the usual sender: the message comes from the player's own account.
      chega: () => naSala({ k: "noutra", de: EU }),
      veio: semSala,
    },
    "página trazida de volta": {
      comeca: numaSalaDeDois,
      // `persisted: true` is how a browser tells a page that it was brought back from the
      // back/forward cache, and not loaded anew.
      chega: () => void window.dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true })),
      veio: semSala,
    },

    // ── the street ──

    "sala de quem foi chamado na rua": {
      async comeca() {
        // Makes the request hang. `recomeca` puts the quick answer back for the next try.
        delete naHora["criar_sala"];
        const rua = await naRua();
        dentro["chamar"](BIA);
        chega(rua, { k: "resp", para: EU, id: chamado(), ok: true });
        await saiDaRua("criar_sala");
      },
      async chega() {
        responde("criar_sala", sala);
        // The room opens only after the answer, and Bia can greet only once its channel has a
        // listener.
        await tempo.ate(() => MUNDO.st?.faseVista);
        oi();
      },
    },
    "sala de quem chamou na rua": {
      async comeca() {
        delete naHora["entrar_sala"];
        const rua = await naRua();
        // Here Bia calls, so the test picks the id, and her later "sala" message has to repeat
        // "x1".
        chega(rua, { k: "chama", para: EU, id: "x1", carro: "fernao", et: null });
        document.querySelector<HTMLElement>("#rua-convite .pri")!.click();
        chega(rua, { k: "sala", para: EU, id: "x1", codigo: "ABCDE" });
        await saiDaRua("entrar_sala");
      },
      async chega() {
        responde("entrar_sala", { ...sala, criador: BIA });
        await tempo.ate(() => MUNDO.st?.faseVista);
        oi();
      },
    },

    // ── ghosts ──

    "fantasma do ranking": {
      resposta: true,
      pode: ["outra aba"],
      async comeca() {
        void dentro["correrFantasma"]({ passada_id: 1 });
        await pediram("passada_le");
      },
      chega: () => responde("passada_le", passada()),
    },
    "fantasma do campeonato": {
      resposta: true,
      pode: ["outra aba"],
      async comeca() {
        // The group is taken from the player's present car, so that the two agree.
        const ed = { id: 1, serie: "juizo", titulo: "Festival", minha: { grupo: dentro["catGcDoCarro"]() } };
        void dentro["correrConfronto"](ed, { id: 1 });
        await pediram("camp_fantasma");
      },
      chega: () => responde("camp_fantasma", passada()),
    },
    "janela online redesenhada": {
      comeca: () => {},
      chega() {
        // Nothing was under way: the redraw itself is the event, and it has to leave the place as
        // it was.
        rq.redesenha(true);
        rq.recarrega();
      },
    },
  };
  Object.assign(rqAtrasos.coisas, coisas);
}
