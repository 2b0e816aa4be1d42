/** What a place looked like when something arrived there. */
export interface Antes {
  ainda(): string[];
}

export interface Lugar {
  /** Brings the player there; the result tells what he has lost since. */
  vai(): Promise<Antes> | Antes;
  /** The player's own way out. */
  sai(): void;
}

export interface Coisa {
  /** Asked for, or on its way, while the player stands in town. */
  comeca(): unknown;
  chega(): unknown;
  /** Places where it is right to come at once, or not at all. */
  pode?: readonly string[];
  /** It waits for the player: true once it is there. */
  veio?(): boolean;
  /** It answers the player's own press: he gets it when he is back where he pressed. */
  resposta?: boolean;
  /** It takes whoever has free hands to the track, and lets the others end what they do: he is in a room that races. */
  chama?: boolean;
}

type Qualquer = Record<string, (...a: unknown[]) => unknown>;

/** What places and things are made of. */
export interface Palco {
  EU: string;
  BIA: string;
  conta(n: number): string;
  /** What the rooms keep to themselves. */
  dentro: Qualquer;
  /** The room that the server opens, and its members. */
  sala: { id: string; codigo: string; criado_em: string };
  foto(mais?: object): object;
  /** Answers that don't wait. */
  naHora: Record<string, () => unknown>;
  pediram(nome: string): Promise<boolean>;
  responde(nome: string, v: unknown): void;
  /** Everything that this page has said on channels. */
  ditas: { k: string }[];
  diz(k: string): () => boolean;
  /** A message on a channel, and who is there. */
  chega(canal: string, m: object): void;
  presentes(canal: string, quem: object): void;
  ouve(canal: string): boolean;
  dedo(tipo: string): PointerEvent;
  /** Brings the page to the front, or puts it away. */
  mostraPagina(mostra: boolean): void;
  /** Counts the tries: what one of them asks for is unwanted in the next. */
  vez: number;
  /** A dialog is there, and no key answers it. */
  noDialogo(): boolean;
  /** The player is where he was, with all that he had. `mais` adds to what is looked at, or takes its place. */
  fica(mais?: () => Record<string, boolean>): Antes;
}

export interface Atrasos {
  palco: Palco;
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
export function armaPalco(): void {
  const { rq } = window;
  const tempo = window.rqTempo!;
  const { ganchos, ESTADO, MUNDO, SALA } = rq;
  const dentro = rq as unknown as Qualquer;
  // Nobody listens.
  rq.OPC.som = 0;
  const EU = ESTADO.usuario!.id;
  const ana = ESTADO.usuario;
  const conta = (n: number): string => `00000000-0000-4000-8000-00000000000${n}`;
  const BIA = conta(2);

  // ── a server that answers when it is told to ──

  const pedidos: { nome: string; responde(v: unknown): void }[] = [];
  const ouvintes = new Map<string, (m: object) => void>();
  const presencas = new Map<string, (p: object) => void>();
  const ditas: { k: string }[] = [];
  const canal = (nome: string): object => {
    const diz = async (m: { k: string }): Promise<string> => {
      ditas.push(m);
      return "ok";
    };
    let ouvinte: ((m: object) => void) | undefined;
    const eu = {
      ...{ state: "joined", conectado: true, envia: diz, enviaAvulso: diz },
      aoReceber(ouve: (m: object) => void) {
        ouvintes.set(nome, ouve);
        ouvinte = ouve;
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
      async fecha() {
        if (ouvintes.get(nome) === ouvinte) ouvintes.delete(nome);
      },
    };
    return eu;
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
  const NA_HORA = { criar_sala: () => sala, entrar_sala: () => sala, saves_le: () => [], saves_grava: () => [] };
  const naHora: Record<string, () => unknown> = { ...NA_HORA };
  const ouvemConta = new Set<(usuario: unknown) => void>();
  const cliente = {
    ...{ usuario: ana, endereco: location.origin, sessaoVencida: false, canal },
    chama: (nome: string) =>
      nome in naHora
        ? Promise.resolve(naHora[nome]())
        : new Promise((segue) => pedidos.push({ nome, responde: segue })),
    conta: () => new Promise(() => {}),
    acesso: async () => null,
    ouve: (quem: (usuario: unknown) => void) => void ouvemConta.add(quem),
    poeSessao() {},
  };

  // ── what may go wrong ──

  const aberto = (): boolean => rq.modalAberto();
  const falta = (casos: Record<string, boolean>): string[] => Object.keys(casos).filter((nome) => !casos[nome]);
  const dinheiro = (): number => rq.S.money + (rq.corrida?.aposta ?? 0);
  const dedo = (tipo: string): PointerEvent => new PointerEvent(tipo, { bubbles: true, pointerId: 5, buttons: 1 });

  let escondida = false;
  Object.defineProperty(document, "hidden", { get: () => escondida });

  const palco: Palco = {
    mostraPagina(mostra) {
      escondida = !mostra;
      document.dispatchEvent(new Event("visibilitychange"));
    },
    ...{ EU, BIA, conta, dentro, sala, naHora, ditas, dedo, vez: 0 },
    foto: (mais = {}) => ({
      sala: { ...sala, vagas: 8, fila_livre_ha: null, ...mais },
      membros: [membro(EU), membro(BIA)],
      fila: [],
    }),
    pediram: (nome) => tempo.ate(() => pedidos.some((p) => p.nome === nome)),
    responde(nome, v) {
      for (const p of pedidos.splice(0)) {
        if (p.nome === nome) p.responde(v);
        else pedidos.push(p);
      }
    },
    diz: (k) => () => ditas.some((m) => m.k === k),
    chega: (nome, m) => ouvintes.get(nome)!({ de: BIA, ...m }),
    presentes: (nome, quem) => presencas.get(nome)!(quem),
    ouve: (nome) => ouvintes.has(nome),
    noDialogo: () => aberto() && document.activeElement!.matches(".modal-caixa"),
    fica(mais = () => ({})) {
      const [jogo, modo, janela, tinha, perfil] = [rq.S, rq.modo, rq.janela, dinheiro(), rq.SLOT];
      const criado = (): unknown => rq.store.get<{ criado?: number } | null>(rq.SLOT, null)?.criado;
      return {
        ainda: () =>
          falta({
            ...{ "o jogo": rq.S === jogo && rq.SLOT === perfil, "o save": criado() === jogo.criado },
            ...{ "a tela": rq.modo === modo, "a janela": rq.janela === janela },
            ...{ "o dinheiro": dinheiro() === tinha, "sem pergunta": !aberto() },
            ...{ "sem dica": !document.querySelector(".ensina"), "sem aviso": !document.querySelector("#ota-aviso") },
            ...mais(),
          }),
      };
    },
  };

  // ── one try ──

  /** As slow as a phone that is just good enough: nobody drives here. */
  const passa = (ms: number): Promise<void> => tempo.passa(ms, 50);

  /** As a player finds the town at the beginning. */
  async function recomeca(): Promise<void> {
    const { RQ_CONFIG } = rq;
    palco.vez++;
    Object.assign(RQ_CONFIG, { beta: false, betaAberta: false });
    document.body.dispatchEvent(dedo("pointerup"));
    (document.activeElement as HTMLElement | null)?.blur();
    ganchos.cenasQueFaltam = () => null;
    ganchos.Atualizacao!.situacao = () => ({ fase: "parado" });
    document.querySelector("#ota-aviso")?.remove();
    for (const nome of Object.keys(naHora)) delete naHora[nome];
    Object.assign(naHora, NA_HORA);
    ganchos.RuaOnline?.sair?.();
    for (const st of [SALA, MUNDO]) st.st = null;
    SALA.ocupado = "";
    dentro["esqueceConta"]();
    Object.assign(ESTADO, { usuario: ana, cliente, perfil: { apelido: "Ana", numero: 7 } });
    // Whoever still waits for an answer would wait for ever.
    for (const p of pedidos.splice(0)) p.responde(null);
    dentro["comecaSincronia"](cliente);
    void dentro["voltouRede"]();
    while (aberto()) rq.dispensaModal();
    if (rq.race) rq.fechaCorrida();
    rq.esqueceCenas();
    rq.store.set("beta_aviso_aberta", 1);
    rq.setSlotAtivo("save");
    for (const perfil of ["save_2", "save_3"]) rq.store.del(perfil);
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    Object.assign(rq.S, { money: 50_000 });
    rq.S.flags["ato1"] = true;
    rq.esqueceCenas();
    rq.irModo("hub");
    await passa(600);
    while (aberto()) rq.dispensaModal();
    ditas.length = 0;
  }

  const naPista = (): boolean => rq.modo === "corrida" && !!rq.corrida?.online && !aberto();
  /** Places where the player has something in his hands, and from which a room takes him at once. */
  const MAOS = ["digitando", "segurando", "janela online"];
  const VEM = ["título", "pergunta", "outra aba", "outro perfil"];
  /** Places where nothing is under way, but in the game or account that something was meant for. */
  const DE_OUTRO = ["outra conta", "outro perfil"];

  const lugares: Record<string, Lugar> = {};
  const coisas: Record<string, Coisa> = {};
  window.rqAtrasos = {
    ...{ palco, lugares, coisas },
    async tenta(coisa, lugar) {
      const [c, l] = [coisas[coisa], lugares[lugar]];
      await recomeca();
      await c.comeca();
      const antes = await l.vai();
      const tinha = dinheiro();
      await c.chega();
      await passa(1500);
      const chamou = !!c.chama && VEM.includes(lugar);
      const falhas = chamou ? falta({ "na pista": naPista(), "o dinheiro": dinheiro() === tinha }) : antes.ainda();
      l.sai();
      await passa(1500);
      if (chamou || c.resposta || DE_OUTRO.includes(lugar)) return falhas;
      const veio = c.chama && MAOS.includes(lugar) ? naPista : c.veio;
      if (veio ? !veio() : rq.modo !== "hub" || aberto()) falhas.push(veio ? "não veio depois" : "veio depois");
      return falhas;
    },
  };
}
