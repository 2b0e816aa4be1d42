/** The clock of a test's page: `window.rqTempo`. */
export interface TempoDaPagina {
  /** In a run so many frames of the race are drawn once: nobody looks, and a drawing that fails still shows. */
  pintaUmDe: number;
  /** Runs ahead, frame by frame, until the condition holds; then time stands still. */
  ate<T>(condicao: () => T): Promise<T>;
  /** Runs ahead by so much, ms; then time stands still. Where nothing is driven, longer frames do. */
  passa(ms: number, quadro?: number): Promise<void>;
  /** Time goes on by itself. */
  solta(): void;
  /** What the page shows now has reached the screen: before that a finger finds what stood there earlier. */
  naTela(): Promise<void>;
}

declare global {
  interface Window {
    /** Only in the pages that a test opens. */
    rqTempo?: TempoDaPagina;
  }
}

/**
 * Runs in the page before the game. Timers and frames follow a time that a test can stop and run ahead, so that what is
 * driven or waited for takes neither patience nor luck. Left alone it goes as fast as the real one, in fewer frames.
 */
export function instalaTempo(): void {
  /** One frame of a run, ms. */
  const QUADRO = 1000 / 60;
  /** Left to itself the game gets a frame so long after the last one, ms: its longest step is 50. */
  const PAUSA = 30;
  /** In a run the browser gets its turn once in so many frames. */
  const RESPIRA_UM_DE = 4;
  /** A condition that hasn't come by then never will, ms of the page. */
  const LIMITE = 120_000;
  /** What the game prepares while nothing else is to do mostly goes unused with the page, ms. */
  const FOLGA = 250;

  interface Tarefa {
    quando: number;
    cada: number | null;
    faz(): void;
    real: number;
  }

  const relogio = performance.now.bind(performance);
  const [poe, tira] = [window.setTimeout.bind(window), window.clearTimeout.bind(window)];
  const pedeQuadro = window.requestAnimationFrame.bind(window);
  const pedeFolga = window.requestIdleCallback.bind(window);

  let desvio = 0;
  /** Time of the frame that a test runs or stands at, and the real one at which it began; null: time goes by itself. */
  let parado: { em: number; desde: number } | null = null;
  let proximo = 1;
  let feitos = 0;
  let pedido = false;
  let poupados = false;
  const tarefas = new Map<number, Tarefa>();
  let quadros = new Map<number, FrameRequestCallback>();

  // Within a frame time goes on, but never into the next one.
  const agora = (): number =>
    parado ? parado.em + Math.min(QUADRO * 0.9, relogio() - parado.desde) : relogio() + desvio;

  const tenta = (faz: () => void): void => {
    try {
      faz();
    } catch (e) {
      reportError(e);
    }
  };

  function dispara(id: number): void {
    const t = tarefas.get(id);
    if (!t) return;
    if (t.cada === null) tarefas.delete(id);
    else t.quando = Math.max(t.quando + t.cada, agora());
    tenta(t.faz);
  }

  /** By the real clock, while time goes by itself. */
  function arma(id: number, t: Tarefa): void {
    tira(t.real);
    t.real = poe(() => {
      if (parado) return;
      dispara(id);
      if (tarefas.has(id)) arma(id, t);
    }, t.quando - agora());
  }

  const marca =
    (repete: boolean) =>
    (f: TimerHandler, ms?: number, ...a: unknown[]) => {
      const espera = Math.max(Number(ms) || 0, repete ? 4 : 0);
      const t: Tarefa = {
        quando: agora() + espera,
        cada: repete ? espera : null,
        faz: () => (f as (...a: unknown[]) => void)(...a),
        real: 0,
      };
      const id = proximo++;
      tarefas.set(id, t);
      if (!parado) arma(id, t);
      return id;
    };

  const desmarca = (id?: number): void => {
    const t = tarefas.get(id!);
    if (t) tira(t.real);
    tarefas.delete(id!);
  };

  /** In a run the race's painters mostly rest. */
  function poupaPintores(): void {
    if (poupados || !window.rq) return;
    poupados = true;
    for (const pintor of [window.rq.desenhaCorrida, window.rq.desenhaHud])
      pintor.estende("tempo", (antes) => () => void (parado && feitos % window.rqTempo!.pintaUmDe ? null : antes()));
  }

  function quadro(): void {
    const [vez, t] = [quadros, agora()];
    quadros = new Map();
    for (const f of vez.values()) tenta(() => f(t));
    feitos++;
  }

  function pedeOutro(): void {
    if (pedido || parado || !quadros.size) return;
    pedido = true;
    poe(
      () =>
        pedeQuadro(() => {
          pedido = false;
          if (!parado) quadro();
          pedeOutro();
        }),
      PAUSA,
    );
  }

  const canal = new MessageChannel();
  /** What is loading gets its turn. */
  const respira = (): Promise<void> =>
    new Promise((pronto) => {
      canal.port1.onmessage = () => pronto();
      canal.port2.postMessage(null);
    });

  function para(): void {
    parado ??= { em: agora(), desde: relogio() };
  }

  async function anda(passo = QUADRO): Promise<void> {
    parado = { em: (parado?.em ?? agora()) + passo, desde: relogio() };
    const vencidas = [...tarefas].filter(([, t]) => t.quando <= parado!.em).sort(([, a], [, b]) => a.quando - b.quando);
    for (const [id] of vencidas) dispara(id);
    quadro();
    await (feitos % RESPIRA_UM_DE ? null : respira());
  }

  Object.defineProperty(performance, "now", { value: agora, configurable: true, writable: true });
  Object.assign(window, {
    setTimeout: marca(false),
    setInterval: marca(true),
    clearTimeout: desmarca,
    clearInterval: desmarca,
    requestAnimationFrame(f: FrameRequestCallback) {
      quadros.set(proximo, f);
      pedeOutro();
      return proximo++;
    },
    cancelAnimationFrame: (id: number) => void quadros.delete(id),
    requestIdleCallback: (f: IdleRequestCallback) => poe(() => pedeFolga(f), FOLGA),
  });

  window.rqTempo = {
    pintaUmDe: 10,
    async ate(condicao) {
      poupaPintores();
      const fim = agora() + LIMITE;
      for (;;) {
        const v = condicao();
        if (v) {
          para();
          return v;
        }
        if (agora() > fim) throw new Error(`never came: ${condicao}`);
        await anda();
      }
    },
    async passa(ms, passo = QUADRO) {
      poupaPintores();
      para();
      for (let i = 0; i < ms / passo; i++) await anda(passo);
    },
    solta() {
      if (!parado) return;
      desvio = agora() - relogio();
      parado = null;
      for (const [id, t] of tarefas) arma(id, t);
      pedeOutro();
    },
    naTela: () => new Promise((pronto) => pedeQuadro(() => pedeQuadro(() => pronto()))),
  };
}
