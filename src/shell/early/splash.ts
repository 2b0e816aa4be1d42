/**
 * The opening splash: lamps of a start tree, a bar that fills the game's logo, and the logo's flight onto the title.
 * It runs before any module of the game, which only says when it is ready.
 */
var NIVEIS = ["amarela", "ambar", "laranja", "verde"];
/** Seconds at which each level lights. */
var ACENDE = [0.22, 0.44, 0.66, 0.9];
var CHAVE_VISITA = "rq_splash";
/** A tap's click has been delivered so many ms after the finger left. */
var DEPOIS_DO_DEDO = 80;

interface Estado {
  inicio: number;
  /** The game is ready. */
  pronto: boolean;
  /** A skip was asked. */
  pular: boolean;
  /** The exit has begun. */
  indo: boolean;
  /** A finger or a mouse button is down on it. */
  dedo: boolean;
  /** The splash is gone. */
  saiu: boolean;
  acesos: number;
  verdeEm: number;
  cargaEm: number;
  mostrado: number;
  cheioEm: number;
}

/** Share of the game's scripts that has arrived: complete once its modules run. */
function parteDosScripts(w: Window, esperados: number): number {
  if (w.rqJogo) return 1;
  var n = w.document.querySelectorAll("script[src]").length;
  return Math.min(0.98, n / Math.max(esperados, n + 1));
}

/** Real progress; the last 3 % wait for the game to say that it is ready. */
export function progresso(w: Window, esperados: number, pronto: boolean): number {
  if (pronto) return 1;
  var scripts = parteDosScripts(w, esperados);
  var imagens = w.rqJogo ? w.rqJogo.imagens() : { pedidas: 0, prontas: 0 };
  // The first few pictures are there at once and would fill the bar too early.
  var arte = scripts === 1 && imagens.pedidas > 20 ? imagens.prontas / imagens.pedidas : 0;
  return Math.min(0.97, 0.5 * scripts + 0.47 * arte);
}

/** The next width of the bar: it glides towards the real progress and never goes back. */
export function proximoMostrado(mostrado: number, real: number, desdeACarga: number): number {
  if (real >= 1 && (desdeACarga < 1000 || mostrado > 0.985)) return 1;
  return Math.max(mostrado, mostrado + (real - mostrado) * 0.16);
}

function preferePoucoMovimento(w: Window): boolean {
  return !!w.matchMedia && w.matchMedia("(prefers-reduced-motion: reduce)").matches;
}

/** True when the game was already opened since the browser started; from now on it was. */
function visitaRepetida(w: Window): boolean {
  try {
    var repetida = w.sessionStorage.getItem(CHAVE_VISITA) === "1";
    w.sessionStorage.setItem(CHAVE_VISITA, "1");
    return repetida;
  } catch (_e) {
    return false;
  }
}

export function instalaSplash(w: Window): void {
  var d = w.document;
  var splash = d.getElementById("splash");
  if (!splash) return;
  if (w.navigator.webdriver && !/[?&]splash=1(?:&|$)/.test(w.location.search)) {
    if (splash.parentNode) splash.parentNode.removeChild(splash);
    w.splashPronto = () => {};
    return;
  }
  comanda(w, splash);
}

function comanda(w: Window, splash: HTMLElement): void {
  var d = w.document;
  var reduz = preferePoucoMovimento(w);
  var ritmo = visitaRepetida(w) ? 0.5 : 1;
  var esperados = Number(splash.getAttribute("data-js")) || 100;
  var carga = d.getElementById("splash-carga") as HTMLElement;
  var cheia = splash.querySelector(".spl-cheia") as HTMLElement;
  var pct = splash.querySelector(".spl-pct") as HTMLElement;
  var e: Estado = {
    inicio: w.performance.now(),
    pronto: false,
    pular: false,
    indo: false,
    dedo: false,
    saiu: false,
    acesos: 0,
    verdeEm: 0,
    cargaEm: 0,
    mostrado: 0,
    cheioEm: 0,
  };

  function acendeNivel(k: number, agora: number): void {
    var luzes = splash.querySelectorAll('[data-luz="' + NIVEIS[k] + '"]');
    for (var i = 0; i < luzes.length; i++) luzes[i].classList.add("acesa");
    splash.setAttribute("data-luzes", NIVEIS.slice(0, k + 1).join(" "));
    splash.style.setProperty("--spl-luz", String((k + 1) / 4));
    if (NIVEIS[k] !== "verde") return;
    splash.classList.add("verde");
    e.verdeEm = agora;
  }

  function passoDasLuzes(agora: number): void {
    while (e.acesos < NIVEIS.length && (reduz || e.pular || (agora - e.inicio) / 1000 >= ACENDE[e.acesos] * ritmo))
      acendeNivel(e.acesos++, agora);
    if (e.acesos < NIVEIS.length) return;
    (d.getElementById("splash-txt") as HTMLElement).classList.add("visivel");
    if (!e.pular && agora - e.verdeEm < (reduz ? 300 : 480 * ritmo)) return;
    e.cargaEm = agora;
    e.pular = false;
    carga.hidden = false;
    splash.classList.add("carregando");
    splash.setAttribute("aria-label", "Ronquel BR");
  }

  function passoDaCarga(agora: number): void {
    var real = progresso(w, esperados, e.pronto);
    e.mostrado = proximoMostrado(e.mostrado, real, agora - e.cargaEm);
    cheia.style.width = (e.mostrado * 100).toFixed(1) + "%";
    pct.textContent = Math.round(e.mostrado * 100) + "%";
    splash.setAttribute("data-carga", String(Math.round(e.mostrado * 100)));
    splash.setAttribute("data-real", String(Math.round(real * 100)));
    if (e.mostrado < 1) return;
    if (!e.cheioEm) e.cheioEm = agora;
    var rapida = e.cheioEm - e.cargaEm < 1000;
    if (!e.indo && (e.pular || agora - e.cheioEm >= (rapida ? 60 : reduz ? 120 : 300))) sai(rapida);
    else if (e.indo && e.pular) tira();
  }

  function passo(): void {
    if (e.saiu) return;
    w.requestAnimationFrame(passo);
    var agora = w.performance.now();
    if (e.cargaEm) passoDaCarga(agora);
    else passoDasLuzes(agora);
  }

  function sai(rapida: boolean): void {
    e.indo = true;
    e.pular = false;
    if (!reduz) splash.classList.add("brilha");
    var inicio = w.performance.now();
    w.setTimeout(
      function espera() {
        if (e.saiu) return;
        var arte = d.querySelector("#ui .t2-arte") as HTMLImageElement | null;
        var chegou = !arte || arte.complete !== false;
        if (!chegou && w.performance.now() - inicio < 2200) w.setTimeout(espera, 50);
        else mostraOTitulo();
      },
      rapida || reduz ? 0 : 420,
    );
  }

  /** The splash's logo lands on the title's own; on any other screen it fades. */
  function mostraOTitulo(): void {
    splash.classList.add("some", "vai");
    var alvo = d.querySelector("#ui .logo-img");
    var destino = alvo ? alvo.getBoundingClientRect() : null;
    var voa = splash.querySelector(".spl-logo") as HTMLElement;
    var origem = voa.getBoundingClientRect();
    if (reduz || !destino || !(destino.width > 0) || !(origem.width > 0)) {
      splash.classList.add("apaga");
      w.setTimeout(tira, 340);
      return;
    }
    voa.style.transform =
      "translate(" +
      (destino.left - origem.left) +
      "px," +
      (destino.top - origem.top) +
      "px) scale(" +
      (destino.width / origem.width).toFixed(4) +
      ")";
    w.setTimeout(tira, 680);
  }

  /** It stays under a finger: the press would go on to what lies beneath. */
  function tira(): void {
    if (e.saiu) return;
    if (e.dedo) {
      w.setTimeout(tira, DEPOIS_DO_DEDO);
      return;
    }
    e.saiu = true;
    d.body.classList.remove("com-abertura");
    d.body.classList.add("abertura-saiu");
    w.setTimeout(() => {
      d.body.classList.remove("abertura-saiu");
    }, 900);
    if (splash.parentNode) splash.parentNode.removeChild(splash);
  }

  /** Keys pressed on the splash never reach the game. */
  function tecla(ev: KeyboardEvent): void {
    if (e.saiu || e.indo) {
      w.removeEventListener("keydown", tecla, true);
      return;
    }
    e.pular = true;
    ev.stopImmediatePropagation();
    ev.preventDefault();
  }

  function levanta(): void {
    if (!e.dedo) return;
    w.setTimeout(() => {
      e.dedo = false;
      e.pular = true;
    }, DEPOIS_DO_DEDO);
  }

  function mostraNome(): void {
    splash.classList.add("fonte");
  }

  w.splashPronto = () => {
    e.pronto = true;
  };
  d.body.classList.add("com-abertura");
  splash.addEventListener("pointerdown", () => {
    e.dedo = true;
  });
  w.addEventListener("pointerup", levanta, true);
  w.addEventListener("pointercancel", levanta, true);
  w.addEventListener("keydown", tecla, true);
  if (d.fonts?.load)
    Promise.all([d.fonts.load('700 16px "Silkscreen"'), d.fonts.load('400 16px "Silkscreen"')]).then(
      mostraNome,
      mostraNome,
    );
  else mostraNome();
  w.setTimeout(mostraNome, 500);
  w.setTimeout(() => {
    if (e.indo) return;
    e.pronto = true;
    e.pular = true;
  }, 15000);
  w.setTimeout(() => {
    if (!e.indo) tira();
  }, 20000);
  w.requestAnimationFrame(passo);
}
