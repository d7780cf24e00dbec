import { Mall } from './engine'

import.meta.glob('./answers/**/*.ts', { eager: true })

export { Mall }
export { servicePage } from './customerService'
export { drawPicture } from './pictures'
export { uploads } from './uploads'
