/*
 * Turns the name of a control, such as "cel:3", into a change of the page state in `modRolo` or of
 * the settings of the car that shows the module. `acaoRolo` is the way in: it finds the car, lets
 * `faz` do the work and acts on its answer. Only true saves and tells the host; null also leaves
 * out the lit control and the sound.
 */
import { dinoAposAjuste, dinoAviso } from "../manual/operator";
import { clamp, ganchos } from "../../core";
import { salvar, puxadaAtual } from "../../save";
import type { HospedeModulo } from "../hooks";
import { aplicarAutoAcerto } from "../module/auto-tune";
import { passoItem, passoMapa, valorNoMapa } from "../module/map-steps";
import { abreModuloExp } from "../module/pop-out";
import { contaRolo, type DadosRolo, dadosRolo, mapaDoRolo, selRolo } from "./module-dash-data";
import { modRolo, type PaginaRolo, zeraModRolo } from "./module-dash-state";

/**
 * How long a control stays lit after its action, in milliseconds on the clock of
 * `performance.now`.
 */
const ACESO_MS = 160;

const hospede = (): HospedeModulo | null => ganchos.carroNoRolo?.() ?? null;

function avisa(host: HospedeModulo, texto: string, tipo: string): void {
  if (host.aviso) host.aviso(texto, tipo);
  else dinoAviso(texto, tipo);
}

/** The host takes the change in. */
function aposAjuste(host: HospedeModulo): void {
  if (host.aposAjuste) host.aposAjuste(host);
  else dinoAposAjuste();
}

/** The editor grows out of the module's screen. */
function abreEditor(host: HospedeModulo): void {
  abreModuloExp(
    modRolo.origem,
    () => {
      // By the time the editor closes another car may stand on the roller; the manual dyno is told
      // only if this one is still there.
      if (host.aposAjuste) host.aposAjuste(host);
      else if (hospede() === host) dinoAposAjuste();
    },
    { semAnimacao: !modRolo.origem },
  );
}

function vaiPara(pag: PaginaRolo): void {
  modRolo.pag = pag;
  mostraMapa(0);
}

function mostraMapa(i: number): void {
  modRolo.mapa = i;
  // With no cell marked, `selRolo` chooses one anew, so a mark never carries over from another map
  // or page.
  modRolo.sel = null;
  modRolo.ini = -1;
}

/** One step of every cell; true when one of them moved. */
function tudo(dados: DadosRolo | null, k: 1 | -1): boolean {
  const mapa = mapaDoRolo(dados);
  if (!mapa?.o.tudo) return false;
  const { arr, o } = mapa;
  let mudou = false;
  for (let i = 0; i < contaRolo(dados); i++) {
    const v = arr[i];
    // The write must stay outside the `||=` below, which stops evaluating its right side after the
    // first change.
    arr[i] = valorNoMapa(o.tudo?.(v, k) ?? v, v, o);
    mudou ||= arr[i] !== v;
  }
  return mudou;
}

function passo(host: HospedeModulo, dados: DadosRolo | null, d: 1 | -1): boolean {
  const n = contaRolo(dados);
  if (!dados || !n) return false;
  const i = clamp(selRolo(host, dados), 0, n - 1);
  const mapa = mapaDoRolo(dados);
  const le = (): number => (mapa ? mapa.arr[i] : dados.itens[i].get());
  // The value is compared before and after, so a step that moves nothing, as at a limit, isn't
  // saved.
  const antes = le();
  if (mapa) passoMapa(mapa.arr, i, d, mapa.o);
  else passoItem(dados.itens[i], d);
  return le() !== antes;
}

/** Takes over what the probe read; null when there is nothing to read. */
function autoAcerto(host: HospedeModulo, dados: DadosRolo): true | null {
  const { id, b, t } = host;
  // Both refusals give null, so nothing is saved. Once the correction has run the answer is true,
  // even if no band moved.
  if (!dados.px) {
    avisa(host, "Sem puxada gravada: faça uma puxada com o pé no fundo e o auto-acerto lê a sonda.", "al");
    return null;
  }
  if (!puxadaAtual(b, t)) {
    avisa(host, "O mapa mudou depois da última puxada: puxe de novo para o auto-acerto ler a sonda.", "al");
    return null;
  }
  const n = aplicarAutoAcerto(id, b, t).mudou.length;
  avisa(
    host,
    n
      ? `Auto-acerto: ${n} faixa(s) corrigida(s) pela lambda lida. Puxe de novo para conferir.`
      : "Auto-acerto: a lambda lida já bate com o alvo.",
    "ok",
  );
  return true;
}

/** What a control does: true when a setting changed, null when it did nothing at all. */
function faz(acao: string, host: HospedeModulo): boolean | null {
  const dados = dadosRolo(host);
  const n = contaRolo(dados);
  // "cel:3" gives the name "cel" and the index 3; a target that is no number, as in "pag:lam",
  // gives index 0.
  const [nome, alvo = ""] = acao.split(":");
  const i = Number(alvo) || 0;
  switch (nome) {
    case "menu":
      modRolo.pag = "menu";
      modRolo.sel = null;
      modRolo.menuIni = 0;
      return false;
    case "maisPags":
      modRolo.menuIni += modRolo.menuCap || 1;
      return false;
    case "painel":
      zeraModRolo();
      return false;
    case "pag":
      vaiPara(alvo as PaginaRolo);
      return false;
    case "cel":
      modRolo.sel = clamp(i, 0, Math.max(0, n - 1));
      return false;
    case "mapa":
      if (dados) {
        const mapas = Math.max(1, dados.mapas.length);
        // Without a target the next map comes, and after the last the first; "mapa:1" goes
        // straight to the second.
        mostraMapa(alvo === "" ? (modRolo.mapa + 1) % mapas : clamp(i, 0, mapas - 1));
      }
      return false;
    case "tudoMais":
      return tudo(dados, 1);
    case "tudoMenos":
      return tudo(dados, -1);
    case "esq":
    case "dir":
      // Stops at the first and last cell instead of going round.
      if (dados && n) modRolo.sel = clamp(selRolo(host, dados) + (nome === "esq" ? -1 : 1), 0, n - 1);
      return false;
    case "mais":
      return passo(host, dados, 1);
    case "menos":
      return passo(host, dados, -1);
    case "auto":
      return dados ? autoAcerto(host, dados) : false;
    case "malha":
      host.t.malha = !host.t.malha;
      avisa(host, `Malha fechada ${host.t.malha ? "ligada" : "desligada"}`, "ok");
      return true;
    default:
      return false;
  }
}

/** Performs the action of a control, or of a key, on the car that shows the module. */
export function acaoRolo(acao: string, host = hospede()): void {
  if (!host) return;
  // From the resting screen the menu control opens the large editor, except for a host marked
  // `livre`, which gets the menu on the module itself.
  if (acao === "menu" && !modRolo.pag && !host.livre) {
    abreEditor(host);
    return;
  }
  const mudou = faz(acao, host);
  if (mudou === null) return;
  modRolo.aceso = { acao, ate: performance.now() + ACESO_MS };
  if (mudou) {
    salvar();
    aposAjuste(host);
  }
  ganchos.somUi?.("mover");
}
