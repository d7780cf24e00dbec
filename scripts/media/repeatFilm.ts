/** What WebM calls the pieces of a film. */
const ids = { whole: '18538067', contents: '114d9b74', length: '4489', frames: '1f43b675', index: '1c53bb6b' }
/** Name and size of the frames, and the time at which they begin. */
const framesHead = 15

/** A film of one piece again and again, for pages on which somebody has to watch for a while. */
export function repeatFilm(film: Buffer, times: number) {
  const find = (name: keyof typeof ids) => film.indexOf(ids[name], 'hex')
  // The table of contents names pieces before they come.
  const framesAt = film.lastIndexOf(ids.frames, undefined, 'hex')
  const frames = film.subarray(framesAt + framesHead, film.lastIndexOf(ids.index, undefined, 'hex'))

  const head = Buffer.from(film.subarray(0, framesAt))
  // As long as it turns out to be.
  head.write('01ffffffffffffff', find('whole') + 4, 'hex')
  // Its table of contents names places that are no longer true: as an empty element, three bytes longer, it is skipped.
  head.writeUInt8(0xec, find('contents'))
  head.writeUInt8(head.readUInt8(find('contents') + 4) + 3, find('contents') + 1)
  const milliseconds = head.readFloatBE(find('length') + 3)
  head.writeFloatBE(milliseconds * times, find('length') + 3)

  const rounds = Array.from({ length: times }, (_, round) => {
    const start = Buffer.from(`${ids.frames}0100000000000000e78400000000`, 'hex')
    start.writeUInt32BE(frames.length + 6, 8)
    start.writeUInt32BE(Math.round(milliseconds * round), 14)
    return Buffer.concat([start, frames])
  })
  return Buffer.concat([head, ...rounds])
}
