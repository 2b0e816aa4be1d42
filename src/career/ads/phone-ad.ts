import { RQ_CONFIG } from "../../core";
import { Plataforma, type ServicoDeAnuncios } from "../../platform";

/** The ad unit of this phone, or Android's. */
export interface UnidadeDeAnuncio {
  recompensa: string;
}

const PRAZO_INICIO = 8000;
const PRAZO_CARGA = 15_000;
/** An ad that never says that it was closed. */
const PRAZO_TOTAL = 180_000;

const emTeste = (): boolean => !!RQ_CONFIG.anuncioApp?.teste;

export function unidadeDaqui(): UnidadeDeAnuncio | null {
  const { anuncioApp } = RQ_CONFIG;
  return (Plataforma.so === "ios" && anuncioApp?.ios) || anuncioApp?.android || null;
}

let iniciado = false;

/** The phone's ad service, once it has started; a start that fails is tried again with the next ad. */
export async function celularIniciar(): Promise<ServicoDeAnuncios | null> {
  const servico = window.rqCelular?.anuncios;
  if (!servico || iniciado) return servico ?? null;
  const feito = await Plataforma.prazo(
    servico.inicia(emTeste()).then(() => true),
    PRAZO_INICIO,
  );
  if (!feito) return null;
  iniciado = true;
  return servico;
}

/** Shows one ad; true when it was watched to the end. */
export function anuncioCelular(servico: ServicoDeAnuncios, { recompensa }: UnidadeDeAnuncio): Promise<boolean> {
  return new Promise((resolve) => {
    let ganhou = false;
    let acabou = false;
    let guarda: ReturnType<typeof setTimeout> | undefined;
    const escutas: Promise<{ remove(): unknown }>[] = [];
    const fim = (viu: boolean): void => {
      if (acabou) return;
      acabou = true;
      clearTimeout(guarda);
      for (const escuta of escutas) escuta.then((e) => e.remove()).catch(() => {});
      resolve(viu);
    };
    const mostra = async (): Promise<void> => {
      escutas.push(
        servico.ouve("recompensa", () => {
          ganhou = true;
        }),
        servico.ouve("fechou", () => fim(ganhou)),
        servico.ouve("naoMostrou", () => fim(false)),
        servico.ouve("naoCarregou", () => fim(false)),
      );
      await Promise.all(escutas);
      const carregou = await Plataforma.prazo(
        servico.prepara(recompensa, emTeste()).then(() => true),
        PRAZO_CARGA,
      );
      if (!carregou) throw new Error("o anúncio não carregou a tempo");
      if (acabou) return;
      guarda = setTimeout(() => fim(ganhou), PRAZO_TOTAL);
      await servico.mostra();
    };
    mostra().catch((e: unknown) => {
      console.warn("[anúncio]", e);
      fim(false);
    });
  });
}
