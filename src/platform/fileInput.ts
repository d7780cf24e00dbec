import type { CameraSide } from './camera'

export interface PickedFile {
  /** Where the phone keeps it while the app runs; `uploadFile` takes it as `filePath`. */
  path: string
  name: string
  /** In bytes. */
  size: number
  type: string
}

interface FileQuestion {
  accept: string
  multiple?: boolean
  /** Opens this camera instead of the phone's files. */
  camera?: CameraSide
}

/** Ends the question whose chooser was left: some phones don't tell. */
let endFormer = () => {}

/** Opens the phone's own chooser; nothing when it was left without a choice, which older phones tell only when asked anew. */
export function askForFiles({ accept, multiple = false, camera }: FileQuestion) {
  endFormer()
  return new Promise<File[]>((resolve) => {
    const input = document.createElement('input')
    Object.assign(input, { type: 'file', accept, multiple, hidden: true })
    if (camera) input.setAttribute('capture', camera === 'front' ? 'user' : 'environment')
    const finish = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    endFormer = finish
    input.addEventListener('change', finish)
    input.addEventListener('cancel', finish)
    // Some phones forget an input that stands nowhere before its camera comes back.
    document.body.append(input)
    input.click()
  })
}

const picked = new Map<string, Blob>()

export function pickedFile(file: Blob, name: string): PickedFile {
  const path = URL.createObjectURL(file)
  picked.set(path, file)
  return { path, name, size: file.size, type: file.type }
}

/** The file at a path. One that was picked is given itself, since a film is too large to be copied. */
export async function fileAt(path: string): Promise<Blob> {
  return picked.get(path) ?? (await fetch(path)).blob()
}
