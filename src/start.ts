import { ganchos, RQ_CONFIG } from "./core";
import type { Manifesto } from "./core/records";
import { abrirTitulo, completaTitulo, pedeFundoDoTitulo } from "./entrance";
import { Idioma } from "./i18n";
import { chegamOsScripts } from "./later-scripts";
import { aberturaFalhou } from "./opening-failed";
import { Plataforma, relerOpcRestauradas } from "./platform";
import { resgataJogos } from "./save";
import { comecaLoop, zeraRelogioDoLoop } from "./shell/frame-loop";
import { marcaAberto } from "./shell/page-state";
import { lePacoteDeArte } from "./shell/pixel";
import { ajustaTela, poeTelaPronta } from "./shell/surface";

const PRAZO_PLATAFORMA = 8_000;
/** The title's own texts come beside the art's list; without them it speaks Portuguese. */
const PRAZO_IDIOMA = 5000;

async function leManifesto(): Promise<Manifesto> {
  const resposta = await fetch("assets/manifest.json");
  if (!resposta.ok) throw new Error("manifesto: resposta " + resposta.status);
  return (await resposta.json()) as Manifesto;
}

/** Every face is there before its first text: one that comes late makes the text jump. */
const pedeFontes = (): void => document.fonts?.forEach((letra) => void letra.load().catch(() => {}));

function mostraTitulo(): void {
  comecaLoop();
  try {
    abrirTitulo();
    pedeFontes();
  } finally {
    marcaAberto();
    window.splashPronto?.();
  }
}

/** The other rooms and their pictures, while the player looks at the title. */
async function chegaOResto(m: Manifesto): Promise<void> {
  void Idioma.carrega(Idioma.escolhido() ?? "pt");
  await Promise.all([chegamOsScripts(), lePacoteDeArte()]);
  const { montaOResto } = await import("./after-title");
  await montaOResto(m);
}

/** From the blank page to the title, and from there to the whole game. */
export async function comeca(): Promise<void> {
  zeraRelogioDoLoop();
  poeTelaPronta(true);
  ajustaTela();
  await ganchos.Atualizacao?.antesDeAbrir();
  const idioma = Idioma.iniciar();
  await Plataforma.prazo(Plataforma.iniciar(), PRAZO_PLATAFORMA);
  relerOpcRestauradas();
  resgataJogos();
  pedeFundoDoTitulo();
  let manifesto: Manifesto;
  try {
    manifesto = await leManifesto();
    await Plataforma.prazo(idioma, PRAZO_IDIOMA);
  } catch (e) {
    aberturaFalhou(e, "Não consegui carregar os sprites. Recarregue a página.");
    return;
  }
  // A closed beta's gate stands in the menu's place, and comes with the other rooms.
  if (!RQ_CONFIG.beta) mostraTitulo();
  try {
    await chegaOResto(manifesto);
  } catch (e) {
    aberturaFalhou(e, "Não consegui carregar o jogo. Recarregue a página.");
    return;
  }
  if (RQ_CONFIG.beta) mostraTitulo();
  completaTitulo();
  // Only now is this version known to be whole.
  try {
    ganchos.Atualizacao?.chegouNoTitulo();
  } catch (e) {
    console.warn("atualização: o título não foi anotado", e);
  }
}
