import { pedeCapacetes } from "./art";
import { ganchos, porModelo, quandoFolgar } from "./core";
import { Idioma } from "./i18n";
import { Plataforma, relerOpcRestauradas } from "./platform";
import type { Manifesto } from "./core/records";
import { pedeArtesDasRodas } from "./exhaust_wheels";
import { pedeFundoDoTitulo } from "./menus";
import { aberturaFalhou } from "./opening-failed";
import { comecaLoop, zeraRelogioDoLoop } from "./shell/frame-loop";
import { poeMAN } from "./core/manifest";
import { marcaAberto } from "./shell/page-state";
import { charImg, charRet, img, lePacoteDeArte } from "./shell/pixel";
import { modo } from "./shell/screens";
import { resgataJogos } from "./save";
import { ajustaTela, poeTelaPronta } from "./shell/surface";

const PRAZO_PLATAFORMA = 8_000;
const PRAZO_ARTE = 20_000;
/** The dictionary comes beside the art; without it the game speaks Portuguese. */
const PRAZO_IDIOMA = 5000;

/** A collaborator's failure that the start can live with. */
function semParar(passo: () => void, aviso: string): void {
  try {
    passo();
  } catch (e) {
    console.warn(aviso, e);
  }
}

async function leManifesto(): Promise<Manifesto> {
  const resposta = await fetch("assets/manifest.json");
  if (!resposta.ok) throw new Error("manifesto: resposta " + resposta.status);
  return (await resposta.json()) as Manifesto;
}

/** The splash and a race need every frame: people wait so long for the next look whether they are over, ms. */
const DEPOIS_DA_ABERTURA = 500;
const DEPOIS_DA_CORRIDA = 4000;

/** Nothing waits for these: people are drawn while nothing else is to do, unless somebody asks for them earlier. */
function carregaElenco(elenco: Manifesto["chars"]): void {
  if (!ganchos.charImgGerada) return;
  const faltam = elenco.flatMap(({ id }) => [() => charImg(id), () => charRet(id)]);
  quandoFolgar(function desenha(temTempo) {
    const naAbertura = document.getElementById("splash");
    if (naAbertura || modo === "corrida") {
      setTimeout(() => quandoFolgar(desenha), naAbertura ? DEPOIS_DA_ABERTURA : DEPOIS_DA_CORRIDA);
      return;
    }
    do {
      const figura = faltam.shift();
      if (!figura) return;
      img(figura());
    } while (temTempo());
    quandoFolgar(desenha);
  });
}

async function preparaArte(m: Manifesto): Promise<void> {
  semParar(() => ganchos.Nuvem?.iniciar?.(), "conta na nuvem indisponível");
  if (m.cars) m.cars = porModelo(m.cars);
  poeMAN(m);
  semParar(() => ganchos.aplicarExclusivos?.(), "pinturas exclusivas indisponíveis");
  await Plataforma.prazo(ganchos.prepararV2?.(m), PRAZO_ARTE);
  carregaElenco(m.chars);
}

/** Every face is there before its first text: one that comes late makes the text jump. */
const pedeFontes = (): void => document.fonts?.forEach((letra) => void letra.load().catch(() => {}));

/** From the blank page to the title. Every room has been set up before. */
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
  try {
    const [manifesto] = await Promise.all([leManifesto(), lePacoteDeArte()]);
    await preparaArte(manifesto);
    await Plataforma.prazo(idioma, PRAZO_IDIOMA);
  } catch (e) {
    aberturaFalhou(e, "Não consegui carregar os sprites. Recarregue a página.");
    return;
  }
  comecaLoop();
  try {
    ganchos.abrirTitulo?.();
    pedeFontes();
    semParar(() => ganchos.Atualizacao?.chegouNoTitulo(), "atualização: o título não foi anotado");
  } finally {
    marcaAberto();
    window.splashPronto?.();
  }
  pedeArtesDasRodas();
  pedeCapacetes();
}
