/*
 * Offers rewarded ads and plays them through whichever source this device has: the phone app's
 * service, web ads or a simulated one. A button calls verAnuncio, which checks the daily limit,
 * lets mostra pick the source, and counts the ad only if it was watched to the end in the same
 * game. The reward itself is given by the button's callback, after the count has been saved.
 */
import { el, Plataforma } from "../../platform";
import { ganchos, RQ_CONFIG, S } from "../../core";
import { race } from "../../race";
import { salvar } from "../../save";
import { modo, refresh, semDedo, toast } from "../../shell";
import { anunciosHoje, anunciosRestantes } from "./daily-count";
import { anuncioCelular, celularIniciar, unidadeDaqui } from "./phone-ad";
import { anuncioSimulado } from "./simulated-ad";
import { anuncioH5, h5Iniciar, temAnuncioWeb } from "./web-ad";

/** Only where a build asks for it: it pays real diamonds. */
const simula = (): boolean => RQ_CONFIG.anuncios?.simuladoSemRede === true;

/** The phone app of this build shows ads. */
export const temAnuncioNoApp = (): boolean => !!unidadeDaqui();

/** Ads can be offered here. */
export const temAnuncio = (): boolean => (Plataforma.nativo && temAnuncioNoApp()) || temAnuncioWeb() || simula();

async function noCelular(): Promise<boolean> {
  const unidade = unidadeDaqui();
  const servico = unidade && (await celularIniciar());
  // Both are needed: the unit comes from the build's settings, the service from the app, and it
  // may fail to start in time.
  if (!unidade || !servico) {
    toast("Os anúncios não carregaram. Tente de novo em instantes.", "al");
    return false;
  }
  const viu = await anuncioCelular(servico, unidade);
  if (!viu) toast("Sem recompensa: o anúncio não carregou ou foi fechado antes do fim.", "al");
  await Plataforma.escondeBarras();
  return viu;
}

function mostra(motivo: string): Promise<boolean> {
  // The phone app comes first and never falls through to web or simulated ads.
  if (Plataforma.nativo) return noCelular();
  if (h5Iniciar() && window.rqAnuncios) return anuncioH5(motivo);
  if (simula()) return anuncioSimulado(motivo);
  toast("Anúncios com recompensa ainda não estão ligados nesta versão.", "al");
  return Promise.resolve(false);
}

/** Plays one ad; true when it was watched to the end. */
export async function verAnuncio(motivo: string): Promise<boolean> {
  // Taken before the wait, to tell afterwards whether the same game is still loaded.
  const jogo = S?.criado;
  if (!S) return false;
  if (!anunciosRestantes()) {
    toast("Você já viu todos os anúncios de hoje. Volta amanhã!", "al");
    return false;
  }
  const viu = await mostra(motivo);
  // Another game may have been loaded meanwhile.
  if (!viu || S?.criado !== jogo) return false;
  // Asks for today's record again, so an ad that ends after midnight counts for the new day. An ad
  // that wasn't finished uses up nothing.
  anunciosHoje().n++;
  salvar();
  return true;
}

/** A button that plays an ad and then pays. */
export function botaoAnuncio(txt: string, recompensa: () => void, motivo = "", cls = ""): HTMLElement {
  // Fixed when the button is made; a new number needs a new button, which refresh brings.
  const resto = anunciosRestantes();
  const botao = el(
    "button",
    {
      class: `btn anuncio ${cls}`.trim(),
      type: "button",
      title: resto === 1 ? "1 anúncios restantes hoje" : `${resto} anúncios restantes hoje`,
      disabled: !resto,
      onclick: async () => {
        // Stops a second tap from starting another ad while this one plays.
        botao.disabled = true;
        if (await verAnuncio(motivo || txt)) {
          // The save made in verAnuncio came before this, so it doesn't hold what the callback
          // pays.
          recompensa();
          ganchos.somUi?.("vitoria");
        }
        // Runs after a failed ad too. In the "corrida" mode it redraws only while there is a race.
        semDedo(() => (modo !== "corrida" || race) && refresh());
      },
    },
    `▶ ${txt}`,
  );
  return botao;
}
