import { answerLater, Mall } from './engine'

import.meta.glob('./answers/*.ts', { eager: true })
answerLater(import.meta.glob('./answers/*/**/*.ts'))

export { Mall }
export { servicePage } from './stock/customerService'
export { drawPicture } from './stock/pictures'
export { uploads } from './stock/uploads'
