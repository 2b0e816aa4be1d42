import { CARS } from "../../catalogue";
import { S } from "../../core";
import { categoriaDe, type ClasseDoCarro } from "../../rules";
import { buildOf } from "./build-access";
import { tuneOf } from "./tune-access";

/** The class of one of the player's cars. */
export const categoriaCarro = (id: string): ClasseDoCarro | null =>
  S && id in CARS ? categoriaDe(id, buildOf(id), tuneOf(id)) : null;
