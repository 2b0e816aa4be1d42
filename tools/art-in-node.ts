import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { createCanvas, Image } from "@napi-rs/canvas";
import { montaTabelaDeCarros } from "../src/art";
import { type Manifesto, poeMAN } from "../src/core";
import { type Tela, usaFabricaDeTela } from "../src/platform";
import { monta } from "../src/montagem";

const PASTA = join(import.meta.dirname, "../public");

/** A picture of the game that is there as soon as its path is known. */
class ImagemDoNode extends Image {
  constructor() {
    super();
    const { set } = Object.getOwnPropertyDescriptor(Image.prototype, "src")!;
    Object.defineProperty(this, "src", {
      set: (caminho: string) => {
        const arquivo = join(PASTA, caminho);
        if (existsSync(arquivo)) set!.call(this, readFileSync(arquivo));
      },
    });
  }
}

/** The game's rules and art without a browser, for tests and programs that draw cars. */
export function preparaArteNoNode(): void {
  Object.assign(globalThis, { Image: ImagemDoNode });
  usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela);
  monta();
  const m = JSON.parse(readFileSync(join(PASTA, "assets/manifest.json"), "utf8")) as Manifesto;
  poeMAN(m);
  montaTabelaDeCarros(m);
}
