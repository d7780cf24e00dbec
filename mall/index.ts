import { Mall } from './engine'

import.meta.glob('./answers/**/*.ts', { eager: true })

export { Mall }
export { drawPicture } from './pictures'
export { uploads } from './uploads'
