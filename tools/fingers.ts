import type { CDPSession, Page } from "playwright-core";

/** Real fingers on the screen, each moved by itself. */
export class Dedos {
  private readonly postos = new Map<number, { x: number; y: number }>();
  private constructor(
    private readonly cdp: CDPSession,
    private readonly page: Page,
  ) {}

  static async de(page: Page): Promise<Dedos> {
    return new Dedos(await page.context().newCDPSession(page), page);
  }

  /** Where a control stands, once it stands there: a screen may still be coming. */
  private async lugarDe(controle: string): Promise<{ x: number; y: number; width: number; height: number }> {
    const alvo = this.page.locator(controle).first();
    for (let vez = 0; vez < 100; vez++) {
      const caixa = await alvo.boundingBox();
      if (caixa) return caixa;
      await new Promise((segue) => setTimeout(segue, 50));
    }
    throw new Error(`${controle} isn't on the screen`);
  }

  /** `alto` is the height in the control, 0 its bottom and 1 its top. */
  async poe(id: number, controle: string, alto = 0.5): Promise<void> {
    await this.page.evaluate(() => window.rqTempo!.naTela());
    const { x, y, width, height } = await this.lugarDe(controle);
    this.postos.set(id, { x: x + width / 2, y: y + height * (1 - alto) });
    await this.manda("touchStart", id);
  }

  async arrasta(id: number, dy: number): Promise<void> {
    this.postos.get(id)!.y += dy;
    await this.manda("touchMove", id);
  }

  tira = (id: number): Promise<void> => this.manda("touchEnd", id);

  /** The system takes all of them. */
  perde = (): Promise<unknown> => this.cdp.send("Input.dispatchTouchEvent", { type: "touchCancel", touchPoints: [] });

  private async manda(type: "touchStart" | "touchMove" | "touchEnd", id: number): Promise<void> {
    await this.cdp.send("Input.dispatchTouchEvent", { type, touchPoints: [{ ...this.postos.get(id)!, id }] });
  }
}
