import { slice, type Mall } from '../engine'

/** The files that people have sent, by the static path under which they are shown. */
export class Uploads {
  private readonly files = new Map<string, Blob>()

  constructor(private readonly mall: Mall) {}

  store(file: Blob) {
    const id = this.mall.nextId()
    const path = `/static/upload/${id}`
    this.files.set(path, file)
    return { id, url: path }
  }

  find(path: string) {
    return this.files.get(path)
  }
}

export const uploads = slice((mall) => new Uploads(mall))
