import { pedeCapacetes } from "./art";
import { arteEmPartes } from "./characters";
import { ganchos, porModelo, quandoFolgar, RQ_CONFIG } from "./core";
import { poeMAN } from "./core/manifest";
import type { Manifesto } from "./core/records";
import { pedeArtesDasRodas } from "./exhaust_wheels";
import { Idioma } from "./i18n";
import { monta } from "./montagem";
import { trazOnline } from "./online/doors";
import { Plataforma } from "./platform";
import { charImg, charRet, img } from "./shell/pixel";
import { modo } from "./shell/screens";

const PRAZO_ARTE = 20_000;
/** Until then a dictionary that is on its way holds the game up, ms. */
const PRAZO_IDIOMA = 10_000;

/** The splash and a race need every frame: people wait so long for the next look whether they are over, ms. */
const DEPOIS_DA_ABERTURA = 500;
const DEPOIS_DA_CORRIDA = 4000;

/** A collaborator's failure that the start can live with. */
function semParar(passo: () => void, aviso: string): void {
  try {
    passo();
  } catch (e) {
    console.warn(aviso, e);
  }
}

function* pintaElenco(elenco: Manifesto["chars"]): Generator<void, void> {
  for (const { id } of elenco) {
    yield* arteEmPartes(id, "corpo");
    img(charImg(id));
    yield* arteEmPartes(id, "retrato");
    img(charRet(id));
  }
}

/** Nothing waits for these: people are drawn while nothing else is to do, unless somebody asks for them earlier. */
function carregaElenco(elenco: Manifesto["chars"]): void {
  const partes = pintaElenco(elenco);
  quandoFolgar(function desenha(temTempo) {
    const naAbertura = document.getElementById("splash");
    if (naAbertura || modo === "corrida") {
      setTimeout(() => quandoFolgar(desenha), naAbertura ? DEPOIS_DA_ABERTURA : DEPOIS_DA_CORRIDA);
      return;
    }
    do if (partes.next().done) return;
    while (temTempo());
    quandoFolgar(desenha);
  });
}

async function preparaArte(m: Manifesto): Promise<void> {
  semParar(() => ganchos.Nuvem?.iniciar?.(), "conta na nuvem indisponível");
  if (m.cars) m.cars = porModelo(m.cars);
  poeMAN(m);
  semParar(() => ganchos.aplicarExclusivos?.(), "pinturas exclusivas indisponíveis");
  await Plataforma.prazo(ganchos.prepararV2?.(m), PRAZO_ARTE);
}

/** Sets up every room behind the title, with its art. */
export async function montaOResto(m: Manifesto): Promise<void> {
  monta();
  // Its gate stands in the place of the title's menu.
  if (RQ_CONFIG.beta) await trazOnline();
  // After the rooms, whose made-up drivers have names to translate.
  await Promise.all([preparaArte(m), Plataforma.prazo(Idioma.completar(), PRAZO_IDIOMA)]);
  carregaElenco(m.chars);
  pedeArtesDasRodas();
  pedeCapacetes();
  // The condition is a constant of the build, so the shipped game carries none of it.
  if (import.meta.env.MODE !== "production") (await import("./rq")).exponeRq();
}
