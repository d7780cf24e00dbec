export interface IconEntry {
  imgUrl?: string
  btnText?: string
}

export interface IconLook {
  shape?: 'square' | 'round' | 'circle'
  /** "scroll": one row that goes on sideways. */
  pattern?: string
  /** Entries in a row: 3, 4 or 5. */
  single_line?: number | string
}
