/** Fast Fourier transform in place; the length is a power of two. */
export function transform(re: Float64Array, im: Float64Array, inverse = false): void {
  const n = re.length;
  // Puts the values in the order of their mirrored index bits; `j` counts along with its carry
  // running downwards. For n = 8, 1 changes places with 4 and 3 with 6; `i < j` swaps each pair
  // once.
  for (let i = 1, j = 0; i < n; i++) {
    let bit = n >> 1;
    for (; j & bit; bit >>= 1) j ^= bit;
    j ^= bit;
    if (i < j) {
      [re[i], re[j]] = [re[j], re[i]];
      [im[i], im[j]] = [im[j], im[i]];
    }
  }
  const turn = inverse ? 2 * Math.PI : -2 * Math.PI;
  const cos = new Float64Array(n / 2);
  const sin = new Float64Array(n / 2);
  for (let i = 0; i < n / 2; i++) {
    cos[i] = Math.cos((turn * i) / n);
    sin[i] = Math.sin((turn * i) / n);
  }
  for (let size = 2; size <= n; size *= 2) {
    const half = size / 2;
    // One table of angles serves all sizes: with n = 8 and size 4, `k` takes 0 and 2.
    const skip = n / size;
    for (let i = 0; i < n; i += size)
      for (let j = i, k = 0; j < i + half; j++, k += skip) {
        const l = j + half;
        const r = re[l] * cos[k] - im[l] * sin[k];
        const m = re[l] * sin[k] + im[l] * cos[k];
        re[l] = re[j] - r;
        im[l] = im[j] - m;
        re[j] += r;
        im[j] += m;
      }
  }
  if (inverse) for (const part of [re, im]) for (let i = 0; i < n; i++) part[i] /= n;
}

/** Two signals, each with its own echo of a room, in one go: they travel as the two halves of complex numbers. */
export function convolve(
  a: Float32Array,
  b: Float32Array,
  roomA: Float32Array,
  roomB: Float32Array,
  add: (at: number, a: number, b: number) => void,
): void {
  let size = 1 << 17;
  while (size < 2 * roomA.length) size *= 2;
  // A block and its echo just fit: block + room - 1 = size. A longer block, or a `roomB` longer
  // than `roomA`, would wrap round onto the beginning.
  const block = size - roomA.length + 1;
  const spectrum = (room: Float32Array) => {
    const re = new Float64Array(size);
    const im = new Float64Array(size);
    re.set(room);
    transform(re, im);
    return { re, im };
  };
  const [ra, rb] = [spectrum(roomA), spectrum(roomB)];
  const re = new Float64Array(size);
  const im = new Float64Array(size);
  for (let from = 0; from < a.length; from += block) {
    re.fill(0);
    im.fill(0);
    re.set(a.subarray(from, from + block));
    im.set(b.subarray(from, from + block));
    transform(re, im);
    // Each turn also writes the mirrored place `j`, so half the spectrum is enough; 0 and size / 2
    // mirror themselves.
    for (let i = 0; i <= size / 2; i++) {
      const j = (size - i) % size;
      // The spectra of both signals, taken apart
      const [ar, ai] = [(re[i] + re[j]) / 2, (im[i] - im[j]) / 2];
      const [br, bi] = [(im[i] + im[j]) / 2, (re[j] - re[i]) / 2];
      const xr = ar * ra.re[i] - ai * ra.im[i];
      const xi = ar * ra.im[i] + ai * ra.re[i];
      const yr = br * rb.re[i] - bi * rb.im[i];
      const yi = br * rb.im[i] + bi * rb.re[i];
      // Packed again as first plus i times second, so that the inverse leaves one echo in `re`,
      // the other in `im`.
      re[i] = xr - yi;
      im[i] = xi + yr;
      re[j] = xr + yi;
      im[j] = yr - xi;
    }
    transform(re, im, true);
    // Blocks overlap by the echo's tail, so `add` must sum, and it is also called for places past
    // the end of `a`.
    for (let i = 0; i < size; i++) add(from + i, re[i], im[i]);
  }
}
