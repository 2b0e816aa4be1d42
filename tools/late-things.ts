import type { Page } from "playwright-core";

/** What a place looked like when something arrived there. */
interface Antes {
  ainda(): string[];
}

interface Lugar {
  /** Brings the player there; the result tells what he has lost since. */
  vai(): Promise<Antes> | Antes;
  /** The player's own way out. */
  sai(): void;
}

interface Coisa {
  /** Asked for, or on its way, while the player stands in town. */
  comeca(): unknown;
  chega(): unknown;
  /** Places where it is right to come at once. */
  pode?: readonly string[];
  /** It waits for the player: true once it is there. */
  veio?(): boolean;
}

export interface Atrasos {
  lugares: Record<string, Lugar>;
  coisas: Record<string, Coisa>;
  /** Lets one thing arrive at one place; what it did wrong. */
  tenta(coisa: string, lugar: string): Promise<string[]>;
}

declare global {
  interface Window {
    rqAtrasos: Atrasos;
  }
}

/** Runs in a page that has the rooms of the online game: its server's answers come when the test wants them. */
function instala(): void {
  const { rq } = window;
  const tempo = window.rqTempo!;
  const { ganchos, ESTADO, MUNDO, SALA } = rq;
  type Qualquer = Record<string, (...a: unknown[]) => unknown>;
  /** What the rooms keep to themselves. */
  const dentro = rq as unknown as Qualquer;

  const EU = ESTADO.usuario!.id;
  const ana = ESTADO.usuario;
  const conta = (n: number): string => `00000000-0000-4000-8000-00000000000${n}`;
  const BIA = conta(2);

  // ── a server that answers when it is told to ──

  const pedidos: { nome: string; responde(v: unknown): void }[] = [];
  const ouvintes = new Map<string, (m: object) => void>();
  const ditas: { k: string }[] = [];
  const canal = (nome: string): object => {
    const diz = async (m: { k: string }): Promise<string> => {
      ditas.push(m);
      return "ok";
    };
    const eu = {
      ...{ state: "joined", conectado: true, envia: diz, enviaAvulso: diz },
      aoReceber(ouve: (m: object) => void) {
        ouvintes.set(nome, ouve);
        return eu;
      },
      aoMudarPresenca(ouve: (presentes: object) => void) {
        presencas.set(nome, ouve);
        return eu;
      },
      entra(aoMudar: (estado: string) => void) {
        aoMudar("SUBSCRIBED");
        return eu;
      },
      marca: async () => "ok",
      fecha: async () => {},
    };
    return eu;
  };
  const presencas = new Map<string, (p: object) => void>();
  const pediram = (nome: string): Promise<boolean> => tempo.ate(() => pedidos.some((p) => p.nome === nome));
  const responde = (nome: string, v: unknown): void => {
    for (const p of pedidos.splice(0)) {
      if (p.nome === nome) p.responde(v);
      else pedidos.push(p);
    }
  };
  const sala = {
    ...{
      id: conta(9),
      codigo: "ABCDE",
      criador: EU,
      criador_apelido: "Ana",
      criador_carro: "fernao",
      criador_et: null,
    },
    ...{ publica: false, local: "pista", serie: 1, estado: "aberta", criado_em: "2026-01-01T00:00:00Z" },
  };
  const membro = (user_id: string) => ({
    ...{ user_id, apelido: "Bia", numero: 7, carro: "fernao", et: null, bv: 0, assiste: false, equipe: null },
  });
  const foto = (mais = {}): object => ({
    sala: { ...sala, vagas: 8, fila_livre_ha: null, ...mais },
    membros: [membro(EU), membro(BIA)],
    fila: [],
  });
  const NA_HORA: Record<string, () => unknown> = { criar_sala: () => sala, saves_le: () => [], saves_grava: () => [] };
  const cliente = {
    ...{ usuario: ana, endereco: location.origin, sessaoVencida: false, canal },
    chama: (nome: string) =>
      nome in NA_HORA
        ? Promise.resolve(NA_HORA[nome]())
        : new Promise((segue) => pedidos.push({ nome, responde: segue })),
    conta: () => new Promise(() => {}),
    acesso: async () => null,
    ouve: () => () => {},
    poeSessao() {},
  };

  // ── what may go wrong ──

  const aberto = (): boolean => rq.modalAberto();
  /** It is there, and no key answers it. */
  const noDialogo = (): boolean => aberto() && document.activeElement!.matches(".modal-caixa");
  const falta = (casos: Record<string, boolean>): string[] => Object.keys(casos).filter((nome) => !casos[nome]);
  const dinheiro = (): number => rq.S.money + (rq.corrida?.aposta ?? 0);

  /** The player is where he was, with all that he had. */
  function fica(mais: () => Record<string, boolean> = () => ({})): Antes {
    const [jogo, modo, janela, tinha] = [rq.S, rq.modo, rq.janela, dinheiro()];
    return {
      ainda: () =>
        falta({
          ...{ "o jogo": rq.S === jogo, "a tela": rq.modo === modo, "a janela": rq.janela === janela },
          ...{ "o dinheiro": dinheiro() === tinha, "sem pergunta": !aberto(), ...mais() },
          ...{ "sem dica": !document.querySelector(".ensina"), "sem aviso": !document.querySelector("#ota-aviso") },
        }),
    };
  }

  // ── places ──

  const naCorrida = (faz: () => void): Lugar => ({
    vai() {
      const [car, b, t] = ["fernao", rq.defaultBuild("fernao"), rq.tuneOf("fernao")];
      const rival = { nome: "Rui", car, b, t, etAlvo: 15 };
      rq.abrirCorrida({ tipo: "racha", local: "rua", titulo: "Racha", premio: 800, apostaLivre: true, rival });
      rq.apostaDaCorrida(rq.corrida, 1000);
      faz();
      const bilhete = rq.corrida;
      return fica(() => ({ "a corrida": rq.corrida === bilhete && !!rq.race }));
    },
    sai() {
      rq.fechaCorrida();
      rq.irModo("hub");
    },
  });
  const dedo = (tipo: string): PointerEvent => new PointerEvent(tipo, { bubbles: true, pointerId: 5, buttons: 1 });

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
      Object.assign(rq.race!.s, { launched: true, x: 210, v: 2, t60: 2.41, t201: 9.874, v201: 36, vmax: 36 });
      rq.fimDaPassada();
    }),
    "modo livre": {
      vai() {
        rq.entrarLivre();
        const R = rq.race;
        return fica(() => ({ "o passeio": rq.race === R }));
      },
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
        document.querySelector<HTMLElement>(".dino-puxar, [data-aula=puxar]")?.click();
        await tempo.passa(100);
        return fica(() => ({ "a puxada": ganchos.puxando!() }));
      },
      sai: () => rq.fecharJanela(),
    },
    digitando: {
      vai() {
        rq.abrir("loja");
        const campo = document.createElement("input");
        rq.UI.append(campo);
        campo.focus();
        campo.value = "turb";
        return fica(() => ({ "o texto": campo.isConnected && document.activeElement === campo }));
      },
      sai() {
        (document.activeElement as HTMLElement).blur();
        rq.fecharJanela();
      },
    },
    segurando: {
      vai() {
        const botao = rq.UI.querySelector("button")!;
        botao.dispatchEvent(dedo("pointerdown"));
        return fica(() => ({ "o botão": botao.isConnected }));
      },
      sai: () => void document.body.dispatchEvent(dedo("pointerup")),
    },
    "outra conta": {
      vai() {
        dentro["esqueceConta"]();
        ESTADO.usuario = { ...ana!, id: conta(3) };
        return fica();
      },
      sai() {},
    },
  };

  // ── what comes late ──

  let veio = false;
  let cenas: (() => void) | null = null;
  const CENAS = ganchos.CENAS as Record<string, unknown>;
  const outroJogo = (): string => JSON.stringify({ ...rq.S, dia: 40, criado: 40 });

  /** In a room for many, with Bia in it. */
  async function numaSala(mais = {}): Promise<void> {
    NA_HORA["criar_sala_grupo"] = () => foto(mais);
    ganchos.SalaOnline!.criar({ local: "pista", publica: false, serie: 1, vagas: 8 });
    await tempo.passa(50);
    presencas.get(`sala:${sala.id}`)!({ [BIA]: { v: 3, pr: 2, apelido: "Bia", numero: 7, carro: "fernao", em: 1 } });
    rq.fecharJanela();
  }
  const naSala = (m: object): void => ouvintes.get(`sala:${sala.id}`)!({ de: BIA, ...m });
  const diz = (k: string) => (): boolean => ditas.some((m) => m.k === k);

  /** In a room of two that nobody has joined. */
  async function numaSalaDeDois(): Promise<void> {
    ganchos.RachaOnline!.criar({ local: "pista", publica: true, serie: 1 });
    await tempo.ate(() => MUNDO.st?.faseVista);
    rq.fecharJanela();
  }

  /** A room calls its drivers, whatever they have in their hands. */
  const MAOS = ["digitando", "segurando"];

  const coisas: Record<string, Coisa> = {
    "falas de uma cena": {
      comeca() {
        delete CENAS["tarde"];
        const chegada = new Promise<void>((segue) => (cenas = segue));
        ganchos.cenasQueFaltam = () => (CENAS["tarde"] ? null : chegada);
        rq.fila.push("tarde");
        rq.tocarFila();
      },
      chega() {
        CENAS["tarde"] = [{ q: "seu_ze", t: "Demorei." }];
        cenas!();
      },
      veio: () => rq.cenaAtual?.linhas === CENAS["tarde"],
      // It is the game's, and follows the scene before it.
      pode: ["cena", "outra conta"],
    },
    "pergunta da nuvem": {
      comeca: () => (veio = true),
      chega() {
        const linha = { slot: "save", apelido: "Ana", dia: 40, dados: outroJogo(), atualizado_em: sala.criado_em };
        const perde = async (): Promise<never> => {
          throw new Error("o jogo foi trocado");
        };
        const espera = (): boolean => veio && ESTADO.usuario?.id === EU;
        const sinc = { texto: () => JSON.stringify(rq.S), espera, ficaDaqui: perde, vemDaNuvem: perde };
        dentro["perguntar"](sinc, { uid: EU, linhas: [linha], alheios: [], sobe: [] });
      },
      veio: noDialogo,
    },
    "jogos baixados": {
      async comeca() {
        delete NA_HORA["saves_le"];
        void dentro["baixar"]();
        await pediram("saves_le");
      },
      chega: () =>
        responde("saves_le", [
          {
            slot: "save_2",
            apelido: "Ana",
            dia: 40,
            dados: outroJogo(),
            versao: "0.0.1",
            atualizado_em: sala.criado_em,
          },
        ]),
      veio: () => rq.modo === "titulo",
    },
    "prêmio da semana": {
      async comeca() {
        dentro["esquecePremios"]();
        void dentro["conferePremios"](performance.now());
        await pediram("meus_premios");
      },
      chega() {
        const premio = { semana: "2026-01-05", categoria: "A", pos: 1, diamantes: 10, adesivos: [], destaque: false };
        responde("meus_premios", [premio]);
      },
      veio() {
        dentro["mostraPremios"]();
        return noDialogo();
      },
    },
    "fantasma do ranking": {
      async comeca() {
        void dentro["correrFantasma"]({ passada_id: 1 });
        await pediram("passada_le");
      },
      chega: () => responde("passada_le", null),
    },
    "rival do circuito": {
      async comeca() {
        ganchos.entrarCircuito!("f1", 0);
        document.querySelector<HTMLElement>("#modal-btns .pri")!.click();
      },
      chega: () => {},
    },
    "chave de uma eliminatória": {
      comeca() {
        const piloto = {
          nome: "Rui",
          char: null,
          car: "fernao",
          b: rq.defaultBuild("fernao"),
          etAlvo: 9,
          etCorrida: 9,
        };
        const def = {
          id: "noite",
          titulo: "Noite",
          local: "rua",
          dist: 201,
          premio: 100,
          famaRua: 1,
          origem: "agenda",
        };
        // biome-ignore lint/correctness/useYield: what is worked out may be there at once
        const monta = function* () {
          return { ...def, pil: Array(7).fill(piloto) };
        };
        const paga = (): boolean => {
          rq.S.money -= 100;
          return true;
        };
        dentro["montaElim"](monta(), paga, () => rq.abrir("elim"));
      },
      chega: () => {},
    },
    dica: {
      comeca() {
        window.__forcaDicas = true;
        dentro["ensina"]("tarde", null, "Tarde", "Cheguei.");
        delete window.__forcaDicas;
      },
      chega: () => {},
      pode: ["outra conta"],
    },
    "versão pronta": {
      comeca() {},
      chega() {
        const versao = `9.${performance.now()}`;
        ganchos.Atualizacao!.situacao = () => ({ fase: "pronta", versao });
        dentro["avisaPronta"]();
      },
      veio: () => document.querySelector("#ota-aviso") !== null,
      pode: ["outra conta"],
    },
    "rodada da sala": {
      pode: MAOS,
      comeca: () => numaSala({ criador: BIA }),
      chega: () => naSala({ k: "rodada", d: "R3", r: 3, part: [EU, BIA] }),
      veio: diz("rfora"),
    },
    "rodada de quem é dono": {
      pode: MAOS,
      async comeca() {
        await numaSala();
        void dentro["comecarRodada"](SALA.st);
        await pediram("proxima_rodada");
      },
      chega: () => responde("proxima_rodada", 3),
    },
    "desafio aceito": {
      pode: MAOS,
      async comeca() {
        await numaSala();
        dentro["desafiar"](SALA.st, BIA);
        naSala({ k: "resposta", id: SALA.st!.desafio!.id, para: EU, aceita: true });
        await pediram("proxima_rodada");
      },
      chega: () => responde("proxima_rodada", 3),
      veio: diz("cancela"),
    },
    "duelo que começa": {
      pode: MAOS,
      async comeca() {
        await numaSala();
        naSala({ k: "desafio", id: "Dabcd", para: EU, serie: 1 });
        dentro["aceitar"](SALA.st);
        rq.fecharJanela();
      },
      chega: () => naSala({ k: "duelo", id: "Dabcd", r: 3, a: BIA, b: EU, serie: 1 }),
      veio: diz("sair"),
    },
    "cartão de desafio": {
      pode: MAOS,
      async comeca() {
        await numaSala();
        naSala({ k: "desafio", id: "Dabcd", para: EU, serie: 1 });
      },
      chega: () => dentro["aceitar"](SALA.st),
      veio: () => ditas.some((m) => m.k === "resposta" && (m as { motivo?: string }).motivo === "ocupado"),
    },
    "vez na fila": {
      pode: MAOS,
      comeca: () => numaSala(),
      chega() {
        const vez = { user_id: EU, estado: "pista", rodada: 3, espera: 0, pista_ha: 0 };
        dentro["aplicaFila"](SALA.st, [vez], null);
      },
    },
    "convite para um racha": {
      async comeca() {
        dentro["caixaDesliga"]();
        ouvintes.clear();
        // Who hasn't looked there for long can't be challenged.
        rq.abrirOnline("racha");
        await tempo.ate(() => ouvintes.has(`piloto:${EU}`));
        rq.fecharJanela();
        ouvintes.get(`piloto:${EU}`)!({ k: "desafio", sala: sala.id, codigo: "ABCDE", de: BIA });
        await pediram("desafio_info");
        const info = { criador: BIA, sala_id: sala.id, codigo: "ABCDE", apelido: "Bia", numero: 7, carro: "fernao" };
        responde("desafio_info", { ...info, local: "pista", serie: 1, et: null });
        await tempo.ate(() => document.querySelector(".convite"));
      },
      chega: () => document.querySelector<HTMLElement>(".convite .pri")!.click(),
      veio: diz("recusa"),
      // The card closes with the account.
      pode: [...MAOS, "outra conta"],
    },
    "desafio recusado": {
      async comeca() {
        ganchos.RachaOnline!.desafiar({ id: BIA, apelido: "Bia" }, "pista", 1);
        await tempo.ate(() => MUNDO.st?.desafio);
        rq.fecharJanela();
      },
      chega: () => ganchos.RachaOnline!.respostaDesafio({ de: BIA, sala: sala.id, motivo: "recusou" }),
      veio: () => MUNDO.st === null,
    },
    "adversário que sai": {
      async comeca() {
        await numaSalaDeDois();
        naSala({ k: "oi", apelido: "Bia", numero: 7, carro: "fernao", pr: 2, min: 1 });
      },
      chega: () => naSala({ k: "sair" }),
    },
    "sala sem conexão": {
      comeca: numaSalaDeDois,
      chega() {
        Object.assign(MUNDO.st!.canal!, { conectado: false });
        Object.assign(MUNDO.st!, { caiuEm: -1e6, faseDesde: -1e6 });
      },
      veio: () => MUNDO.st === null,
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
        const jogo = { ...rq.S, salvoEm: rq.S.salvoEm! + 1 };
        rq.store.set("salvo_no_titulo", jogo.salvoEm);
        const antes = rq.store.get(rq.SLOT, null);
        rq.store.set(rq.SLOT, jogo);
        window.dispatchEvent(new StorageEvent("storage", { key: rq.PREFIXO_LOCAL + rq.SLOT, newValue: "{}" }));
        rq.store.set(rq.SLOT, antes);
      },
      pode: ["outra conta"],
    },
  };

  /** As a player finds the town at the beginning. */
  async function recomeca(): Promise<void> {
    veio = false;
    document.body.dispatchEvent(dedo("pointerup"));
    (document.activeElement as HTMLElement | null)?.blur();
    ganchos.cenasQueFaltam = () => null;
    ganchos.Atualizacao!.situacao = () => ({ fase: "parado" });
    document.querySelector("#ota-aviso")?.remove();
    Object.assign(ESTADO, { usuario: ana, cliente, perfil: { apelido: "Ana", numero: 7 } });
    for (const st of [SALA, MUNDO]) st.st = null;
    SALA.ocupado = "";
    NA_HORA["saves_le"] = () => [];
    // Whoever still waits for an answer would wait for ever.
    for (const p of pedidos.splice(0)) p.responde(null);
    dentro["comecaSincronia"](cliente);
    void dentro["voltouRede"]();
    while (aberto()) rq.dispensaModal();
    if (rq.race) rq.fechaCorrida();
    rq.esqueceCenas();
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    Object.assign(rq.S, { money: 50_000 });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
    await tempo.passa(1000);
    while (aberto()) rq.dispensaModal();
    ditas.length = 0;
  }

  window.rqAtrasos = {
    lugares,
    coisas,
    async tenta(coisa, lugar) {
      const [c, l] = [coisas[coisa], lugares[lugar]];
      await recomeca();
      await c.comeca();
      const antes = await l.vai();
      await c.chega();
      await tempo.passa(1500);
      const falhas = antes.ainda();
      l.sai();
      await tempo.passa(1500);
      if (lugar !== "outra conta" && c.veio && !c.veio()) falhas.push("não veio depois");
      return falhas;
    },
  };
}

/** Fills `window.rqAtrasos` of a signed-in page. Gives every thing with the places at which it has to wait or to fail. */
export async function preparaAtrasos(page: Page): Promise<{ coisa: string; lugares: string[] }[]> {
  await page.evaluate(instala);
  return page.evaluate(() =>
    Object.entries(window.rqAtrasos.coisas).map(([coisa, { pode = [] }]) => ({
      coisa,
      lugares: Object.keys(window.rqAtrasos.lugares).filter((lugar) => !pode.includes(lugar)),
    })),
  );
}
