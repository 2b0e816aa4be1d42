import { completaLinguagem } from "./missing-operations";

// The first lines of every bundle that runs beside the page: tables further down are made with these operations.
completaLinguagem(typeof self === "object" ? self : undefined);
