/** Draws the picture behind a static address, so that the demo mall needs no files and no network. */
export function drawPicture(path: string) {
  const hue = [...path].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400"><rect width="400" height="400" fill="hsl(${hue} 45% 88%)"/><circle cx="200" cy="200" r="90" fill="hsl(${hue} 50% 62%)"/></svg>`
}
