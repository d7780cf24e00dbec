export interface QrCodeOptions {
  /** White space around the code, in its own squares. */
  margin?: number
  dark?: string
  light?: string
}

/** Draws a text as a QR code; the result is a picture's address. */
export async function qrCode(
  text: string,
  { margin = 1, dark = '#000000', light = '#ffffff' }: QrCodeOptions = {},
) {
  const { toString } = await import('qrcode')
  const picture = await toString(text, {
    type: 'svg',
    margin,
    // A width makes it a picture that can be drawn and saved, too.
    width: 600,
    color: { dark, light },
    errorCorrectionLevel: 'H',
  })
  return `data:image/svg+xml,${encodeURIComponent(picture)}`
}
