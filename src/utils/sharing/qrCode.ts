/** Draws a text as a QR code with `margin` squares of white around it; the result is a picture's address. */
export async function qrCode(text: string, { margin = 1 } = {}) {
  const { toString } = await import('qrcode')
  // A width makes it a picture that can be drawn and saved, too.
  const picture = await toString(text, { type: 'svg', margin, width: 600, errorCorrectionLevel: 'H' })
  return `data:image/svg+xml,${encodeURIComponent(picture)}`
}
