type Raio = number | { x: number };
type Caminho = Pick<CanvasPath, "moveTo" | "lineTo" | "arcTo" | "closePath">;

/** One to four radii in the canvas order become top left, top right, bottom right, bottom left. */
function quatroRaios(raios: Raio | Raio[] | undefined): number[] {
  var r = (Array.isArray(raios) ? raios : [raios === undefined ? 0 : raios]).map(
    (v) => Math.max(0, typeof v === "object" ? v.x : v) || 0,
  );
  if (r.length === 1) return [r[0], r[0], r[0], r[0]];
  if (r.length === 2) return [r[0], r[1], r[0], r[1]];
  if (r.length === 3) return [r[0], r[1], r[2], r[1]];
  return r;
}

/** Factor that makes two neighbouring radii fit on their side. */
function cabe(lado: number, a: number, b: number): number {
  return a + b > lado ? lado / (a + b) : 1;
}

/** Rounded rectangles for the engines whose canvas lacks them. */
export function retanguloRedondo(
  this: Caminho,
  x: number,
  y: number,
  w: number,
  h: number,
  raios?: Raio | Raio[],
): void {
  var r = quatroRaios(raios);
  var lw = Math.abs(w);
  var lh = Math.abs(h);
  var k = Math.min(cabe(lw, r[0], r[1]), cabe(lw, r[2], r[3]), cabe(lh, r[1], r[2]), cabe(lh, r[0], r[3]));
  var direita = x + w;
  var baixo = y + h;
  this.moveTo(x + (w < 0 ? -1 : 1) * r[0] * k, y);
  this.arcTo(direita, y, direita, baixo, r[1] * k);
  this.arcTo(direita, baixo, x, baixo, r[2] * k);
  this.arcTo(x, baixo, x, y, r[3] * k);
  this.arcTo(x, y, direita, y, r[0] * k);
  this.closePath();
}

/** Adds the operation to each drawing prototype that lacks it. */
export function completaCaminhos(prototipos: (object | undefined)[]): void {
  prototipos.forEach((p) => {
    if (p && !("roundRect" in p)) Object.defineProperty(p, "roundRect", { value: retanguloRedondo, writable: true });
  });
}
