import { CARS } from "./car-models";
import { part } from "./parts";
import { FAISCA } from "./spark-limit";
import { modeloDe } from "../core/unit-ids";

/** Spoilers, side skirts and bonnet scoops are out of the game while this is off. */
export const AERO_LIGADO: boolean = false;

export const CATS_AERO = ["spoiler", "saia", "tomada"];

/** The models that take a rear wing. */
export const CARROS_AEROFOLIO = ["soberano", "imperial_cupe", "fusca", "bravio"];

export const aceitaAerofolio = (car: string): boolean => CARROS_AEROFOLIO.includes(modeloDe(car));

/** Names of the models that take a wing, without the engine size at their end. */
export const nomesAerofolio = (): string =>
  CARROS_AEROFOLIO.map((id) => CARS[id].nome.replace(/\s+\d[\d.,]*(\s+\d+V)?$/, "")).join(", ");

/** Spark amplifiers leave the game with the rule that they serve. */
export const pecaDesligada = (cat: string, id: string | undefined): boolean =>
  cat === "ampIgn" && id !== "nao" && !FAISCA.limiteBobina;

/** Parts that no list offers. */
export const aeroOculto = (cat: string, id?: string): boolean =>
  (!AERO_LIGADO && CATS_AERO.includes(cat)) || (cat === "asa" && !!part("asa", id)?.oculto) || pecaDesligada(cat, id);
