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

/** Opens the phone's own chooser; nothing when it was left without a choice. */
export function askForFiles({ accept, multiple = false, camera }: FileQuestion) {
  return new Promise<File[]>((resolve) => {
    const input = document.createElement('input')
    Object.assign(input, { type: 'file', accept, multiple, hidden: true })
    if (camera) input.setAttribute('capture', camera === 'front' ? 'user' : 'environment')
    const finish = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.addEventListener('change', finish)
    input.addEventListener('cancel', finish)
    // Some phones forget an input that stands nowhere before its camera comes back.
    document.body.append(input)
    input.click()
  })
}

export function pickedFile(file: Blob, name: string): PickedFile {
  return { path: URL.createObjectURL(file), name, size: file.size, type: file.type }
}
