import sharp from 'sharp';

/** Pictures are scaled down to keep a sheet this narrow. The gap and the height of a caption are pixels, too. */
const SHEET = { width: 2000, gap: 4, caption: 40 };

const captionOf = (text: string, width: number) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${SHEET.caption}">` +
      `<text x="50%" y="28" text-anchor="middle" font-family="sans-serif" font-size="24" fill="white">${text}</text></svg>`,
  );

/** Puts pictures of one size in rows, each above its caption if there are any. */
export async function contactSheet(pictures: Buffer[], columns: number, captions: string[] = []): Promise<Buffer> {
  const first = await sharp(pictures[0]).metadata();
  const width = Math.min(first.width, Math.floor(SHEET.width / columns));
  const height = Math.round((first.height * width) / first.width);
  const cellWidth = width + SHEET.gap;
  const cellHeight = height + SHEET.gap + (captions.length > 0 ? SHEET.caption : 0);
  const cell = (index: number, down = 0) => ({
    left: (index % columns) * cellWidth,
    top: Math.floor(index / columns) * cellHeight + down,
  });
  const scaled = await Promise.all(pictures.map((picture) => sharp(picture).resize(width).toBuffer()));
  const size = { width: columns * cellWidth, height: Math.ceil(pictures.length / columns) * cellHeight };
  return sharp({ create: { ...size, channels: 3, background: 'black' } })
    .composite([
      ...scaled.map((input, index) => ({ input, ...cell(index) })),
      ...captions.map((text, index) => ({ input: captionOf(text, width), ...cell(index, height) })),
    ])
    .png()
    .toBuffer();
}
