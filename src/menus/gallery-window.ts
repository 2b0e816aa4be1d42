/*
 * Fills a container with the picture gallery: people, cars, rivals' engines, then parts and
 * wheels. Each group is a list of cards made by one shared builder, which takes a painting
 * function instead of a finished picture. That function is held back until the card's image
 * appears, so opening the gallery builds all the captions at once but spreads out the painting.
 * People, cars and parts come from the manifest, engines from the rivals table and wheels from the
 * catalogue, so a missing manifest empties some sections without breaking the rest.
 */
import { oa } from "../characters";
import { previewCarroEmPartes, iconeRoda } from "../art";
import { pedeMotorSrc } from "../bay3d";
import { defaultBuild, PARTS } from "../catalogue";
import { el, type Filho } from "../platform";
import { emFatias, S, MAN, type PersonagemDoManifesto } from "../core";
import { RIVAIS } from "../rules";
import { charImg, quandoAparecer } from "../shell";
import { fotoDePeca, rotuloMotor } from "../workshop";

/** Rivals who leave their bonnet open. */
const MOTORES_ABERTOS = ["juninho", "rafa", "kelly", "bia", "marcao2", "valdir"];

/**
 * The second class name is specific to the section, while "galeria" and "galeria-grade" are
 * shared. An empty list of cards still gives a heading over an empty grid.
 */
const secao = (titulo: string, classe: string, quadros: Filho): HTMLElement =>
  el("section", { class: `galeria ${classe}` }, el("h3", null, titulo), el("div", { class: "galeria-grade" }, quadros));

/** A picture with its caption; it is drawn once it is seen. */
function quadro(desenha: (poe: (src: string) => void) => void, nome: Filho, ...texto: Filho[]): HTMLElement {
  // Starts without a source. The alt text is empty because the caption beside it already names the
  // picture, and a screen reader would otherwise say it twice.
  const foto = el("img", { alt: "" });
  // The painter hands its result to a callback rather than returning it. A picture that is ready
  // at once (charImg) and one that is finished later (emFatias, pedeMotorSrc) can then go through
  // the same card.
  quandoAparecer(foto, () =>
    desenha((src) => {
      // An empty result is ignored, so the image keeps whatever it had instead of being pointed at
      // an empty address.
      if (src) foto.src = src;
    }),
  );
  return el(
    "figure",
    null,
    el("span", { class: "galeria-foto" }, foto),
    el("figcaption", null, el("b", null, nome), texto),
  );
}

/**
 * The entry with id "jogador" is the player: it takes the picture "voce" and the nickname from the
 * current save, where the others use the id and name of the manifest.
 */
function pessoa({ id, name, role, bio }: PersonagemDoManifesto): HTMLElement {
  const eu = id === "jogador";
  const preparador = oa("Piloto e preparador", "Piloto e preparadora");
  // The nickname is marked translate="no" so that a browser's page translation leaves it as the
  // player typed it.
  return quadro(
    (poe) => poe(charImg(eu ? "voce" : id)),
    eu ? el("span", { translate: "no" }, S.piloto.apelido) : name,
    el("small", null, eu ? `${preparador} (personagem do jogador)` : role),
    el("p", null, bio),
  );
}

/**
 * One card for each car entry of the manifest, so a model listed both plain and prepared gets two.
 * With no manifest the list is empty.
 */
const carros = (): HTMLElement[] =>
  Object.values(MAN?.cars ?? {}).map(({ model, label, prep }) =>
    quadro(
      (poe) => {
        // A prepared car is drawn from a copy of its default build with visual set to "prep",
        // leaving the object from defaultBuild unchanged. It is also shown in the "lado" view,
        // where a plain car uses "34".
        const b = defaultBuild(model);
        emFatias(previewCarroEmPartes(model, prep ? { ...b, visual: "prep" } : b, prep ? "lado" : "34"), poe, {
          aVista: true,
        });
      },
      label + (prep ? " — preparado" : ""),
    ),
  );

/**
 * The cards follow the order of RIVAIS, not that of MOTORES_ABERTOS. An id in that list with no
 * matching rival is passed over without an error.
 */
const motores = (): HTMLElement[] =>
  Object.entries(RIVAIS)
    .filter(([id]) => MOTORES_ABERTOS.includes(id))
    .map(([, { nome, car, build }]) =>
      quadro(
        (poe) => void pedeMotorSrc(car, build, poe),
        `Motor de ${nome}`,
        el("small", null, rotuloMotor(car, build)),
      ),
    );

/**
 * Manifest parts come first, then the catalogue's wheels, all of them drawn with "rua" as the
 * second argument. Without a manifest the wheels are still listed.
 */
const pecas = (): HTMLElement[] => [
  ...Object.entries(MAN?.parts ?? {}).map(([chave, { label }]) => quadro((poe) => poe(fotoDePeca(chave)), label)),
  ...PARTS.roda.map(({ id, nome }) => quadro((poe) => poe(iconeRoda(id, "rua")), nome)),
];

/** Everybody and everything that the game draws. */
export function renderGaleria(corpo: HTMLElement): void {
  // Sections are added after whatever the container already holds; nothing is cleared first, so
  // calling this twice on one container would show the gallery twice.
  corpo.append(
    secao("Personagens", "pessoas", (MAN?.chars ?? []).map(pessoa)),
    secao("Carros", "carros", carros()),
    secao("Motores abertos", "motores", motores()),
    secao("Peças, rodas e pneus", "pecas", pecas()),
  );
}
